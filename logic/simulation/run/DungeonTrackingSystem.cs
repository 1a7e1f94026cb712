/*
 * Keeps running sums of damage, mana and healing for a run and sends them off as node stats when
 * it is left. The handlers add to the sums only while IsTracking holds; damage taken, mana and
 * healing count for the main hero alone. A start of gameplay sets the sums to zero, unless it only
 * leads on to the next room. On exit Take empties each sum as it reads it, so nothing is sent
 * twice.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static DungeonTrackingSystem DungeonTrackingSystem { get; set; }
}

/// <summary>Sums up what was dealt, taken and spent during a run, where players compare theirs.</summary>
public sealed class DungeonTrackingSystem : Component
{
    double m_heroDamageDone, m_petDamageDone, m_supportDamageDone;
    double m_hpDamageTaken, m_spDamageTaken, m_manaUsed, m_healthRegenerated;

    /// <summary>
    /// A property pattern fails on null, so without a dungeon, or without its synced part, this is
    /// false and the handlers add nothing.
    /// </summary>
    static bool IsTracking => Binder.GameState.ActiveDungeon is { ActiveDungeonSynced: not null, IsLeaderboardNode: true };

    protected override void OnEnable()
    {
        Hear(On.GameplayStarted, OnGameplayStarted);
        Hear(On.CharacterDealtDamage, OnCharacterDealtDamage);
        Hear(On.CharacterHpDamageTaken, OnCharacterHpDamageTaken);
        Hear(On.CharacterSpDamageTaken, OnCharacterSpDamageTaken);
        Hear(On.CharacterManaGained, OnCharacterManaGained);
        Hear(On.CharacterHpGained, OnCharacterHpGained);
        Hear(OnDungeonExitedInitiated, On.DungeonExitedInitiated);
    }

    /// <summary>What was lost or given up before does not count.</summary>
    void OnGameplayStarted(ActiveDungeon activeDungeon)
    {
        // The sums must go on across the rooms of one run, or only the last room would count.
        if (activeDungeon.SeamlessTransition) return;

        m_heroDamageDone = m_petDamageDone = m_supportDamageDone = 0;
        m_hpDamageTaken = m_spDamageTaken = m_manaUsed = m_healthRegenerated = 0;
    }

    void OnCharacterDealtDamage(Hit hit)
    {
        if (hit.Source is not { } source || !IsTracking) return;

        if (source.IsHero) m_heroDamageDone += hit.Amount;
        if (source.IsPet) m_petDamageDone += hit.Amount;
        if (source.IsSupport) m_supportDamageDone += hit.Amount;
    }

    void OnCharacterHpDamageTaken(Character target, double amount)
    {
        if (target is { IsMainHero: true } && IsTracking) m_hpDamageTaken += amount;
    }

    void OnCharacterSpDamageTaken(Character target, double amount)
    {
        if (target is { IsMainHero: true } && IsTracking) m_spDamageTaken += amount;
    }

    void OnCharacterManaGained(Character character, int amount, int amountOverflow, bool silent, PerkType fromPerk)
    {
        // Spending arrives as a negative gain: an amount of -30 adds 30 here, while real gains are
        // left out.
        if (amount < 0 && character is { IsMainHero: true } && IsTracking) m_manaUsed -= amount;
    }

    void OnCharacterHpGained(Character character, double amount, double initHealth, bool silent)
    {
        // Only the part above initHealth counts: 120 with an initHealth of 100 adds 20, and 80
        // adds nothing.
        if (amount > 0 && character is { IsMainHero: true } && IsTracking) m_healthRegenerated += Math.Max(0, amount - initHealth);
    }

    void OnDungeonExitedInitiated()
    {
        // CmdCompleteRoom raises the event just before it executes CmdExitDungeon, so the stats go
        // out ahead of the exit.
        if (Binder.GameState.ActiveDungeon is not { IsLeaderboardNode: true } dungeon) return;

        var stats = new DungeonNodeStats { activePlayTime = (int)MathF.Round(dungeon.ActivePlaytimeSeconds) };
        (stats.HeroDamageDone, stats.HeroDamageDoneString) = Take(ref m_heroDamageDone);
        (stats.PetDamageDone, stats.PetDamageDoneString) = Take(ref m_petDamageDone);
        (stats.SupportDamageDone, stats.SupportDamageDoneString) = Take(ref m_supportDamageDone);
        (stats.HPDamageTaken, stats.HPDamageTakenString) = Take(ref m_hpDamageTaken);
        (stats.SPDamageTaken, stats.SPDamageTakenString) = Take(ref m_spDamageTaken);
        (stats.ManaUsed, stats.ManaUsedString) = Take(ref m_manaUsed);
        (stats.HealthRegenerated, stats.HealthRegeneratedString) = Take(ref m_healthRegenerated);
        Binder.PlayerCommandProcessor.Execute(new CmdUpdateDungeonNodeStats { nodeStats = stats });
    }

    static (double, string) Take(ref double sum)
    {
        // Cuts towards zero, so that number and string stand for the same whole value: 1234.9
        // becomes 1234.
        var whole = Math.Truncate(sum);
        sum = 0;
        return (whole, StringHelpers.BigValueToString(whole));
    }

    [LogicService(LogicStep.Rules, 19)] static void Make(Transform parent) => Binder.DungeonTrackingSystem = Context.CreatePersistentSceneObject<DungeonTrackingSystem>(parent);
}
