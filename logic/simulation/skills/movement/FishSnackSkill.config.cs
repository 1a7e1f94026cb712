/*
 * Settings for the fish that eats its own kind, in sets by element and rank and one for the shark.
 * They cover who may be eaten, the charge, the swallowing and the reward.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(177)] public FishSnack FishSnackDefault, FishSnackFire, FishSnackFrost, FishSnackVoid, FishSnackElite, FishSnackEliteFire, FishSnackEliteFrost,
        FishSnackEliteVoid, FishSnackShark;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FishSnack : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public List<CharacterAsset> TargetCharacters { get; set; }
        public float ChargeDuration { get; set; }
        public float ChargeSpeed { get; set; }
        public float ChargeBystanderKnockback { get; set; }
        public float MinHealthThreshold { get; set; }
        public float MaxHealthThreshold { get; set; }
        public float MinDistanceToTargetFish { get; set; }
        public float MaxDistanceToTargetFish { get; set; }
        public float GobbleWaitTime { get; set; }
        /// <summary>
        /// A share of the eater's greatest health: 0.25 with 400 heals 100.
        /// </summary>
        public float HealMultiplier { get; set; }
        /// <summary>
        /// Only burning, frozen and poisoned have an effect here; other values are ignored.
        /// </summary>
        public CharacterConditionType SelfAfflictedCondition { get; set; }
    }
}
