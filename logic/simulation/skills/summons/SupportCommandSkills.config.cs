/*
 * Holds the numbers that tune the skills by which a caster commands its supports. The outer fields
 * of ConfigSkills are stored under integer keys, while the nested types are stored by property
 * name, so changing a key or renaming a property breaks data written before.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(129)] public DashSupports DashSupportsDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class DashSupports : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// A new pause is drawn from this range after each dash.
        /// </summary>
        public MinMax DelayBetweenActivations { get; set; }
    }

    [Key(138)] public LeapSupports LeapSupportsDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class LeapSupports : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// Radius in which the caster's target is sought; the enemy with the highest threat is
        /// taken, not the closest.
        /// </summary>
        public float ClosestEnemyDistanceThreshold { get; set; }
        /// <summary>
        /// A step that adds up, not a pause: 0.2 gives the supports buildups of 0.2, 0.4 and 0.6.
        /// </summary>
        public float DelayBetweenActivations { get; set; }
    }

    [Key(130)] public SummonBlastSacrifice SummonBlastSacrificeDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class SummonBlastSacrifice : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public MinMax DelayBetweenActivations { get; set; }
        /// <summary>
        /// Counts places in the list of supports, so one that dies before its turn still uses up a
        /// place.
        /// </summary>
        public int SacrificeCountMax { get; set; }
    }

    [Key(131)] public SacrificeSupportsOne SacrificeSupportsOneDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class SacrificeSupportsOne : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
        /// <summary>
        /// Waited once, after the single blast and before the skill ends.
        /// </summary>
        public MinMax DelayBetweenActivations { get; set; }
    }

    [Key(132)] public SummonBuffSacrifice SummonBuffSacrificeDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class SummonBuffSacrifice : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }

    [Key(200)] public ShadowLeash ShadowLeashDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class ShadowLeash : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
