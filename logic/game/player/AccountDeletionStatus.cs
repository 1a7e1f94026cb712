/*
 * Carries a player's deletion status, stored by key numbers that must stay fixed.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class AccountDeletionStatus
{
    [Key(0)] public bool DeletionStatus { get; set; }
    [Key(1)] public int RequestID { get; set; }
    [Key(2)] public DateTime RequestDate { get; set; }
}
