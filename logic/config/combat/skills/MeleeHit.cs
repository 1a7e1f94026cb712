/*
 * Settings of the MeleeHit skill: an activation range added to SharedData.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class MeleeHit : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float RangeActivate { get; set; }
    }
}
