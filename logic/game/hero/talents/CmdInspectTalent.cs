/*
 * Carries the type of one talent under union tag 26.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(26)]
[MessagePackObject]
public class CmdInspectTalent : ClientInitiatedPlayerCommand
{
    [Key(6)] public TalentType TalentType { get; set; }
}
