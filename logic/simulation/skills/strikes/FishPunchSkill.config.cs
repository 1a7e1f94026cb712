/*
 * Defines the punch's values: Range limits when it is chosen, KnockbackForce drives the push, and
 * FlightDuration lengthens the stagger.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(186)] public FishPunch FishPunchDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FishPunch : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float Range { get; set; }
        public float KnockbackForce { get; set; }
        public float FlightDuration { get; set; }
        public float FlightHeight { get; set; }
    }
}
