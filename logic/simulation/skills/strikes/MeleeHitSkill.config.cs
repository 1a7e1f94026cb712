/*
 * Defines the plain blow's shared data and the distance within which it is chosen.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(110)] public MeleeHit MeleeHitDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class MeleeHit : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float RangeActivate { get; set; }
    }
}
