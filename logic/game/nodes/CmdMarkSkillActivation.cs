using MessagePack;

namespace GameLogic;

/// <summary>Remembers the first skill of a run: some records are for runs without any.</summary>
[UnionKey(69)]
[MessagePackObject]
public class CmdMarkSkillActivation : ClientInitiatedPlayerCommand
{
    [Key(6)] public SkillType SkillType { get; set; }

    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced == null) Refuse("Player not in dungeon");
    }

    protected override object InternalMutate()
    {
        Player.ActiveDungeonSynced.LastSkillActivation = SkillType;
        return null;
    }
}
