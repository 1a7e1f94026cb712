/// <summary>
/// Checks how an encounter turns its steps into packs of monsters for one run. Run describes the
/// dungeon with its share of minions, the horde modifier and the chance of elites, and Place
/// supplies the families. InitializeSynced then fills the packs of each step and returns the counts
/// per character. It takes its chances from the seeded generator it is given, so the same seed and
/// run must make the same encounter.
/// </summary>
public class EncounterTests
{
    static readonly StaticConfiguration s_sc = StaticConfiguration.CreateDefault();

    sealed class Place(bool hasElites) : DungeonNode
    {
        public override bool WildElitesCanSpawn() => hasElites;
        public override void GetEnemyFamilyPool(int floor, List<KeyValuePair<CharacterFamily, int>> outList) =>
            outList.AddRange([new(CharacterFamily.Bat, 10), new(CharacterFamily.GobboFire, 10), new(CharacterFamily.SpiderFrost, 5)]);
    }

    /// <summary>
    /// The chance also decides whether the place allows elites at all. With 10000 the cases below
    /// count on them coming for certain.
    /// </summary>
    static ActiveDungeonSynced Run(int minionPct, bool isHorde, int eliteChance = 0)
    {
        var run = new ActiveDungeonSynced { Node = new Place(eliteChance > 0), MinionCountMultiplierPctBase = minionPct, WildEliteSpawnChance = eliteChance };
        if (isHorde) run.EnableDungeonModifier(DungeonModifierType.Horde);
        return run;
    }

    /// <summary>
    /// Least and most are equal, so chance has no part in the sizes: 9 monsters come as 4, then 3,
    /// and the last pack gets the 2 that are left.
    /// </summary>
    static Encounter.ContinuousMonsterSpawningStep Spawning() =>
        new() { TotalEnemyCountMinMax = new(9, 9), InitialPackSize = new(4, 4), ReinforcementPackSize = new(3, 3), SpawnerCount = 2 };

    /// <summary>
    /// Half of 9, 4 and 3 is rounded down to 4, 2 and 1, so the packs are 2, 1, 1. Elites make the
    /// first pack one smaller but leave the total alone: 4, 3, 2 becomes 3, 3, 3, and in a horde 7,
    /// 5, 3 becomes 6, 5, 4.
    /// </summary>
    [Theory]
    [InlineData(100, false, 0, new[] { 4, 3, 2 })]
    [InlineData(50, false, 0, new[] { 2, 1, 1 })]
    [InlineData(100, true, 0, new[] { 7, 5, 3 })]
    [InlineData(100, false, 10000, new[] { 3, 3, 3 })]
    [InlineData(100, true, 10000, new[] { 6, 5, 4 })]
    public void Monsters_come_in_packs_until_all_are_there(int minionPct, bool isHorde, int eliteChance, int[] packs)
    {
        var step = Spawning();
        var counts = new Encounter { Steps = [step] }.InitializeSynced(Run(minionPct, isHorde, eliteChance), new SynchronizedRandom(7), new(), s_sc);

        Assert.Equal(packs, step.CharacterPacks.Select(pack => pack.Count));
        Assert.Equal(packs.Sum(), counts.MinionCountsPerId.Values.Sum() + counts.WildElitesCountPerId.Values.Sum());
        Assert.InRange(step.CharacterPacks.SelectMany(pack => pack).Select(id => s_sc.CharacterDatabase.GetEntry(id).Family).Distinct().Count(), 1, 2);
        // Elites are the whole first pack or none of it, and they all have one id.
        Assert.Equal(eliteChance > 0 ? packs[0] : 0, step.WildElitesCount);
        if (eliteChance > 0) Assert.Equal(packs[0], Assert.Single(counts.WildElitesCountPerId).Value);
    }

    [Fact]
    public void The_server_would_make_the_same()
    {
        string Make()
        {
            // A chance of 5000 and a range of 1 to 9 leave much to the generator. Both calls begin
            // with seed 99, so the texts are equal only if each draw is made in the same order.
            var encounter = new Encounter { Steps = [Spawning(), new Encounter.SummonWildElitePackStep { CharacterId = "Bat001", SpawnCountMinMax = new(1, 9) }, Spawning()] };
            encounter.InitializeSynced(Run(100, false, 5000), new SynchronizedRandom(99), new(), s_sc);
            return JsonUtils.Serialize(encounter);
        }
        Assert.Equal(Make(), Make());
    }

    [Fact]
    public void A_boss_alone_is_one_and_in_a_horde_two()
    {
        // The horde doubles the champion himself and adds no minions to him.
        foreach (var (isHorde, count) in new[] { (false, 1), (true, 2) })
        {
            var encounter = ConfigEncounters.CreateChampionBossFightEncounter("GobboRoyalChampion007", s_sc);
            var counts = encounter.InitializeSynced(Run(100, isHorde), new SynchronizedRandom(1), new(), s_sc);
            Assert.Equal(new Dictionary<string, int> { ["GobboRoyalChampion007"] = count }, counts.ChampionsCountPerId);
            Assert.Empty(counts.MinionCountsPerId);
        }
    }
}
