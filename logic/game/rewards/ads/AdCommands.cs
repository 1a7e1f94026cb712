/*
 * Takes an ad reward from preparation to its end. CmdPrepareAdReward stores it per placement in
 * the player's AdMetadata: the doubled goodie box as a finished Reward in RiggedAdRewards, others
 * as a blueprint in PreparedAdRewards. After that it is preclaimed, declined, or claimed when the
 * server confirms the view. PreviousAdPreRewardingTime links these commands: a preclaim sets it
 * and a confirmation clears it. SiCmdAdRewardRevive stands apart and works on the active dungeon
 * run instead.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    /// <summary>The hero's next life is paid.</summary>
    public partial void AdReviveGranted();
}

/// <summary>Makes the reward that an advertisement will bring.</summary>
[UnionKey(56)]
[MessagePackObject]
public class CmdPrepareAdReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public AdPlacement Placement { get; set; }

    bool DoublesGoodieBox => Placement == AdPlacement.DoubleGoodieBox;
    /// <summary>
    /// Looked up anew at each use, and null when no goodie chest is waiting.
    /// </summary>
    Reward GoodieBox => Player.Rewards.GetFirstUnclaimedReward(ChestType.Goodie);
    /// <summary>
    /// Null when the player's reward table has nothing for this placement.
    /// </summary>
    LootTable<RewardBlueprint> Table => Dc.RewardAds.GetRewardTable(Player).GetValueOrDefault(Placement);

    protected override void Validate()
    {
        if (Placement is not (AdPlacement.TestAd or AdPlacement.DoubleGoodieBox or AdPlacement.TaskPanelMysteryBox)) Refuse($"Nothing is prepared for placement {Placement}");
        // For the goodie box this only asks whether the placement is unlocked, so preparing again
        // replaces the earlier bonus. Other placements also need the decline cooldown and the
        // preclaim interval to be over, and nothing prepared yet.
        if (!AdMetadata.CanPrepareAdReward(Placement, Player, Dc, Timestamp)) Refuse("CanPrepareAdReward returned false");
        if (DoublesGoodieBox && GoodieBox == null) Refuse($"No unclaimed rewards to be doubled for placement {Placement}");
        if (!DoublesGoodieBox && Table == null) Refuse($"No ad placement reward data configured for placement {Placement}");
    }

    /// <summary>
    /// The assignment also gives the command's result: a Reward for the goodie box, a
    /// RewardBlueprint otherwise. Validate has made sure that the box or the table is there.
    /// </summary>
    protected override object InternalMutate() => DoublesGoodieBox
        ? Player.AdMetadata.RiggedAdRewards[Placement] = BuildBonusReward(GoodieBox)
        : Player.AdMetadata.PreparedAdRewards[Placement] = Table.Roll(m_random).Value;

    /// <summary>The same resources again, and one certain item in place of each item.</summary>
    static Reward BuildBonusReward(Reward reward)
    {
        // Other categories are left out: a box with coins, a skill and two item entries gives the
        // coins and two rigged items.
        var bonus = new Reward();
        foreach (var entry in reward.Contents)
        {
            if (entry.Category == RewardCategory.Item) bonus.Contents.Add(new() { Category = RewardCategory.Item, Id = ConfigTutorials.RiggedGoodieChestDoubledItemId });
            if (entry.Category == RewardCategory.Resource) bonus.Contents.Add(new(entry));
        }
        return bonus;
    }
}

/// <summary>Gives the reward before the server has confirmed that the player watched.</summary>
[UnionKey(66)]
[MessagePackObject]
public class CmdPreclaimAdReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public AdPlacement Placement { get; set; }

    protected override void Validate()
    {
        // With no earlier preclaim on record the time is null, the comparison in CanPreclaim is
        // false, and the preclaim is allowed.
        if (!Player.AdMetadata.CanPreclaim(Timestamp, Dc)) Refuse("Cannot preclaim ad reward, too little time has passed from last preclaim");
        // Looks only among the blueprints; a doubled goodie box is kept in RiggedAdRewards and is
        // not found here.
        if (!Player.AdMetadata.PreparedAdRewards.ContainsKey(Placement)) Refuse($"No reward for placement {Placement} to preclaim");
    }

    protected override object InternalMutate()
    {
        var reward = ClaimAdReward(Placement);
        // Holds back the next preclaim, and preparing for ordinary placements, until the interval
        // is over or SiCmdClaimAdReward clears the time.
        Player.AdMetadata.PreviousAdPreRewardingTime = Timestamp;
        return reward;
    }
}

/// <summary>The player did not watch, and gets a smaller reward at once.</summary>
[UnionKey(57)]
[MessagePackObject]
public class CmdDeclineAdView : ClientInitiatedPlayerCommand
{
    [Key(6)] public AdPlacement Placement { get; set; }

    protected override void Validate()
    {
        if (!AdMetadata.IsAdPrepared(Placement, Player)) Refuse($"Must have a {(Placement == AdPlacement.DoubleGoodieBox ? "rigged" : "prepared")} ad reward to decline");
    }

    protected override object InternalMutate()
    {
        var ads = Player.AdMetadata;
        // Declining the second box brings no consolation and starts no cooldown.
        if (Placement == AdPlacement.DoubleGoodieBox)
        {
            ads.RiggedAdRewards.Remove(Placement);
            return null;
        }
        if (!Dc.RewardAds.DeclineRewardsPerPlacement.TryGetValue(Placement, out var consolation)) return null;

        var reward = AddUnclaimedReward(consolation, RewardSourceType.AdDecline);
        // CmdConsumeReward finds the reward by its index, here the last one, so nothing may be
        // added to the list between these two steps.
        ExecuteEmbedded(new CmdConsumeReward { IdxUnclaimedRewards = Player.Rewards.UnclaimedRewards.Count - 1 });
        ads.PreparedAdRewards.Remove(Placement);
        // Starts the cooldown that CanPrepareAdReward checks. With 300 seconds and a decline at
        // 1000, a new reward can be prepared from 1300 on.
        ads.LastDeclineTimestamp = Timestamp;
        return reward;
    }
}

/// <summary>The server confirms that the player watched. He may have his reward already.</summary>
[UnionKey(5)]
[MessagePackObject]
public class SiCmdClaimAdReward : ServerInitiatedPlayerCommand
{
    [Key(8)] public AdPlacement Placement { get; set; }

    protected override object InternalMutate()
    {
        Player.AdMetadata.PreviousAdPreRewardingTime = null;
        // A confirmation that finds nothing prepared is no error; it has then only cleared the
        // preclaim time.
        if (AdMetadata.IsAdPrepared(Placement, Player)) ClaimAdReward(Placement);
        return null;
    }
}

[UnionKey(33)]
[MessagePackObject]
public class SiCmdAdRewardRevive : ServerInitiatedPlayerCommand
{
    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced == null) Refuse("Trying to revive out of dungeon");
    }

    protected override object InternalMutate()
    {
        var run = Player.ActiveDungeonSynced;
        // Counted before the event is built, so that the first revive is reported as 1.
        run.NumRevivesUsed++;
        if (run.Node is SurvivalDungeonNode) Track(() => TrackingEvent.CreateBossSurvivalAdRevive(Player.Survivals.CurrentSurvival?.SurvivalNumber ?? 0, run.NumRevivesUsed, run.Udi));
        // This command counts the revive and announces it, but does not touch the hero itself.
        Announce(() => Binder.EventBus.AdReviveGranted());
        return null;
    }
}
