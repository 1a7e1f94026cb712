/*
 * Defines the settings of the two void skills, of which only the bolt has values of its own.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(198)] public VoidBolt VoidBoltDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class VoidBolt : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float LineRadius { get; set; }
        /// <summary>
        /// Multiplied by the distance to the line, so enemies farther out are pulled harder.
        /// </summary>
        public float PullForce { get; set; }
        public float Range { get; set; }
    }

    [Key(199)] public VoidBlast VoidBlastDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class VoidBlast : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
