/*
 * Defines the settings of TornadoSkill, in separate sets for pets, champions and the rest.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(76)] public Tornado TornadoDefault, TornadoBoss, TornadoCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Tornado : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float InitialSpawnDistance { get; set; }
        public bool ShowFollowTelegraph { get; set; }
        /// <summary>
        /// Also widens the search for a target, which reaches as far as Radius plus this.
        /// </summary>
        public float MoveDistance { get; set; }
        public float Duration { get; set; }
        public float PullForce { get; set; }
        public Easing.Function MoveEasing { get; set; }
        /// <summary>
        /// Not waited for when the animation is skipped.
        /// </summary>
        public float PostWait { get; set; }
        public float Radius { get; set; }
        public float RadiusUpgraded { get; set; }
        public int UpgradeShatterChancePct { get; set; }
    }
}
