/*
 * Supplies the shared tuning values of a run as static members, so no object is created and
 * callers read them through the class name. The class is partial: its other parts add projectile
 * tables and skill lookups, and all parts share one type initialisation. Constants are compiled
 * into the code that uses them, while static readonly fields are filled at run time, partly by
 * parsing colours and reading a content table. An exception in one of those initialisers makes
 * every static field of the class unavailable, not just the one that failed.
 */
using Engine;

namespace App;

/// <summary>Fixed numbers of a dungeon run: teams, bodies, knockback, buffs, threat, spawning, death and colours.</summary>
public static partial class ConfigGameplay
{
    public const string LAYOUT_ROOT = "LayoutRoot";
    public const string CHARACTER_SPAWNPOINT_ROOT = "SpawnpointRoot";

    /// <summary>
    /// A readonly field instead of a constant keeps the compiler from treating branches that test
    /// it as unreachable.
    /// </summary>
    public static readonly bool KNOCKBACK_FOLLOWUP_ENABLED = true;
    public const float KNOCKBACK_FOLLOWUP_DELAY = 0.07f;
    public const float GLOBAL_CHARACER_COLLIDER_RADIUS = 0.45f;
    public const float GRAVITY_WELL_PULL_FORCE = 5;
    public static readonly MinMax GRAVITY_WELL_RADIUS = new(2, 6);
    public const float CUSTOM_DRAG_PER_SECOND = 7.2f;
    public const float CUSTOM_ACCEL_PERIOD_SECONDS = 0.1f;
    public const float PHYSICS_EPSILON = 0.1f;
    /// <summary>
    /// Compared with a squared speed, which spares a square root. Square the wanted speed before
    /// writing it here: a limit of 2 is entered as 4.
    /// </summary>
    public const float PHYSICS_SLEEP_VELOCITY_THRESHOLD_SQR = 1;

    public static readonly bool CHARACTER_FEET_SMOKE_ENABLED = true;
    public const float VIEW_SCALE_MODIFIER_TRANSITION_DURATION = 1;
    public const float CHAMPION_FORM2_VIEW_SCALE_MULTIPLIER = 1.333f;
    public const float CHAMPION_FORM2_VISUAL_SPEED_MULTIPLIER = 2;
    public const float SURVIVAL_CHAMPION_FORM2_VIEW_SCALE_MULTIPLIER = 1.1f;

    public const float BUFFS_DEFAULT_TICK_INTERVAL = 0.5f;
    /// <summary>
    /// The limit is negative, so it acts as a floor: debuffs of -60 and -50 add up to -110 and are
    /// to be held at -90.
    /// </summary>
    public const int BUFFS_MOVEMENT_DEBUFF_TOTAL_MODIFIER_CAP = -90;
    public const int BUFFS_ATTACKS_PER_SECOND_DEBUFF_TOTAL_MODIFIER_CAP = -90;
    public const float SPRINTING_BUFF_DURATION_SECONDS = 3.5f;
    public const int SPRINTING_MAX_NUM_BUFFS = 7;
    /// <summary>
    /// Tune this together with the buff count above: seven buffs of 13 add up to 91.
    /// </summary>
    public const int SPRINTING_BUFF_MOVEMENT_BONUS = 13;
    public const int CRITICAL_HIT_MULTIPLIER_PCT_PER_FOCUS = 15;
    public const float BLINK_DISTANCE_THRESHOLD = 8;

    /// <summary>Beyond this distance threat fades.</summary>
    public const float THREAT_DISTANCE_INFLUENCE_THRESHOLD = 3;
    public const float THREAT_MULTIPLIER_CHAMPION = 3;
    public const float THREAT_MULTIPLIER_ELITE = 2;

    /// <summary>Two heroes that fight each other stand in teams of their own.</summary>
    public const int HERO_TEAM = 0;
    public const int MONSTER_TEAM = 1;

    /// <summary>
    /// Only these two members are set; the others keep the defaults of the type.
    /// </summary>
    public static readonly CharacterSpawningSystem.SpawnParameters DEFAULT_MONSTER_SPAWN_PARAMS = new() { MaxDistance = 3, DistanceStep = 1 };
    public const float SPAWN_ENTRY_START_SCALE = 0.5f;
    public const float SPAWN_ENTRY_DURATION = 0.6f;
    public const float DEATH_ENTRY_DURATION = 0.5f;
    public const float DEATH_REMAIN_DURATION = 5;

    /// <summary>Steps and skills that summon monsters stop here.</summary>
    public const int SIMULTANEOUS_CHARACTERS_SOFT_LIMIT = 20;
    public const float BURST_SPAWN_TRANSLATE_DURATION = 0.3f;
    /// <summary>
    /// Covering 2 units in 0.3 seconds means an average speed of about 6.7 units per second, so
    /// changing either value alters the speed.
    /// </summary>
    public const float BURST_SPAWN_TRANSLATE_DISTANCE = 2;

    public static readonly Color STUN_MATERIAL_COLOR = Color.Hex("#15D8FF");
    public static readonly Color BLEED_MATERIAL_COLOR = Color.Hex("#FF0000");
    public static readonly Color POISON_MATERIAL_COLOR = Color.Hex("#9D00FF");
    /// <summary>
    /// The same colour as stun, so colour alone can't tell the two apart. Poison and the decoy
    /// clone also share one.
    /// </summary>
    public static readonly Color SLOW_MATERIAL_COLOR = Color.Hex("#15D8FF");
    public static readonly Color SHIELD_MATERIAL_COLOR = Color.Hex("#00C2FF");
    public static readonly Color FIRE_MATERIAL_OUTER_COLOR = Color.Hex("#FFFF00");
    public static readonly Color FIRE_MATERIAL_INNER_COLOR = Color.Hex("#FF0000");
    public static readonly Color BOOST_MATERIAL_OUTER_COLOR = Color.Hex("#C0C0C0");
    public static readonly Color BOOST_MATERIAL_INNER_COLOR = Color.Hex("#FFD700");
    /// <summary>
    /// Inner comes before outer here, the reverse of the fire and boost pairs.
    /// </summary>
    public static readonly Color BADLANDS_UNCHARTED_CHAMPION_MATERIAL_INNER_COLOR = Color.Hex("#0049AD");
    public static readonly Color BADLANDS_UNCHARTED_CHAMPION_MATERIAL_OUTER_COLOR = Color.Hex("#00CA41");
    public static readonly Color CLONE_COOLDOWN_MATERIAL_COLOR = Color.Hex("#63E5FF");
    public static readonly Color CLONE_DECOY_MATERIAL_COLOR = Color.Hex("#9D00FF");
    public static readonly Color CLONE_HEAL_MATERIAL_COLOR = Color.Hex("#71FF44");

    public const float PASSIVE_HP_REGEN_PROXIMITY_THRESHOLD = 9;
    public const float PASSIVE_HP_ACTIVE_REGEN_TICK_INTERVAL = 0.2f;
    /// <summary>
    /// One percent every 0.2 seconds is 5 percent per second, or 20 seconds from empty to full.
    /// Changing the interval alone changes the healing rate too.
    /// </summary>
    public const float PASSIVE_HP_ACTIVE_REGEN_PCT_PER_TICK = 1;
    public const float PASSIVE_HP_INACTIVE_REGEN_DELAY_BEFORE_REGEN_START = 2;

    /// <summary>No single hit takes more than this share of a protected hero's health.</summary>
    public const int HERO_TEAM_ONESHOT_DAMAGE_PROTECTION_PCT = 50;
    public const float GLOBAL_MELEE_DAMAGE_VARIATION_PCT = 0.03f;
    public const float RANGED_TO_MELEE_SWITCH_RANGE = 2.5f;
    public const float ATTACK_ROTATION_STEERING_THRESHOLD = 0.99f;
    public const int ATTACKS_PER_SECOND_MIN_HERO_PCT = 25;
    public const float MOVEMENT_ROTATION_STEERING_THRESHOLD = 0.9f;

    public const int CRITTER_MAX_COUNT = 8;
    public const int PIRANHA_MAX_COUNT = 8;
    public const float AGGRO_RANGE_IDLE = 10;
    /// <summary>
    /// Large enough to act as unlimited, yet its square, about 1e10, still fits easily in a float.
    /// </summary>
    public const float AGGRO_RANGE_ALARMED = 99999;
    public static readonly bool ALL_MONSTERS_USE_DIRECT_APPROACH_VECTOR = false;
    /// <summary>
    /// The query runs once and its names are copied into a list in row order, duplicates included.
    /// Readonly protects the reference only, so callers must not change the list.
    /// </summary>
    public static readonly List<string> COMPANION_NICKNAME_LIST = [.. ContentTable.Load("Combat/Nicknames").Rows.Select(row => row.Text("Name"))];
    public static readonly List<ElementType> ALL_ELEMENT_TYPES = LangUtil.GetEnumValues<ElementType>();
}
