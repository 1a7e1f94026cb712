/*
 * Changes a character's health, shield, mana, fuel, souls and focus, and announces each change on
 * the event bus. A gain of 0 does nothing, and results are kept between 0 and the character's
 * maximum. Health and shield can also be gained after a delay: ExecuteRoutine waits and then calls
 * the same ExecuteStatic that serves immediate gains. Mana, fuel and souls pass through one
 * dungeon modifier before they are added.
 */
using System.Collections;
using Engine;

namespace GameLogic;

/// <summary>Heals. Who bleeds, or is past the time of a duel, cannot be healed.</summary>
public sealed class CmdGainHp(Character character, double amount, bool silent, float delay) : IGameplayCommand
{
    /// <summary>A monster that has stood for so many seconds heals less and less, and then no more: no fight goes on for ever. A rival hero does not tire: duels have an end of their own.</summary>
    const float Tires = 120, IsTired = 240;

    public IEnumerator ExecuteRoutine()
    {
        if (delay > 0) yield return new ManualTimer(delay).TickUntilEndUnscaled();
        // Meanwhile it may have died, or the run may be over.
        if (!character.IsDead) ExecuteStatic(character, amount, silent);
    }

    public static void ExecuteStatic(Character character, double amount, bool silent)
    {
        // Checked when the heal takes effect, so bleeding that starts during a delay still stops
        // it.
        if (amount == 0 || character.Bleeding.IsActive || character.CountBuffsWithId(BuffId.OvertimePenalty) > 0) return;

        // The modifier is in percent on top of 100: with 25, a heal of 200 gives 250, and half
        // vigour leaves 125. Math.Max keeps a negative result from turning a heal into harm.
        var gain = Math.Max((character.GetHpGainModifier() + 100) * amount * 0.01, 0) * GetVigour(character);
        var (current, most) = (character.CurrentHp, character.GetMaxHp());
        character.CurrentHp = Math.Clamp(current + gain, 0, most);
        // Reports the full gain and, beside it, what did not fit: 80 on top of 950 out of 1000
        // wastes 30. That is why the old health was read before the change.
        Binder.EventBus.CharacterHpGained(character, gain, Math.Max(gain + current - most, 0), silent);
    }

    /// <summary>
    /// Full strength up to 120 seconds after spawning, then falling evenly: 0.5 at 180 seconds and
    /// 0 from 240.
    /// </summary>
    static double GetVigour(Character character) =>
        character is { IsMonster: true, IsHero: false } ? Math.Clamp((IsTired - (Time.FixedNow - character.TimeOfSpawn)) / (IsTired - Tires), 0, 1) : 1;
}

public sealed class CmdGainSp(Character character, double amount, bool silent, float delay) : IGameplayCommand
{
    public IEnumerator ExecuteRoutine()
    {
        if (delay > 0) yield return new ManualTimer(delay).TickUntilEndUnscaled();
        ExecuteStatic(character, amount, silent);
    }

    public static void ExecuteStatic(Character character, double amount, bool silent)
    {
        if (amount == 0) return;

        // A negative amount takes shield away, down to 0. The event carries the amount as asked,
        // not what fitted: 30 on top of 90 out of 100 reports 30.
        character.CurrentSp = Math.Clamp(character.CurrentSp + amount, 0, character.GetMaxSp());
        Binder.EventBus.CharacterSpGained(character, amount, silent);
    }
}

/// <summary>Heals by damage dealt, now or a moment later.</summary>
public static class CmdLifesteal
{
    public static void ExecuteStatic(Character character, double amount, bool silent, float delay)
    {
        // Both ways end in CmdGainHp.ExecuteStatic, so stolen life obeys the same limits as any
        // other heal.
        if (delay > 0) Binder.CommandProcessor.Execute(new CmdGainHp(character, amount, silent, delay));
        else CmdGainHp.ExecuteStatic(character, amount, silent);
    }
}

public static class CmdResetSp
{
    public static void ExecuteStatic(Character character)
    {
        // Resets to full, not to 0.
        character.CurrentSp = character.GetMaxSp();
        Binder.EventBus.SpReseted(character);
    }
}

public static class CmdGainMana
{
    public static void ExecuteStatic(Character character, int amount, bool silent, PerkType fromPerk)
    {
        if (amount == 0) return;

        // Only gains of heroes are multiplied; a negative amount stays as it is. The cast drops
        // the fraction, so 5 times 1.5 gives 7.
        amount = WithDungeonModifier(character, amount);
        var before = character.CurrentMana;
        character.CurrentMana = Math.Clamp(before + amount, 0, character.GetMaxMana());
        // The third argument is what did not fit: 30 on top of 80 out of 100 leaves 10 over.
        Binder.EventBus.CharacterManaGained(character, amount, amount + before - character.CurrentMana, silent, fromPerk);
    }

    /// <summary>In some dungeons heroes gain more.</summary>
    internal static int WithDungeonModifier(Character character, int amount) =>
        amount > 0 && character.IsHero && Binder.GameState.ActiveDungeon.HasDungeonModifier(DungeonModifierType.Paranormal)
            ? (int)(amount * ConfigDungeonModifiers.Paranormal.ManaGainMultiplier)
            : amount;
}

public static class CmdGainFuel
{
    public static void ExecuteStatic(Character character, int amount, PerkType fromPerk)
    {
        if (amount == 0) return;

        amount = CmdGainMana.WithDungeonModifier(character, amount);
        character.CurrentFuel = Math.Clamp(character.CurrentFuel + amount, 0, character.GetMaxFuel());
        // Reports the amount after the dungeon modifier, whether or not all of it fitted.
        Binder.EventBus.FuelGained(character, amount, fromPerk);
    }
}

public static class CmdGainSouls
{
    public static void ExecuteStatic(Character character, int amount, PerkType fromPerk)
    {
        if (amount == 0) return;

        // Scaled before clamping, so the bonus cannot lift souls past their maximum.
        amount = CmdGainMana.WithDungeonModifier(character, amount);
        character.CurrentSouls = Math.Clamp(character.CurrentSouls + amount, 0, character.GetMaxSouls());
        Binder.EventBus.SoulsGained(character, amount, fromPerk);
    }
}

public static class CmdGainFocus
{
    public static void ExecuteStatic(Character character, int amount, PerkType fromPerk)
    {
        if (amount == 0) return;

        // Focus is added as given, without the dungeon modifier.
        character.CurrentFocus = Math.Clamp(character.CurrentFocus + amount, 0, character.GetMaxFocus());
        Binder.EventBus.FocusGained(character, amount, fromPerk);
    }
}

/// <summary>After the most that it can have has changed.</summary>
public static class CmdRefreshFocus
{
    public static void ExecuteStatic(Character character)
    {
        // Matters when the maximum has dropped: 80 under a new maximum of 60 becomes 60. A higher
        // maximum leaves the value alone, but the event is still raised.
        character.CurrentFocus = Math.Clamp(character.CurrentFocus, 0, character.GetMaxFocus());
        Binder.EventBus.FocusRefreshed(character);
    }
}
