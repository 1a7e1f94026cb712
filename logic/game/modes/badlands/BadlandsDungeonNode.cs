/*
 * Describes one node of the Badlands ladder: its look, boss, modifiers, power and entrance rule.
 * Most answers are computed from the node number and the season number, with numeric values taken
 * from the configurations given by Inject. The boss and the list of active modifiers are worked
 * out on first use and cached until the next injection. From UnchartedStartNodeNumber on, bonus
 * modifiers that match the boss's element join the fixed ones.
 */
using MessagePack;

namespace GameLogic;

/// <summary>A rung of the endless ladder. From a certain one on, champions have powers that nobody has charted.</summary>
[UnionKey(4)]
[MessagePackObject]
public partial class BadlandsDungeonNode : SeasonNode
{
    (string EncounterId, string CharacterId)? m_boss;
    List<DungeonModifierType> m_activeModifiers;

    public BadlandsInstance BadlandsInstance { get; private set; }

    public override bool HasLeaderboard => true;
    public override bool StartsAnewAfterInterruption => true;
    public override bool KeepsPoints => false;
    public override bool IsRunResumable(DynamicConfiguration dc, long now) => dc.KillSwitches.Badlands == FeatureState.Enabled && !BadlandsInstance.HasEnded(now);

    public override string GetName() => Loca.BadlandsNodeTitle(NodeNumber);
    /// <summary>
    /// Ignores the player, so callers may pass null, as Badlands.FinishCurrentSeason does.
    /// </summary>
    public override int GetPower(Player player) => DynamicConfiguration.Badlands.GetNodePower(NodeNumber);
    public override DungeonThemeType GetTheme() => ThemeOf(BadlandsInstance.BadlandsNumber, ConfigTournament.GetPageForNode(NodeNumber));
    /// <summary>
    /// The layouts repeat every three nodes: node 6 gives Corridors, 7 SquareHalls and 8 Islands.
    /// </summary>
    public override DungeonLayoutType GetDungeonLayout() =>
        (NodeNumber % 3) switch { 0 => DungeonLayoutType.Corridors, 1 => DungeonLayoutType.SquareHalls, _ => DungeonLayoutType.Islands };
    public override int GetDungeonPointRequirement(int floor) => DynamicConfiguration.Balance.BadlandsDungeonPointRequirement;
    public override List<DungeonModifierType> GetActiveDungeonModifiers() => m_activeModifiers ??= [.. DungeonModifiers, .. GenerateBonusDungeonModifiers()];

    /// <summary>
    /// The floor plays no part. The choice is seeded by GetHash(0), which takes in only season,
    /// node and index, so it does not depend on the player.
    /// </summary>
    public override (string EncounterId, string CharacterId)? GetBossEncounter(int floor) => m_boss ??= ChooseChampion(GetHash(0));
    public override bool IsBossEncounterAutoStartEnabled(ActiveDungeonSynced synced) => true;
    public override bool ShouldAwardBossRewards() => false;
    public override bool IsLastNode() => NodeNumber % DynamicConfiguration.Badlands.NodeCount == 0;
    public override LootTable<string> GetEncounterPool() => ConfigBadlands.EncounterPool;
    public override bool WildElitesCanSpawn() => true;

    /// <summary>Every so many nodes they come for certain, in the second encounter.</summary>
    public override int GetWildEliteSpawnChance(ActiveDungeonSynced synced)
    {
        const int interval = ConfigBadlands.GuaranteedWildEliteSpawnNodeInterval;
        // An encounter count of 1 means that the first has been entered in the frame and the
        // second is next. The elites are due only on the last node of an interval and only if none
        // have appeared in this run; without a frame the comparison is false.
        var isDue = GetLocalNodeNumberInBlock(interval) == interval && synced.NumEncountersStartedWithWildElites == 0 && synced.CurrentDungeonFrame?.Encounters.Count == 1;
        return isDue ? ConfigLoot.HundredPercent : 0;
    }

    /// <summary>
    /// The demand lies below the node's power by a delta from the balance. Null means that the
    /// switch is off and there is no demand.
    /// </summary>
    public override long? GetRequiredPower(Player player, DynamicConfiguration dc) =>
        dc.KillSwitches.HeroPowerRequiredBadlandsEnabled ? GetPower(player) - dc.Balance.GetBadlandsDelta(GetPower(player)) : null;
    /// <summary>
    /// With a null demand the comparison is false, so nobody is refused. A null result means that
    /// entry is allowed.
    /// </summary>
    public override string GetEntranceRefusal(Player player, DynamicConfiguration dc) =>
        player.Characters.ActiveCharacter.GetPower(-1) < GetRequiredPower(player, dc) ? "Vuvuzi power entrance badlands requirements not met: " : null;

    public static string GenerateNodeId(int number) => $"B_N{number}";
    public override bool IsUncharted() => NodeNumber >= ConfigBadlands.UnchartedStartNodeNumber;
    /// <summary>
    /// Counts from 1: if the uncharted nodes began at 101, node 103 would give 3. Charted nodes
    /// give -1, so check IsUncharted before calculating with it.
    /// </summary>
    public int GetUnchartedNodeNumber() => IsUncharted() ? NodeNumber - ConfigBadlands.UnchartedStartNodeNumber + 1 : -1;
    public override int GetHash(int index) => HashUtil.GetHashCode(BadlandsInstance.BadlandsNumber, NodeNumber, index);

    /// <summary>
    /// The season must be set first, as GetHash and the theme read it. Both caches are dropped
    /// because they may rest on the former season or configuration.
    /// </summary>
    public void Inject(BadlandsInstance instance, StaticConfiguration sc, DynamicConfiguration dc)
    {
        BadlandsInstance = instance;
        (m_boss, m_activeModifiers) = (null, null);
        Inject(sc, dc, "v1");
    }

    protected override IEnumerable<string> GetBossCharacterIds() => [GetBossEncounter(1)?.CharacterId];

    /// <summary>Each at most once, and only what suits the boss's element.</summary>
    List<DungeonModifierType> GenerateBonusDungeonModifiers()
    {
        if (!IsUncharted()) return [];

        var element = Characters.GetEntry(GetBossEncounter(1)?.CharacterId).Element;
        // A modifier without a table of perks by element gives null here, which differs from
        // false, so it suits every boss. One with a table passes only if the boss's element is in
        // it.
        var pool = ConfigBadlands.UnchartedBonusDungeonModifierPool.Entries
            .Where(entry => ConfigDungeonModifiers.GetDungeonModifierConfig(entry.Value).ChampionPerkByElement?.ContainsKey(element) != false)
            .Select(entry => KeyValuePair.Create(entry.Value, entry.Weight)).ToList();
        LangUtil.Shuffle(pool, GetHash(0));

        var cycle = ConfigBadlands.UnchartedBonusDungeonModifierCycle;
        var modifiers = new List<DungeonModifierType> { DungeonModifierType.BadlandsUncharted };
        // The cycle tells how many bonuses to draw. With a cycle of 1, 2, 3 the fifth uncharted
        // node has index 4 % 3 = 1 and draws 2, unless the pool runs out sooner. BadlandsUncharted
        // is already in the list and does not count towards this.
        for (var i = 0; i < cycle[(GetUnchartedNodeNumber() - 1) % cycle.Count] && i < pool.Count; i++)
        {
            var (modifier, index) = LangUtil.GetKeyFromListWithWeights(pool, GetHash(i));
            if (index < 0) break;

            modifiers.Add(modifier);
            // Taking the drawn entry out of the pool is what prevents repeats.
            pool.RemoveAt(index);
        }
        return modifiers;
    }
}
