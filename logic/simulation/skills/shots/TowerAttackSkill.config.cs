/*
 * Defines the settings of the arrows, beams and bombs of TowerAttackSkill.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(217)] public TowerAttack TowerAttackDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class TowerAttack : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// Two or three arrows stand a quarter of this apart; more than three fill it from edge to
        /// edge.
        /// </summary>
        public float ArrowArcDegrees { get; set; }
        public float BeamRadius { get; set; }
        public float BeamForkRange { get; set; }
        public float BombCurveHeight { get; set; }
        public float BombSpeed { get; set; }
        public float BombExplosionRadius { get; set; }
        public float BombKnockbackForceOnHit { get; set; }
    }
}
