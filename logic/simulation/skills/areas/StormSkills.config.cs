/*
 * Holds the settings of four area skills. Two of them, the sandstorm and the fire tornado storm,
 * place a storm that sends out child tornadoes, and so share many names; the hurricane and the
 * inferno place one area around the caster. Each record is a type of its own with its own values,
 * so a change to one does not reach the others.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(142)] public Hurricane HurricaneDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Hurricane : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float Duration { get; set; }
        public float ManaRegenPerSecond { get; set; }
        public float PullForce { get; set; }
        public float Radius { get; set; }
    }

    [Key(143)] public Sandstorm SandstormDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Sandstorm : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float ChildTornadoDuration { get; set; }
        public float ChildTornadoMoveDirectionRandomnessArc { get; set; }
        /// <summary>
        /// Also decides when a chasing character wants to cast: at 12, the target must be nearer
        /// than 6.
        /// </summary>
        public float ChildTornadoMoveDistance { get; set; }
        public Easing.Function ChildTornadoMoveEasing { get; set; }
        public float ChildTornadoPullForce { get; set; }
        public float ChildTornadoRadius { get; set; }
        public int ChildTornadoSpawnCount { get; set; }
        /// <summary>
        /// Multiplied by the spawn count, this is how long the storm lasts.
        /// </summary>
        public float ChildTornadoSpawnInterval { get; set; }
        public float StormSpawnDistance { get; set; }
    }

    [Key(169)] public FireTornadoStorm FireTornadoStormDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FireTornadoStorm : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float ChildTornadoDuration { get; set; }
        public float ChildTornadoMoveDirectionRandomnessArc { get; set; }
        public float ChildTornadoMoveDistance { get; set; }
        public Easing.Function ChildTornadoMoveEasing { get; set; }
        public float ChildTornadoPullForce { get; set; }
        public float ChildTornadoRadius { get; set; }
        /// <summary>
        /// More fuel moves the count up this range. Perk strength is added on top, so the maximum
        /// is no ceiling.
        /// </summary>
        public MinMaxInt ChildTornadoSpawnCount { get; set; }
        public float ChildTornadoSpawnDistance { get; set; }
        public float ChildTornadoSpawnInterval { get; set; }
        public float StormSpawnDistance { get; set; }
        public float VisualStormRadius { get; set; }
        public int BurnChance { get; set; }
        /// <summary>
        /// Measured from the storm, not from the caster.
        /// </summary>
        public float StormBurnDistance { get; set; }
    }

    [Key(152)] public Inferno InfernoDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Inferno : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// When false, the burning ground is placed with a base damage of zero.
        /// </summary>
        public bool DealBaseDamage { get; set; }
        public MinMax Duration { get; set; }
        public MinMax Radius { get; set; }
    }
}
