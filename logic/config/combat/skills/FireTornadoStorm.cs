/*
 * Settings of the FireTornadoStorm skill, in two groups: the child tornadoes with their movement,
 * pull and spawning, and the storm itself with its distances, visual radius and burn chance.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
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
        /// The number of children is a range, while their spawn distance and interval are fixed
        /// values.
        /// </summary>
        public MinMaxInt ChildTornadoSpawnCount { get; set; }
        public float ChildTornadoSpawnDistance { get; set; }
        public float ChildTornadoSpawnInterval { get; set; }
        public float StormSpawnDistance { get; set; }
        public float VisualStormRadius { get; set; }
        public int BurnChance { get; set; }
        public float StormBurnDistance { get; set; }
    }
}
