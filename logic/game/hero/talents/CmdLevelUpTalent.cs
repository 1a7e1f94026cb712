/*
 * Carries the type of one talent under union tag 10.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(10)]
[MessagePackObject]
public class CmdLevelUpTalent : ClientInitiatedPlayerCommand
{
    [Key(6)] public TalentType TalentType { get; set; }
}
