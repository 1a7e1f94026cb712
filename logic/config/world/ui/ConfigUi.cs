/*
 * Gathers the timings, easings, colours, offsets and sprites that the interface shares. Nearly all
 * of it is constant or readonly and filled once; DungeonHud.CombatStatsVisible is the one property
 * here that can be set. The class is partial, and the static fields of its parts are filled
 * together in an order between parts that is not defined, so a field here must not be built from a
 * field of another part. Constants are exempt from this, and nested classes are filled on their
 * own.
 */
using Engine;

namespace App;

/// <summary>How the interface looks and moves, and what it calls things. Most tables stand in parts of their own.</summary>
public static partial class ConfigUi
{
    /// <summary>A boss fight lists its perks without these.</summary>
    public static readonly List<PerkType> PERKS_WITH_NO_TITLE = [PerkType.SkipAutoAttack, PerkType.Regroup, PerkType.RegroupBlink];

    /// <summary>
    /// UNSPECIFIED has an empty entry, so that looking it up succeeds. A stat that isn't listed
    /// makes the indexer throw.
    /// </summary>
    public static readonly Dictionary<BaseStatType, SpriteAtlasEntry> SIGNATURE_STAT_SPRITES = new()
    {
        [BaseStatType.UNSPECIFIED] = new(),
        [BaseStatType.WeaponDamage] = new("Menu", "icon_stat_attack"),
        [BaseStatType.SkillDamage] = new("Menu", "icon_stat_magic"),
        [BaseStatType.Hp] = new("Menu", "icon_stat_health"),
    };

    /// <summary>One for each cell of the gem shop.</summary>
    public static readonly List<SpriteAtlasEntry> GemPackIcons = [.. Enumerable.Range(1, 6).Select(size => new SpriteAtlasEntry("Menu", $"sprite_gempack_{size}"))];

    /// <summary>
    /// These switches are readonly fields and not constants, so the compiler doesn't treat the code
    /// behind a switched-off one as unreachable.
    /// </summary>
    public static readonly bool SHOW_SUPPORT_DAMAGE_SOURCE_COMBAT_TEXT = true;
    public static readonly bool SHOW_SUPPORT_DAMAGE_TARGET_COMBAT_TEXT = false;

    public const int MENU_TIME_TIME_SLOWDOWN_FRAME_COUNT = 8;
    public static readonly bool TIME_SLOWDOWN_DURING_MENUS_ENABLED = true;

    public const float SKILL_COOLDOWN_END_FLASH_ENTRY_DURATION = 0.2f;
    public const float SKILL_COOLDOWN_END_FLASH_EXIT_DURATION = 0.2f;
    public const Easing.Function SKILL_COOLDOWN_END_ENTRY_EASING = Easing.Function.SMOOTHSTEP;
    public const Easing.Function SKILL_COOLDOWN_END_EXIT_EASING = Easing.Function.SMOOTHSTEP;

    /// <summary>
    /// A quick rise and a slow fall: 0.06 up and 0.24 down make 0.3 in all, where the cooldown
    /// flash above spends 0.2 on each.
    /// </summary>
    public const float CHAMPION_KILL_FLASH_ENTRY_DURATION = 0.06f;
    public const float CHAMPION_KILL_FLASH_EXIT_DURATION = 0.24f;
    public const Easing.Function CHAMPION_KILL_ENTRY_EASING = Easing.Function.SMOOTHSTEP;
    public const Easing.Function CHAMPION_KILL_EXIT_EASING = Easing.Function.SMOOTHSTEP;

    public const int MAX_RESOURCE_FLY_TO_HUD_COUNT = 10;
    public const int RESOURCE_FLY_TO_HUD_COUNT_RANDOM_VARIATION = 4;

    /// <summary>
    /// A gain runs at ten times the speed of a loss, 2 against 0.2, so lost health lingers in view.
    /// </summary>
    public const float HP_GAIN_INDICATOR_ANIMATION_SPEED = 2;
    public const float HP_LOSS_INDICATOR_ANIMATION_SPEED = 0.2f;

    public const float SLIDING_PANEL_ENTRY_DURATION = 0.15f;
    public const float SLIDING_PANEL_EXIT_DURATION = 0.15f;

    /// <summary>
    /// An elastic curve shoots past its target and swings back before it settles. Whatever it
    /// drives must bear values above 1 for a moment.
    /// </summary>
    public const Easing.Function TOOLTIP_EASING_IN = Easing.Function.OUT_ELASTIC;
    public const Easing.Function TOOLTIP_EASING_OUT = Easing.Function.IN_CUBIC;
    /// <summary>
    /// Leaving takes a third of the time of entering, 0.05 against 0.15.
    /// </summary>
    public const float TOOLTIP_TRANSITION_DURATION_IN = 0.15f;
    public const float TOOLTIP_TRANSITION_DURATION_OUT = 0.05f;
    public const float TOOLTIP_TRANSITION_SCALE = 0.9f;
    public const float TOOLTIP_MENU_BACKGROUND_ALPHA = 0.25f;

    public static readonly ColorInt PERK_DESCRIPTION_TEXT_GRAY_COLOR = new("#838383");
    /// <summary>
    /// Kept as text for use inside strings; the Color below is parsed from it, so a change here
    /// reaches both.
    /// </summary>
    public const string PERK_DESCRIPTION_TEXT_HIGHLIGHT_COLOR_HEX = "#876EDDFF";
    public static readonly Color PERK_DESCRIPTION_TEXT_HIGHLIGHT_COLOR = Color.Hex(PERK_DESCRIPTION_TEXT_HIGHLIGHT_COLOR_HEX);
    public static readonly Color STAR_GRAYSCALE_HIGHLIGHTED = Color.Hex("#C8C8C8E6");

    public const float FADE_TO_BLACK_DURATION = 0.3f;

    public static readonly Color HIGHLIGHT_COLOR = Color.Hex("#7D43E9");
    public static readonly Color HIGHLIGHT_COLOR_ORANGE = Color.Hex("#FFC312");
    public static readonly Color HIGHLIGHT_COLOR_LIGHT = Color.Hex("#996FF8");
    public static readonly Color INSUFFICIENT_RESOURCES_COLOR = Color.Hex("#EF4100");
    public static readonly Color WARNING_COLOR = Color.Hex("#FF490C");
    public static readonly Color MENU_AMBIENT_COLOR = Color.Hex("#7E726E");

    public const float MENU_BACKGROUND_ALPHA = 0.85f;
    public const float MENU_TRANSITION_DURATION = 0.21f;
    public const float MENU_ELEMENT_DROP_INTERVAL = 0.04f;
    /// <summary>
    /// The pairs for menus and popups are mirrored: a menu enters with IN_BACK and a popup with
    /// OUT_BACK. The first draws back below 0 before it starts, the second overshoots 1 before it
    /// ends, so the pairs can't be exchanged without changing the motion.
    /// </summary>
    public const Easing.Function MENU_EASING_IN = Easing.Function.IN_BACK;
    public const Easing.Function MENU_EASING_OUT = Easing.Function.OUT_BACK;

    public const Easing.Function POPUP_EASING_IN = Easing.Function.OUT_BACK;
    public const Easing.Function POPUP_EASING_OUT = Easing.Function.IN_BACK;
    public const float POPUP_TRANSITION_DURATION_IN = 0.125f;
    public const float POPUP_TRANSITION_DURATION_OUT = 0.075f;
    public const float POPUP_TRANSITION_SCALE = 0.8f;

    /// <summary>
    /// Offsets go straight up. A boss's bar sits 1.35 higher than the default, 3.6 against 2.25,
    /// and combat text starts 0.3 above the hero's bar.
    /// </summary>
    public static readonly Vector3 HP_INDICATOR_WORLD_OFFSET_DEFAULT = new(0, 2.25f, 0);
    public static readonly Vector3 HP_INDICATOR_WORLD_OFFSET_BOSS = new(0, 3.6f, 0);
    public static readonly Vector3 HP_INDICATOR_WORLD_OFFSET_HERO = new(0, 2.5f, 0);
    public static readonly Vector3 COMBAT_TEXT_WORLD_OFFSET = new(0, 2.8f, 0);

    /// <summary>Greater damage is shown as this.</summary>
    public const double COMBAT_TEXT_VISUAL_DAMAGE_CAP = 1e27;

    /// <summary>
    /// Shows the same sprite as BUTTON_CAN_BUY but is an entry of its own, so one can be given a
    /// new look without the other.
    /// </summary>
    public static readonly SpriteAtlasEntry BUTTON_OUT_OF_RESOURCES_CAN_BUY = new("Menu", "uiz_button_wide_gold");
    public static readonly SpriteAtlasEntry BUTTON_CAN_BUY = new("Menu", "uiz_button_wide_gold");
    public static readonly SpriteAtlasEntry DefaultResourceBackdropSprite = new("Menu", "icon_backdrop");

    public static class DungeonHud
    {
        /// <summary>
        /// False until something sets it. The value is shared by the whole process and raises no
        /// event, so whoever shows the stats has to read it again to notice a change.
        /// </summary>
        public static bool CombatStatsVisible { get; set; }
    }
}
