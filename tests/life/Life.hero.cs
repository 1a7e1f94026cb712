#nullable enable
using App;
using GameLogic;

/// <summary>What he makes of his hero, and of what he has won.</summary>
partial class Life
{
    /// <summary>In points of power: what a step of rarity and another piece of a set are worth to who knows about them.</summary>
    const int WorthOfRarity = 3, WorthOfSetPiece = 2;

    /// <summary>Who changes his weapon takes none that is weaker than that.</summary>
    const int MostSacrifice = 6;

    const int MostSpares = 6;

    /// <summary>On average, rounded down.</summary>
    const int PointsByEmpowerment = 7;

    static readonly string[] s_chests = ["BasicEpicGacha", "CardGacha"];

    int m_chestsBought;

    /// <summary>A place is too strong for what he would rather wear: there monsters gain far more by each missing point than perks bring.</summary>
    bool m_needsPower;
    bool LooksCloser => Manner != Manner.Plain;

    /// <summary>He opens what came meanwhile, and sees what the shop has.</summary>
    void LookAround()
    {
        if (m_player.CampaignV2.Acts[0].Nodes[0].IsCompleted && m_player.Tutorials.CompletedTutorials.Add(Vendor.UnlockTutorial)) Sleep(m_now);
        ClaimMilestones();
        OpenRewards();
        Shop();
        Improve();
    }

    void OpenRewards()
    {
        foreach (var bounty in m_player.Bounties.Instances.ToList()) GameLogic.Binder.BountySystem.TryComplete(bounty);
        while (m_player.Rewards.UnclaimedRewards.Count > 0) Do(new CmdConsumeReward { IdxUnclaimedRewards = 0 });
        while (m_player.CanRankUp(Dc.Balance))
        {
            Do(new CmdRankUpPlayer());
            m_won.Add($"rank {m_player.Rank}");
        }
        m_won.AddRange(ModeUnlocks.UnlockDue().Select(mode => mode.GetType().Name));
    }

    /// <summary>What is free, what events pay for, and with gems a chest and a pack of cards in turn.</summary>
    void Shop()
    {
        Buy(m_player.Vendor?.CurrentShopCards, VendorLocation.Shop, card => card.ShopPaymentMethod == ShopPaymentType.Free || card.BaseCost.Key == ResourceType.TournamentChip
            || card.BaseCost.Key == ResourceType.Coin && card.GetCurrentCost(VendorLocation.Shop, m_player, Dc).Value * 2 < m_player.Resources.GetResourceAmount(ResourceType.Coin));
        Buy(m_player.Conquests.CurrentConquest?.ShopVendorCards, VendorLocation.Conquest, static _ => true);
        while (Try(new CmdPullGacha { GachaId = s_chests[m_chestsBought % s_chests.Length] }).IsOk) m_chestsBought++;
        if (Dc.Shop.GachaConfigs.Values.FirstOrDefault(chest => chest.Cost.Key == ResourceType.LegendaryVoucher && chest.IsActiveForPlayer(m_player, Dc)) is { } set)
            while (Try(new CmdPullGacha { GachaId = set.Id }).IsOk) { }
        OpenRewards();
    }

    void Buy(List<VendorShopCard>? cards, VendorLocation location, Func<VendorShopCard, bool> isWanted)
    {
        foreach (var card in (cards ?? []).OfType<VendorShopCard>().ToList())
            while (!card.IsFullyPurchased() && isWanted(card) && Try(new CmdPurchaseVendorShopCard(card, location)).IsOk) { }
    }

    void Improve()
    {
        Dress();
        HeadlessPlayer.UseCards(m_player);
        SellTheRest();
        Refine();
        do HeadlessPlayer.Empower(m_player);
        while (Recharge() || LooksCloser && Renew());
        UseStones();
    }

    /// <summary>Lesser stones become greater ones, and the best that he has go into what he wears.</summary>
    void UseStones()
    {
        var stones = Dc.Resources.PowerStones;
        foreach (var stone in stones)
            while (Dc.Resources.GetResourceTypeConfig(stone).CreationPrice.Value > 0 && Try(new CmdCreatePowerStone { PowerStone = stone }).IsOk) { }
        foreach (var (i, worn) in Hero.ItemInventory.ItemSlots.Index())
            for (var place = 0; place < (worn.ItemInstance?.PowerStoneSlots.Count ?? 0); place++)
                if (stones.FindLast(stone => m_player.Resources.GetResourceAmount(stone) > 0) is not ResourceType.NONE and var best && stones.IndexOf(best) > stones.IndexOf(worn.ItemInstance!.PowerStoneSlots[place]))
                    Do(new CmdSocketPowerStone { ItemInstanceIdx = i, ItemIsEquipped = true, PowerStone = best, PowerStoneSlot = place });
    }

    /// <summary>Coins are always short, and of each kind some to change with are enough.</summary>
    void SellTheRest()
    {
        var items = Hero.ItemInventory.ItemInstances;
        foreach (var poor in items.GroupBy(static item => item.Template.Type).SelectMany(type => type.OrderByDescending(WorthOf).Skip(MostSpares)).ToList())
            Do(new CmdSellItem { ItemInstanceIdx = items.IndexOf(poor) });
    }

    /// <summary>What he wears can be empowered anew: the weakest first, once he can pay for what follows.</summary>
    bool Recharge()
    {
        var slots = Hero.ItemInventory.ItemSlots;
        var weakest = slots.Where(slot => slot.ItemInstance is { } worn && worn.IsAtMaxEmpowerCount(Dc) && !worn.IsAtMaxPower(Dc)).MinBy(static slot => slot.ItemInstance!.Power);
        return weakest is { ItemInstance: { } item } && item.CanPay(ForgeFunction.Empower, m_player, Dc)
            && Try(new CmdForgeItem { ForgeFunction = ForgeFunction.Recharge, ItemSlotIdx = slots.IndexOf(weakest) }).IsOk;
    }

    /// <summary>What cannot be empowered any more gives way to something fresh that will be stronger in the end, if he can pay for all of it now.</summary>
    bool Renew()
    {
        foreach (var slot in Hero.ItemInventory.ItemSlots)
        {
            if (slot.ItemInstance is not { } worn || !worn.IsAtMaxEmpowerCount(Dc)) continue;
            if (CandidatesFor(slot).Where(CanEmpowerFully).MaxBy(WorthInTheEnd) is not { } fresh || WorthInTheEnd(fresh) <= WorthOf(worn)) continue;

            PutOn(fresh);
            return true;
        }
        return false;
    }

    static int StepsLeft(ItemInstance item) => item.GetMaxEmpowerCount(Dc) - item.GetEmpowerCount();
    float WorthInTheEnd(ItemInstance item) => WorthOf(item) + StepsLeft(item) * PointsByEmpowerment;

    bool CanEmpowerFully(ItemInstance item) => StepsLeft(item) is > 0 and var steps
        && Affords(Dc.Items.GetPrimaryForgeCost(ForgeFunction.Empower, item, m_player, Dc), steps)
        && Affords(Dc.Items.GetSecondaryForgeCost(ForgeFunction.Empower, item, m_player, Dc, -1), steps);

    /// <summary>Each time costs a little more than the one before.</summary>
    bool Affords(KeyValuePair<ResourceType, long> cost, int times) => m_player.Resources.HasEnoughResources(cost.Key, cost.Value * times * 11 / 10);

    void Dress()
    {
        HeadlessPlayer.UseFreeSkills(Hero);
        foreach (var slot in Hero.ItemInventory.ItemSlots)
            if (CandidatesFor(slot).FirstOrDefault() is { } best && best != slot.ItemInstance) PutOn(best);
    }

    /// <summary>All that fit, worn or not, the best first.</summary>
    IEnumerable<ItemInstance> CandidatesFor(ItemSlot slot) =>
        Hero.ItemInventory.ItemInstances.Where(item => item.Template.Type == slot.CompatibleItemType).Append(slot.ItemInstance).OfType<ItemInstance>()
            .OrderByDescending(WorthOf).ThenBy(static item => item.IsAtMaxEmpowerCount(Dc)).ThenByDescending(item => item == slot.ItemInstance);

    void PutOn(ItemInstance item) => Do(new CmdEquipItem { ItemInstanceIdx = Hero.ItemInventory.ItemInstances.IndexOf(item) });

    float WorthOf(ItemInstance item)
    {
        // Of two that are as strong, everybody takes the rarer one.
        var power = item.GetEffectivePower(-1) + (int)item.GetRarity() * 0.1f;
        if (!LooksCloser || m_needsPower) return power;

        var set = item.Template.Perks.Instances.Find(static perk => ConfigPerks.GetPerkConfig(perk.Type).IsSetPerk);
        var pieces = set == null ? 0 : Hero.ItemInventory.ItemSlots.Count(slot => slot.ItemInstance is { } worn && worn != item && worn.Template.Type != item.Template.Type && worn.Template.Perks.HasPerk(set.Type));
        return power + WorthOfRarity * (int)item.GetRarity() + WorthOfSetPiece * pieces;
    }

    /// <summary>Who looks closer makes what he wears rarer.</summary>
    void Refine()
    {
        foreach (var (i, slot) in Hero.ItemInventory.ItemSlots.Index())
            if (LooksCloser && slot.ItemInstance is { } item && item.CanRefine(m_player, Dc)) Try(new CmdForgeItem { ForgeFunction = ForgeFunction.Refine, ItemSlotIdx = i });
    }

    /// <summary>Who looks closer takes a weapon that hurts there, and after a defeat other skills.</summary>
    void Prepare(DungeonNode node)
    {
        if (!LooksCloser) return;

        m_needsPower = false;
        Dress();
        m_needsPower = Power < node.GetPower(m_player);
        if (m_needsPower) Dress();
        var slot = Hero.ItemInventory.GetFirstSlotForItemType(ItemType.Weapon);
        var weapons = CandidatesFor(slot).ToList();
        var (best, tries) = (weapons[0], m_defeats.GetValueOrDefault(node));
        var fitting = weapons.Where(weapon => !IsResisted(node, weapon.GetElement()) && WorthOf(weapon) >= WorthOf(best) - MostSacrifice).DistinctBy(static weapon => weapon.ItemId).ToList();
        var chosen = fitting.Count == 0 ? best : fitting[tries % fitting.Count];
        if (chosen != slot.ItemInstance) PutOn(chosen);
        for (var place = 0; place < ConfigSkills.Instance.MaxSkillSlotsCount; place++)
        {
            var known = Hero.Skills.Instances.Where(skill => skill.IsUnlocked() && skill.GetSlot() == place).OrderByDescending(static skill => skill.Level).ToList();
            if (known.Count == 0) continue;

            var level = known[0].Level;
            known.RemoveAll(skill => skill.Level < level - 1);
            if (known[tries % known.Count] is { Equipped: false } skill) Do(new CmdEquipSkill { SkillType = skill.SkillType });
        }
        m_needsPower = false;
        var pets = m_player.Pets.Instances.Where(static pet => pet.IsUnlocked()).OrderByDescending(static pet => pet.Level).ToList();
        if (pets.Count > 0 && pets[tries % pets.Count] is var pet && !pet.IsEquipped()) Try(new CmdEquipPet { PetCharacterId = pet.CharacterId, NewEquippedSlotIdx = 0 });
    }

    /// <summary>The map tells what does not hurt the monsters of a place.</summary>
    public static bool IsResisted(DungeonNode node, ElementType element) => node.GetActiveDungeonModifiers()?.Contains(element switch
    {
        ElementType.Fire => DungeonModifierType.MonsterElementalResistanceFire,
        ElementType.Frost => DungeonModifierType.MonsterElementalResistanceFrost,
        ElementType.Void => DungeonModifierType.MonsterElementalResistanceVoid,
        _ => DungeonModifierType.MonsterElementalResistancePhysical,
    }) == true;
}
