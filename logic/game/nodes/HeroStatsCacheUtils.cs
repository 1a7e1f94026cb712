/*
 * Collects kills and debuffs in one shared HeroStats object until TryFlush sends them as a single
 * command. RecordKill and RecordDebuff create the object when first needed, and TryFlush and
 * Forget set it back to null. What has not been flushed is missing from the player's own
 * statistics, so code that reads those has to flush first.
 */
namespace GameLogic;

/// <summary>Gathers what the hero does in a fight, so that one command books it instead of one for each kill.</summary>
public static class HeroStatsCacheUtils
{
    /// <summary>
    /// Null means that nothing has been recorded since the last flush or Forget.
    /// </summary>
    public static HeroStats CachedHeroStats { get; private set; }

    public static void RecordKill(Character killer, Character target, DamageSource fromSource)
    {
        var run = Binder.GameState.Player?.ActiveDungeonSynced;
        if (Binder.GameState.ActiveDungeon?.ActiveRoom == null || run?.Node == null)
        {
            Binder.Log.Error("Failed to record kill, player not in a dungeon");
            return;
        }
        var stats = CachedHeroStats ??= new();
        // The counters below are independent, and one kill can raise several. A hero's weapon kill
        // with an element, for example, counts for the weapon and for the element. Kills by
        // supports and towers count as skill damage even without a skill.
        if (fromSource.SkillType != SkillType.NONE || killer.IsSupport || killer.IsTower) stats.EnemiesKilledWithSkillDamage++;
        if (killer.IsPet) Count(stats.KillsWithPet, killer.CharacterId);
        if (killer.IsHero && fromSource.SkillType != SkillType.NONE) Count(stats.KillsWithSkill, fromSource.SkillType);
        if (killer.IsHero && fromSource.Weapon) RecordWeaponKill(stats, killer, fromSource);
        if (fromSource.ElementType != ElementType.NONE) Count(stats.EnemiesKilledWithElementDamage, fromSource.ElementType);
        if (run.Node.IsCompanionNode()) stats.EnemiesKilledWithCompanion++;
        if (target.CharacterId == ConfigCarnival.KillCarnivalGreeniesTask.CharacterId) Count(stats.EnemiesKilledById, target.CharacterId);
        foreach (var condition in target.ConditionsActiveAtTimeOfDeath) Count(stats.KillsWithCondition, condition);
        if (ConfigDungeons.CharacterFamilyToSet.TryGetValue(target.Template?.Family ?? default, out var families)) Count(stats.EnemiesKilledByFamilySet, families);
    }

    public static void RecordDebuff(CharacterConditionType conditionType) => (CachedHeroStats ??= new()).UpdateDebuffsStartedCount(conditionType);

    /// <summary>Whoever judges the hero by its deeds calls this before.</summary>
    public static void TryFlush()
    {
        // Without a player or a command processor the records stay, and a later call can send
        // them.
        if (CachedHeroStats == null || Binder.GameState?.Player == null || Binder.PlayerCommandProcessor == null) return;

        Binder.PlayerCommandProcessor.Execute(new CmdFlushHeroStatsCache { Cache = CachedHeroStats });
        // Later kills go into a new object, not into the one the command was given.
        CachedHeroStats = null;
    }

    /// <summary>The next player has not done it.</summary>
    public static void Forget() => CachedHeroStats = null;

    static void RecordWeaponKill(HeroStats stats, Character killer, DamageSource fromSource)
    {
        stats.EnemiesKilledWithWeaponDamage++;
        Count(stats.KillsWithWeaponByElement, fromSource.ElementType);
        // With no weapon equipped only the count by item is left out; the other weapon counters
        // still rise.
        if (killer.CharacterInstance?.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon) is { } weapon) Count(stats.KillsWithWeapon, weapon.ItemId);
        if (fromSource.Projectile) stats.RangedWeaponKills++;
    }

    /// <summary>
    /// A missing key starts from 0.
    /// </summary>
    static void Count<T>(Dictionary<T, long> counts, T key) => counts[key] = counts.GetValueOrDefault(key) + 1;
}
