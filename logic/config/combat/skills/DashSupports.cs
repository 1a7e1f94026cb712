/*
 * Settings of the DashSupports skill, with the delay between activations given as a range.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class DashSupports : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public MinMax DelayBetweenActivations { get; set; }
    }
}
