/*
 * Carries an optional title under union tag 70.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(70)]
[MessagePackObject]
public class CmdEquipTitle : ClientInitiatedPlayerCommand
{
    [Key(6)] public TitleInfo? TitleInfo { get; set; }
}
