using Engine;

namespace GameLogic;

static partial class Binder
{
    public static GameplaySystem GameplaySystem { get; set; }
}

/// <summary>The rules of a run that belong to no other system: resources that come back, and what perks do when something happens.</summary>
public sealed partial class GameplaySystem : Component
{
    /// <summary>The end of the blink is seen on the character.</summary>
    public void BlinkCharacter(Character character, Vector3 targetWorldPt, float waitBefore = 0, bool useSpinAnimation = false) { }
    public bool IsPerkOnCooldown(Character character, PerkType perk) => GetPerkCooldownTimeRemaining(character, perk) > 0;
    public float GetPerkCooldownTimeRemaining(Character character, PerkType perk) => 0;
    public void ActivateCooldownForPerk(Character character, PerkType perk, float cooldownSeconds) { }
    public void OffsetCooldownForPerk(Character character, PerkType perk, float seconds) { }
    public void EndPerkCooldownTimers(Character character) { }
}
