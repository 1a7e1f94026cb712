/*
 * Holds the tunable numbers for two rolls, a plain one that differs by kind of character and one
 * that stabs what it meets.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(79)] public Roll RollDefault, RollBoss, RollCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Roll : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// A fresh value is drawn from this range for each cast.
        /// </summary>
        public MinMax MovementForce { get; set; }
        public float DragPerSecond { get; set; }
        public float AnimationDuration { get; set; }
    }

    [Key(153)] public RollStab RollStabDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class RollStab : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float DragPerSecond { get; set; }
        public float HitRadius { get; set; }
        /// <summary>
        /// Applies to enemies already marked when the stab lands.
        /// </summary>
        public float MarkedDamageFactor { get; set; }
        public float MovementForce { get; set; }
        /// <summary>
        /// How far it looks for an enemy to roll at, not how far it rolls.
        /// </summary>
        public float Range { get; set; }
    }
}
