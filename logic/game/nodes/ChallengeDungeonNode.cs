using MessagePack;

namespace GameLogic;

/// <summary>The arena in which the player fights the hero of somebody whom he has looked up.</summary>
[UnionKey(9)]
[MessagePackObject]
public class ChallengeDungeonNode : DungeonNode
{
    public override GameplayMode GetGameplayMode() => GameplayMode.Rumble;
    public override DungeonLayoutType GetDungeonLayout() => DungeonLayoutType.Arena;
    public override DungeonThemeType GetTheme() => DungeonThemeType.Forge;
    public override string GetName() => Loca.ChallengeDuelContentTitle;
    public override bool ShouldAwardBossRewards() => false;
    public override LootTable<string> GetEncounterPool() => null;

    public static string GenerateNodeId(int number) => $"Challenge_N{number}";

    public DungeonModifierType GetFirstNonDefaultModifier() => DungeonModifiers.Find(modifier => modifier != DungeonModifierType.Rumble);
}
