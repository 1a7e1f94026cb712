/*
 * Holds a player's lasting state for the Badlands ladder: the season being played, the finishes of
 * past seasons, claimed milestones and records. CurrentBadlandsInstance is the pivot, since most
 * members forward to it and have a fallback for when it is null between seasons. Commands put a
 * season there, and FinishCurrentSeason turns it into a BadlandsFinish and clears it. The
 * properties are serialized by MessagePack under their integer keys, so a key must keep its
 * meaning for saved data to stay readable.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public partial class Badlands : ITimedMode, INodeHolder
{
    [Key(0)] public List<int> CompletedNodeNumbers { get; set; } = [];
    [Key(1)] public HashSet<int> ClaimedMilestoneRewards { get; set; } = [];
    [Key(2)] public bool Unlocked { get; set; }
    [Key(3)] public DungeonModifierType ActiveVortex { get; set; }
    [Key(4)] public long NumNodeCompletions { get; set; }
    [Key(5)] public Dictionary<PerkType, int> HighestNodeCompletedWithFullItemSet { get; set; } = [];
    [Key(6)] public Dictionary<DungeonModifierType, int> HighestNodeCompletedWithVortex { get; set; } = [];
    [Key(7)] public Dictionary<ItemRarity, int> HighestNodeCompletedWithOnlyItemItemRarity { get; set; } = [];
    [Key(8)] public int HighestNodeCompletedWithoutActivatingSkills { get; set; }
    [Key(9)] public BadlandsInstance? CurrentBadlandsInstance { get; set; }
    [Key(10)] public Dictionary<ElementType, int> HighestNodeCompletedWithOnlySkillElement { get; set; } = [];
    [Key(11)] public List<BadlandsFinish> BadlandsFinishData { get; set; } = [];
    /// <summary>
    /// The outer key is the season number, the inner one the rarity. The dictionary under Key 7
    /// holds the same kind of record across seasons.
    /// </summary>
    [Key(12)] public Dictionary<int, Dictionary<ItemRarity, int>> HighestNodeCompletedWithOnlyItemItemRarityChampionBadlands { get; set; } = [];
    [Key(13)] public Dictionary<int, int> HighestNodeCompletedWithoutActivatingSkillsChampionBadlands { get; set; } = [];
    [Key(14)] public Dictionary<int, int> HighestNodeCompletedChampionBadlands { get; set; } = [];
    [Key(15)] public long ChampionNumNodeCompletions { get; set; }

    FeatureState ITimedMode.GetState(PlayerState state, DynamicConfiguration dc) => ClientFeatureState.Badlands(dc);
    string ITimedMode.GetUnlockPlace(ConfigUnlockUdiDynamic places) => places.BadlandsUnlockUdi;
    UnlockModeCommand ITimedMode.CreateUnlocking() => new CmdUnlockBadlands();
    int ITimedMode.UnlockStep => 2;
    void ITimedMode.OpenEvent(LteSystem events) => LteSystem.Open(CurrentBadlandsInstance, OfflineServer.StartBadlands);
    /// <summary>
    /// Without a season the HasEnded argument is null rather than false, so End can tell the two
    /// cases apart.
    /// </summary>
    void ITimedMode.EndEvent(LteSystem events, Player player) => events.End(player, this, CurrentBadlandsInstance?.HasEnded(LteSystem.Now), OfflineServer.ResolveBadlands);

    /// <summary>
    /// Reads the milestones through the season's own injected configuration, so Inject must have
    /// run. Between seasons there is nothing to claim and the sequence is empty.
    /// </summary>
    public IEnumerable<ClaimMilestoneCommand> ClaimsLeft => CurrentBadlandsInstance is { } season
        ? ClaimMilestoneCommand.ForRest<CmdClaimBadlandsMilestoneReward>(season.DynamicConfiguration.Badlands.GetMilestoneRewards(), season.GetHighestCompletedNodeNumber(), ClaimedMilestoneRewards) : [];

    bool INodeHolder.Owns(string nodeId) => Udi.IsBadlandsNodeUdi(nodeId);
    DungeonNode INodeHolder.GetNode(string nodeId) => CurrentBadlandsInstance?.GetNode(nodeId);
    /// <summary>
    /// Must run before nodes are asked for, because the season builds its node ladder during
    /// injection. It does nothing between seasons.
    /// </summary>
    public void Inject(StaticConfiguration sc, DynamicConfiguration dc) => CurrentBadlandsInstance?.Inject(sc, dc);

    /// <summary>Whether another season than the player's goes on.</summary>
    public bool ShouldRefreshCurrentBadlands(long now, DynamicConfiguration dc) =>
        !(CurrentBadlandsInstance?.BadlandsNumber >= dc.Badlands.CurrentBadlandsNumber(TimeUtil.FromEpochToUtcDateTime(now)));

    /// <summary>
    /// When it returns false, finish is null.
    /// </summary>
    public bool TryGetFinish(int badlandsNumber, out BadlandsFinish finish) => (finish = BadlandsFinishData.Find(known => known.BadlandsNumber == badlandsNumber)) != null;
    /// <summary>
    /// Picks the finish with the largest season number, not the one added last. Entries numbered 0
    /// or below are ignored; if none remain, MaxBy gives null and the result is false.
    /// </summary>
    public bool TryGetLastFinish(out BadlandsFinish finish) => (finish = BadlandsFinishData.Where(known => known.BadlandsNumber > 0).MaxBy(known => known.BadlandsNumber)) != null;

    /// <summary>
    /// Needs a current season that has been injected, since it asks that season for a node. It
    /// appends without looking for an earlier finish of the same number; CmdRefreshBadlands makes
    /// that check itself. With no completed node the power is recorded as 0, because there is no
    /// node to ask.
    /// </summary>
    public void FinishCurrentSeason(int playerRank, int guildRank)
    {
        var season = CurrentBadlandsInstance;
        var highest = season.GetHighestCompletedNodeNumber();
        BadlandsFinishData.Add(new()
        {
            BadlandsNumber = season.BadlandsNumber,
            HighestNode = highest,
            HighestNodePower = highest == 0 ? 0 : season.GetNode(highest).GetPower(null),
            PlayerRank = playerRank,
            GuildRank = guildRank,
        });
        // Cleared last, after everything has been copied out. From here on
        // GetHighestCompletedNodeNumber reads the stored finishes.
        CurrentBadlandsInstance = null;
    }

    /// <summary>Between seasons it is the best one that counts.</summary>
    public int GetHighestCompletedNodeNumber() =>
        CurrentBadlandsInstance?.GetHighestCompletedNodeNumber() ?? BadlandsFinishData.Select(finish => finish.HighestNode).DefaultIfEmpty().Max();
}
