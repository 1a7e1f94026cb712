/*
 * Describes a character by its prototypes, fixed inventories, multipliers and statistics, and
 * answers small questions about them. Name, NameLoca, Color and Sprite are not stored but read
 * from the default cosmetic, so CosmeticsByNumber must hold that one before they are used. The
 * copy constructor derives one template from another and leaves the cosmetics empty for the caller
 * to fill.
 */
namespace GameLogic;

/// <summary>What a hero, pet, support, tower or monster is before it enters a fight. Shared and read-only once the database is built.</summary>
public partial class CharacterTemplate
{
    public CharacterTemplate() { }

    /// <summary>A copy shares skills, perks and statistics with its original, but has looks of its own.</summary>
    public CharacterTemplate(CharacterTemplate another)
    {
        // A copy has the Id of its source until the caller sets another. The property initialisers
        // have run before this point, so each assignment below replaces a default, such as 3.33 in
        // EliteHpMultiplier.
        Id = another.Id;
        Type = another.Type;
        Description = another.Description;
        Rarity = another.Rarity;
        Element = another.Element;
        // ToList makes a new list around the same instances: adding or removing a prototype leaves
        // the source alone, but a change to a prototype itself shows in both templates. A null
        // list stays null.
        SkillPrototypes = another.SkillPrototypes?.ToList();
        TalentPrototypes = another.TalentPrototypes?.ToList();
        BoostPrototypes = another.BoostPrototypes?.ToList();
        FixedSkills = another.FixedSkills;
        FixedPerks = another.FixedPerks;
        GatedPerks = another.GatedPerks;
        GatedPerksMetadata = another.GatedPerksMetadata;
        DynamicPerksForOwningCharacter = another.DynamicPerksForOwningCharacter;
        LimitedLifetimeSeconds = another.LimitedLifetimeSeconds;
        DamageMultiplier = another.DamageMultiplier;
        EliteDamageMultiplier = another.EliteDamageMultiplier;
        HpMultiplier = another.HpMultiplier;
        EliteHpMultiplier = another.EliteHpMultiplier;
        DungeonPointMultiplier = another.DungeonPointMultiplier;
        Family = another.Family;
        AiBehaviour = another.AiBehaviour;
        RangedProjectileType = another.RangedProjectileType;
        AttackContactTimeNormalized = another.AttackContactTimeNormalized;
        // The three maps are the same objects in both templates, so a statistic changed through
        // one changes in the other. A variant with other statistics needs new maps, not edits to
        // these.
        BaseStats = another.BaseStats;
        BaseStatsDouble = another.BaseStatsDouble;
        BaseStatsFloat = another.BaseStatsFloat;
        TelegraphSize = another.TelegraphSize;
        VisualScale = another.VisualScale;
        BossEncounterId = another.BossEncounterId;
        AttackDamageSkillType = another.AttackDamageSkillType;
        Invulnerable = another.Invulnerable;
        HealthDegenerationPctPerSecond = another.HealthDegenerationPctPerSecond;
        MovementSpeedMultiplier = another.MovementSpeedMultiplier;
        CustomDeathEffect = another.CustomDeathEffect;
        IsKing = another.IsKing;
    }

    public string Id { get; set; }
    public CharacterType Type { get; set; }
    public string Description { get; set; }
    public int Rarity { get; set; }
    public ElementType Element { get; set; }
    /// <summary>
    /// Null and empty mean the same to HasSkillPrototype: the skill is not there. Talents and
    /// boosts are treated alike.
    /// </summary>
    public List<SkillInstance> SkillPrototypes { get; set; }
    public List<TalentInstance> TalentPrototypes { get; set; }
    public List<BoostInstance> BoostPrototypes { get; set; }
    public SkillInventory FixedSkills { get; set; }
    public PerkInventory FixedPerks { get; set; }

    /// <summary>One perk for each unlock level of a pet.</summary>
    public PerkInventory GatedPerks { get; set; }
    public List<GatedPerkMetadata> GatedPerksMetadata { get; set; }

    /// <summary>Perks that a pet lends to its hero.</summary>
    public PerkInventory DynamicPerksForOwningCharacter { get; set; }

    /// <summary>0 is no limit.</summary>
    public float LimitedLifetimeSeconds { get; set; }
    /// <summary>
    /// The multipliers start at 1, which changes nothing, apart from the two for elites.
    /// </summary>
    public double DamageMultiplier { get; set; } = 1;
    public double EliteDamageMultiplier { get; set; } = 2;
    public double HpMultiplier { get; set; } = 1;
    public double EliteHpMultiplier { get; set; } = 3.33;
    public int DungeonPointMultiplier { get; set; } = 1;
    public CharacterFamily Family { get; set; }
    public AiBehaviourType AiBehaviour { get; set; }

    /// <summary>None for who fights hand to hand.</summary>
    public ProjectileType RangedProjectileType { get; set; }

    /// <summary>Share of an attack after which it lands.</summary>
    public float AttackContactTimeNormalized { get; set; } = 0.3333f;

    /// <summary>Statistics by name, as written; the typed maps are made from them.</summary>
    public Dictionary<string, double> BaseStats { get; set; } = [];
    /// <summary>
    /// A plain property like BaseStats: a later change to the named statistics does not reach this
    /// map or the float one by itself.
    /// </summary>
    public Dictionary<BaseStatType, double> BaseStatsDouble { get; set; } = [];
    public Dictionary<BaseStatType, float> BaseStatsFloat { get; set; } = [];
    public float TelegraphSize { get; set; } = 1;
    public float VisualScale { get; set; } = 1;
    public string BossEncounterId { get; set; }

    /// <summary>Basic attacks deal the damage of this skill instead of the weapon's.</summary>
    public SkillType AttackDamageSkillType { get; set; }
    public bool Invulnerable { get; set; }
    public int HealthDegenerationPctPerSecond { get; set; }
    public float MovementSpeedMultiplier { get; set; } = 1;
    public EffectType CustomDeathEffect { get; set; }
    public bool IsKing { get; set; }
    public List<CharacterCosmetic> AllCosmetics { get; set; } = [];
    /// <summary>
    /// GetCosmetic and HasCosmetic read this map alone, so a cosmetic that is only in AllCosmetics
    /// is not found by its number.
    /// </summary>
    public Dictionary<int, CharacterCosmetic> CosmeticsByNumber { get; set; } = [];

    /// <summary>
    /// Derived from the projectile, so the two cannot disagree: NONE is melee, and any other
    /// projectile makes the character ranged.
    /// </summary>
    public AttackType AttackType => RangedProjectileType == ProjectileType.NONE ? AttackType.Melee : AttackType.Ranged;
    public string Name => GetDefaultCosmetic().Name;
    public string NameLoca => GetDefaultCosmetic().NameLoca;
    public ColorInt Color => GetDefaultCosmetic().Color;
    public SpriteAtlasEntry Sprite => GetDefaultCosmetic().Sprite;
    public string DescriptionLoca => ConfigLoca.Lookup(Description);

    public CharacterCosmetic GetDefaultCosmetic() => GetCosmetic(CharacterCosmetic.DEFAULT_COSMETIC_NUMBER);
    /// <summary>
    /// Throws KeyNotFoundException for a number that the template lacks. Ask HasCosmetic first when
    /// the number may be unknown.
    /// </summary>
    public CharacterCosmetic GetCosmetic(int number) => CosmeticsByNumber[number];
    public bool HasCosmetic(int number) => CosmeticsByNumber.ContainsKey(number);

    /// <summary>
    /// Gives the place of the first match, or -1 both when the talent is missing and when there is
    /// no list. HasTalentPrototype relies on that -1.
    /// </summary>
    public int GetTalentPrototypeIndex(TalentType talentType) => TalentPrototypes?.FindIndex(talent => talent.TalentType == talentType) ?? -1;
    public bool HasSkillPrototype(SkillType skillType) => SkillPrototypes?.Exists(skill => skill.SkillType == skillType) ?? false;
    public bool HasTalentPrototype(TalentType talentType) => GetTalentPrototypeIndex(talentType) >= 0;
    public bool HasBoostPrototype(BoostType boostType) => BoostPrototypes?.Exists(boost => boost.Type == boostType) ?? false;
    /// <summary>
    /// Appends in the order of the prototypes and does not clear outList, so a caller that reuses a
    /// list has to empty it first.
    /// </summary>
    public void GetSkillPrototypesForSlot(int slot, List<SkillType> outList) =>
        outList.AddRange(SkillPrototypes.Where(skill => skill.GetSlot() == slot).Select(skill => skill.SkillType));

    /// <summary>For reports that leave the device.</summary>
    public string GetTrackingName() => ConfigLoca.LookupDefaultEnglish(Name).Replace(" ", "");

    /// <summary>
    /// A struct, so reading an element of GatedPerksMetadata yields a copy. To change a flag there,
    /// write the whole element back.
    /// </summary>
    public struct GatedPerkMetadata
    {
        public bool DynamicPerkForOwningCharacter;
        public bool IgnorePerkForOwner;
    }
}
