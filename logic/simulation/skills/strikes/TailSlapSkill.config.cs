/*
 * Tunes the TailSlap skill: its range, knockback and stagger.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(111)] public TailSlap TailSlapDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class TailSlap : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float MaxRange { get; set; }
        public float KnockbackForce { get; set; }
        /// <summary>
        /// Rolled once at the start and again if the slap connects.
        /// </summary>
        public int StaggerProcChance { get; set; }
    }
}
