/*
 * Holds the saved state of one item and works out its rarity, power, stats, perks and what the
 * forge may do with it. A new or loaded item must pass through Inject, which sets the template and
 * configuration that many methods read; a copy takes both from its prototype. As a
 * StatModifierGroup it offers its random, ancient and template perks as members. The forge checks
 * combine limits, the lock and the player's resources but change nothing, so the caller carries
 * out the change.
 */
using MessagePack;

namespace GameLogic;

/// <summary>One item of a hero: its power, what chance rolled on it and what the forge did to it. Its kind is the template.</summary>
[MessagePackObject]
public class ItemInstance : StatModifierGroup, INamesContent
{
    /// <summary>
    /// Covers the inventories a fresh item starts with. Inject and CopyFrom bind again because
    /// loading or copying puts other inventories in their place.
    /// </summary>
    public ItemInstance() => BindPerkLocks();

    public ItemInstance(string itemId, int power = 1) : this()
    {
        ItemId = itemId;
        Power = power;
    }

    /// <summary>
    /// Does not go through the parameterless constructor; CopyFrom binds the locks at its end.
    /// </summary>
    public ItemInstance(ItemInstance prototype) => CopyFrom(prototype);

    [Key(0)] public string ItemId { get; set; }

    /// <summary>Like Rarity, EnchantCount and EmpowerBonusLevels an older form that is only carried along.</summary>
    [Key(1)] public int Level { get; set; } = 1;
    [Key(2)] public ItemRarity Rarity { get; set; }
    [Key(3)] public bool Inspected { get; set; }
    [Key(4)] public bool Identified { get; set; } = true;
    [Key(5)] public PerkInventory RandomPerks { get; set; } = new();
    [Key(6)] public int EnchantCount { get; set; }
    [Key(7)] public int RerollCount { get; set; }
    [Key(8)] public List<int> EmpowerBonusLevels { get; set; } = [];
    /// <summary>
    /// When false, GetNumRamdomPerks gives 0 whatever the rarity.
    /// </summary>
    [Key(9)] public bool RandomPerksAllowed { get; set; } = true;
    [Key(10)] public bool Locked { get; set; }
    [Key(11)] public int EmpowerLimitResetCount { get; set; }

    /// <summary>Without that of the stones.</summary>
    [Key(12)] public int Power { get; set; } = 1;

    /// <summary>The power that each empowerment added.</summary>
    [Key(13)] public List<int> EmpowerPowerBonuses { get; set; } = [];
    [Key(14)] public int ActiveCosmeticNumber { get; set; }

    /// <summary>Set on what a shadow clone wears.</summary>
    [Key(15)] public bool PerksDisabled { get; set; }
    /// <summary>
    /// The stored mark. IsMint also asks whether the feature is enabled, so effects should go by
    /// that.
    /// </summary>
    [Key(16)] public bool Mint { get; set; }
    /// <summary>
    /// Loadout slots point to an item by this value. CopyFrom takes it over, so a copy answers to
    /// the same Uid.
    /// </summary>
    [Key(17)] public int? Uid { get; set; }
    /// <summary>
    /// Raises the rarity that GetRarity gives, and through it the empower steps and the number of
    /// random perks.
    /// </summary>
    [Key(18)] public int RefineCount { get; set; }

    /// <summary>The stone in each socket, NONE for an empty one.</summary>
    [Key(19)] public List<ResourceType> PowerStoneSlots { get; set; } = [];
    [Key(20)] public int ReforgeCount { get; set; }
    [Key(21)] public List<PerkInstance> CachedReforgePerkChoices { get; set; }

    /// <summary>Choices that were rolled for a perk and not yet taken.</summary>
    [Key(22)] public Dictionary<PerkType, List<PerkInstance>> DictCachedReforgePerkChoices { get; set; }
    [Key(23)] public PerkInventory AncientPerks { get; set; } = new();
    /// <summary>
    /// GetName and GetAncientIcon read this stored value, while IsAncient and GetQuality go by the
    /// ancient perks.
    /// </summary>
    [Key(24)] public ItemQuality Quality { get; set; }

    /// <summary>
    /// Null until Inject or CopyFrom has run; GetEffectivePower fails without it.
    /// </summary>
    public DynamicConfiguration DynamicConfiguration { get; private set; }
    /// <summary>
    /// Null until Inject or CopyFrom has run. Rarity, stats and looks are read through it.
    /// </summary>
    public ItemTemplate Template { get; private set; }
    public ItemCollectionType ItemCollection => Template.ItemCollection;

    /// <summary>
    /// Needs no template, so it can be asked before Inject.
    /// </summary>
    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => sc.ItemDatabase.HasEntry(ItemId);

    /// <summary>Copied perks keep type and strength only.</summary>
    public void CopyFrom(ItemInstance another)
    {
        // The older forms of level, rarity and empowerment and both caches of reforge choices are
        // not taken over; this item keeps its own.
        ItemId = another.ItemId;
        Inspected = another.Inspected;
        Identified = another.Identified;
        RandomPerks = new(another.RandomPerks);
        RerollCount = another.RerollCount;
        RandomPerksAllowed = another.RandomPerksAllowed;
        Locked = another.Locked;
        EmpowerLimitResetCount = another.EmpowerLimitResetCount;
        Power = another.Power;
        // A new list, as with the stones below, so that empowering one item leaves the other
        // alone.
        EmpowerPowerBonuses = [.. another.EmpowerPowerBonuses];
        ActiveCosmeticNumber = another.ActiveCosmeticNumber;
        PerksDisabled = another.PerksDisabled;
        Mint = another.Mint;
        Uid = another.Uid;
        RefineCount = another.RefineCount;
        PowerStoneSlots = [.. another.PowerStoneSlots];
        ReforgeCount = another.ReforgeCount;
        AncientPerks = new(another.AncientPerks);
        Quality = another.Quality;
        DynamicConfiguration = another.DynamicConfiguration;
        Template = another.Template;
        // Ties the lock check to this item's perks, not to those of the one copied from.
        BindPerkLocks();
    }

    /// <summary>Binds a new or loaded item to its template. A new one receives the random perks that its kind begins with.</summary>
    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        DynamicConfiguration = dc;
        Template = sc.ItemDatabase.GetItem(ItemId);
        // Starts after the perks already there. With two perks in the template, a new item gets
        // both, a loaded one with a single perk gets the second, and injecting again adds nothing.
        for (var i = RandomPerks.Instances.Count; i < Template.InitialRandomPerks.Instances.Count; i++)
        {
            // A copy, because reforging an item must not change the template that all items of its
            // kind share.
            var perk = new PerkInstance(Template.InitialRandomPerks.Instances[i]);
            perk.IsReforgeExclusive = dc.Reforge.ItemTypeSupportsExclusivePerk(Template.Type, perk.Type);
            RandomPerks.Instances.Add(perk);
        }
        // Runs after the missing perks are added, so that they are looked up among the cached
        // choices too.
        foreach (var perk in RandomPerks.Instances) RestoreChoiceToKeep(perk);
        BindPerkLocks();
    }

    /// <summary>The first choice of a reforging is the perk itself. Whatever else makes the perk better must not be lost to who keeps it.</summary>
    void RestoreChoiceToKeep(PerkInstance perk)
    {
        // After loading, the first choice is an object of its own, equal to the perk at best in
        // its values. If type and modifier match, the perk itself takes its place. A missing
        // dictionary, an empty list or a different modifier leaves the choices alone.
        if (DictCachedReforgePerkChoices?.GetValueOrDefault(perk.Type) is [{ } kept, ..] choices && (kept.Type, kept.Modifier) == (perk.Type, perk.Modifier)) choices[0] = perk;
    }

    void BindPerkLocks()
    {
        // Random perks have no lock check; ancient ones ask IsAncientPerkLocked.
        RandomPerks.PerkLockedCheck = null;
        AncientPerks.PerkLockedCheck = IsAncientPerkLocked;
    }

    /// <summary>
    /// The index must lie within AncientPerks, otherwise the list throws.
    /// </summary>
    public bool IsAncientPerkLocked(int perkInstanceIdx) => AncientPerks.Instances[perkInstanceIdx].IsLocked;

    /// <summary>
    /// With 0 members the group has no perks to go through, so disabling silences the template's
    /// own perks as well as the rolled ones.
    /// </summary>
    protected override int MemberCount => PerksDisabled ? 0 : 3;
    /// <summary>
    /// Has to cover as many indexes as MemberCount reports; a further source of perks needs both
    /// changed.
    /// </summary>
    protected override ICharacterStatModifier Member(int index) => index switch { 0 => RandomPerks, 1 => AncientPerks, _ => Template.Perks };

    public override void GetPerkSources(PerkType perkType, List<PerkSource> outPerkSources)
    {
        // The list may already hold sources of other items. If it has 2 and the base adds 3, only
        // indexes 2 to 4 are marked as coming from this item.
        var first = outPerkSources.Count;
        base.GetPerkSources(perkType, outPerkSources);
        for (var i = first; i < outPerkSources.Count; i++) outPerkSources[i] = outPerkSources[i] with { ItemInstance = this };
    }

    /// <summary>
    /// Reads RandomPerks directly, past MemberCount, and so has to ask for PerksDisabled itself.
    /// </summary>
    public int GetRandomPerkInstanceCount(PerkType perkType) => PerksDisabled ? 0 : RandomPerks.GetPerkInstanceCount(perkType);
    public PerkInstance TryGetRandomPerk(int idx) => RandomPerks.TryGetInstance(idx);

    /// <summary>
    /// Each refinement lifts the template's rarity by one step, and Mythic is the ceiling: a Mythic
    /// template with two refinements stays Mythic.
    /// </summary>
    public ItemRarity GetRarity() => (ItemRarity)Math.Min((int)Template.Rarity + RefineCount, (int)ItemRarity.Mythic);
    public bool IsRefined() => RefineCount > 0;
    public ElementType GetElement() => Template.Element;
    public ResourceType GetCompatibleShardType() => Template.GetCompatibleShardType();
    public BaseStatType GetSignatureStat() => Template.GetSignatureStat();

    /// <summary>A cap of -1 is none, here and everywhere.</summary>
    public double GetSignatureStatValue(DynamicConfiguration dc, int powerCap) => Template.GetSignatureStatValueWithPower(dc, GetEffectivePower(powerCap));
    /// <summary>
    /// Uses the given power as it is, without the boosts of the stones; only the cap still applies.
    /// </summary>
    public double GetSignatureStatValueWithOverridePower(DynamicConfiguration dc, int power, int powerCap) =>
        Template.GetSignatureStatValueWithPower(dc, Capped(power, powerCap));

    /// <summary>
    /// Adds the stones first and caps afterwards. Power 100 with two stones of 5 gives 110, or 105
    /// under a cap of 105. Empty sockets go through the same lookup, so NONE needs a configuration
    /// too.
    /// </summary>
    public int GetEffectivePower(int powerCap)
    {
        var power = Power;
        if (DynamicConfiguration.KillSwitches.PowerStonesEnabled)
            foreach (var stone in PowerStoneSlots) power += DynamicConfiguration.Resources.GetResourceTypeConfig(stone).PowerBoost;
        return Capped(power, powerCap);
    }

    static int Capped(int power, int cap) => cap == -1 ? power : Math.Min(power, cap);

    /// <summary>
    /// Compares the bare power, so stones neither use up nor extend the room for empowerments.
    /// </summary>
    public bool IsAtMaxPower(DynamicConfiguration dc) => Power >= dc.Items.GetMaxPower(IsAncient());
    public int GetEmpowerCount() => EmpowerPowerBonuses.Count;

    /// <summary>Each recharge opens one more series of empowerments.</summary>
    public int GetMaxEmpowerCount(DynamicConfiguration dc) => StepsPerCharge(dc) * (EmpowerLimitResetCount + 1);
    /// <summary>
    /// With 5 steps and one recharge the limit is 5 * 2 = 10, and the tenth empowerment reaches it.
    /// </summary>
    public bool IsAtMaxEmpowerCount(DynamicConfiguration dc) => GetEmpowerCount() >= GetMaxEmpowerCount(dc);

    /// <summary>Empowerments of the current series, which screens show as filled pips.</summary>
    public int GetVisualEmpowerCount(DynamicConfiguration dc) =>
        IsAtMaxPower(dc) ? StepsPerCharge(dc) : Math.Max(GetEmpowerCount() - StepsPerCharge(dc) * EmpowerLimitResetCount, 0);

    /// <summary>
    /// Goes by the refined rarity, so refining can change the limit and the pips. With 5 steps, one
    /// recharge and 7 empowerments, 7 - 5 = 2 pips are filled; with 4 empowerments the result is
    /// held at 0.
    /// </summary>
    int StepsPerCharge(DynamicConfiguration dc) => dc.Items.GetItemRarityConfig(GetRarity()).NumEmpowerSteps;

    /// <summary>
    /// Both limits apply even when the cost is ignored: the power maximum and the number of
    /// empowerments.
    /// </summary>
    public bool CanEmpower(Player player, DynamicConfiguration dc, bool ignoreCost) =>
        !IsAtMaxPower(dc) && !IsAtMaxEmpowerCount(dc) && (ignoreCost || CanPay(ForgeFunction.Empower, player, dc));

    /// <summary>
    /// Passes at a count of 0 or 1, so there are two refinements at most. The rarity asked is the
    /// refined one, which stops an item that has reached Mythic.
    /// </summary>
    public bool CanRefine(Player player, DynamicConfiguration dc) =>
        RefineCount <= 1 && GetRarity() is ItemRarity.Epic or ItemRarity.Legendary && CanReforge(dc) && CanPay(ForgeFunction.Refine, player, dc);

    /// <summary>
    /// The lock counts only while BlockOnLock is set. Refining and rerolling ask here too.
    /// </summary>
    public bool CanReforge(DynamicConfiguration dc) => !(Locked && dc.Items.BlockOnLock);

    public bool CanReroll(int numSelectedPerks, Player player, DynamicConfiguration dc) =>
        numSelectedPerks > 0 && CanReforge(dc) && CanPay(ForgeFunction.Reroll, player, dc, numSelectedPerks);

    /// <summary>
    /// Asks the stored mark, so an item that is already mint is refused even while the feature is
    /// off.
    /// </summary>
    public bool CanMintify(Player player, DynamicConfiguration dc) => !Mint && CanPay(ForgeFunction.Mintify, player, dc);

    /// <summary>
    /// Both prices must be affordable. The number of selected perks affects the secondary one, and
    /// -1 is passed by functions that select none.
    /// </summary>
    public bool CanPay(ForgeFunction function, Player player, DynamicConfiguration dc, int numSelectedPerks = -1) =>
        player.Resources.HasEnoughResources(dc.Items.GetPrimaryForgeCost(function, this, player, dc))
        && player.Resources.HasEnoughResources(dc.Items.GetSecondaryForgeCost(function, this, player, dc, numSelectedPerks));

    public bool IsMint(DynamicConfiguration dc) => Mint && dc.KillSwitches.MintItems == FeatureState.Enabled;
    public bool IsDisabled(DynamicConfiguration dc) => Template.IsDisabled(dc);
    public int GetNumRamdomPerks(DynamicConfiguration dc) => RandomPerksAllowed ? dc.Items.GetItemRarityConfig(GetRarity()).NumRandomPerks : 0;
    public int CountPerfectRandomPerks(DynamicConfiguration dc) => RandomPerks.Instances.Count(perk => perk.IsBaseModifierMaxedOut(this, dc));
    public bool HasSocketedPowerStones() => PowerStoneSlots.Exists(stone => stone != ResourceType.NONE);

    public bool IsAncient() => AncientPerks.Instances.Count > 0;
    /// <summary>
    /// Gives Ancient or Normal, never Primeval.
    /// </summary>
    public ItemQuality GetQuality() => IsAncient() ? ItemQuality.Ancient : ItemQuality.Normal;
    public bool HasUpgradedRandomPerks() => GetRarity() == ItemRarity.Mythic && IsAncient();

    /// <summary>The ancient perk is stronger or weaker than ancient items can have it, and primeval ones reach there.</summary>
    public bool IsPrimal()
    {
        if (!IsAncient()) return false;

        // Judges the first ancient perk alone.
        var perk = AncientPerks.Instances[0];
        var ancient = ConfigPerks.ANCIENT_ITEM_SECOND_PERk[Template.Type].Entries.Find(entry => entry.Value.Type == perk.Type)?.Value;
        var primal = ConfigPerks.PRIMAL_ITEM_SECOND_PERk[Template.Type].Entries.Find(entry => entry.Value.Type == perk.Type)?.Value;
        // A type missing from the ancient table counts as primal if the primal table has it; one
        // found only in the ancient table never does.
        if (ancient is not { } usual) return primal != null;
        if (primal is not { } rare) return false;

        // With ancient at 10 to 20 and primal at 15 to 30, a modifier of 25 is primal, while 20 is
        // still ordinary. A modifier of 5 is not, because the primal range does not reach lower
        // than the ancient one.
        return perk.Modifier < usual.MinModifier && rare.MinModifier < usual.MinModifier
            || perk.Modifier > usual.MaxModifier && rare.MaxModifier > usual.MaxModifier;
    }

    public string GetName() => Quality switch
    {
        ItemQuality.Ancient => $"{Loca.ItemQualityAncient} {Template.NameLoca}",
        ItemQuality.Primeval => $"{Loca.ItemQualityPrimeval} {Template.NameLoca}",
        _ => Template.NameLoca,
    };

    /// <summary>
    /// Anything but Primeval gets the ancient icon, even Normal, so the caller decides whether to
    /// show one.
    /// </summary>
    public string GetAncientIcon() => Quality == ItemQuality.Primeval ? "icon_mini_primeval" : "icon_mini_ancient";

    public ItemCosmetic GetCosmetic(int number) => Template.GetCosmetic(number);
    public bool HasCosmetic(int number) => Template.HasCosmetic(number);
    /// <summary>
    /// The number should be one that the template has, as CmdChangeItemCosmetic checks. Accessory,
    /// material and sprite are taken from the same look.
    /// </summary>
    public ItemCosmetic GetActiveCosmetic() => GetCosmetic(ActiveCosmeticNumber);
    public KeyValuePair<AccessoryType, string> GetActiveAccessory() => GetActiveCosmetic().Accessory;
    public string GetActiveMaterial() => GetActiveCosmetic().Material;
    public SpriteAtlasEntry GetActiveSprite() => GetActiveCosmetic().Sprite;

    public bool ShouldNotifyGreen(Player player, DynamicConfiguration dc) => !Inspected;
    /// <summary>
    /// Lights up when an empowerment is possible and affordable right now, so it can change with
    /// the player's resources alone.
    /// </summary>
    public bool ShouldNotifyGold(Player player, DynamicConfiguration dc) => CanEmpower(player, dc, ignoreCost: false);
}
