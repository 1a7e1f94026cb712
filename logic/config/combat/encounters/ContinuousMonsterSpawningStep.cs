/*
 * Plans a stretch of monster waves before it runs: how many enemies come, whether wild elites
 * lead, and which character fills every place. InitializeSynced draws the totals, narrows the
 * node's enemy families, then builds the first pack with DrawElites or DrawPack and the
 * reinforcements with DrawPack until the total is used up. The finished packs are then counted
 * into the shared EncounterPreparation. The draws use the preparation's random source, so changing
 * their order changes the outcome for the same random sequence.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(1)]
    [MessagePackObject]
    public class ContinuousMonsterSpawningStep : EncounterStep
    {
        [Key(0)] public MinMaxInt TotalEnemyCountMinMax { get; set; }
        [Key(1)] public int SpawnerCount { get; set; }
        [Key(2)] public MinMaxInt InitialPackSize { get; set; }
        [Key(3)] public MinMax ReinforcementSpawnIntervalSeconds { get; set; }
        [Key(4)] public MinMaxInt ReinforcementPackSize { get; set; }
        [Key(5)] public bool UseForwardReinforcementSpawning { get; set; }
        [Key(6)] public int TotalEnemyCount { get; set; }
        [Key(7)] public int WildElitesCount { get; set; }
        /// <summary>
        /// One character id per enemy; index 0 is the first pack and the later entries are
        /// reinforcements in order.
        /// </summary>
        [Key(8)] public List<List<string>> CharacterPacks { get; set; }
        [Key(9)] public bool UseHeroAnchoredReinforcementSpawning { get; set; }

        public override void InitializeSynced(EncounterPreparation preparation)
        {
            var (run, rand) = (preparation.Run, preparation.Rand);
            TotalEnemyCount = preparation.DrawMinionCount(TotalEnemyCountMinMax);
            // The chance is rolled only if the run allows wild elites, so a run that doesn't allow
            // them uses up no random number here.
            WildElitesCount = run.WildElitesCanSpawn() && MathUtil.Proc010000(run.Node.GetWildEliteSpawnChance(run), rand)
                ? preparation.DrawEliteCount(ConfigEncounters.ELITE_PACK_SIZE) : 0;

            var families = ListPool<KeyValuePair<CharacterFamily, int>>.Get();
            // Surplus families are dropped with equal chance; their weights matter only later,
            // when a spawner picks among those left.
            run.Node.GetEnemyFamilyPool(run.Floor, families);
            while (families.Count > ConfigEncounters.NUM_ENEMY_FAMILIES_PER_ENCOUNTER) families.RemoveAt(rand.Range(0, families.Count));

            var size = WildElitesCount > 0 ? WildElitesCount : preparation.DrawMinionCount(InitialPackSize);
            // An elite first pack gets no special minion, and the roll for one is then skipped
            // too.
            CharacterPacks = [WildElitesCount > 0 ? DrawElites(preparation, families, size) : DrawPack(preparation, families, size, DrawSpecialMinion(run, rand))];
            // The first pack counts towards the total, elites included. With a total of 20, a
            // first pack of 8 and draws of 5, the later packs are 5, 5 and 2. A first pack as
            // large as the total leaves no reinforcements.
            for (var remaining = TotalEnemyCount - size; remaining > 0; remaining -= size)
            {
                size = Math.Min(remaining, preparation.DrawMinionCount(ReinforcementPackSize));
                CharacterPacks.Add(DrawPack(preparation, families, size, null));
            }
            // The list is pooled, so it goes back only after the last DrawPack has read it.
            ListPool<KeyValuePair<CharacterFamily, int>>.Return(families);

            for (var pack = 0; pack < CharacterPacks.Count; pack++)
                foreach (var id in CharacterPacks[pack])
                {
                    if (pack == 0 && WildElitesCount > 0) preparation.Counts.AddWildElites(id, 1);
                    else preparation.CountMinions(id, 1);
                }
            if (CentralLogger.ShouldLog(ClientLogLevel.Debug))
                Binder.Log.Debug($"Generated encounter with characterpacks: {JsonUtils.SerializeForDebugLog(CharacterPacks)} and minionCounts: {JsonUtils.SerializeForDebugLog(preparation.Counts)}");
        }

        /// <summary>At most one of the monsters that a run can add to the usual ones.</summary>
        static string DrawSpecialMinion(ActiveDungeonSynced run, IRandom rand)
        {
            // The first success wins, so order matters: two entries at 50 percent give 50 and 25
            // percent, and null the remaining 25.
            foreach (var (id, chancePct) in run.SpecialMinionSpawnChances)
                if (MathUtil.Proc0100(chancePct, rand)) return id;
            return null;
        }

        static List<string> DrawElites(EncounterPreparation preparation, List<KeyValuePair<CharacterFamily, int>> families, int size)
        {
            // One draw is repeated, so the whole elite pack is the same character.
            var id = preparation.DrawMinion(LangUtil.GetKeyFromListWithWeights(families, preparation.Rand), elite: true);
            return [.. Enumerable.Repeat(id, size)];
        }

        /// <summary>Each spawner brings one family; the last one also what cannot be shared out.</summary>
        List<string> DrawPack(EncounterPreparation preparation, List<KeyValuePair<CharacterFamily, int>> families, int size, string specialMinion)
        {
            var pack = new List<string>(size);
            for (var spawner = 1; spawner <= SpawnerCount; spawner++)
            {
                var family = LangUtil.GetKeyFromListWithWeights(families, preparation.Rand);
                // Ten monsters over three spawners give 3, 3 and 4.
                var count = size / SpawnerCount + (spawner == SpawnerCount ? size % SpawnerCount : 0);
                for (var i = 0; i < count; i++) pack.Add(preparation.DrawMinion(family, elite: false));
            }
            // Replacing a monster instead of adding one keeps the pack at its drawn size.
            if (specialMinion != null && pack.Count > 0) pack[0] = specialMinion;
            return pack;
        }
    }
}
