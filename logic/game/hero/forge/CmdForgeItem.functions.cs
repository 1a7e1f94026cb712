/*
 * Changes the item for each forge function and counts the use in the hero's statistics.
 * InternalMutate calls one of these methods after validation and before payment, so they neither
 * check conditions nor touch the price. Mintify has no method here, as it only sets a flag. Random
 * values come from m_random, so moving a roll changes the results of those after it.
 */
namespace GameLogic;

/// <summary>What each function of the forge does to an item.</summary>
partial class CmdForgeItem
{
    void Empower(ItemInstance ii, bool isFree)
    {
        // A free empowerment does not use up a promised one, because the promise is only taken on
        // the other branch. Without a promise the configured range is rolled.
        var gain = isFree ? m_random.Range(8, 11) : TakePromisedEmpowerment(ii)?.GetRandom(m_random) ?? Dc.Items.EmpowermentRange.Roll(m_random).Value;
        ii.EmpowerPowerBonuses.Add(gain);
        // The list above keeps the full roll while the power stops at the cap: 95 with a gain of
        // 10 and a cap of 100 becomes 100, with 10 in the list.
        ii.Power = Math.Min(ii.Power + gain, Dc.Items.GetMaxPower(ii.IsAncient()));
        Hero.HeroStats.EncounterItem(ii, Dc);
        // Counts the new power, and at least 100.
        Player.Resources.CountTowardsSecret(ii.ItemId, Math.Max(ii.Power, 100));
        Player.CommandExecutionMetadata.TotalItemsEmpowered++;
        Hero.HeroStats.ItemEmpowerCount++;
    }

    /// <summary>
    /// A promise holds for one item type, or for all if it is UNSPECIFIED. It is cleared when
    /// taken; an item of another type leaves it waiting.
    /// </summary>
    MinMaxInt? TakePromisedEmpowerment(ItemInstance ii)
    {
        if (Player.Rewards.FreeRiggedItemEmpowerement is not { } promised) return null;
        if (promised.Key != ItemType.UNSPECIFIED && promised.Key != ii.Template.Type) return null;

        Player.Rewards.FreeRiggedItemEmpowerement = null;
        return promised.Value;
    }

    void Recharge(ItemInstance ii)
    {
        ii.EmpowerLimitResetCount++;
        // Twice the power, at least 200: a power of 80 counts 200, and 120 counts 240.
        Player.Resources.CountTowardsSecret(ii.ItemId, Math.Max(2 * ii.Power, 200));
        Player.CommandExecutionMetadata.TotalItemsRecharged++;
        Hero.HeroStats.ItemRechargeCount++;
    }

    void Refine(ItemInstance ii)
    {
        var perks = ii.RandomPerks.Instances;
        // Computed before RefineCount goes up, so that every gain starts from the item as it was.
        // The check for Mythic below reads the rarity again afterwards.
        var gains = perks.ConvertAll(perk => perk.CalculateBaseModifierImprovementForNewRarity(ii, ii.GetRarity(), Dc, true));
        ii.RefineCount++;
        if (ii.GetRarity() == ItemRarity.Mythic) ii.PowerStoneSlots.Add(ResourceType.NONE);
        // Must come before the new perk is added: gains has an entry only for each old perk.
        for (var i = 0; i < perks.Count; i++) perks[i].BaseModifier += gains[i];
        perks.Add(ConfigPerks.RollNewRandomPerkInstance(ii, ii.RandomPerks, Dc, m_random));
        if (Dc.Items.RefineMintifies) ii.Mint = true;
        Player.CommandExecutionMetadata.TotalItemsRefined++;
        Hero.HeroStats.ItemRefineCount++;
    }

    void Reforge(ItemInstance ii)
    {
        var perks = ii.RandomPerks.Instances;
        var index = ParametersInt[0];
        // Has to precede the replacement, as the key is the old perk's type. Taking the choices
        // out means that the next reforge needs a new roll.
        ii.DictCachedReforgePerkChoices.Remove(perks[index].Type, out var choices);
        perks[index] = choices[PerkChosenIdx];
        ii.ReforgeCount++;
        Hero.HeroStats.ItemReforgeCount++;
        Hero.HeroStats.TryUpdateHighestNumPerfectItemPerksRerolled(ii.CountPerfectRandomPerks(Dc));
    }

    /// <summary>A perk is still there while its successor is rolled, so it never comes again.</summary>
    void Reroll(ItemInstance ii)
    {
        // Perks are replaced one by one, so each roll sees the results of those before it, and the
        // order of the indices affects the outcome.
        foreach (var index in ParametersInt) ii.RandomPerks.Instances[index] = ConfigPerks.RollNewRandomPerkInstance(ii, ii.RandomPerks, Dc, m_random);
        ii.RerollCount++;
        if (Player.Tournaments?.CurrentTournamentInstance is { } tournament) tournament.Rerolls++;
        Hero.HeroStats.ItemRerollCount++;
        Hero.HeroStats.TryUpdateHighestNumPerfectItemPerksRerolled(ii.CountPerfectRandomPerks(Dc));
    }
}
