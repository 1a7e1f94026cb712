/*
 * Measures achievements by play progress, from bounties and tournaments to chests, account age and
 * power. Counting types derive from AchievementTemplate and return a current and a required
 * number, while one-off feats derive from DeedAchievement and only answer yes or no through
 * IsDone. Both kinds read the player state at the time of the call and keep no progress of their
 * own. Titles are built from the same properties that set the condition, with special wording for
 * a few values.
 */
namespace GameLogic;

public class ClaimAnyBountiesAchievement : AchievementTemplate
{
    public int CompletionCount { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementClaimAnyBountiesName;
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) => state.Player.Bounties.CountCompletions();
    public override int GetRequiredValue(StaticConfiguration sc) => CompletionCount;
}

public class ClaimBountiesAchievement : AchievementTemplate
{
    public short BountyId { get; init; }
    public int CompletionCount { get; init; }

    /// <summary>
    /// Bounty id 0 has a fixed title about daily epic chests and skips the template lookup. Other
    /// ids take the name from the dynamic configuration and put it in quotation marks. The count
    /// below passes the id on unchanged in either case.
    /// </summary>
    public override string GetNameLoca(DynamicConfiguration dc) => BountyId == 0
        ? Loca.AchievementClaimDailyEpicChestsName
        : Loca.AchievementClaimBountiesName($"\"{ConfigLoca.Lookup(dc.Bounties.GetTemplate(BountyId).Name)}\"");
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) => state.Player.Bounties.CountCompletions(BountyId);
    public override int GetRequiredValue(StaticConfiguration sc) => CompletionCount;
}

public class CompleteCampaignActAchievement : DeedAchievement
{
    public CampaignActId ActId { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) =>
        Loca.AchievementCompleteCampaignAct($"\"{ConfigLoca.Lookup(dc.ConfigCampaignV2.GetCampaignAct(ActId).Name)}\"");
    /// <summary>
    /// Asks the campaign state directly; the dynamic configuration is needed only for the act's
    /// name in the title.
    /// </summary>
    protected override bool IsDone(PlayerState state) => state.Player.CampaignV2.HasCompletedAct(ActId);
}

public class CompleteTournamentsAchievement : AchievementTemplate
{
    public int MinimumNodeNumber { get; init; }
    public int CompletionCount { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementCompleteTournamentsAchievementName(MinimumNodeNumber);
    public override int GetRequiredValue(StaticConfiguration sc) => CompletionCount;

    /// <summary>
    /// Adds the tournament in progress to the recorded completions as soon as it has reached the
    /// node. With a minimum of 10 and two recorded completions, a current best of 12 gives 3, while
    /// a best of 9 gives 2.
    /// </summary>
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now)
    {
        var tournaments = state.Player.Tournaments;
        // Without a current tournament the left side is null, and comparing null with a number
        // yields false, so nothing is added.
        var running = tournaments.CurrentTournamentInstance?.GetHighestCompletedNodeNumber() >= MinimumNodeNumber;
        return tournaments.CountCompletions(MinimumNodeNumber) + (running ? 1 : 0);
    }
}

public class CompleteTournamentsWithSingleRarityItemsAchievement : DeedAchievement
{
    public int MinimumNodeNumber { get; init; }
    public ItemRarity ItemRarity { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) =>
        Loca.AchievementCompleteTournamentsWithSingleRarityItemsName(MinimumNodeNumber, GetItemRarityNameLoca(ItemRarity));
    /// <summary>
    /// A rarity without a record fails at TryGetValue, so the deed stays undone even if
    /// MinimumNodeNumber were 0.
    /// </summary>
    protected override bool IsDone(PlayerState state) =>
        state.Player.Tournaments.HighestNodeCompletedWithOnlyItemItemRarity.TryGetValue(ItemRarity, out var node) && node >= MinimumNodeNumber;
}

public class CompleteTournamentsWithTopRankingAchievement : AchievementTemplate
{
    public int TournamentCount { get; init; }
    public int RankThreshold { get; init; }

    /// <summary>
    /// The special wording needs both numbers to be 1. Three first places, for example, use the
    /// general title, which names the rank but not the count.
    /// </summary>
    public override string GetNameLoca(DynamicConfiguration dc) => TournamentCount == 1 && RankThreshold == 1
        ? Loca.AchievementCompleteTournamentsWithTop1Name
        : Loca.AchievementCompleteTournamentsWithTopRankingName(RankThreshold);
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) => state.Player.Tournaments.CountTopLeaderboardRankings(RankThreshold);
    public override int GetRequiredValue(StaticConfiguration sc) => TournamentCount;
}

public class EquipMintLoadoutAchievement : DeedAchievement
{
    public ItemRarity ItemRarity { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementEquipMintLoadoutName(GetItemRarityNameLoca(ItemRarity));
    protected override bool IsDone(PlayerState state) => state.Player.GetHeroStats().HasEquippedFullMintLoadout(ItemRarity);
}

public class OpenChestsAchievement : AchievementTemplate
{
    public ChestType ChestType { get; init; }
    public int Requirement { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementClaimChestsName(GetChestNameLoca(ChestType));
    /// <summary>
    /// The cast fits the chest count to the int that the base signature demands.
    /// </summary>
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) => (int)state.Player.GetHeroStats().CountChestsOpened(ChestType);
    public override int GetRequiredValue(StaticConfiguration sc) => Requirement;
}

public class PlayTheGameAchievement : AchievementTemplate
{
    public int NumDays { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementPlayTheGameName(NumDays);
    /// <summary>
    /// Counts whole 24-hour spans since the account was created, not days on which someone played:
    /// 200000 seconds divided by 86400 gives 2. A missing creation time falls back to now and gives
    /// 0, and Math.Max keeps a creation time ahead of now from giving a negative value.
    /// </summary>
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) =>
        (int)(Math.Max(now - (state.ServerControlledState?.ServerStats?.CreatedTimestamp ?? now), 0) / 86400);
    public override int GetRequiredValue(StaticConfiguration sc) => NumDays;
    /// <summary>
    /// Overrides the base decision so that the day count is shown as numbers whatever the goal is.
    /// </summary>
    public override bool ShouldShowNumericalProgress(StaticConfiguration sc) => true;
}

public class ReachPlayerLevelAchievement : DeedAchievement
{
    public int RankRequirement { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementReachPlayerLevelName(RankRequirement);
    /// <summary>
    /// The level in the title is compared with Player.Rank.
    /// </summary>
    protected override bool IsDone(PlayerState state) => state.Player.Rank >= RankRequirement;
}

public class ReachPowerLevelAchievement : DeedAchievement
{
    public int PowerRequirement { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementReachPowerLevelName(PowerRequirement);
    /// <summary>
    /// Compares with HighestHeroPower from the hero statistics, not with the power of the gear worn
    /// at the moment.
    /// </summary>
    protected override bool IsDone(PlayerState state) => state.Player.GetHeroStats().HighestHeroPower >= PowerRequirement;
}

public class RerollPerfectPerksAchievement : DeedAchievement
{
    public int PerkCount { get; init; }

    /// <summary>
    /// Only a count of 2 has its own text; every other count gets the general one, which does not
    /// mention the number.
    /// </summary>
    public override string GetNameLoca(DynamicConfiguration dc) =>
        PerkCount == 2 ? Loca.AchievementRerollTwoPerfectPerksName : Loca.AchievementRerollPerfectPerksName;
    protected override bool IsDone(PlayerState state) => state.Player.GetHeroStats().HighestNumPerfectItemPerksRerolled >= PerkCount;
}
