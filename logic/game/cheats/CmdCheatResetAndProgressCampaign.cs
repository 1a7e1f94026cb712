/*
 * Replaces the player with a new one and plays the primary road of the campaign for NodeCount
 * nodes. BeginAnew must come first, since all later steps work on the new player's campaign, items
 * and resources. For each floor InternalMutate opens a chest, wears the best items, sells the bag
 * and empowers what is worn, and then MoveOn finds the next node, in the next act if need be.
 * Chests, sales and empowering share the player's resources and m_random, so the order of the
 * steps decides the result.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Begins a new life and plays it up to a node: each floor's chest is opened, the best of it worn and improved, the rest sold.</summary>
[UnionKey(25)]
[MessagePackObject]
public class CmdCheatResetAndProgressCampaign : SyncedCheatCommand
{
    [Key(6)] public int NodeCount { get; set; }

    protected override object InternalMutate()
    {
        BeginAnew();
        var node = Player.CampaignV2.GetNode("C_D1_A1_N1");
        // Counts primary nodes, so 3 plays the first three and 0 plays none. The loop ends sooner
        // when MoveOn finds no further node.
        for (var i = 0; i < NodeCount && node != null; i++)
        {
            (node.Locked, node.CompletionCount, node.Inspected) = (false, 1, true);
            foreach (var floor in node.FloorInstances) (floor.Completed, floor.BossChallenged) = (true, true);
            // Floors count from 1, as IsLastFloor in OpenChest is given the same number. The best
            // must be worn before the bag is emptied, and chest and sale come before empowering,
            // which has to be paid for.
            for (var floor = 1; floor <= node.GetFloorCount(); floor++)
            {
                OpenChest(node, floor);
                WearTheBest();
                SellTheRest();
                EmpowerAll();
                Hero.HeroStats.TryUpdateHighestHeroPower(Hero.GetPower(-1));
            }
            node = MoveOn(node);
        }
        foreach (var act in Player.CampaignV2.Acts.Where(act => act.CanBeUnlocked(Player))) CmdUnlockCampaignAct.Mutate(act);
        return null;
    }

    /// <summary>Account and clock stay, so that the saved game still belongs to somebody and time doesn't run backwards.</summary>
    void BeginAnew()
    {
        // Read out beforehand, because the next line puts another player in place.
        var (id, offset) = (Player.Id, Player.CheatLocalTimeOffset);
        m_cc.PlayerState.Player = PlayerFactory.CreateNew(Sc, Dc, m_cc.RealtimeConfig, Timestamp);
        (Player.Id, Player.CheatLocalTimeOffset) = (id, offset);
        CmdCompleteTutorial.TrySkipAllTutorials(Player, Sc, Dc, m_random);

        var first = new Reward { Chest = ChestType.Goodie, Source = RewardSourceType.GoodieChest };
        // A blueprint that yields no reward adds nothing. The contents of all of them are gathered
        // into one chest and consumed together.
        foreach (var blueprint in ConfigTutorials.RiggedFirstGoodieChestRewards) first.Contents.AddRange(blueprint.Instantiate(Player, Sc, Dc, m_random)?.Contents ?? []);
        ConsumeReward(first);
    }

    void OpenChest(CampaignDungeonNode node, int floor)
    {
        var reward = new RewardBlueprintChest { ChestType = ChestType.Silver }.Instantiate(Player, Sc, Dc, m_random, node);
        reward.Source = RewardSourceType.BossEncounter;
        // Add must stand last: it notes the promised item as collected, so on an earlier floor it
        // would use up the promise. It answers false for an item already noted, and the chest then
        // keeps its rolled items.
        if (node.IsLastFloor(floor) && node.Template.RiggedItemRewardOnFirstCompletion is { Length: > 0 } promised && node.RiggedItemRewardsCollected.Add(promised))
        {
            // The rolled items make way for the promised one, while the chest's other contents
            // stay.
            reward.ClearContentOfCategory(RewardCategory.Item);
            reward.Contents.Add(new() { Category = RewardCategory.Item, Id = promised, Amount = 1 });
        }
        reward.Metadata.MaximumItemPower = node.GetItemMaxDropPower(Player);
        ConsumeReward(reward);
    }

    void WearTheBest()
    {
        foreach (var slot in FirstSlots())
        {
            // Each better item takes the place of the one before, so the best fitting one remains.
            // It is not taken out of the bag here; SellTheRest does that when it clears the list.
            foreach (var item in HeroItems.ItemInstances)
                if (item.Template.Type == slot.CompatibleItemType && IsBetter(item, slot.ItemInstance)) slot.ItemInstance = item;
            if (slot.ItemInstance != null) slot.ItemInstance.Inspected = true;
        }
    }

    /// <summary>
    /// Compares power first and rarity when power is equal: 120 with the higher rarity beats 120
    /// with the lower, but loses to 121. On a full tie the worn item stays, and an empty slot takes
    /// anything.
    /// </summary>
    static bool IsBetter(ItemInstance item, ItemInstance worn) =>
        worn == null || (item.GetEffectivePower(-1), item.GetRarity()).CompareTo((worn.GetEffectivePower(-1), worn.GetRarity())) > 0;

    /// <summary>What was just put on is paid for as well, as if it had a twin: the server reckons so.</summary>
    void SellTheRest()
    {
        // Walks over a copy, since a change to the bag while rewards are consumed would break a
        // loop over the list itself.
        foreach (var item in HeroItems.ItemInstances.ToList()) ConsumeReward(CmdSellItem.CreateReward(Dc, Sc, item.ItemId, item.GetRarity(), item.Power));
        HeroItems.ItemInstances.Clear();
    }

    void EmpowerAll()
    {
        foreach (var item in FirstSlots().Select(slot => slot.ItemInstance))
        {
            // An empty slot gives null here, which is not true either, so it is passed over like
            // an item that can't be empowered or paid for.
            if (item?.CanEmpower(Player, Dc, ignoreCost: false) != true) continue;

            var bonus = Dc.Items.EmpowermentRange.Roll(m_random).Value;
            item.EmpowerPowerBonuses.Add(bonus);
            // The list keeps the whole bonus although the power is capped: with a maximum of 1000,
            // a power of 995 and a bonus of 10 give 1000, and 10 in the list.
            item.Power = Math.Min(item.Power + bonus, Dc.Items.MaximumPower);
            Hero.HeroStats.EncounterItem(item, Dc);
            // Both costs are looked up after the item has changed, and the second after the first
            // is paid, so moving these lines may change the price.
            Pay(Dc.Items.GetPrimaryForgeCost(ForgeFunction.Empower, item, Player, Dc));
            Pay(Dc.Items.GetSecondaryForgeCost(ForgeFunction.Empower, item, Player, Dc, 0));
        }
    }

    /// <summary>
    /// Turns the sign on the way: a cost of -50 reaches LoseResources as 50.
    /// </summary>
    void Pay(KeyValuePair<ResourceType, long> cost) => LoseResources(cost.Key, -cost.Value);

    /// <summary>
    /// Gives at most one slot for each hero item type, so further slots of the same type are
    /// neither filled nor empowered here.
    /// </summary>
    IEnumerable<ItemSlot> FirstSlots() => Dc.Items.HeroItemTypes.Select(HeroItems.GetFirstSlotForItemType).Where(slot => slot != null);

    /// <summary>Null after the last act.</summary>
    CampaignDungeonNode MoveOn(CampaignDungeonNode node)
    {
        var campaign = Player.CampaignV2;
        if (node.Template.NextPrimaryNode is { } next) return campaign.GetNode(next.NodeId);

        var id = node.Template.Act.ActId;
        // The next act has the number one higher and the same difficulty. An act that is absent or
        // lost ends the run with null.
        if (campaign.GetActInstance(new(id.Number + 1, id.Difficulty)) is not { IsLost: false } act) return null;

        CmdUnlockCampaignAct.Mutate(act);
        return act.GetStartingNode();
    }
}
