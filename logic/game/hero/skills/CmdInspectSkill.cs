/*
 * Carries the list index of the skill card to inspect, as key 6.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(15)]
[MessagePackObject]
public class CmdInspectSkill : ClientInitiatedPlayerCommand
{
    [Key(6)] public int SkillInstanceIdx { get; set; }
}
