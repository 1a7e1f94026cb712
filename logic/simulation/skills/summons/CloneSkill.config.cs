/*
 * Holds the numbers for CloneSkill: places, counts, waits and multipliers, in sets for several
 * kinds of caster.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(48)] public Clone CloneDefault, CloneMinion, CloneChampion, CloneCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Clone : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float CastDuration { get; set; }
        public float BehindSummonDistance { get; set; }
        public float DefaultSummonDistance { get; set; }
        public int NumberOfClones { get; set; }
        /// <summary>
        /// Applies only when more than one clone is summoned, and then after the last one too.
        /// </summary>
        public float WaitBetweenSummons { get; set; }
        public float AttackSpeedMultiplier { get; set; }
        public float MovementSpeedMultiplier { get; set; }
        public float ThreatMultiplier { get; set; }
        public float BaseHpMultiplier { get; set; }
        /// <summary>
        /// Takes the place of BaseHpMultiplier when the caster has the decoy perk; the two are not
        /// multiplied.
        /// </summary>
        public float DecoyHpMultiplier { get; set; }
    }
}
