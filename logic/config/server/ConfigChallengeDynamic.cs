using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>What a won duel against another player's hero gives.</summary>
[MessagePackObject]
public class ConfigChallengeDynamic
{
    [Key(1)] public LootTable<RewardBlueprint> CombatDropTable { get; set; } = Weighted(
        (Give.Resource(ShopCardConfigResourceType.Coin, 2000), 19),
        (Give.Tokens(5), 9),
        (Give.Resource(ShopCardConfigResourceType.ShardFire, 150), 12),
        (Give.Resource(ShopCardConfigResourceType.ShardFrost, 150), 12),
        (Give.Resource(ShopCardConfigResourceType.ShardVoid, 150), 12),
        (Give.Resource(ShopCardConfigResourceType.ShardPhysical, 150), 12),
        (Give.SkillCards(20, PreferredCardOwnershipType.ShouldOwn), 7),
        (Give.TalentCards(20, PreferredCardOwnershipType.ShouldOwn), 7),
        (Give.PetCards(20, PreferredCardOwnershipType.ShouldOwn), 7),
        (Give.Resource(ShopCardConfigResourceType.LuckyCharm, 1), 2),
        (Give.Roll(RewardSourceType.ChallengeCombat), 1));
}
