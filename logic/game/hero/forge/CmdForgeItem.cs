/*
 * Runs one function of the forge on one item. Validate looks for a fault in the item's place, then
 * in the function's own conditions, then in the player's means. InternalMutate notes prices and
 * old values, lets the method for the function change the item, and only then pays, tracks and
 * announces. The item and both prices are computed anew on each read, which is why the order of
 * these steps matters.
 */
using MessagePack;

namespace GameLogic;

/// <summary>
/// Improves an item at the blacksmith's. All choices of chance are drawn in the order written here: the server repeats them.
/// </summary>
[UnionKey(1)]
[MessagePackObject]
public partial class CmdForgeItem : ClientInitiatedPlayerCommand
{
    [Key(6)] public ForgeFunction ForgeFunction { get; set; }

    /// <summary>Where the item is: worn in a slot, or at a place of the inventory. The other one is -1.</summary>
    [Key(7)] public int ItemSlotIdx { get; set; } = -1;
    [Key(8)] public int ItemInstanceIdx { get; set; } = -1;

    /// <summary>The places of the random perks that are to change: any to reroll, just one to reforge.</summary>
    [Key(9)] public List<int> ParametersInt { get; set; }
    /// <summary>
    /// Read only by IsFree, where it is one of the conditions for an empowerment without cost.
    /// </summary>
    [Key(10)] public string TutorialId { get; set; }
    [Key(11)] public List<PerkInstance> PerkChoices { get; set; }

    /// <summary>Which of the choices that were rolled before takes the perk's place.</summary>
    [Key(12)] public int PerkChosenIdx { get; set; }

    public override bool ExpectAck => ForgeFunction is ForgeFunction.Refine or ForgeFunction.Reroll;

    ItemInstance Item => HeroItems.GetInstance(ItemSlotIdx, ItemInstanceIdx);
    KeyValuePair<ResourceType, long> PrimaryCost => Dc.Items.GetPrimaryForgeCost(ForgeFunction, Item, Player, Dc);
    /// <summary>
    /// The number of chosen perks goes into the price: [0, 2] passes 2, and a missing list passes
    /// 0.
    /// </summary>
    KeyValuePair<ResourceType, long> SecondaryCost => Dc.Items.GetSecondaryForgeCost(ForgeFunction, Item, Player, Dc, ParametersInt?.Count ?? 0);

    /// <summary>The tutorial gives the first empowerment of the first weapon that was found.</summary>
    public static bool IsFree(ItemInstance ii, ForgeFunction forgeFunction, string tutorialId, DynamicConfiguration dc) =>
        ii != null && forgeFunction == ForgeFunction.Empower && ii.ItemId == ConfigTutorials.RiggedGoodieChesFirstItemId && ii.GetEmpowerCount() == 0
        && tutorialId is "T060C" or "T060D" or "T060E";

    /// <summary>
    /// A free empowerment skips only the check of resources; the item must still pass FindFault.
    /// </summary>
    protected override void Validate()
    {
        if (HeroItems.FindFault(ItemSlotIdx, ItemInstanceIdx) is { } fault) Refuse(fault);
        if (FindFault(Item) is { } reason) Refuse(reason);
        if (IsFree(Item, ForgeFunction, TutorialId, Dc)) return;

        ValidatePlayerHasEnoughResources(PrimaryCost);
        ValidatePlayerHasEnoughResources(SecondaryCost);
    }

    /// <summary>
    /// Gives null when nothing is wrong. Cases are tried from the top, so the bare Empower case is
    /// reached only when neither limit has been hit. Recharge is the reverse of the first case: it
    /// needs an item whose empowerments are used up.
    /// </summary>
    string FindFault(ItemInstance ii) => ForgeFunction switch
    {
        ForgeFunction.Empower when ii.IsAtMaxEmpowerCount(Dc) => "Item alread at max Empower count ",
        ForgeFunction.Empower when ii.IsAtMaxPower(Dc) => "Item already at max power",
        ForgeFunction.Empower => null,
        ForgeFunction.Mintify => ii.CanMintify(Player, Dc) ? null : "Cannot mintify item",
        ForgeFunction.Recharge => ii.IsAtMaxEmpowerCount(Dc) ? null : "Item not at empower max count",
        ForgeFunction.Refine => ii.CanRefine(Player, Dc) ? null : "Cannot add new random perk to item",
        ForgeFunction.Reforge => FindReforgeFault(ii),
        ForgeFunction.Reroll => FindRerollFault(ii),
        _ => $"Invalid forge function: {ForgeFunction}",
    };

    /// <summary>
    /// Once this returns null, InternalMutate and Reforge can index ParametersInt, the stored
    /// choices and PerkChosenIdx without checks of their own.
    /// </summary>
    string FindReforgeFault(ItemInstance ii)
    {
        if (!ii.CanReforge(Dc)) return "Cannot reforge item";
        // The pattern accepts a list of exactly one index; null, an empty list and two indices all
        // fail.
        if (ParametersInt is not [var index] || ii.TryGetRandomPerk(index) is not { } perk) return "Invalid random perk index";
        // Choices are stored under the type of the perk they would replace, by
        // CmdRollReforgePerkChoices. Comparing with true covers both a missing dictionary and a
        // missing key.
        if (ii.DictCachedReforgePerkChoices?.TryGetValue(perk.Type, out var choices) != true) return "No perk choices prerolled";
        if (PerkChosenIdx < 0 || PerkChosenIdx >= choices.Count) return "Invalid chosen perk index";
        // An old choice, from before another of its perks was reforged.
        var chosen = choices[PerkChosenIdx].Type;
        // Choosing the perk's own type is allowed although the item has it, since it only replaces
        // itself. Any other type already on the item would end up there twice.
        return chosen != perk.Type && ii.RandomPerks.HasPerk(chosen) ? $"Item has the perk already: {chosen}" : null;
    }

    string FindRerollFault(ItemInstance ii)
    {
        var count = ii.GetNumRamdomPerks(Dc);
        if (!ii.IsMint(Dc)) return "Item is not mint";
        if (count == 0) return "No perks to reroll";
        if (ParametersInt == null) return "No int parameter list specified for rerolling";

        // This is a position in ParametersInt, not a perk index. With 4 perks and [1, 5] it is 1,
        // and the message names 5.
        var wrong = ParametersInt.FindIndex(index => index < 0 || index >= count);
        return wrong < 0 ? null : $"Invalid perk index for rerolling: {ParametersInt[wrong]}";
    }

    /// <summary>The price is that of the item as it was.</summary>
    protected override object InternalMutate()
    {
        var ii = Item;
        // Has to be asked before Empower runs, because a free empowerment requires a count of 0.
        var isFree = IsFree(ii, ForgeFunction, TutorialId, Dc);
        // A free empowerment leaves both pairs at their default, so the payments below take an
        // amount of 0.
        var (primary, secondary) = isFree ? (default, default) : (PrimaryCost, SecondaryCost);
        // ToList is needed because the forge functions replace perks in the item's own list. The
        // copy still names the old perks for tracking.
        var (power, empowerments, perks) = (ii.Power, ii.GetEmpowerCount(), ii.RandomPerks.Instances.ToList());
        // Fetched now, as Reforge removes the entry from the dictionary.
        var choices = ForgeFunction == ForgeFunction.Reforge ? ii.DictCachedReforgePerkChoices[perks[ParametersInt[0]].Type] : null;
        switch (ForgeFunction)
        {
            case ForgeFunction.Empower: Empower(ii, isFree); break;
            case ForgeFunction.Mintify: ii.Mint = true; break;
            case ForgeFunction.Recharge: Recharge(ii); break;
            case ForgeFunction.Refine: Refine(ii); break;
            case ForgeFunction.Reforge: Reforge(ii); break;
            case ForgeFunction.Reroll: Reroll(ii); break;
        }
        // Prices are positive and losses negative: a price of 50 is passed as -50.
        LoseResources(primary.Key, -primary.Value);
        LoseResources(secondary.Key, -secondary.Value);
        Hero.HeroStats.TryUpdateHighestHeroPower(Hero.GetPower(-1));
        // The gain in power is the difference between new and old, so it is what the item really
        // gained after the cap, not what was rolled.
        Track(() => ForgeFunction switch
        {
            ForgeFunction.Empower => TrackingEvent.CreateItemEmpoweredEvent(ii, power, ii.Power - power, secondary.Value, primary.Value, empowerments, secondary.Key),
            ForgeFunction.Mintify => TrackingEvent.CreateMintifyEvent(ii, primary.Value),
            ForgeFunction.Recharge => TrackingEvent.CreateRechargeEmpowermentEvent(ii, Paid(ResourceType.Token)),
            ForgeFunction.Refine => TrackingEvent.CreateRefineItemEvent(ii, Paid(ResourceType.EpicMark), Paid(ResourceType.Token)),
            ForgeFunction.Reforge => TrackingEvent.CreateReforgeEvent(ii, primary.Value, perks, ParametersInt[0], choices, PerkChosenIdx, Dc),
            ForgeFunction.Reroll => TrackingEvent.CreateRerollEvent(ii, primary.Value, secondary.Value, perks, ii.RandomPerks.Instances, Dc),
            _ => null,
        });

        // The lambda captures this local and so keeps the present player, whatever the property
        // returns when it runs.
        var player = Player;
        Announce(() => Binder.EventBus.ItemForged(player, ii, ForgeFunction));
        return true;

        // Finds what was paid of one resource, whichever of the two prices it was in. If the
        // primary price is 3 EpicMark and the secondary 200 Token, Token gives 200; a resource in
        // neither gives 0.
        long Paid(ResourceType type) => (primary.Key == type ? primary.Value : 0) + (secondary.Key == type ? secondary.Value : 0);
    }
}
