/*
 * Pays keys for a node and gives the chests of all its floors without a run. Open makes each
 * chest, AddXp adds its XP, and CombineNoRepeat merges it into one reward, which ends among the
 * unclaimed ones.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Wins a whole place for keys, without going there: all its chests as one reward.</summary>
[UnionKey(155)]
[MessagePackObject]
public class CmdSimNodeGainChests : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }

    protected override void Validate()
    {
        if (!App.Udi.TryParse(Udi, Player, out _)) Refuse($"Invalid node: {Udi}");
        if (Player.Resources.GetResourceAmount(ResourceType.Key) < Dc.Loot.BossEncounterAutoWinCost) Refuse("Doesn't have enough keys");
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        // Parsed again, as Validate keeps no node; a bad Udi was refused there.
        App.Udi.TryParse(Udi, Player, out var node);
        var all = Open(ChestType.NONE, node);
        all.Metadata.DropUdi = Udi;
        // One price for the whole node, however many floors it has.
        LoseResources(ResourceType.Key, -Dc.Loot.BossEncounterAutoWinCost);
        // Floors count from 1, so a node with 3 gives 3 silver chests.
        for (var floor = 1; floor <= node.GetFloorCount(); floor++)
        {
            var chest = Open(ChestType.Silver, node);
            AddXp(chest, node);
            all.CombineNoRepeat(chest);
        }
        Player.Rewards.UnclaimedRewards.Add(all);
        return null;
    }

    Reward Open(ChestType type, DungeonNode node)
    {
        var reward = new RewardBlueprintChest { ChestType = type }.Instantiate(Player, Sc, Dc, m_random, node);
        reward.Source = RewardSourceType.AutoWin;
        reward.Metadata.DropUdi = node.NodeId;
        return reward;
    }

    void AddXp(Reward reward, DungeonNode node)
    {
        if (Player.IsAtMaxRank(Dc.Balance)) return;

        var xp = Dc.Balance.CalculateXpGainBoss(node.GetPower(Player), reward.Chest);
        // The perk bonus is worked out from the plain XP, then added to it.
        xp += ConfigLoot.CalculateScaledPercentageBonus(xp, Hero.GetGenericModifierForPerkType(PerkType.ResourceBonusXp));
        if (xp > 0) reward.Contents.Add(RewardFactory.CreateResourceRewardEntry(ResourceType.Xp, xp, Dc, m_random));
    }
}
