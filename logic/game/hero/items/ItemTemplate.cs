namespace GameLogic;

/// <summary>A kind of item: what all copies of it have in common.</summary>
public class ItemTemplate
{
    public string Id { get; set; } = "";

    /// <summary>Texts that tell where it is found and what is told about it.</summary>
    public string Source { get; set; }
    public string Story { get; set; }
    public ItemType Type { get; set; }
    public ItemSubType SubType { get; set; }

    /// <summary>None for a weapon that strikes by hand.</summary>
    public ProjectileType ProjectileType { get; set; }

    /// <summary>It shoots from afar and strikes by hand when the enemy is near. No weapon in the game does.</summary>
    public bool IsRangedToMeleeWeapon { get; set; }
    public ItemRarity Rarity { get; set; }
    public PerkInventory Perks { get; set; } = new();
    public double WeaponDamageMultiplier { get; set; } = 1;
    public ElementType Element { get; set; }
    public SkillInstance SkillInstance { get; set; }
    public ItemCollectionType ItemCollection { get; set; }

    /// <summary>Statistics by name, as written; the typed maps are made from them.</summary>
    public Dictionary<string, double> BaseStats { get; set; } = [];
    public List<ItemCosmetic> AllCosmetics { get; set; } = [];
    public Dictionary<int, ItemCosmetic> CosmeticsByNumber { get; set; } = [];
    public Dictionary<BaseStatType, double> BaseStatsDouble { get; set; } = [];
    public Dictionary<BaseStatType, float> BaseStatsFloat { get; set; } = [];

    /// <summary>Random perks that every new copy begins with.</summary>
    public PerkInventory InitialRandomPerks { get; set; } = new();
    public ItemQuality Quality { get; set; }

    public string NameLoca => GetDefaultCosmetic().NameLoca;
    public string SourceLoca => ConfigLoca.Lookup(Source);
    public string StoryLoca => ConfigLoca.Lookup(Story);
    public SpriteAtlasEntry Sprite => GetDefaultCosmetic().Sprite;

    /// <summary>Share of an attack after which it lands.</summary>
    public float AttackContactTimeNormalized => SubType switch
    {
        ItemSubType.RangedStaff => 0.5f,
        ItemSubType.Blunt or ItemSubType.OneHandedSlash or ItemSubType.OneHandedStab => 0.45f,
        _ => 0.3333f,
    };

    public ItemCosmetic GetDefaultCosmetic() => GetCosmetic(ItemCosmetic.DEFAULT_COSMETIC_NUMBER);
    public ItemCosmetic GetCosmetic(int number) => CosmeticsByNumber[number];
    public bool HasCosmetic(int number) => CosmeticsByNumber.ContainsKey(number);
    public KeyValuePair<AccessoryType, string> GetAccessoryForCosmetic(int number) => GetCosmetic(number).Accessory;
    public string GetMaterialForCosmetic(int number) => GetCosmetic(number).Material;
    public SpriteAtlasEntry GetSpriteForCosmetic(int number) => GetCosmetic(number).Sprite;

    public double GetBaseStatDouble(BaseStatType prop) => BaseStatsDouble[prop];
    public float GetBaseStatFloat(BaseStatType prop) => BaseStatsFloat[prop];

    /// <summary>The shard that empowers it.</summary>
    public ResourceType GetCompatibleShardType() => Element switch
    {
        ElementType.Fire => ResourceType.ShardFire,
        ElementType.Frost => ResourceType.ShardFrost,
        ElementType.Void => ResourceType.ShardVoid,
        _ => ResourceType.ShardPhysical,
    };

    public ConfigItems.ItemRarityConfig GetRarityConfig(DynamicConfiguration dc) => dc.Items.GetItemRarityConfig(Rarity);

    /// <summary>The strength that this type of item gives to its hero.</summary>
    public BaseStatType GetSignatureStat() => Type switch
    {
        ItemType.Weapon => BaseStatType.WeaponDamage,
        ItemType.Bracers or ItemType.Legs => BaseStatType.SkillDamage,
        ItemType.Helmet or ItemType.Chest or ItemType.Cloak => BaseStatType.Hp,
        _ => BaseStatType.UNSPECIFIED,
    };

    public double GetSignatureStatValueWithPower(DynamicConfiguration dc, int power) => GetSignatureStat() switch
    {
        BaseStatType.WeaponDamage => dc.Balance.PowerCurve(power, dc.Balance.HeroDamageMultiplier),
        BaseStatType.SkillDamage => dc.Balance.PowerCurve(power, dc.Balance.HeroSkillDamageMultiplier),
        BaseStatType.Hp => RoundToTens(dc.Balance.PowerCurve(power, dc.Balance.HeroHealthMultiplier)),
        _ => 0,
    };

    public double GetWeaponDps(DynamicConfiguration dc, int power) =>
        RoundToTens(GetSignatureStatValueWithPower(dc, power) * WeaponDamageMultiplier * GetBaseStatFloat(BaseStatType.AttacksPerSecond));

    /// <summary>Halves go to the even neighbour, as on the server.</summary>
    internal static double RoundToTens(double value) => Math.Round(value / 10) * 10;

    public bool IsDisabled(DynamicConfiguration dc) => dc.Items.IsItemDisabled(Id);
    public bool IsMeleeWeapon() => Type == ItemType.Weapon && ProjectileType == ProjectileType.NONE;
    public bool IsRangedWeapon() => Type == ItemType.Weapon && ProjectileType != ProjectileType.NONE;
}

/// <summary>One look of an item. Number 0 is the one it starts with.</summary>
public class ItemCosmetic
{
    public const int DEFAULT_COSMETIC_NUMBER = 0;

    public string Id { get; set; }
    public string Name { get; set; }
    public string Source { get; set; }

    /// <summary>What the hero puts on, and a material for it.</summary>
    public KeyValuePair<AccessoryType, string> Accessory { get; set; }
    public SpriteAtlasEntry Sprite { get; set; }

    /// <summary>A material for the hero's body.</summary>
    public string Material { get; set; }
    public ItemTemplate Item { get; set; }
    public int CosmeticNumber { get; set; }

    public string NameLoca => ConfigLoca.Lookup(Name);
    public string SourceLoca => ConfigLoca.Lookup(Source);
    public bool IsDefaultCosmetic => CosmeticNumber == DEFAULT_COSMETIC_NUMBER;
    public bool IsDisabled(DynamicConfiguration dc) => dc.Items.IsItemCosmeticDisabled(Id);
    public bool IsIncludedInRandomPool(DynamicConfiguration dc) => dc.Items.IsItemCosmeticIncludedInRandomPool(Id);

    public static string CreateItemCosmeticId(string itemId, int cosmeticNumber) => $"{itemId}_{cosmeticNumber}";

    public static (string ItemId, int CosmeticNumber) ParseItemIdAndCosmeticNumber(string skinId)
    {
        var end = skinId.LastIndexOf('_');
        return (skinId[..end], int.Parse(skinId.AsSpan(end + 1)));
    }
}
