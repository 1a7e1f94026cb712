/*
 * Settings of the Renewal skill, which pairs a blink with healing over time.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Renewal : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float BlinkMovementDistance { get; set; }
        public float BlinkPostExecuteWaitTime { get; set; }
        public float HealDuration { get; set; }
        public float HealPct { get; set; }
        /// <summary>
        /// Decides whether damage breaks off the healing that HealDuration and HealTickInterval
        /// describe.
        /// </summary>
        public bool HealInterruptOnDamage { get; set; }
        public float HealTickInterval { get; set; }
        public float TriggerHealthPct { get; set; }
    }
}
