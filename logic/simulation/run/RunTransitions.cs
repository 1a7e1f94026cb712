using System.Collections;

namespace GameLogic;

/// <summary>What happens to a run between its phases, whether somebody watches the ceremonies or not.</summary>
public static class RunTransitions
{
    /// <summary>Before a boss: all heroes are as if they had just come.</summary>
    public static void RefillHeroes(ActiveDungeon dungeon)
    {
        dungeon.NumInstantRevivesUsedDuringBossEncounter.Clear();
        var characters = dungeon.ActiveRoom.ActiveCharacters;
        for (var i = 0; i < characters.Count; i++)
        {
            if (characters[i] is not { IsHero: true } hero) continue;

            Binder.BuffSystem.EndBuffsForCharacter(hero, includePermanentBuffs: false);
            Binder.GameplayBoostsSystem.EndBoostsForCharacter(hero);
            CmdGainSp.ExecuteStatic(hero, hero.GetMaxSp(), silent: true);
            CmdGainFuel.ExecuteStatic(hero, hero.GetMaxFuel(), PerkType.NONE);
            CmdGainFocus.ExecuteStatic(hero, -hero.CurrentFocus, PerkType.NONE);
            CmdGainSouls.ExecuteStatic(hero, hero.GetMaxSouls(), PerkType.NONE);
        }
        RestHeroes(dungeon);
    }

    /// <summary>In a pause: they have all their health and mana, and every skill is ready.</summary>
    public static void RestHeroes(ActiveDungeon dungeon)
    {
        var characters = dungeon.ActiveRoom.ActiveCharacters;
        for (var i = 0; i < characters.Count; i++)
        {
            if (characters[i] is not { IsHero: true } hero) continue;

            CmdGainHp.ExecuteStatic(hero, hero.GetMaxHp(), silent: true);
            CmdGainMana.ExecuteStatic(hero, hero.GetMaxMana(), silent: true, PerkType.NONE);
            Binder.GameplaySystem.EndPerkCooldownTimers(hero);
            Binder.SkillSystem.EndSkillCooldownTimers(hero);
        }
    }

    /// <summary>Nobody strikes, casts or runs any more.</summary>
    public static void BringToRest(Room room)
    {
        for (var i = 0; i < room.ActiveCharacters.Count; i++)
        {
            CmdInterruptCharacter.ExecuteStatic(room.ActiveCharacters[i], stopSkills: true);
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(room.ActiveCharacters[i], Vector3.Zero, room.ActiveCharacters[i].Facing);
        }
    }

    /// <summary>After a wild boss the run goes on in the same room.</summary>
    public static void ForgetWildBoss(Room room) => room.CompletionTriggered = room.BossEncounterTriggered = room.WildBossEncounterTriggered = false;

    /// <summary>The next room of the same floor: nobody leaves the dungeon, and its goals stay.</summary>
    public static IEnumerator EnterNextRoom(ActiveDungeon dungeon)
    {
        yield return Binder.CommandProcessor.Execute(new CmdEndGameplay(dungeon, seamlessTransition: true));
        yield return Restart(dungeon);
        Binder.ToySpawningSystem.RespawnAllToys(dungeon);
    }

    /// <summary>After a defeat: the floor begins again, with new goals. Points that were won stay, but not where floors have no end.</summary>
    public static IEnumerator ReloadFloor(ActiveDungeon dungeon)
    {
        Binder.DeathSystem.KillNonHeroCharacters(includeSupportsAndPets: true, instantDestruction: true);
        var characters = dungeon.ActiveRoom.ActiveCharacters;
        for (var i = 0; i < characters.Count; i++)
            if (characters[i] is { IsHero: true, IsDead: true } hero) CmdReviveCharacter.ExecuteStatic(hero, reviveInPlace: true, 1, PerkType.NONE, silent: true);
        while (Binder.EventBus.ProcessingQueuedEvents) yield return null;

        yield return Binder.CommandProcessor.Execute(new CmdEndGameplay(dungeon, seamlessTransition: true));
        if (dungeon.ActiveDungeonSynced.TorvaneModeActive)
        {
            dungeon.ActiveDungeonSynced.UnsynchronizedDungeonPoints = 0;
            PlayerPreferences.DeleteKey(PlayerPreferencesStringKey.TransientDungeonPoints);
        }
        Binder.DungeonTaskSystem.RemoveAllTasks();
        yield return Restart(dungeon);
    }

    /// <summary>Where floors have no end, the next one follows at once, and the first after the last.</summary>
    public static IEnumerator EnterNextTorvaneFloor(ActiveDungeon dungeon)
    {
        var (node, floor) = (dungeon.Node, dungeon.Floor);
        var goesUp = node.UsesTorvaneMode(Binder.GameState.Player, App.Binder.DynamicConfig, bypassKeyLimit: false) && !node.IsLastFloor(floor);
        yield return Binder.CommandProcessor.Execute(new CmdStartGameplay(
            node, goesUp ? floor + 1 : 1, seamlessTransition: true, dungeon.CompanionPlayerIds, forceCmdEnterDungeon: true, skipHeroRepositioning: true));
    }

    /// <summary>
    /// The first perk that gets the player's hero back on its feet, with the share of health that it then has. It is used up by this.
    /// A duel is lost with the first fall: it has been booked already.
    /// </summary>
    public static bool TryUseInstantRevive(ActiveDungeon dungeon, out PerkType perk, out float normalizedHpGain)
    {
        var hero = dungeon.PlayerCharacter;
        (perk, normalizedHpGain) = (PerkType.NONE, 1);
        if (dungeon.ShouldExitDungeonRegardlessOfRoomEndCondition) return false;

        if (hero.Has(PerkType.InstantReviveFuel) && hero.CurrentFuel >= hero.GetGenericModifierForPerkType(PerkType.InstantReviveFuel))
        {
            CmdGainFuel.ExecuteStatic(hero, -1, PerkType.InstantReviveFuel);
            (perk, normalizedHpGain) = (PerkType.InstantReviveFuel, ConfigPerks.InstantReviveFuel.NormalizedReviveHp);
        }
        else if (hero.Has(PerkType.InstantRevive) && dungeon.NumInstantRevivesUsed == 0)
        {
            dungeon.NumInstantRevivesUsed++;
            perk = PerkType.InstantRevive;
        }
        else if (dungeon.ActiveRoom.BossEncounterTriggered)
        {
            var used = dungeon.NumInstantRevivesUsedDuringBossEncounter;
            if (used.GetValueOrDefault(hero) >= hero.GetPerkInstanceCount(PerkType.InstantReviveBoss)) return false;
            used[hero] = used.GetValueOrDefault(hero) + 1;
            perk = PerkType.InstantReviveBoss;
            Binder.EventBus.SpecialPerkProcced(hero, perk, hero.Position, null);
        }
        return perk != PerkType.NONE;
    }

    /// <summary>With the player's hero his side is beaten: whoever raises him raises all.</summary>
    public static void EndTeam(ActiveDungeon dungeon)
    {
        if (dungeon.IsDuel) DismissFollowers(dungeon.PlayerCharacter);
        else if (dungeon.ActiveDungeonSynced.HasPlayerCompanions()) Binder.DeathSystem.KillHeroCharacters(instantDestruction: false);
        Binder.DeathSystem.KillPetCharacters(instantDestruction: false, dungeon.PlayerCharacter);
    }

    /// <summary>Nobody fights on for a hero who has lost his duel.</summary>
    public static void DismissFollowers(Character? hero)
    {
        if (hero == null) return;

        Binder.DeathSystem.KillSupportCharacters(instantDestruction: false, hero);
        Binder.DeathSystem.KillPetCharacters(instantDestruction: false, hero);
    }

    /// <summary>Where players compare their runs, there is no second try.</summary>
    public static bool DefeatEndsRun(ActiveDungeon dungeon) => dungeon.IsLeaderboardNode || !dungeon.Node.Kind.LeadsOn;

    /// <summary>Each rises with a blast that pushes its enemies away.</summary>
    public static void ReviveHeroes(ActiveDungeon dungeon, float normalizedHpGain, PerkType fromPerk, bool localHeroOnly)
    {
        var room = dungeon.ActiveRoom;
        for (var i = 0; i < room.ActiveCharacters.Count; i++)
        {
            if (room.ActiveCharacters[i] is not { IsDead: true, IsHero: true, IsInHeroTeam: true } hero || localHeroOnly && !hero.IsLocalPlayerCharacter) continue;

            CmdReviveCharacter.ExecuteStatic(hero, reviveInPlace: true, normalizedHpGain, fromPerk, silent: false);
            PushEnemiesAway(room, hero);
        }
        room.CompletionTriggered = false;
    }

    static void PushEnemiesAway(Room room, Character hero)
    {
        if (ConfigGameplay.GetSkillConfig(SkillType.Leap, hero) is not ConfigSkills.Leap leap) return;

        var force = leap.BlastKnockbackForce.GetRandom(App.Binder.EngineRandom);
        var enemies = ListPool<Character>.Get();
        room.GetEnemyCharactersWithinRadius(hero.Position, leap.BlastRadius, lineOfSight: false, hero, enemies);
        foreach (var enemy in enemies)
        {
            var velocity = PhysicsUtil.Direction(hero.Position.ToXzVector3(), enemy.Position.ToXzVector3()) * force;
            Binder.CommandProcessor.ExecuteCharacterSpecific(enemy, new CmdPushCharacter(enemy, velocity, explosion: true));
        }
        ListPool<Character>.Return(enemies);
    }

    static Engine.Routine Restart(ActiveDungeon dungeon) =>
        Binder.CommandProcessor.Execute(new CmdStartGameplay(dungeon.Node, dungeon.Floor, seamlessTransition: true, dungeon.CompanionPlayerIds));
}
