/*
 * Gets fallen companions up again by two paths. In a boss encounter, a perk with uses left starts
 * a routine that revives after one second. Otherwise the companion waits in one list until an
 * encounter starts, moves to a second, and is revived from the fixed step once off screen. Both
 * paths end in the same check that he still lies dead in the active room, so a late attempt does
 * nothing.
 */
using System.Collections;
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static ReviveSystem ReviveSystem { get; set; }
}

/// <summary>Brings companions back to life: out of the player's sight once the next fight begins, or at once by a perk.</summary>
public sealed class ReviveSystem : Component
{
    /// <summary>
    /// Whoever falls after an encounter has started stays here until the next one starts.
    /// </summary>
    readonly List<Character> m_waitForEncounter = new(4);
    readonly List<Character> m_waitForOffscreen = new(4);

    protected override void OnEnable()
    {
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(OnEncounterStarted, On.EncounterStarted);
        Hear(On.GameplayEnded, OnGameplayEnded);
    }

    protected override void OnDisable() => StopAllRoutines();

    /// <summary>Whether one of its perks gets a companion back on its feet at once, and which.</summary>
    public bool CanInstantReviveCharacter(Character character, out PerkType fromPerk)
    {
        fromPerk = PerkType.NONE;
        if (!character.IsCompanionHero || Binder.GameState.ActiveDungeon is not { Node.Kind.CanCompanionsRevive: true, ActiveRoom.BossEncounterTriggered: true } dungeon
            || dungeon.CurrentGameplayState == GameplayState.REVIVAL) return false;
        // Uses are counted per companion in the dungeon's own table, where a missing entry is 0.
        // With two instances of the perk, counts of 0 and 1 pass and 2 is refused.
        if (dungeon.NumInstantRevivesUsedDuringBossEncounter.GetValueOrDefault(character) >= character.GetPerkInstanceCount(PerkType.InstantReviveBoss)) return false;

        fromPerk = PerkType.InstantReviveBoss;
        return true;
    }

    protected override void OnFixedStep()
    {
        // Runs backwards so that removing an entry doesn't shift those still to be visited.
        for (var i = m_waitForOffscreen.Count - 1; i >= 0; i--)
        {
            var character = m_waitForOffscreen[i];
            // Somebody who no longer lies there falls through as well: he leaves the list, and
            // Revive then does nothing for him. Without a RoomSight nobody counts as on screen.
            if (IsLyingThere(character) && Binder.RoomSight?.IsCharacterOnscreen(character) == true) continue;

            m_waitForOffscreen.RemoveAt(i);
            Revive(character, PerkType.NONE);
        }
    }

    void OnCharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource)
    {
        if (CanInstantReviveCharacter(target, out var perk))
        {
            var used = Binder.GameState.ActiveDungeon.NumInstantRevivesUsedDuringBossEncounter;
            StartRoutine(ReviveInstantly(target, perk));
            // The use is spent at death, not at the revival, so it stays spent even if the routine
            // ends without reviving him.
            used[target] = used.GetValueOrDefault(target) + 1;
        }
        else if (target.IsCompanionHero && Binder.GameState.ActiveDungeon?.Node.Kind.CanCompanionsRevive == true) m_waitForEncounter.Add(target);
    }

    static IEnumerator ReviveInstantly(Character character, PerkType perk)
    {
        Binder.EventBus.SpecialPerkProcced(character, perk, character.Position, null);
        yield return Wait.RealSeconds(1);
        // A second has passed, so Revive must check his state again instead of relying on what
        // held at his death.
        Revive(character, perk);
    }

    /// <summary>Somebody else may have helped him up, and he is far from where he fell; or the run is over.</summary>
    static bool IsLyingThere(Character character) => character.IsDead && Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveCharacters.Contains(character) == true;

    static void Revive(Character character, PerkType perk)
    {
        if (IsLyingThere(character)) CmdReviveCharacter.ExecuteStatic(character, reviveInPlace: true, 1, perk, silent: false);
    }

    void OnEncounterStarted()
    {
        m_waitForOffscreen.AddRange(m_waitForEncounter);
        m_waitForEncounter.Clear();
    }

    void OnGameplayEnded(ActiveDungeon activeDungeon)
    {
        // A seamless transition keeps both lists, so those waiting may still be revived afterwards
        // if the active room holds them.
        if (activeDungeon.SeamlessTransition) return;

        m_waitForEncounter.Clear();
        m_waitForOffscreen.Clear();
    }

    [LogicService(LogicStep.Rules, 10)] static void Make(Transform parent) => Binder.ReviveSystem = Context.CreatePersistentSceneObject<ReviveSystem>(parent);
}
