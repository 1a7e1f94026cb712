/*
 * Works out a node's power, its enemy families and its boss encounters from the configuration
 * alone. Power comes from the node's position on the main path, plus steps for a branch. The
 * family pool weighs families by element against the node and its neighbours, so the links to
 * parents and children must be set. Boss encounters shuffle the act's matching characters with a
 * seed made from the act, and the rotation offsets then choose from that order.
 */
namespace GameLogic;

/// <summary>Who waits at a node, and how strong. None of it is chance: every player meets the same.</summary>
partial class CampaignNodeTemplate
{
    const string ElitePackFight = "EC_ElitePackBossFight";
    const string ChampionFight = "EC_ChampionBossFight";

    public int GetPower(DynamicConfiguration dc)
    {
        // Power grows along the main path. A branch differs by a step for each node between it and the path.
        var map = dc.ConfigCampaignV2;
        var (node, steps) = (this, 0);
        while (!node.IsPrimaryNode)
        {
            steps += node.NodeType.IsFarm ? map.PowerStepBranchNodeFarm : map.PowerStepBranchNodeDefault;
            // A branch that hangs from nothing has only its own steps for power, and at least 1.
            if (node.ParentNodes.Count == 0) return Math.Max(steps, 1);

            node = node.ParentNodes[0];
        }
        return Math.Max(steps + node.GetPowerOnMainPath(dc), 1);
    }

    int GetPowerOnMainPath(DynamicConfiguration dc)
    {
        var range = Act.PowerRange;
        var count = Act.CountPrimaryNodes(dc);
        // The primary node with none after it gets the full maximum. Leaving here for a count of 1
        // or less also keeps the division below from dividing by zero.
        if (NextPrimaryNode == null || count <= 1) return range.Max;

        // The nodes before the last stay below the maximum by the boost, but never under the
        // minimum.
        var top = Math.Max(range.Max - dc.ConfigCampaignV2.PowerBoostForLastPrimaryNode, range.Min);
        // The position becomes a whole percentage first: index 2 of 5 nodes gives 200 / 4 = 50,
        // and index 1 of 4 gives 33.
        return (int)MathUtil.MapToRange(Math.Clamp(PrimaryNodeIndexWithinAct * 100 / (count - 1), 0, 100), 0, 100, range.Min, top);
    }

    /// <summary>Families with their weights. Those of the node's element come most, those of its neighbours' elements sometimes.</summary>
    public List<KeyValuePair<CharacterFamily, int>> GenerateEnemyFamilyPool(DynamicConfiguration dc)
    {
        if (OverrideEnemyFamilySets == null && !(Act.EnemyFamilySets?.Count > 0)) return [new(CharacterFamily.GobboFire, 1)];

        var map = dc.ConfigCampaignV2;
        // A copy, because sets are removed below and the configured list must stay whole.
        var sets = new List<CharacterFamilySet>(OverrideEnemyFamilySets ?? Act.EnemyFamilySets);
        // The node's number decides which sets go, so neighbours can differ. Node 7 with 5 sets
        // and a maximum of 3 drops index 7 % 5 = 2, then index 7 % 4 = 3 of those left.
        if (OverrideEnemyFamilySets == null && NodeType != DungeonNodeType.Survival)
            while (sets.Count > map.EnemyFamilySetsMaxPerNode) sets.RemoveAt(NodeNumberWithinAct % sets.Count);

        var nearby = ChildNodes.Concat(ParentNodes).Select(node => node.Element).ToHashSet();
        return FamiliesOf(sets).Select(family => KeyValuePair.Create(family, Weigh(family))).Where(entry => entry.Value != 0).ToList();

        int Weigh(CharacterFamily family)
        {
            var element = ConfigDungeons.CharacterFamilyPrimaryElement[family];
            // The node's own element is tested first, so it keeps the primary weight even when a
            // neighbour shares it. A weight of 0 drops the family from the pool.
            var weight = element == Element ? map.EnemyFamilyPrimaryElementWeight : nearby.Contains(element) ? map.EnemyFamilySecondaryElementWeight : 0;
            // Families with more minion entries come up more often: weight 4 with 3 entries gives
            // 12.
            return weight * ConfigDungeons.MinionSpawnWeightsByFamily[family].Count;
        }
    }

    /// <summary>The encounter and the character that end each floor: elite packs first, a champion at last.</summary>
    public List<(string EncounterId, string CharacterId)> GenerateBossEncounters(StaticConfiguration sc)
    {
        var characters = sc.CharacterDatabase;
        var families = FamiliesOf(Act.EnemyFamilySets ?? []).Where(family => ConfigDungeons.CharacterFamilyPrimaryElement[family] == Element).ToList();
        var hash = HashUtil.GetHashCode(Act.ActId.Difficulty, Act.ActId.Number);
        var champions = Shuffled(characters.GetNonUniqueChampionCharacters);
        var elites = Shuffled(characters.GetEliteCharacters);

        var encounters = new List<(string, string)>();
        // With 3 floors and an offset of 4, floors 1 and 2 take turns 4 and 5, and the champion is
        // added after them for floor 3.
        for (var floor = 1; floor < NumFloors; floor++) encounters.Add((ElitePackFight, TakeTurn(elites, floor + EliteRotationOffset - 1)));

        var champion = OverrideBossCharacterId ?? TakeTurn(champions, ChampionRotationOffset);
        // Without a champion, or when the champion has no encounter of its own, the general
        // champion fight is used.
        encounters.Add(((champion == null ? null : characters.GetEntry(champion).BossEncounterId) ?? ChampionFight, champion));
        return encounters;

        List<string> Shuffled(Func<CharacterFamily, List<string>> membersOf)
        {
            var members = families.SelectMany(family => membersOf(family) ?? []).ToList();
            // Shuffles a new list in place, so the database's lists keep their order. The seed is
            // the same for every node of an act.
            LangUtil.Shuffle(members, hash);
            return members;
        }
    }

    /// <summary>
    /// Turns wrap round: turn 5 of 3 characters takes index 2. An empty list gives null and avoids
    /// a remainder by zero.
    /// </summary>
    static string TakeTurn(List<string> characters, int turn) => characters.Count == 0 ? null : characters[turn % characters.Count];
    static IEnumerable<CharacterFamily> FamiliesOf(List<CharacterFamilySet> sets) => sets.SelectMany(set => ConfigDungeons.CharacterFamiliesBySet[set]).Distinct();
}
