/*
 * Log channels as combinable bits: Quelt is 1+2+4+8 = 15, and All adds External's 16.
 */
namespace App;

[Flags]
public enum ClientLogChannel
{
    None = 0,
    App = 1,
    GameLogic = 2,
    Network = 4,
    View = 8,
    External = 16,
    Quelt = 15,
    All = 31,
}
