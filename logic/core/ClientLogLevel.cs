/*
 * Numbers log levels in rising order, so that they can be compared.
 */
namespace App;

public enum ClientLogLevel
{
    None = 0,
    Development = 1,
    Debug = 2,
    Warning = 3,
    Error = 4,
}
