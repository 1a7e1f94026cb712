/*
 * Carries one title id under union tag 68.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(68)]
[MessagePackObject]
public class CmdUnlockNextTitleTier : ClientInitiatedPlayerCommand
{
    [Key(6)] public short TitleId { get; set; }
}
