/*
 * Records unlocked and inspected cosmetics in two separate sets; neither updates the other.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class HeroCosmetics
{
    [Key(0)] public HashSet<HeroCosmeticId> UnlockedHeroCosmetics { get; set; } = [];
    [Key(1)] public HashSet<HeroCosmeticId> InspectedHeroCosmetics { get; set; } = [];
}
