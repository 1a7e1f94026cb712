/*
 * Brings the player news of an account deletion request; keys start at 8 because the base class
 * holds 6 and 7.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(28)]
[MessagePackObject]
public class SiCmdAccountDeletionStatusChange : ServerInitiatedPlayerCommand
{
    [Key(8)] public bool Status { get; set; }
    [Key(9)] public int RequestID { get; set; }
    [Key(10)] public DateTime Date { get; set; }
}
