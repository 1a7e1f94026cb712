/*
 * Derives nearly everything about a tournament node from its own number, the tournament's number
 * and the rules in the instance's bucket metadata. TournamentInstance creates the node and calls
 * the three-argument Inject, which must run before any member that reads TournamentInstance. The
 * boss is the one thing remembered between calls; the rest is worked out anew each time.
 */
using MessagePack;

namespace GameLogic;

/// <summary>A rung of the week's ladder: elites and a champion take turns.</summary>
[UnionKey(5)]
[MessagePackObject]
public partial class TournamentDungeonNode : SeasonNode
{
    (string EncounterId, string CharacterId)? m_boss;

    /// <summary>The tournament that the node belongs to.</summary>
    public TournamentInstance TournamentInstance { get; set; }

    int TournamentNumber => TournamentInstance.BucketMetadata.TournamentNumber;
    ConfigTournamentGlobalDynamic Rules => TournamentInstance.BucketMetadata.Configuration;
    bool HasChampion => NodeNumber % ConfigTournament.NodeAutoUnlockInterval == 0;

    public override bool HasLeaderboard => true;
    public override bool StartsAnewAfterInterruption => true;
    public override bool KeepsPoints => false;
    public override bool IsLuxury => true;
    public override bool IsRunResumable(DynamicConfiguration dc, long now) => dc.KillSwitches.Tournament == FeatureState.Enabled;
    /// <summary>
    /// Asks the player's current instance, not the node's own; without one the answer is false.
    /// </summary>
    public override bool IsEventOver(Player player, long now) => player.Tournaments?.CurrentTournamentInstance?.BucketMetadata?.HasEnded(now) == true;

    public override string GetName() => Loca.TournamentNode(NodeNumber);
    /// <summary>
    /// The floor of 1 catches sums that fall to zero or below: a curve value of 40 with a starting
    /// power of -50 still gives 1.
    /// </summary>
    public override int GetPower(Player player) =>
        Math.Max(1, Rules.TournamentNodePowerCurve.Sample(NodeNumber) + Rules.GetNodeStartingPower(TournamentInstance.BucketMetadata.Bracket));
    public override int GetPowerCap(DynamicConfiguration dc) => dc.KillSwitches.TournamentPowerCapEnabled ? dc.Tournament.PowerCap : -1;
    public override DungeonThemeType GetTheme() => ThemeOf(TournamentNumber, ConfigTournament.GetPageForNode(NodeNumber));
    /// <summary>
    /// In tournament 3, node 1 sums to 4 and gets Corridors, node 2 sums to 5 and gets Islands; the
    /// next tournament number swaps them.
    /// </summary>
    public override DungeonLayoutType GetDungeonLayout() => (TournamentNumber + NodeNumber) % 2 == 0 ? DungeonLayoutType.Corridors : DungeonLayoutType.Islands;
    public override int GetDungeonPointRequirement(int floor) =>
        HasChampion ? DynamicConfiguration.Balance.TournamentDungeonPointRequirementChampion : DynamicConfiguration.Balance.TournamentDungeonPointRequirementDefault;
    public override ResourceType Prize => ResourceType.TournamentChip;
    /// <summary>
    /// Works in integers from left to right and truncates twice. With 33 points, a multiplier of
    /// 150 and 110 percent, 33 becomes 49 and then 53, so regrouping the factors can change scores.
    /// </summary>
    public override int GetScore(int points) => points * ConfigTournament.DungeonPointToScoreMultiplier100 / 100 * GetScoreMultiplierPct() / 100;
    public override int GetScoreMultiplierPct() => Rules.GetScoreDifficultyMultiplierPct(NodeNumber);
    public override HashSet<DungeonBadgeType> GetActiveDungeonBadges() => ConfigTournament.ActiveDungeonBadges;

    /// <summary>
    /// The floor is ignored, and the first choice is kept so that later calls agree.
    /// </summary>
    public override (string EncounterId, string CharacterId)? GetBossEncounter(int floor) =>
        m_boss ??= NodeNumber % 2 == 0 ? ChooseChampion(GetHash(0)) : ChooseElites(GetHash(0));
    public override bool IsBossEncounterAutoStartEnabled(ActiveDungeonSynced synced) => true;
    public override bool ShouldAwardBossRewards() => false;
    public override LootTable<string> GetEncounterPool() => ConfigTournament.EncounterPool;
    public override bool WildElitesCanSpawn() => false;
    public override bool IsLootFullySynchronized() => true;

    /// <summary>
    /// Null means that the player may enter. Items are checked before power, and a null power
    /// requirement makes the comparison false, so it refuses nobody.
    /// </summary>
    public override string GetEntranceRefusal(Player player, DynamicConfiguration dc)
    {
        var hero = player.Characters.ActiveCharacter;
        if (hero.ItemInventory.CountEquippedMintItems(dc) < GetEntranceItemEquipRequirement()) return "Item equip entrance requirements not met: ";
        return hero.GetPower(-1) < GetRequiredPower(player, dc) ? "Vuvuzi power entrance  tournament requirements not met: " : null;
    }

    /// <summary>
    /// With a power of 500 and a delta of 50 the hero needs 450; null while the switch is off.
    /// </summary>
    public override long? GetRequiredPower(Player player, DynamicConfiguration dc) =>
        dc.KillSwitches.HeroPowerRequiredTournamentEnabled ? GetPower(player) - dc.Balance.GetTournamentDelta(GetPower(player)) : null;

    public static string GenerateNodeId(int number) => $"Tour_N{number}";
    public override int GetHash(int index) => HashUtil.GetHashCode(NodeNumber, TournamentNumber);

    /// <summary>
    /// TakeWhile stops at the first key above the node, so the steps need rising keys. With 10
    /// asking for 2 items and 20 for 4, node 15 asks for 2 and node 5 for none.
    /// </summary>
    public override int GetEntranceItemEquipRequirement() => Rules.NodeAccessItemEquipCountRequirements.TakeWhile(step => step.Key <= NodeNumber).LastOrDefault().Value;

    public void Inject(TournamentInstance instance, StaticConfiguration sc, DynamicConfiguration dc)
    {
        TournamentInstance = instance;
        // The old choice came from a hash of the tournament number, which a new instance may
        // change.
        m_boss = null;
        Inject(sc, dc, "v1");
    }

    protected override IEnumerable<string> GetBossCharacterIds() => [GetBossEncounter(1)?.CharacterId];
    protected override int FamilySeed => HashUtil.GetHashCode(TournamentNumber, NodeNumber);
}
