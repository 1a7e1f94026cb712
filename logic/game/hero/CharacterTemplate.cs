namespace GameLogic;

/// <summary>What a hero, pet, support, tower or monster is before it enters a fight. Shared and read-only once the database is built.</summary>
public partial class CharacterTemplate
{
    public string Id { get; set; }
    public CharacterType Type { get; set; }
    public string Description { get; set; }
    public int Rarity { get; set; }
    public ElementType Element { get; set; }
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
    public Dictionary<int, CharacterCosmetic> CosmeticsByNumber { get; set; } = [];

    public struct GatedPerkMetadata
    {
        public bool DynamicPerkForOwningCharacter;
        public bool IgnorePerkForOwner;
    }
}
