/*
 * Settings of the ManaRestore skill: the percentage gained and a mana threshold for the target.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class ManaRestore : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public int ManaGainPct { get; set; }
        public float TargetManaPctThreshold { get; set; }
    }
}
