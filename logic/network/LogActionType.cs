/*
 * Numbers three logged actions: a ban, its undoing and a clearing.
 */
namespace Network;

public enum LogActionType
{
    Ban = 0,
    UndoBan = 1,
    Clear = 2,
}
