/*
 * Holds the steps at the end of a life and the way back. CmdKillCharacter marks the target dead,
 * records the circumstances, loosens its ties to the room and sends the event, but leaves it in
 * the room's list. CmdDestroyCharacter later removes it there and gives up the body; DeathSystem
 * decides when. CmdReviveCharacter relies on the position that the kill recorded.
 */
using Engine;

namespace GameLogic;

/// <summary>Ends a life. The body stays for a while.</summary>
public static class CmdKillCharacter
{
    /// <param name="killer">May be null.</param>
    public static void ExecuteStatic(Character target, Character killer, bool critted, bool instantDestruction, DamageSource fromSource)
    {
        // Makes a second kill do nothing, so a death is counted and announced once. The flag is
        // set before anything else runs, so a kill set off by the steps below ends here too.
        if (target.IsDead) return;

        target.IsDead = true;
        target.PhysicsBody.CharacterController.Enabled = false;
        // Comes before the interrupt, so that nothing the interrupt ends is missing from the
        // record.
        Remember(target, killer);
        CmdInterruptCharacter.ExecuteStatic(target, stopSkills: true);
        // A death without a killer, as in the mass kills of DeathSystem, is not counted.
        if (!target.IsHero && killer != null && target.IsMonster) Binder.GameState.ActiveDungeon.NumEnemiesKilled++;
        ReferenceCleanup(target);

        if (instantDestruction) Binder.EventBus.CharacterKilled_Direct(target, killer, critted, fromSource);
        else Binder.EventBus.CharacterKilled_Queued(target, killer, critted, fromSource);
        if (killer != null && target.IsMainHero && !Binder.GameState.ActiveDungeon.IsDuel) Report(target, killer, Binder.GameState.ActiveDungeon);
    }

    /// <summary>Whom the player's hero fell to; in the fight against a boss, whose fight it was.</summary>
    static void Report(Character hero, Character killer, ActiveDungeon dungeon)
    {
        // The killer's own name is the fallback. In a triggered boss fight the champion's name
        // replaces it; if the champion's id is null or empty, the family of the first non-minion
        // does; if that is null too, the killer stays.
        var (kind, name) = ("minion", ConfigLoca.LookupDefaultEnglish(killer.Name));
        if (dungeon.ActiveRoom.BossEncounterTriggered && dungeon.ActiveEncounter?.Encounter is { } fight)
        {
            var characters = App.Binder.StaticConfig.CharacterDatabase;
            if (fight.GetFirstChampionCharacterId() is { Length: > 0 } champion) (kind, name) = ("champion", ConfigLoca.LookupDefaultEnglish(characters.GetEntry(champion).Name));
            else if (fight.GetFirstNonMinionCharacterId() is { } elite)
                (kind, name) = ("elite", $"Elite {ConfigLoca.LookupDefaultEnglish(ConfigUi.CHARACTER_FAMILY_VISUAL_CONFIGS[characters.GetEntry(elite).Family].Name)}");
        }
        Network.Binder.ClientTrackingSystem.SendEvent(TrackingEvent.CreateKnockdownEvent(
            dungeon.Udi, hero.GetPower(), dungeon.Power, kind, name, dungeon.Node, dungeon.Floor, dungeon.ActiveDungeonSynced?.EnabledDungeonModifiers, Binder.GameState.Player));
    }

    /// <summary>Lets go of whom others in the room still hold on to.</summary>
    public static void ReferenceCleanup(Character killedCharacter)
    {
        var room = Binder.GameState.ActiveDungeon.ActiveRoom;
        // Goes by index because a command runs inside the loop; if it changed the list, a foreach
        // would throw.
        for (var i = 0; i < room.ActiveCharacters.Count; i++)
            if (room.ActiveCharacters[i] is var character && character.TargetCharacter == killedCharacter)
                CmdSetCharacterTarget.ExecuteStatic(character, null, Vector3.Zero);
        // Projectiles in flight go on without an owner, so whoever handles their hits must cope
        // with null. All are told to disengage, whoever fired them.
        foreach (var projectile in room.ActiveProjectiles)
        {
            if (projectile.OwningCharacter == killedCharacter) projectile.OwningCharacter = null;
            projectile.Disengage(killedCharacter);
        }
        room.DestroyAllBeamsFromCharacter(killedCharacter);
        TakeBackLentPerks(killedCharacter);
    }

    /// <summary>Those who hear of it later find here how it was.</summary>
    static void Remember(Character target, Character killer)
    {
        // Who was revived has died before.
        target.BuffIdsActiveAtTimeOfDeath.Clear();
        target.ConditionsActiveAtTimeOfDeath.Clear();
        // Keeps ids and not the buffs, which may have ended by the time somebody reads this.
        foreach (var buff in target.Buffs) target.BuffIdsActiveAtTimeOfDeath.Add(buff.Id);
        foreach (var type in ConfigConditions.AllCharacterConditions)
            if (target.GetCondition(type).IsActive) target.ConditionsActiveAtTimeOfDeath.Add(type);
        target.PositionAtTimeOfDeath = target.Position;
        // Without a killer this is the target's own position, so the distance between the two is
        // 0.
        target.KillerPositionAtTimeOfDeath = (killer ?? target).Position;
        target.TimeOfDeath = Time.FixedNow;
    }

    /// <summary>Summons and pets make their owner stronger only while they live.</summary>
    static void TakeBackLentPerks(Character summon)
    {
        if (summon.OwningCharacter is not { } owner) return;

        var lent = ListPool<PerkInstance>.Get();
        // What was lent is not stored anywhere; it is asked for again and found by identity. An
        // equal perk that is another object stays with the owner.
        summon.GetPerksForOwner(lent);
        // Walked from the end below, so that a removal does not shift entries still to be checked.
        var owned = owner.DynamicPerks.Instances;
        foreach (var perk in lent)
            for (var i = owned.Count - 1; i >= 0; i--)
                if (ReferenceEquals(owned[i], perk)) owned.RemoveAt(i);
        ListPool<PerkInstance>.Return(lent);
    }
}

/// <summary>Takes a character out of the room, back to where it came from.</summary>
public static class CmdDestroyCharacter
{
    public static void ExecuteStatic(Character c)
    {
        // Sent while the character is still in the room and has its body, the last moment at which
        // listeners can read both.
        Binder.EventBus.CharacterPreDestroyed(c);
        Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveCharacters.Remove(c);
        // A pooled character may be handed to the next spawn, so no reference to it should be used
        // after this.
        if (c.PhysicsBody.SkipObjectPooling) c.PhysicsBody.Object.Destroy();
        else Binder.CharacterInstancePool.ReturnObject(c);
    }
}

/// <summary>Brings a character back, free of all that held it and with full resources.</summary>
public static class CmdReviveCharacter
{
    /// <param name="reviveInPlace">Where it died, not where its body is now.</param>
    public static void ExecuteStatic(Character character, bool reviveInPlace, float normalizedHpGain, PerkType fromPerk, bool silent)
    {
        CmdInterruptCharacter.ExecuteStatic(character, stopSkills: true);
        character.ResetDynamicRuntimeState();
        if (reviveInPlace) character.PhysicsBody.Tm.Position = character.PositionAtTimeOfDeath;
        Binder.BuffSystem.EndBuffsForCharacter(character, includePermanentBuffs: false);
        Binder.GameplayBoostsSystem.EndBoostsForCharacter(character);

        // Read after buffs and boosts have ended, so a maximum that they raised no longer counts.
        // A gain of 0.5 with a maximum of 200 gives 100.
        character.CurrentHp = character.GetMaxHp() * normalizedHpGain;
        character.CurrentSp = character.GetMaxSp();
        CmdGainMana.ExecuteStatic(character, character.GetMaxMana(), silent: true, PerkType.NONE);
        CmdGainFuel.ExecuteStatic(character, character.GetMaxFuel(), PerkType.NONE);
        // Focus is emptied, unlike the others: with 30 it gains -30.
        CmdGainFocus.ExecuteStatic(character, -character.CurrentFocus, PerkType.NONE);
        CmdGainSouls.ExecuteStatic(character, character.GetMaxSouls(), PerkType.NONE);
        Binder.GameplaySystem.EndPerkCooldownTimers(character);
        Binder.SkillSystem.EndSkillCooldownTimers(character);
        Binder.BuffSystem.EndConditionBuffsForCharacter(character, CharacterConditionType.NONE);

        if (!silent) Binder.EventBus.CharacterRevived(character, reviveInPlace, normalizedHpGain, fromPerk);
    }
}
