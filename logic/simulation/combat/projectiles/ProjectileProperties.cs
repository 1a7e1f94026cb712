/*
 * Bundles the settings of a projectile in one mutable value and derives a few answers from them.
 * As a struct it is copied on assignment, so a number changed in one copy does not show in
 * another, while the two preload lists are shared between copies. IsAoe and HasContinuousEffects
 * are worked out at each read and cannot fall out of step with their fields. ChanceOf gives write
 * access to a condition's chance, and GetDamageSource hands the shot's origin on to the damage.
 */
using System.Diagnostics.CodeAnalysis;

namespace GameLogic;

public partial class Projectile
{
    /// <summary>How a projectile flies and what it does to whom it meets. Zero, false or none switches a thing off.</summary>
    [ContentColumns(nameof(Type), nameof(SpawnTimeNormalized), nameof(ProjectileRadius), nameof(Speed), nameof(MaxLifetime))]
    public struct ProjectileProperties
    {
        public ProjectileType Type;
        public float SpawnTimeNormalized;
        public float ProjectileRadius;
        /// <summary>
        /// IsAoe rests on this alone: any radius above 0 makes the projectile count as an area hit.
        /// </summary>
        public float AreaEffectRadius;
        public bool AreaEffectRadiusIsDangerZone;
        public double AreaEffectSecondaryTargetDamageOverride;
        public float ContactStepInterval;
        /// <summary>
        /// Homing paths multiply their direction by this at the launch and again in each Update, so
        /// a changed speed takes hold in mid-flight.
        /// </summary>
        public float Speed;
        public double Damage;
        public int DamageModifierAfterFirstContact;
        public bool IsCriticalHit;
        public bool FriendlyFire;
        public float SlowDurationSeconds;
        public int SlowModifier;
        public float MaxLifetime;
        public float ContactDelay;
        public bool DestroyAfterContact;
        public bool RequireGroundTouch;
        public bool ContactsWithGround;
        public bool IgnoreNonGroundContacts;
        public ElementType ElementType;
        public PerkType FromPerk;
        public SkillType FromSkill;
        public bool FromWeapon;
        public ItemSubType FromWeaponSubType;
        public float CharmDurationSeconds;
        public float ConfusionDurationSeconds;
        public bool Slows;
        public float StartSizeMultiplier;
        public float KnockbackForceOnHit;
        public bool IgnoreKnockbackOnPrimaryTarget;
        public float AllyHealingPctOnHit;
        public float ContinuousKnockbackForce;
        public bool DamageIsRelativeToTargetMaxHp;
        /// <summary>
        /// Each of these eight chances has its own case in ChanceOf. A new one needs a case there
        /// too, or asking for its condition throws.
        /// </summary>
        public int BleedChancePct;
        public int BurningChancePct;
        public int FreezeChancePct;
        public int PoisonChancePct;
        public int TauntChancePct;
        public int MarkedChancePct;
        public int StunChancePct;
        public int SilenceChancePct;
        public AreaEffect.AreaEffectProperties AreaEffectSpawnProperties;
        public AreaEffectType AreaEffectSpawnType;
        /// <summary>
        /// Both lists are null, not empty, in a default value.
        /// </summary>
        public List<EffectType> PreloadedVisualEffects;
        public List<AudioSourceType> PreloadedAudioEffects;
        public bool RequireUniqueNonGroundContacts;
        public int LifestealPct;
        public bool IsNotDodgeable;
        public bool IsNotResistable;
        public PerkType PierceFromPerk;
        public bool Return;

        public readonly bool IsAoe => AreaEffectRadius > 0;
        /// <summary>
        /// Tested against 0 rather than for more than 0, so a negative force counts as well.
        /// </summary>
        public readonly bool HasContinuousEffects => ContinuousKnockbackForce != 0;
        /// <summary>
        /// With a force of 5 and IgnoreKnockbackOnPrimaryTarget set, the primary target gets 0 and
        /// the others 5; without the flag all get 5.
        /// </summary>
        public readonly float GetKnockbackForceOnHit(bool isPrimaryTarget) => isPrimaryTarget && IgnoreKnockbackOnPrimaryTarget ? 0 : KnockbackForceOnHit;

        /// <summary>In percent, that it lays the condition on whom it hits.</summary>
        [UnscopedRef]
        public ref int ChanceOf(CharacterConditionType condition)
        {
            // Returns the field itself, not its value, so
            // "properties.ChanceOf(CharacterConditionType.Frozen) += 20" raises FreezeChancePct
            // from 0 to 20. Call it on the variable that is meant to change: on a copy the new
            // chance stays in the copy.
            switch (condition)
            {
                case CharacterConditionType.Bleeding: return ref BleedChancePct;
                case CharacterConditionType.Burning: return ref BurningChancePct;
                case CharacterConditionType.Frozen: return ref FreezeChancePct;
                case CharacterConditionType.Poisoned: return ref PoisonChancePct;
                case CharacterConditionType.Taunted: return ref TauntChancePct;
                case CharacterConditionType.Marked: return ref MarkedChancePct;
                case CharacterConditionType.Stun: return ref StunChancePct;
                case CharacterConditionType.Silenced: return ref SilenceChancePct;
                default: throw new ArgumentException($"No projectile carries {condition}. Lay it on when the shot hits.");
            }
        }

        /// <summary>
        /// Only the caller knows whether this hit is a cleave; the rest comes from the fields. The
        /// amount of damage and IsCriticalHit are not part of the result.
        /// </summary>
        public readonly DamageSource GetDamageSource(bool cleave) => new()
        {
            Projectile = true, Cleave = cleave, Weapon = FromWeapon, ElementType = ElementType, SkillType = FromSkill, PerkType = FromPerk, PiercePerkType = PierceFromPerk,
        };
    }
}
