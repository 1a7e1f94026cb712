using MessagePack;

namespace GameLogic;

/// <summary>A hero: what it wears, knows and has done. Its strength is always the sum of what it carries now.</summary>
[MessagePackObject]
public partial class CharacterInstance : StatModifierGroup, INamesContent
{
    [Key(0)] public string CharacterId { get; set; }
    [Key(1)] public HeroStats HeroStats { get; set; }
    [Key(2)] public ItemInventory ItemInventory { get; set; }
    [Key(3)] public SkillInventory Skills { get; set; }
    [Key(4)] public TalentInventory Talents { get; set; }

    /// <summary>Skills of items that take the place of the hero's own card.</summary>
    [Key(5)] public HashSet<SkillType> PreferredItemSkillTypes { get; set; } = [];
    [Key(6)] public bool IsFemale { get; set; }
    [Key(7)] public BoostInventory Boosts { get; set; }
    [Key(8)] public CharacterCustomizationData CustomizationData { get; set; }
    [Key(9)] public CharacterLoadoutInventory Loadouts { get; set; }

    public CharacterTemplate Template { get; private set; }

    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => sc.CharacterDatabase.HasEntry(CharacterId);

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        Template = sc.CharacterDatabase.GetEntry(CharacterId);
        ItemInventory?.Inject(sc, dc);
        Skills?.Inject();
        Talents?.Inject(dc);
        Boosts?.Inject(dc);
    }

    protected override int MemberCount => 4;
    protected override ICharacterStatModifier Member(int index) => index switch { 0 => ItemInventory, 1 => Skills, 2 => Talents, _ => Boosts };

    /// <summary>The tax collector's coins are worth damage, too.</summary>
    public override int GetBaseStatModifier(BaseStatType baseStat)
    {
        var modifier = base.GetBaseStatModifier(baseStat);
        return baseStat == BaseStatType.WeaponDamage && Has(PerkType.TaxCollector) ? modifier + ConfigLoot.CalculateWeaponDamageCoinBonusModifier(this) : modifier;
    }

    public override int GetSkillExtraCharges(SkillType skillType) =>
        Math.Max(ConfigSkills.GetDefaultSharedData(skillType).BaseCharges - 1, 0) + base.GetSkillExtraCharges(skillType);

    public ElementType GetElement() => Template.Element;

    /// <summary>The power by which dungeons, rivals and rewards are chosen.</summary>
    public int GetPower(int powerCap) => ItemInventory.GetPowerAverage(powerCap);

    public int GetHighestPowerAttribute(int powerCap) => Math.Max(
        ItemInventory.GetSkillPowerAverage(powerCap), Math.Max(ItemInventory.GetHealthPowerAverage(powerCap), ItemInventory.GetWeaponPowerAverage(powerCap)));

    /// <summary>Rewards follow the best items that the hero ever had.</summary>
    public int GetAverageAlltimeHighestItemPower(bool rarityNormalized, DynamicConfiguration dc)
    {
        var types = dc.Items.HeroItemTypes;
        var least = dc.Items.MinimumPower + dc.Items.ItemRarityConfigs[0].PowerOffset;
        return types.Count == 0 ? 0 : types.Sum(type => Math.Max(HeroStats.GetHighestEncounteredItemPower(type, rarityNormalized, dc), least)) / types.Count;
    }

    /// <summary>The skill that the hero casts from a slot, and the item that lends it.</summary>
    public SkillInstance? GetEquippedSkillInstance(int slot, out string fromItemId)
    {
        foreach (var itemSlot in ItemInventory.ItemSlots)
        {
            if (itemSlot.ItemInstance?.Template.SkillInstance is not { } skill) continue;
            if (skill.GetSlot() != slot || !PreferredItemSkillTypes.Contains(skill.SkillType)) continue;

            fromItemId = itemSlot.ItemInstance.ItemId;
            return skill;
        }
        fromItemId = null;
        return Skills?.GetEquippedInstance(slot);
    }
}
