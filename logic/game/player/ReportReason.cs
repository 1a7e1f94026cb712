/*
 * Gives each reason its own bit, so both together make 3.
 */
namespace GameLogic;

[Flags]
public enum ReportReason
{
    None = 0,
    Cheating = 1,
    InappropriateName = 2,
}
