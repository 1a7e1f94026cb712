using MessagePack;

namespace App;

/// <summary>What a won duel against another player's hero gives.</summary>
[MessagePackObject]
public class ConfigChallengeDynamic
{
    [Key(1)] public LootTable<RewardBlueprint> CombatDropTable { get; set; } = EventRewards.Draw(EventDraw.ChallengeCombat);
}
