/*
 * Keeps one ManualTimer per perk on each character and answers from it whether a perk may work
 * again. The timer is made when ActivateCooldownForPerk first needs it and reused after that;
 * OnFixedStep runs the timers down through TickPerkCooldowns, so only during the fight.
 */
using Engine;

namespace GameLogic;

/// <summary>Some perks rest after they have worked.</summary>
partial class GameplaySystem
{
    public bool IsPerkOnCooldown(Character character, PerkType perk) => GetPerkCooldownTimeRemaining(character, perk) > 0;
    public float GetPerkCooldownTimeRemaining(Character character, PerkType perk) => FindCooldown(character, perk)?.GetTimeRemaining() ?? 0;

    /// <summary>Less than 0 shortens it.</summary>
    public void OffsetCooldownForPerk(Character character, PerkType perk, float seconds) => FindCooldown(character, perk)?.AddAndClamp(seconds);

    public void ActivateCooldownForPerk(Character character, PerkType perk, float cooldownSeconds)
    {
        if (!character.PerkCooldownTimers.contains(perk)) character.PerkCooldownTimers.Add(perk, new());
        character.PerkCooldownTimers[perk].Initialize(cooldownSeconds);
    }

    public void EndPerkCooldownTimers(Character character)
    {
        // The entries stay in the map with their timers ended, ready for the next activation.
        for (var i = 0; i < character.PerkCooldownTimers.Count; i++) character.PerkCooldownTimers.ValueAt(i).End();
    }

    /// <summary>
    /// Null for a perk that has not been activated on this character; callers read that as 0
    /// seconds left or do nothing.
    /// </summary>
    static ManualTimer FindCooldown(Character character, PerkType perk) => character.PerkCooldownTimers.contains(perk) ? character.PerkCooldownTimers[perk] : null;

    static void TickPerkCooldowns(Room room)
    {
        for (var i = 0; i < room.ActiveCharacters.Count; i++)
            for (var k = 0; k < room.ActiveCharacters[i].PerkCooldownTimers.Count; k++) room.ActiveCharacters[i].PerkCooldownTimers.ValueAt(k).Tick(Time.FixedStep);
    }

    /// <summary>The set is complete and does not rest.</summary>
    bool IsSetReady(Character c, PerkType set) => !IsPerkOnCooldown(c, set) && c.IsSetActive(set, 1);
    bool IsPerkReady(Character c, PerkType perk) => !IsPerkOnCooldown(c, perk) && c.Has(perk);
}
