using MessagePack;

namespace GameLogic;

/// <summary>The arena in which the hero meets another player's.</summary>
[UnionKey(8)]
[MessagePackObject]
public class RumbleDungeonNode : DungeonNode
{
    public RumbleInstance RumbleInstance { get; private set; }

    public override GameplayMode GetGameplayMode() => GameplayMode.Rumble;
    public override DungeonLayoutType GetDungeonLayout() => DungeonLayoutType.Arena;
    public override DungeonThemeType GetTheme() => DungeonThemeType.Forge;
    public override string GetName() => Loca.RumbleTitle;
    public override bool ShouldAwardBossRewards() => false;
    public override LootTable<string> GetEncounterPool() => null;

    public override void EndRun(IDungeonExit exit)
    {
        base.EndRun(exit);
        RumbleInstance.BookMatch(exit);
    }

    /// <summary>What is special about this week's duels.</summary>
    public DungeonModifierType GetFirstNonDefaultModifier() => DungeonModifiers.Find(modifier => modifier != DungeonModifierType.Rumble);

    public static string GenerateNodeId(int number) => $"Rumb_N{number}";

    public void Inject(RumbleInstance instance, StaticConfiguration sc, DynamicConfiguration dc)
    {
        RumbleInstance = instance;
        Inject(sc, dc, "v1");
    }
}
