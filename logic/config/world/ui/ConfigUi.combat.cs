/*
 * Ties the combat enums to what the player sees of them: localisation keys, sprites, colours and
 * effects. Most tables are written out, while those for families and conditions run through the
 * enum and derive their keys from its member names. The family table goes through Family, which
 * borrows sprites from the element table and so needs that one filled first. Names are kept as
 * keys, and NameLoca looks up the text on each read. GetEffectTypeForBuff decides at run time,
 * from the buff's id, perk and source.
 */
using static GameLogic.EffectType;

namespace App;

/// <summary>Names, icons and colours of elements, monsters, conditions and buffs.</summary>
partial class ConfigUi
{
    /// <summary>
    /// What an entry leaves out comes from the defaults in BeamTypeVisualConfig. Fire, for
    /// instance, has 2 points, a scroll speed of 6, no wave, no wiggle and an eased end.
    /// </summary>
    public static readonly Dictionary<BeamType, BeamTypeVisualConfig> BEAM_TYPE_VISUAL_CONFIGS = new()
    {
        [BeamType.Electric] = new(BeamElectric_Start, BeamElectric_Line, BeamElectric_End)
        {
            FxPointCount = 5, FxSizeMultiplier = 3, FxWiggleStrength = 1, UseVisualEndPtEasing = false,
        },
        [BeamType.Fire] = new(BeamFire_Start, BeamFire_Line, BeamFire_End) { FxSizeMultiplier = 1.5f },
        [BeamType.Ice] = new(BeamIce_Start, BeamIce_Line, BeamIce_End) { FxSizeMultiplier = 1.5f },
        [BeamType.Shadow] = new(BeamShadow_Start, BeamShadow_Line, BeamShadow_End)
        {
            FxPointCount = 12, FxSizeMultiplier = 2, FxTextureScrollSpeed = -3, FxWaveFrequency = 1, FxWaveSize = 0.5f, FxWaveSpeed = 1, UseVisualEndPtEasing = false,
        },
        [BeamType.Void] = new(BeamVoid_Start, BeamVoid_Line, BeamVoid_End) { FxSizeMultiplier = 1.5f },
    };

    /// <summary>
    /// NONE stands for physical damage and is a full entry, because Family takes its sprite for
    /// families without a kind. Family reads this table by indexer, so an element that is the
    /// primary one of some family must have an entry here.
    /// </summary>
    public static readonly Dictionary<ElementType, ElementTypeVisualConfig> ELEMENT_TYPE_VISUAL_CONFIGS = new()
    {
        [ElementType.NONE] = new(LocaId.ElementTypePhysical, "Menu/sprite_icon_mini_physical_tri", "DungeonHud/sprite2_progressmeter_fire", "Map/map_elem_physical")
        {
            ColorMenu = ColorInt.white, ColorGameplay = ColorInt.white, ColorShopBadge = ColorInt.white, ColorLoadout = new(207, 52, 76),
        },
        [ElementType.Fire] = new(LocaId.ElementTypeFire, "Menu/icon_element_fire_floater", "DungeonHud/sprite2_progressmeter_fire", "Map/map_elem_fire")
        {
            ColorMenu = new(255, 148, 0), ColorGameplay = new(255, 148, 0), ColorShopBadge = new(169, 50, 50), ColorLoadout = new(255, 148, 0),
        },
        [ElementType.Frost] = new(LocaId.ElementTypeFrost, "Menu/icon_element_frost_floater", "Menu/sprite2_progressmeter_frost", "Map/map_elem_frost")
        {
            ColorMenu = new(53, 138, 252), ColorGameplay = new(93, 206, 255), ColorShopBadge = new(209, 252, 255), ColorLoadout = new(53, 138, 252),
        },
        [ElementType.Void] = new(LocaId.ElementTypeVoid, "Menu/icon_element_void_floater", "Menu/sprite2_progressmeter_void", "Map/map_elem_void")
        {
            ColorMenu = new(182, 134, 246), ColorGameplay = new(182, 134, 246), ColorShopBadge = new(92, 0, 255), ColorLoadout = new(182, 134, 246),
        },
    };

    /// <summary>
    /// Has to stay below ELEMENT_TYPE_VISUAL_CONFIGS in this same part: fields are filled in
    /// textual order within a part, but the order between parts of a partial class is not defined.
    /// If it ran earlier, Family would meet a null table.
    /// </summary>
    public static readonly Dictionary<CharacterFamily, CharacterFamilyVisualConfig> CHARACTER_FAMILY_VISUAL_CONFIGS =
        Enum.GetValues<CharacterFamily>().ToDictionary(family => family, Family);

    /// <summary>
    /// The key is glued together from the member name, so renaming a condition also changes the key
    /// under which its text is sought. Invulnerable borrows the text of a perk instead, and NONE
    /// gets the placeholder.
    /// </summary>
    public static readonly Dictionary<CharacterConditionType, CharacterConditionVisualConfig> CharacterConditionVisualConfigs =
        Enum.GetValues<CharacterConditionType>().ToDictionary(type => type, type => new CharacterConditionVisualConfig
        {
            Name = type switch
            {
                CharacterConditionType.NONE => Unnamed,
                CharacterConditionType.Invulnerable => LocaId.PerkOnSummonOwnerInvulnerabilityName,
                _ => $"CharacterCondition{type}",
            },
        });

    /// <summary>Buffs that have a name of their own.</summary>
    public static readonly Dictionary<string, BuffVisualConfig> BuffVisualConfigs = new()
    {
        [BuffId.Lifedrink] = new() { Name = LocaId.BuffLifedrink },
        [BuffId.Overheat] = new() { Name = LocaId.PerkOverheatName },
        [BuffId.OvertimePenalty] = new() { Name = LocaId.OvertimePenalty },
        [BuffId.Sprint] = new() { Name = LocaId.BuffSprint },
        [BuffId.Stagger] = new() { Name = LocaId.CharacterConditionStaggered },
        [BuffId.Web] = new() { Name = LocaId.BuffWeb },
        [BuffId.Firewood] = new() { Name = LocaId.BuffFirewood },
        [BuffId.Plague] = new() { Name = LocaId.BuffPlague },
    };

    /// <summary>
    /// A constant, so the tables above can use it although it stands below them.
    /// </summary>
    const string Unnamed = "CHANGE ME";

    /// <summary>The effect that a character wears while the buff lasts.</summary>
    public static EffectType GetEffectTypeForBuff(Buff buff)
    {
        // The tests go from the particular to the general: id, then perk, then source. These two
        // ids therefore win over whatever effect the buff's perk has.
        if (buff.Id == BuffId.Blackguard) return Debuff_Blackguard;
        if (buff.Id == BuffId.Lifedrink) return Skill_Lifedrinker;
        // A perk whose effect is NONE doesn't end the search; the buff falls through to the tests
        // on its source. The perk must have an entry in PERK_CONFIGS, or the indexer throws.
        if (buff.FromPerk != PerkType.NONE && ConfigPerks.PERK_CONFIGS[buff.FromPerk].EffectType is var effect and not EffectType.NONE) return effect;

        var skills = ConfigSkills.Instance;
        var source = buff.Source.Object;
        // Leaves before the comparisons, so that a missing source can't match a skill that is
        // itself null.
        if (source == null) return EffectType.NONE;
        // Four skills share one effect; a further skill with the same look only needs another
        // comparison here.
        if (source == skills.HypeDefault || source == skills.ProtectDefault || source == skills.LeapBackflipSummonerDefault || source == skills.BlastBuffDefault) return Skill_Hype;
        if (source == skills.LiftDefault) return Skill_Lift;
        // Here the source is a dungeon modifier and not a skill. Both modifiers are read by
        // indexer and must be present in Configs, even when the buff comes from elsewhere.
        if (source == ConfigDungeonModifiers.Configs[DungeonModifierType.Nightmare]) return Debuff_AuraOfLight;
        return source == ConfigDungeonModifiers.Configs[DungeonModifierType.TowerSurvival] ? Boost_Morale : EffectType.NONE;
    }

    /// <summary>A family is named after its kind and carries the icon of its element.</summary>
    static CharacterFamilyVisualConfig Family(CharacterFamily family)
    {
        // Answered before the lookups below, so this value needs no entry in the tables of
        // ConfigDungeons.
        if (family == CharacterFamily.UNSPECIFIED) return new() { Name = Unnamed, Sprite = ELEMENT_TYPE_VISUAL_CONFIGS[ElementType.NONE].Sprite };

        // A new family without an element throws here. As this runs while the static fields are
        // filled, ConfigUi as a whole would then fail to load, not just this one entry.
        var element = ConfigDungeons.CharacterFamilyPrimaryElement[family];
        // Families of one set share the set's name. GobboRoyal keeps its own, giving the key
        // CharacterFamilyGobboRoyal, and so needs an element but no set.
        var kind = family == CharacterFamily.GobboRoyal ? family.ToString() : ConfigDungeons.CharacterFamilyToSet[family].ToString();
        return new() { Name = $"CharacterFamily{kind}", Sprite = ELEMENT_TYPE_VISUAL_CONFIGS[element].Sprite };
    }

    public sealed class BeamTypeVisualConfig(EffectType start, EffectType line, EffectType end)
    {
        public EffectType StartFx => start;
        public EffectType LineFx => line;
        public EffectType EndFx => end;
        public int FxPointCount { get; init; } = 2;

        /// <summary>Width of the line for a beam of radius 1.</summary>
        public float FxSizeMultiplier { get; init; }
        public float FxTextureScrollSpeed { get; init; } = 6;
        public float FxWaveFrequency { get; init; }
        public float FxWaveSize { get; init; }
        public float FxWaveSpeed { get; init; }
        public float FxWiggleStrength { get; init; }

        /// <summary>The drawn end glides after the real one.</summary>
        public bool UseVisualEndPtEasing { get; init; } = true;
    }

    public sealed class ElementTypeVisualConfig(string name, string sprite, string radialSprite, string mapSprite)
    {
        public string Name => name;
        public string NameLoca => ConfigLoca.Lookup(name);
        /// <summary>
        /// Sprites are parsed once, when the entry is built, whereas NameLoca asks ConfigLoca anew
        /// each time.
        /// </summary>
        public SpriteAtlasEntry Sprite { get; } = SpriteOf(sprite);
        public SpriteAtlasEntry RadialSprite { get; } = SpriteOf(radialSprite);
        public SpriteAtlasEntry MapSprite { get; } = SpriteOf(mapSprite);
        public ColorInt ColorMenu { get; init; }
        public ColorInt ColorGameplay { get; init; }
        public ColorInt ColorShopBadge { get; init; }
        public ColorInt ColorLoadout { get; init; }
    }

    /// <summary>
    /// Left unsealed because BuffVisualConfig inherits its name and lookup.
    /// </summary>
    public class CharacterConditionVisualConfig
    {
        public string Name { get; init; }
        public string NameLoca => ConfigLoca.Lookup(Name);
    }

    public sealed class BuffVisualConfig : CharacterConditionVisualConfig;

    public sealed class CharacterFamilyVisualConfig
    {
        public string Name { get; init; }
        public string NameLoca => ConfigLoca.Lookup(Name);
        public SpriteAtlasEntry Sprite { get; init; }
    }

    /// <summary>
    /// Takes atlas and sprite in one text, such as Map/map_elem_fire, and leaves the splitting to
    /// the content parser. The cast is needed because the parser is told the type only at run time.
    /// </summary>
    static SpriteAtlasEntry SpriteOf(string path) => (SpriteAtlasEntry)ContentValue.Parse(typeof(SpriteAtlasEntry), path);
}
