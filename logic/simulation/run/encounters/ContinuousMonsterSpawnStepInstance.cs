/*
 * Sends the packs of one encounter step into the fight, around the encounter center or around the
 * hero. Tick counts a timer down and takes the next pack when the time is up or no enemy is left;
 * Summon then divides the pack among spawners, and ChoosePoint finds a place for each. The step is
 * complete once the last pack has been taken, even while its members live, so waiting for their
 * deaths is left to another step. Initialize sets all four fields back, which lets the same
 * instance run again.
 */
using Engine;
using static GameLogic.Encounter;

namespace GameLogic;

/// <summary>Brings one pack after another: the first at once, the others after a while or as soon as nobody is left.</summary>
sealed class ContinuousMonsterSpawnStepInstance(ContinuousMonsterSpawningStep step) : EncounterStepInstance
{
    /// <summary>Before the hero, then ever further to both sides.</summary>
    static readonly float[] s_angles = [0, 40, -40, 80, -80, 120, -120, 160, -160];

    /// <summary>
    /// Seconds until the next pack comes although enemies still live. It starts at zero, so the
    /// first tick does not wait.
    /// </summary>
    float m_spawnTimer;
    /// <summary>
    /// Once true it stays so until Initialize; the hero may walk away again.
    /// </summary>
    bool m_heroEnteredWithinEncounterRadius;
    int m_numEnemiesSpawned;
    int m_packIdx;

    /// <summary>
    /// Goes by the enemies summoned, not by the packs taken: if the first pack found no room, the
    /// second still counts as the initial one.
    /// </summary>
    bool IsInitialSpawnDone => m_numEnemiesSpawned > 0;
    bool ReinforcementsCanSpawn => IsInitialSpawnDone && (!step.UseHeroAnchoredReinforcementSpawning || m_heroEnteredWithinEncounterRadius);

    public override void Initialize(ActiveDungeon ad) =>
        (m_spawnTimer, m_heroEnteredWithinEncounterRadius, m_numEnemiesSpawned, m_packIdx) = (0, false, 0, 0);

    public override bool IsComplete(ActiveDungeon ad) => m_packIdx >= step.CharacterPacks.Count;

    public override void Tick(ActiveDungeon ad, float dt)
    {
        if (IsComplete(ad)) return;

        var alive = ad.ActiveRoom.CountEnemiesAlive(ad.PlayerCharacter);
        m_spawnTimer -= dt;
        // The hero also counts as arrived when the first enemies are dead, wherever he stands;
        // otherwise reinforcements would wait for him at a center he has no more cause to visit.
        m_heroEnteredWithinEncounterRadius |= alive == 0 && IsInitialSpawnDone
            || PhysicsUtil.DistBetween(ad.EncounterCenterWorldPt, ad.PlayerCharacter) < ConfigEncounters.ENCOUNTER_TRIGGER_DISTANCE;
        // With enemies alive the timer decides; with none alive the rest of the wait is skipped.
        if (alive > 0 && m_spawnTimer > 0) return;

        // If reinforcements may not come yet, the pack is kept for later, but the timer below
        // starts anew all the same.
        if (!IsInitialSpawnDone || ReinforcementsCanSpawn)
        {
            // Who finds no room does not come later either.
            var pack = step.CharacterPacks[m_packIdx];
            // Only the first pack can be elite, so this is read before the index moves on.
            var isElite = step.WildElitesCount > 0 && m_packIdx == 0;
            m_packIdx++;
            // A pack of 5, with 10 of 12 enemies already summoned, asks for 2 at most.
            Summon(ad, pack, Summoning.Limit(Math.Min(pack.Count, step.TotalEnemyCount - m_numEnemiesSpawned), alive), isElite);
        }
        m_spawnTimer = step.ReinforcementSpawnIntervalSeconds.GetRandom(Binder.EngineRandom);
        if (Summoning.IsHorde(ad)) m_spawnTimer *= ConfigDungeonModifiers.Horde.ReinforcementSpawnIntervalMultiplier;
    }

    void Summon(ActiveDungeon ad, List<string> pack, int count, bool isElite)
    {
        if (count <= 0) return;

        // Settled before the loop: the first spawner raises the count, and the second would
        // otherwise pass for a reinforcement.
        var (isReinforcement, spawners) = (IsInitialSpawnDone, isElite ? 1 : step.SpawnerCount);
        var parameters = Summoning.AroundPack(ad, isElite) with { DisableLoot = !isElite && Parent?.Encounter.DisableMinionDrops == true };
        for (int spawner = 1, next = 0; spawner <= spawners; spawner++)
        {
            // The last spawner takes the remainder: 7 enemies from 3 spawners come as 2, 2 and 3.
            var size = count / spawners + (spawner == spawners ? count % spawners : 0);
            var point = ChoosePoint(ad, isReinforcement);
            if (isElite) Binder.CharacterSpawningSystem.SummonWildElitePackAroundWorldPt(ad.ActiveRoom, point, parameters, pack);
            else
            {
                var ids = ListPool<string>.Get();
                // The position in the pack runs on from spawner to spawner, so no entry is used
                // twice.
                for (var i = 0; i < size; i++) ids.Add(pack[next++]);
                Binder.CharacterSpawningSystem.SummonMinionPackAroundWorldPt(ad.ActiveRoom, point, parameters, ids);
                ListPool<string>.Return(ids);
            }
            m_numEnemiesSpawned += size;
        }
    }

    Vector3 ChoosePoint(ActiveDungeon ad, bool isReinforcement)
    {
        var layout = Summoning.LayoutOf(ad);
        var anchor = isReinforcement && step.UseHeroAnchoredReinforcementSpawning ? ad.PlayerCharacter.Position : ad.EncounterCenterWorldPt;
        // Forward reinforcements follow the path of the dungeon and skip the tests for hall and
        // free space below.
        if (isReinforcement && step.UseForwardReinforcementSpawning)
            return ad.ActiveRoom.TravelAlongDungeonPath(anchor, layout.EncounterSpawningRadius + ConfigEncounters.REINFORCEMENT_FORWARD_SPAWNING_BONUS_DISTANCE);

        var forward = ad.PlayerCharacter.PhysicsBody.Tm.Forward;
        foreach (var angle in s_angles)
        {
            var candidate = anchor + Vector3.Transform(forward, Rotations.Euler(0, angle, 0)) * layout.PackSpawningRadius;
            // The first angle that passes wins, so the order of the angles is the order of
            // preference.
            if (Room.IsSameHall(anchor, candidate) && !Physics.SphereOverlap(candidate, layout.PackSpawningRadius / 2, Layers.EmptySpotLayerMask))
                return candidate;
        }
        // Where it is crowded, from farther away, in whatever direction the hall goes on.
        var aside = Chance.Range(0f, 360);
        // The distance halves while it is above 1, as in 12, 6, 3, 1.5. Only the hall is tested
        // now, not whether the spot is free.
        for (var distance = layout.EncounterSpawningRadius; distance > 1; distance /= 2)
            foreach (var angle in s_angles)
            {
                var candidate = anchor + Vector3.Transform(forward, Rotations.Euler(0, aside + angle, 0)) * distance;
                if (Room.IsSameHall(anchor, candidate)) return candidate;
            }
        // Last resort, so that a pack always gets a point.
        return anchor;
    }
}
