/*
 * Describes the toys in static tables: beside which decorations they may stand, how likely each
 * kind is, and how each kind behaves. ToyConfigs is the centre, with one record for each type that
 * holds its settings and the delegates that run when it is activated. Box fills in what the four
 * boxes have in common, while the trampoline is written out in full.
 */
using System.Collections;

namespace App;

/// <summary>Boxes and trampolines: where they stand and what they are made of.</summary>
public static class ConfigToys
{
    /// <summary>Percent for each decoration beside which a toy may stand.</summary>
    public const int SpawnChance = 45;
    public const float AttackInteractionRadius = 2.25f;
    public const float DefaultMass = 4;

    /// <summary>Toys move by the game's own pushes, not as rigid bodies of the engine.</summary>
    public static readonly bool PhysXEnabled = false;
    public const float PhysXPushLiftNormalized = 0;
    public const float PhysXDrag = 0.4f;
    public const float PhysXAngularDrag = 0.1f;

    public static readonly List<DungeonDecoCategoryType> RandomSpawningNextToDecos =
    [
        DungeonDecoCategoryType.FloorDeco1B, DungeonDecoCategoryType.FloorDeco2B, DungeonDecoCategoryType.Obstacle1B, DungeonDecoCategoryType.Pillar1B,
        DungeonDecoCategoryType.WallEntrance2B, DungeonDecoCategoryType.Wall1B, DungeonDecoCategoryType.Wall2B,
    ];

    /// <summary>
    /// These are weights, not percentages. EmptyBox has the only weight above 0, so it takes 90 of
    /// 90 and the other boxes are never rolled. The trampoline is not in the table and cannot come
    /// from it.
    /// </summary>
    public static readonly LootTable<ToyType> SpawnLootTable =
        ConfigValues.Weighted((ToyType.EmptyBox, 90), (ToyType.BuffBox, 0), (ToyType.ExplosiveBox, 0), (ToyType.ResourceBox, 0));

    /// <summary>
    /// Has no entry for the other toys, so reading one of them by index throws.
    /// </summary>
    public static readonly Dictionary<ToyType, List<PerkType>> PerkPools = new()
    {
        [ToyType.BuffBox] = [PerkType.NONE],
        [ToyType.ExplosiveBox] = [PerkType.NONE],
    };

    /// <summary>
    /// None has an empty record whose ActivateRoutine is null, so check that before calling it.
    /// EmptyBox takes its looks from the other three boxes and never shows its own.
    /// </summary>
    public static readonly Dictionary<ToyType, ToyConfig> ToyConfigs = new()
    {
        [ToyType.None] = new(),
        [ToyType.EmptyBox] = Box(EmptyBoxToy.ActivationRoutine, [ToyType.BuffBox, ToyType.ExplosiveBox, ToyType.ResourceBox]),
        [ToyType.BuffBox] = Box(BuffBoxToy.ActivationRoutine),
        [ToyType.ExplosiveBox] = Box(ExplosiveBoxToy.ActivationRoutine),
        [ToyType.ResourceBox] = Box(ResourceBoxToy.ActivationRoutine),
        [ToyType.Trampoline] = new()
        {
            Radius = 1.3f,
            IsProximityActivated = true,
            ContactAllowedForCharacter = TrampolineToy.ContactAllowedForCharacter,
            ActivateRoutine = TrampolineToy.ActivationRoutine,
        },
    };

    /// <summary>
    /// Repeats by hand the types that ToyConfigs builds with Box; a new box has to be added in both
    /// places.
    /// </summary>
    public static bool IsBox(ToyType toyType) => toyType is ToyType.EmptyBox or ToyType.BuffBox or ToyType.ExplosiveBox or ToyType.ResourceBox;

    /// <summary>
    /// Without looks, OverrideRandomVisuals stays null. Cooldown is not set and stays 0.
    /// </summary>
    static ToyConfig Box(ToyConfig.Activate routine, List<ToyType>? looks = null) => new()
    {
        Radius = 0.5f,
        TakesDamage = true,
        CanBePushed = true,
        DestroyOnActivation = true,
        VisualsChangedPerTheme = true,
        OverrideRandomVisuals = looks,
        ActivateRoutine = routine,
    };

    /// <summary>
    /// One record serves all toys of its type, so the state of a single toy does not belong here.
    /// </summary>
    public class ToyConfig
    {
        /// <summary>
        /// If the routine is an iterator method, calling it runs nothing yet; its body runs as the
        /// caller steps through the enumerator.
        /// </summary>
        public delegate IEnumerator Activate(Toy toy, Character character, SkillType withSkill);
        public delegate bool ContactFilter(Toy toy, Character character, SkillType withSkill);

        public float Radius { get; init; }
        public bool TakesDamage { get; init; }
        public bool CanBePushed { get; init; }
        public bool DestroyOnActivation { get; init; }

        /// <summary>Seconds during which further contacts are ignored.</summary>
        public float Cooldown { get; init; }
        public bool VisualsChangedPerTheme { get; init; }

        /// <summary>Stepping near is enough.</summary>
        public bool IsProximityActivated { get; init; }

        /// <summary>Each toy looks like one of these.</summary>
        public List<ToyType> OverrideRandomVisuals { get; init; }
        /// <summary>
        /// Null for every toy but the trampoline, so test it before calling.
        /// </summary>
        public ContactFilter ContactAllowedForCharacter { get; init; }
        public Activate ActivateRoutine { get; init; }
    }
}
