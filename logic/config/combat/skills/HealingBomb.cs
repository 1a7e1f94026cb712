/*
 * Settings of the HealingBomb skill, with the same flight values as Bomb but an ally healing
 * radius and percentage in place of the explosion.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class HealingBomb : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float SpawnDistance { get; set; }
        public float MoveDuration { get; set; }
        public float MoveDistance { get; set; }
        public float CurveHeight { get; set; }
        public float AllyHealingRadius { get; set; }
        public float AllyHealingPct { get; set; }
    }
}
