/*
 * Holds the looks a hero can choose, the places of characters in the menu, and tables that map
 * figures and families to effects and themes. Each look has a list of active ids and a dictionary
 * that turns an id into its swatch, material or accessory; the Get methods read those
 * dictionaries. The tables are built once, in the order of the text, when the class is
 * initialised. Menu places are looked up by figure first and fall back to a default for pets or
 * for heroes.
 */
using static GameLogic.CharacterAsset;

namespace App;

/// <summary>How the hero can look, and how characters stand in the menu and leave the fight.</summary>
public static class ConfigCharacters
{
    public const int MaxNumLoadouts = 8;

    /// <summary>
    /// Each id listed here needs an entry in the dictionary below, since GetSkinColorConfig throws
    /// for an id it does not find. The other looks follow the same rule.
    /// </summary>
    public static readonly List<short> ActiveSkinColors = [0, 1, 2, 3];
    public static readonly Dictionary<short, SkinColorConfig> SkinColorConfigs = new()
    {
        [0] = new("#E7BD82", "skin_pale"),
        [1] = new("#C57A5D", "skin_tanned"),
        [2] = new("#97533D", "skin_brown"),
        [3] = new("#59281A", "skin_black"),
    };

    public static readonly List<short> ActiveEyeColors = [0, 1, 2, 3, 4];
    public static readonly Dictionary<short, EyeColorConfig> EyeColorConfigs = new()
    {
        [0] = new("#0085DB", "eyes_blue"),
        [1] = new("#549C16", "eyes_green"),
        [2] = new("#8E431B", "eyes_brown"),
        [3] = new("#C13B1B", "eyes_red"),
        [4] = new("#FFB416", "eyes_yellow"),
    };

    /// <summary>
    /// An id stands for a style through the dictionary, so the order of this list can change
    /// without changing what an id means.
    /// </summary>
    public static readonly List<short> ActiveHairStyles = [0, 1, 2, 3, 4, 5, 6];
    public static readonly Dictionary<short, HairStyleConfig> HairStyleConfigs = new()
    {
        [0] = new(LocaId.HeroHairStyleClassicName, AccessoryType.Hair_Classic),
        [1] = new(LocaId.HeroHairStyleBunName, AccessoryType.Hair_Bun),
        [2] = new(LocaId.HeroHairStylePonytailName, AccessoryType.Hair_Ponytail),
        [3] = new(LocaId.HeroHairStyleSpikyName, AccessoryType.Hair_Spiky),
        [4] = new(LocaId.HeroHairStyleShortName, AccessoryType.Hair_Short),
        [5] = new(LocaId.HeroHairStyleMohawkName, AccessoryType.Hair_Mohawk),
        [6] = new(LocaId.HeroHairStyleBaldName, AccessoryType.Hair_Bald),
    };

    /// <summary>
    /// The order differs from the ids on purpose of display only in this list: id 1,
    /// hair_lightbrown, comes before id 0, hair_brown. The ids themselves keep their meaning.
    /// </summary>
    public static readonly List<short> ActiveHairColors = [1, 0, 2, 3, 4, 5];
    public static readonly Dictionary<short, HairColorConfig> HairColorConfigs = new()
    {
        [0] = new("#8E431B", "hair_brown"),
        [1] = new("#9D665A", "hair_lightbrown"),
        [2] = new("#FEE681", "hair_blonde"),
        [3] = new("#FAF3DA", "hair_whitegrey"),
        [4] = new("#C13B1B", "hair_red"),
        [5] = new("#3D3B4D", "hair_black"),
    };

    /// <summary>
    /// Taken from the enum, so a new HeroCosmeticId becomes active without an edit here.
    /// </summary>
    public static readonly List<HeroCosmeticId> ActiveFacialHairs = LangUtil.GetEnumValuesWithException(HeroCosmeticId.None);

    /// <summary>Figures whose skin bends with four bones a point even as monsters.</summary>
    public static readonly HashSet<CharacterAsset> HighQualitySkinningEnabled = [Bat, BatFire, BatFrost, BatVoid];

    /// <summary>Figures that do not turn with their body.</summary>
    public static readonly HashSet<CharacterAsset> ViewRotationDisabled = [SolarSentry, TowerFire, TowerFrost, TowerVoid];

    /// <summary>
    /// The arguments are the height alone, then x, y, z and rotation beside a companion, then the
    /// scale. Here the hero stands 0.3 to one side and is turned by -15. Both defaults must stay
    /// above the table below: read before its own initialiser has run, this struct would be all
    /// zeros, scale included.
    /// </summary>
    public static readonly MenuCharacterViewConfig MenuSceneHeroPetDefaultConfigForHero = new(0, 0.3f, 0, 0, -15, 1);
    /// <summary>
    /// Mirrors the hero: 0.5 to the other side and turned by 20, at full scale.
    /// </summary>
    public static readonly MenuCharacterViewConfig MenuSceneHeroPetDefaultConfigForPet = new(0, -0.5f, 0, 0, 20, 1);

    /// <summary>
    /// Each row gives one placement to several figures, and SelectMany spreads it into one entry
    /// per figure: the row of PetCat gives one entry, that of PetVoidling three. A figure named in
    /// two rows makes ToDictionary throw, and the class then fails to initialise.
    /// </summary>
    public static readonly Dictionary<CharacterAsset, MenuCharacterViewConfig> MenuSceneHeroPetConfigs = new (CharacterAsset[] Assets, MenuCharacterViewConfig Config)[]
    {
        ([Vuvuzi], MenuSceneHeroPetDefaultConfigForHero),
        ([AndreTheWrangler, CarnivalDirector, Blacksmith], new(0, 0.3f, 0, 0, 0, 1)),
        ([PetEdna, PetEdnaArtichoke, PetEdnaEdgy], new(0, -0.5f, 0, 0.3f, 20, 0.7f)),
        ([PetQuorv, PetQuorvLunar], new(-0.65f, -0.55f, 0.15f, 0.2f, 20, 0.7f)),
        ([PetGrouchy, PetGrouchyMetal], new(0, -0.55f, 0, 0.2f, 20, 0.65f)),
        ([PetHammy, PetHammySweater], new(0, -0.45f, 0, 0.2f, 10, 0.65f)),
        ([PetNimbus, PetNimbusParka], new(-0.5f, -0.55f, 0.5f, 0.2f, 10, 0.65f)),
        ([PetTove, PetTove_Safari], new(0, -0.5f, 0, 0.2f, 10, 0.75f)),
        ([PetFeng, PetFeng_Spirit], new(0, -0.5f, 0, 0.15f, 15, 0.75f)),
        ([PetPopper, PetPopperSki], new(0, -0.5f, 0, 0.2f, 10, 0.6f)),
        ([PetRat, PetRatLunar], new(0, -0.5f, 0, 0.1f, -25, 0.65f)),
        ([PetRibbits, PetRibbitsLunar], new(0, -0.5f, 0, 0.1f, 20, 0.65f)),
        ([PetRichard, PetRichardRainy], new(0, -0.45f, 0, 0.2f, 10, 0.6f)),
        ([PetStumpy, PetStumpy_Waxy], new(0, -0.5f, 0, 0.3f, 20, 0.65f)),
        ([PetVoidling, PetSirVoidling, PetPuerileVoidling], new(-0.4f, -0.55f, 0.6f, 0.2f, 20, 0.75f)),
        ([PetCat], new(0, -0.5f, 0, 0.3f, 20, 0.7f)),
        ([PetDragon], new(-0.15f, -0.55f, 0.6f, 0.2f, 20, 0.7f)),
    }.SelectMany(row => row.Assets, (row, asset) => (asset, row.Config)).ToDictionary(pair => pair.asset, pair => pair.Config);

    /// <summary>Snakes go the way of the fish.</summary>
    public static readonly Dictionary<CharacterFamily, EffectType> DeathEffectPerCharacterFamily = Enum.GetValues<CharacterFamily>()
        .Where(family => family != CharacterFamily.UNSPECIFIED)
        .ToDictionary(family => family, family => Enum.TryParse<EffectType>($"Death_{family}".Replace("Snake", "Fish"), out var death) ? death : EffectType.Death);

    /// <summary>
    /// Read while the class is initialised, so a failure to load surfaces as a
    /// TypeInitializationException at whatever first touches the class, even if that use has
    /// nothing to do with themes.
    /// </summary>
    public static readonly Dictionary<DungeonThemeType, List<CharacterFamily>> PossibleEnemyFamiliesByTheme =
        ContentJson.Load<Dictionary<DungeonThemeType, List<CharacterFamily>>>("World/MonstersByTheme");

    /// <summary>
    /// The four lookups index directly and throw KeyNotFoundException for an unknown id, so check
    /// ids that come from outside first.
    /// </summary>
    public static SkinColorConfig GetSkinColorConfig(short id) => SkinColorConfigs[id];
    public static EyeColorConfig GetEyeColorConfig(short id) => EyeColorConfigs[id];
    public static HairStyleConfig GetHairStyleConfig(short id) => HairStyleConfigs[id];
    public static HairColorConfig GetHairColorConfig(short id) => HairColorConfigs[id];

    /// <summary>
    /// Tries the table, then the name. PetCat has its own row; a figure without one gets the pet
    /// default if its name starts with "Pet", in exactly that case, and the hero default otherwise.
    /// The name of a new pet figure therefore decides how it stands.
    /// </summary>
    public static MenuCharacterViewConfig GetMenuSceneHeroPetConfig(CharacterAsset asset) =>
        MenuSceneHeroPetConfigs.TryGetValue(asset, out var config) ? config
        : asset.ToString().StartsWith("Pet", StringComparison.Ordinal) ? MenuSceneHeroPetDefaultConfigForPet
        : MenuSceneHeroPetDefaultConfigForHero;

    /// <summary>A clone of the hero carries a lighter version of the burning backpack.</summary>
    public static bool TryGetHeroCloneAccessoryReplacement(KeyValuePair<AccessoryType, string> accessory, out KeyValuePair<AccessoryType, string> replacement)
    {
        // Both variants of the backpack become the same clone version, and the accessory's string
        // value is carried over. For other accessories the out value is an empty default, so use
        // it only when the method returns true.
        var replaces = accessory.Key is AccessoryType.Backpack_Pyro or AccessoryType.Backpack_Pyro_Blueflame;
        replacement = replaces ? new(AccessoryType.Backpack_Pyro_Clone, accessory.Value) : default;
        return replaces;
    }

    /// <summary>The swatch that the player picks, and the material that the hero wears.</summary>
    public abstract class ColorConfig(string color, string material)
    {
        /// <summary>
        /// Parsed once, when the entry is built, so a malformed colour shows up while the tables
        /// load and not when a swatch is drawn.
        /// </summary>
        public ColorInt Color { get; } = ColorInt.FromHex(color);
        public string Material => material;
    }

    /// <summary>
    /// These types add nothing to the base, but keep the tables apart: the compiler rejects an eye
    /// colour in the skin table.
    /// </summary>
    public sealed class SkinColorConfig(string color, string material) : ColorConfig(color, material);
    public sealed class EyeColorConfig(string color, string material) : ColorConfig(color, material);
    public sealed class HairColorConfig(string color, string material) : ColorConfig(color, material);

    public sealed class HairStyleConfig(string name, AccessoryType accessory)
    {
        public string Name => name;
        /// <summary>
        /// Looked up anew at each read, while Name stays the bare key.
        /// </summary>
        public string NameLoca => ConfigLoca.Lookup(name);
        public AccessoryType Accessory => accessory;
    }

    /// <summary>Where a character stands in the menu, alone or beside its companion.</summary>
    public readonly record struct MenuCharacterViewConfig(
        float PositionY_Alone, float PositionX_WithCompanion, float PositionY_WithCompanion, float PositionZ_WithCompanion, float Rotation_WithCompanion, float Scale);
}
