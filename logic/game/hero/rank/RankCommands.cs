/*
 * Trades experience for one rank and hands out the reward chosen for it. Validate checks the price
 * of the current rank; InternalMutate then pays, raises the rank, and only afterwards chooses the
 * reward, because the choice reads the new rank.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Turns experience into the next rank, which always brings something.</summary>
[UnionKey(9)]
[MessagePackObject]
public class CmdRankUpPlayer : ClientInitiatedPlayerCommand
{
    /// <summary>
    /// Reckoned from the current rank at each read, so it changes as soon as the rank does.
    /// </summary>
    long Price => Dc.Balance.XpRequiredForPlayerRankUp(Player.Rank);

    protected override void Validate() => ValidatePlayerHasEnoughResources(ResourceType.Xp, Price);

    protected override object InternalMutate()
    {
        // Has to happen before the rank goes up, or the price of the next rank would be taken.
        LoseResources(ResourceType.Xp, -Price);
        Player.Rank = Math.Min(Player.Rank + 1, Dc.Balance.XpRankCap);

        var reward = ChooseReward().Instantiate(Player, Sc, Dc, m_random);
        // Source and chest are set before ConsumeReward takes the reward in.
        reward.Source = RewardSourceType.RankUp;
        reward.Chest = ChestType.CardPackSilver;
        ConsumeReward(reward);

        var rank = Player.Rank;
        Track(() => TrackingEvent.CreateLevelUpEvent(rank));
        Announce(() => Binder.EventBus.PlayerRankUpped(cheated: false, rank));
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return reward;
    }

    /// <summary>The rank's own milestone, else the first skill or talent that an earlier one still owes, else cards.</summary>
    RewardBlueprint ChooseReward()
    {
        var own = ConfigPlayer.GetFirstMilestoneReward(Player.Rank);
        // A skill or talent milestone that is no longer open falls through to the search below;
        // other kinds are given regardless.
        if (own != null && (ConfigPlayer.IsOpen(own, Player) || own.RewardBlueprint is not (RewardBlueprintDynamicSkill or RewardBlueprintDynamicTalent))) return own.RewardBlueprint;

        // Takes the first match in list order, which need not be the one with the lowest
        // requirement.
        var owed = ConfigPlayer.MilestoneRankUpRewards.Find(milestone => milestone.Requirement <= Player.Rank && ConfigPlayer.IsOpen(milestone, Player));
        return owed?.RewardBlueprint ?? new RewardBlueprintChest { ChestType = ChestType.CardPackSilver };
    }
}
