/*
 * Tells apart the two payments for a stash chest.
 */
namespace GameLogic;

partial class CmdConsumeStashChest
{
    public enum UnlockType
    {
        Key = 0,
        Diamonds = 1,
    }
}
