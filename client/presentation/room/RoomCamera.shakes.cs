/*
 * Turns critical hits, skills, perks and projectiles into shakes of the camera. RoomView calls
 * OnHeroCrit, OnSkill and OnPerk, while projectile hits are heard here directly. They pick an
 * intensity and a decay, as a rule from the config, and pass them to ShakeCamera, which drops them
 * while a menu is open.
 */
using static App.ConfigCamera;

namespace View;

// What the player's hero does with force is felt.
partial class RoomCamera
{
    void Shake(SkillType type, Character caster)
    {
        // A skill whose config is not an IShakingSkill shakes nothing.
        if (ConfigGameplay.GetSkillConfig<ISkillConfig>(type, caster) is IShakingSkill skill) ShakeCamera(skill.CameraShakeIntensity, skill.CameraShakeDecay);
    }

    internal void OnHeroCrit(Character hero, DamageSource from)
    {
        if (from.SkillType == SkillType.RollingFlame && ConfigGameplay.GetSkillConfig(from.SkillType, hero) is ConfigSkills.RollingFlame flame)
            ShakeCamera(flame.ProjectileCritShakeIntensity, flame.ProjectileCritShakeDecay);
        else ShakeCamera(CRIT_SHAKE_INTENSITY, CRIT_SHAKE_DECAY);
    }

    internal void OnSkill(Cue cue, in Cast cast)
    {
        foreach (var shake in SkillShow.Of(cast.Skill).Shakes)
        {
            // Others than the main hero shake only where OfAnybody allows it, and the cue must fit
            // in either case.
            if (!cast.Caster.IsMainHero && !shake.OfAnybody || !shake.IsAt(cue, cast)) continue;
            // Without a Strength, or when it gives null, the skill's own config decides.
            if (shake.Strength?.Invoke(cast) is var (intensity, decay)) ShakeCamera(intensity, decay);
            else Shake(cast.Skill, cast.Caster);
        }
    }

    internal void OnPerk(Character character, PerkType perk)
    {
        if (perk == PerkType.AutoDashUpgradeStun && character.IsMainHero && ConfigPerks.GetPerkConfig(perk) is var config) ShakeCamera(config.CameraShakeIntensity, config.CameraShakeDecay);
    }

    void OnProjectileCollided(Projectile projectile, Vector3 worldPos, int contactCounter)
    {
        if (projectile.OwningCharacter is not { IsMainHero: true } hero) return;

        switch (projectile.Properties.Type)
        {
            case ProjectileType.Cluster: ShakeCamera(ConfigSkills.Cluster.CameraShakeIntensity, ConfigSkills.Cluster.CameraShakeDecay); break;
            // Only a strike grown to the full size shakes like this; a smaller one goes on to the
            // default case.
            case ProjectileType.FireStrike when ConfigSkills.Instance.FireStrikeDefault is var strike && projectile.Properties.StartSizeMultiplier == strike.EffectSizeMultiplier.Max:
                ShakeCamera(strike.CameraShakeIntensityAtFullBuildup, strike.CameraShakeDecayAtFullBuildup);
                break;
            case ProjectileType.GiantHammer: ShakeCamera(0.2f, 0.01f); break;
            case ProjectileType.Hammer: Shake(SkillType.Hammerfall, hero); break;
            default:
                // Here the skill that sent it decides, whatever the projectile's type.
                if (projectile.Properties.FromSkill is SkillType.CannonStrike or SkillType.FuseBomb or SkillType.Bomb)
                    Shake(projectile.Properties.FromSkill, hero);
                break;
        }
    }

    protected override void OnEnable() => Hear(On.ProjectileCollided, OnProjectileCollided);
}
