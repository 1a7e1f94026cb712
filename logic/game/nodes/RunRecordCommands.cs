using MessagePack;

namespace GameLogic;

/// <summary>Adds what the hero did since the last time.</summary>
[UnionKey(61)]
[MessagePackObject]
public class CmdFlushHeroStatsCache : ClientInitiatedPlayerCommand
{
    [Key(6)] public HeroStats Cache { get; set; }

    protected override void Validate()
    {
        if (Cache?.IsWhole() == false) Refuse("Deeds are missing");
    }

    protected override object InternalMutate()
    {
        if (Cache != null) Player.GetHeroStats().Combine(Cache, Dc);
        return null;
    }
}

/// <summary>The hero went down for the first time in its life.</summary>
[UnionKey(71)]
[MessagePackObject]
public class CmdMarkFirstKnockdown : ClientInitiatedPlayerCommand
{
    protected override void Validate()
    {
        if (Player.GetHeroStats().KnockedDownAtLeastOnce) Refuse("Player already KOd before");
    }

    protected override object InternalMutate()
    {
        Player.GetHeroStats().KnockedDownAtLeastOnce = true;
        return null;
    }
}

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

/// <summary>Several enemies fell at once.</summary>
[UnionKey(54)]
[MessagePackObject]
public class CmdRecordMultikill : ClientInitiatedPlayerCommand
{
    [Key(6)] public int KillCount { get; set; }

    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced == null) Refuse("Player not in dungeon");
        if (KillCount < 0) Refuse($"Invalid kill count: {KillCount}");
    }

    protected override object InternalMutate()
    {
        Player.GetHeroStats().MultikilledEnemies += KillCount;
        return null;
    }
}

/// <summary>Keeps the figures of the run at its place, until the next one.</summary>
[UnionKey(154)]
[MessagePackObject]
public class CmdUpdateDungeonNodeStats : ClientInitiatedPlayerCommand
{
    [Key(6)] public DungeonNodeStats nodeStats { get; set; }

    protected override object InternalMutate()
    {
        if (Player.ActiveDungeonSynced?.Node is { } node) node.DungeonNodeStats = nodeStats;
        return null;
    }
}
