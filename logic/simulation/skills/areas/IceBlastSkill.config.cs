/*
 * Holds the settings of the ice blast in two sets, one for champions and one for everybody else.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(134)] public IceBlast IceBlastDefault, IceBlastBoss;

    [MessagePackObject(keyAsPropertyName: true)]
    public class IceBlast : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float CameraShakeDecay { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float ConeArcDegrees { get; set; }
        public float KnockbackForce { get; set; }
        /// <summary>
        /// Reach of the arc, and also the distance within which a chasing character wants to cast;
        /// raising it makes him start from farther away.
        /// </summary>
        public float Range { get; set; }
        public int ShatterChancePct { get; set; }
        public float VisualCastDistance { get; set; }
        public int UpgradeDamageModifierPerFocus { get; set; }
        public float UpgradeStunDurationSeconds { get; set; }
        public int UpgradeStunProcChancePerFocus { get; set; }
    }
}
