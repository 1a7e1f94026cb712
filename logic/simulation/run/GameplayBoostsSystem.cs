using Engine;

namespace GameLogic;

static partial class Binder
{
    public static GameplayBoostsSystem GameplayBoostsSystem { get; set; }
}

/// <summary>Gives heroes the short helps of a run.</summary>
public sealed class GameplayBoostsSystem : Component
{
    public void StartBoost(Character character, GameplayBoost boost) { }
    public void EndBoost(GameplayBoost boost) { }
    public void EndBoostsForCharacter(Character character) { }
    public void RefreshBoostDuration(GameplayBoost boost, float newDuration) { }
    public GameplayBoost GetBoostWithType(Character character, GameplayBoostType type) => null;
    public int GetBaseStatModifierSumFromActiveBoosts(Character character, BaseStatType stat) => 0;
    public int GetGameplayBoostElementalDamage(Character character, DynamicConfiguration dc, ElementType element) => 0;
    public int GetPerkInstanceCount(Character character, PerkType perk) => 0;
    public bool HasInvulnerabilityFromActiveBoots(Character character) => false;
}
