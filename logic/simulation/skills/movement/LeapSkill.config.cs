/*
 * Holds the tunable numbers for the leap and for the forms its upgrades give it, along with a
 * small block for the bombs of the backflip.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    /// <summary>
    /// LeapSkill.GetConfig picks one of these by the kind of character.
    /// </summary>
    [Key(42)] public Leap LeapDefault, LeapMinion, LeapBoss, LeapCompanion, LeapSupport;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Leap : IShakingSkill
    {
        public static readonly SpriteAtlasEntry LEAP_BOMBFLIP_SPRITE = new("DungeonHud", "icon_skill_bombs");

        public SharedData SharedData { get; set; }
        /// <summary>
        /// The speed at take-off, which drag then wears down.
        /// </summary>
        public float MovementForce { get; set; }
        public MinMax FlightKnockbackForce { get; set; }
        public float FlightKnockbackRadius { get; set; }
        public float BlastRadius { get; set; }
        public MinMax BlastKnockbackForce { get; set; }
        /// <summary>
        /// Sets the drag, which is 1.5 divided by this, so a longer duration also means a longer
        /// leap.
        /// </summary>
        public float LeapDuration { get; set; }
        public float LeapTargetHeight { get; set; }
        /// <summary>
        /// The radius within which it looks for the most threatening enemy when no target point is
        /// given.
        /// </summary>
        public float ClosestEnemyDistanceThreshold { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
        /// <summary>
        /// Multiplied by the enemy's active frozen stacks: 5 with three stacks gives 15.
        /// </summary>
        public int MinionShatterChancePctPerFrozeStack { get; set; }
        /// <summary>
        /// Added to the clone skill's own number to make the limit passed to it.
        /// </summary>
        public int CloneLeapNumCloneInstancesAllowed { get; set; }
        public int HopscotchLeapNumHops { get; set; }
        public float BackflipLeapDuration { get; set; }
        public float BackflipLeapLandingPauseDuration { get; set; }
        public float BackflipLeapMovementForce { get; set; }
        public float BackflipLeapTargetHeight { get; set; }
        /// <summary>
        /// The whole fan, over which the bombs are spread.
        /// </summary>
        public float BackflipLeapProjectileArc { get; set; }
        public float BackflipLeapProjectileBlastRadius { get; set; }
        public MinMax BackflipLeapProjectileKnockbackForce { get; set; }
        public int BackflipLeapProjectileNum { get; set; }
        public MinMax StompLeapBlastKnockbackForce { get; set; }
        /// <summary>
        /// A plain factor despite its name: 1.5 deals half as much again.
        /// </summary>
        public float StompLeapDamagePct { get; set; }
        /// <summary>
        /// How long the caster stays on the spot before the blast.
        /// </summary>
        public float StompLeapDuration { get; set; }
        public float StompLeapLandingPauseDuration { get; set; }
        public bool StompLeapStuns { get; set; }
        public float StompLeapTargetHeight { get; set; }
        public float RollMovementForce { get; set; }
        public float RollDragPerSecond { get; set; }
        public float RollAnimationDuration { get; set; }
    }

    [Key(47)] public LeapBackflipBombs LeapBackflipBombsDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class LeapBackflipBombs : ISkillConfig
    {
        /// <summary>
        /// Gives the bombs their own skill damage; their number, arc, radius and push come from
        /// Leap.
        /// </summary>
        public SharedData SharedData { get; set; }
    }
}
