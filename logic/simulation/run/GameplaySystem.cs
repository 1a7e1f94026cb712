/*
 * Runs the rules of the fight that need a look at every fixed step, and hears events such as hits,
 * deaths and spawns. OnFixedStep works only in ACTION with a player character present, and goes
 * through regeneration, cooldowns, blinks, gravity wells, the way on, timed perks and the duel.
 * The blink queue links both halves: a spawned pack puts its point in, and a later step takes it
 * out.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static GameplaySystem GameplaySystem { get; set; }
}

/// <summary>The rules of a run that belong to no other system: resources that come back, and what perks do when something happens.</summary>
public sealed partial class GameplaySystem : Component
{
    const float ClashDistance = 12;

    /// <summary>Where the player's hero blinks as soon as he can.</summary>
    readonly Queue<Vector3> m_blinkQueue = new(1);

    static ActiveDungeon Dungeon => Binder.GameState.ActiveDungeon;
    static IRandom Random => Binder.EngineRandom;

    protected override void OnEnable()
    {
        Hear(On.SkillBuildupCompleted, OnSkillBuildupCompleted);
        Hear(On.SkillExecutionMidpoint, OnSkillExecutionMidpoint);
        Hear(On.CharacterMeleeAttackContact, OnCharacterMeleeAttackContact);
        Hear(On.CharacterDealtDamage, OnCharacterDealtDamage);
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(On.CharacterRevived, OnCharacterRevived);
        Hear(On.MonsterPackSpawned, OnMonsterPackSpawned);
        Hear(OnGameplayStarted, On.GameplayStarted);
        Hear(On.ToyActivated, OnToyActivated);
        Hear(On.DecoBroke, OnDecoBroke);
        Hear(On.BuffStarted, OnBuffStarted);
        Hear(OnEncounterEnded, On.EncounterEnded);
        Hear(On.CharacterPreDestroyed, OnCharacterPreDestroyed);
        Hear(On.CharacterSpawned, OnCharacterSpawned);
        Hear(On.CharacterManaGained, OnCharacterManaGained);
        Hear(On.FocusGained, OnFocusGained);
        Hear(On.ProjectileCollided, OnProjectileCollided);
    }

    protected override void OnFixedStep()
    {
        if (Dungeon is not { CurrentGameplayState: GameplayState.ACTION, ActiveRoom: { PlayerCharacter: { } player } room } dungeon) return;

        Regenerate(dungeon, player);
        TickPerkCooldowns(room);
        // Peeks first so that the point stays queued until the hero can blink there; one queued
        // blink at most starts per step.
        if (m_blinkQueue.TryPeek(out var point) && player.CanBlink(point)) BlinkCharacter(player, m_blinkQueue.Dequeue(), useSpinAnimation: true);
        PlaceGravityWells(dungeon, room);
        NoteLastIsland(room, player);
        TriggerTimedPerks(room);
        if (dungeon.IsDuel) JudgeDuel(dungeon, room, player);
    }

    /// <summary>The end of the blink is seen on the character.</summary>
    public void BlinkCharacter(Character character, Vector3 targetWorldPt, float waitBefore = 0, bool useSpinAnimation = false) =>
        character.BlinkRoutine = Binder.CommandProcessor.ExecuteCharacterSpecific(character, new CmdBlinkCharacter(character, targetWorldPt, waitBefore, useSpinAnimation));

    /// <summary>
    /// Points left over from before must not pull the hero away once gameplay starts again.
    /// </summary>
    void OnGameplayStarted() => m_blinkQueue.Clear();

    void OnMonsterPackSpawned(Vector3 spawnWorldPt)
    {
        if (Dungeon?.PlayerCharacter is { } player && player.IsAtBlinkDistance(spawnWorldPt) && player.Has(PerkType.BlinkTravel)) m_blinkQueue.Enqueue(spawnWorldPt);
    }

    static void PlaceGravityWells(ActiveDungeon dungeon, Room room)
    {
        for (var i = 0; i < room.ActiveCharacters.Count; i++)
        {
            var hero = room.ActiveCharacters[i];
            // The entry is kept per team, so another hero in the room must not overwrite that of
            // the player or the rival.
            if (!hero.IsHero || hero != dungeon.PlayerCharacter && hero != dungeon.RivalHero) continue;

            var active = !hero.IsDead && (hero.Has(PerkType.AuraGravityWell) || Binder.GameplayBoostsSystem.GetPerkInstanceCount(hero, PerkType.AuraGravityWell) > 0);
            room.GravityWellActive[hero.Team] = active;
            // Once the well is inactive its last position stays, so read it only together with
            // GravityWellActive.
            if (active) room.GravityWellWorldPos[hero.Team] = hero.Position;
        }
    }

    /// <summary>Once the hero has been at the end of the floor, the way leads on.</summary>
    static void NoteLastIsland(Room room, Character hero)
    {
        // With fewer than two islands there is no way to go, so the end counts as reached at once.
        if (room.Islands.Count < 2 || room.GetClosestIsland(hero.Position) == room.Islands[^1]) room.LastIslandReached = true;
    }

    /// <summary>The arena closes behind the rivals when they meet, and after a while the duel comes to its head.</summary>
    static void JudgeDuel(ActiveDungeon dungeon, Room room, Character player)
    {
        // The flag makes this happen once: at 11.9 apart the arena closes, at 12 not yet, and
        // moving apart again changes nothing here.
        if (!room.RivalHeroesHaveClashed && dungeon.RivalHero is { } rival && PhysicsUtil.DistBetween(player, rival) < ClashDistance)
        {
            room.CloseArena();
            room.RivalHeroesHaveClashed = true;
        }
        // Overtime does not wait for a clash. Its flag is set before the event, so it is announced
        // once per dungeon.
        if (dungeon.OvertimeTriggered || dungeon.ActivePlaytimeSeconds < App.Binder.DynamicConfig.Rumble.OvertimeTriggeredAfterSeconds) return;

        dungeon.OvertimeTriggered = true;
        Binder.EventBus.OvertimeTriggered();
    }

    [LogicService(LogicStep.Rules, 5)] static void Make(Transform parent) => Binder.GameplaySystem = Context.CreatePersistentSceneObject<GameplaySystem>(parent);
}
