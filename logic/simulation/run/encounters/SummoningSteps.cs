/*
 * Brings packs of enemies, and helpers for duelling heroes, into the active room. Each step does
 * its work in Tick: it settles a count and spawn parameters and hands them to the
 * CharacterSpawningSystem. Summoning holds the shared rules for head count and spread. Packs
 * gather around EncounterCenterWorldPt, except that the champion pack appears at the hero and
 * moves the center there for later steps.
 */
using static GameLogic.CharacterSpawningSystem;
using static GameLogic.Encounter;

namespace GameLogic;

/// <summary>What the summoning steps have in common.</summary>
static class Summoning
{
    public static bool IsHorde(ActiveDungeon ad) => ad.HasDungeonModifier(DungeonModifierType.Horde);
    public static ConfigDungeons.DungeonLayoutConfig LayoutOf(ActiveDungeon ad) => ConfigDungeons.GetDungeonLayoutConfig(ad.ActiveRoom.DungeonLayout);

    /// <summary>No more than the fight has room for.</summary>
    public static int Limit(int count, int alive) => count - Math.Max(alive + count - ConfigGameplay.SIMULTANEOUS_CHARACTERS_SOFT_LIMIT, 0);

    /// <summary>
    /// Only elites in a horde get twice the layout's radius and the wider distance step; minions
    /// keep the plain radius even there.
    /// </summary>
    public static SpawnParameters AroundPack(ActiveDungeon ad, bool areElites) => areElites && IsHorde(ad)
        ? new() { MaxDistance = LayoutOf(ad).PackSpawningRadius * 2, DistanceStep = 2 }
        : new() { MaxDistance = LayoutOf(ad).PackSpawningRadius, DistanceStep = 1 };
}

sealed class SummonWildElitePackStepInstance(SummonWildElitePackStep step) : ImmediateStepInstance
{
    public override void Tick(ActiveDungeon ad, float dt)
    {
        // If the soft limit were 40, with 35 enemies alive and 10 wanted, this gives 10 - 5 = 5.
        // With 55 alive it gives 10 - 25 = -15, hence the test for zero or less.
        var count = Summoning.Limit(step.TotalCount, ad.ActiveRoom.CountEnemiesAlive(ad.PlayerCharacter));
        if (count <= 0) return;

        var parameters = Summoning.AroundPack(ad, areElites: true) with { UseRoleCounterOffset = step.UseRoleCounterOffset };
        Binder.CharacterSpawningSystem.SummonWildElitePackAroundWorldPt(ad.ActiveRoom, ad.EncounterCenterWorldPt, count, parameters, step.CharacterId);
    }
}

sealed class SummonChampionPackStepInstance(SummonChampionPackStep step) : ImmediateStepInstance
{
    public override void Tick(ActiveDungeon ad, float dt)
    {
        var parameters = ConfigGameplay.DEFAULT_MONSTER_SPAWN_PARAMS;
        if (Summoning.IsHorde(ad)) (parameters.MaxDistance, parameters.DistanceStep) = (parameters.MaxDistance * 2, parameters.DistanceStep * 3);
        // The configured count goes in whole; the soft limit isn't applied to champions here.
        Binder.CharacterSpawningSystem.SummonChampionPackAroundWorldPt(ad.ActiveRoom, ad.PlayerCharacter.Position, step.CharacterId, step.CharacterCount, parameters);
        // Later steps that summon around the center now do so where the hero stood at this moment.
        ad.EncounterCenterWorldPt = ad.PlayerCharacter.Position;
    }
}

sealed class SummonRandomElitePackStepInstance(SummonChampionOrElitePackStep step) : ImmediateStepInstance
{
    public override void Tick(ActiveDungeon ad, float dt)
    {
        if (step.SpawnCount == 0) return;

        var (system, point) = (Binder.CharacterSpawningSystem, ad.EncounterCenterWorldPt);
        var parameters = Summoning.IsHorde(ad) ? new SpawnParameters { MinDistance = 3, MaxDistance = 7.5f, DistanceStep = 3 } : new() { MinDistance = 3, MaxDistance = 5, DistanceStep = 1 };
        // Minion here means a wild elite pack. A type other than Minion or Champion spawns
        // nothing.
        if (step.SpawnType == CharacterType.Minion) system.SummonWildElitePackAroundWorldPt(ad.ActiveRoom, point, step.SpawnCount, parameters, step.CharacterId);
        else if (step.SpawnType == CharacterType.Champion) system.SummonChampionPackAroundWorldPt(ad.ActiveRoom, point, step.CharacterId, step.SpawnCount, parameters);
    }
}

sealed class SummonMinionPackStepInstance(SummonMinionPackStep step) : ImmediateStepInstance
{
    public override void Initialize(ActiveDungeon ad)
    {
        foreach (var pack in step.SubPacks)
            if (pack.TotalSpawnCount == -1) pack.TotalSpawnCount = pack.SpawnCountMinMax.GetRandom(App.Binder.EngineRandom);
    }

    public override void Tick(ActiveDungeon ad, float dt)
    {
        // Without a parent the comparison with true fails, and loot stays enabled.
        var parameters = Summoning.AroundPack(ad, areElites: false) with { DisableLoot = Parent?.Encounter.DisableMinionDrops == true };
        foreach (var pack in step.SubPacks)
        {
            // The living are counted anew for each sub-pack, so the order of the sub-packs decides
            // who gets the remaining room.
            var count = Summoning.Limit(pack.TotalSpawnCount, ad.ActiveRoom.CountEnemiesAlive(ad.PlayerCharacter));
            // Ends the whole step, so the sub-packs after this one are skipped as well.
            if (count <= 0) return;
            Binder.CharacterSpawningSystem.SummonMinionPackAroundWorldPt(
                ad.ActiveRoom, ad.EncounterCenterWorldPt, count, parameters, pack.CharacterFamily, pack.CharacterId);
        }
    }
}

/// <summary>Helpers for both heroes of a duel; nothing for a hero who is not there.</summary>
sealed class SummonPvpSupportPackStepInstance(SummonPvpSupportPackStep step) : ImmediateStepInstance
{
    public override void Tick(ActiveDungeon ad, float dt)
    {
        SummonFor(ad.PlayerCharacter, ConfigGameplay.HERO_TEAM, ad.ActiveRoom);
        SummonFor(ad.RivalHero, ConfigGameplay.MONSTER_TEAM, ad.ActiveRoom);
    }

    /// <summary>
    /// The team picks the helper's id; the cap counts only living helpers of that id and owner.
    /// </summary>
    void SummonFor(Character owner, int team, Room room)
    {
        if (owner == null) return;

        var id = step.CharacterIdByTeam[team];
        // With Count 3, MaxAlivePerTeam 4 and 2 alive, one is too many: 3 - 1 = 2 are summoned.
        var count = step.Count - Math.Max(room.CountSupportCharactersAlive(id, owner) + step.Count - step.MaxAlivePerTeam, 0);
        if (count >= 1) Binder.CharacterSpawningSystem.SummonSupportCharacters(owner, id, count, int.MaxValue, canBeAttacked: true);
    }
}
