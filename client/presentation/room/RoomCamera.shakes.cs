using static App.ConfigCamera;

namespace View;

// What the player's hero does with force is felt.
partial class RoomCamera
{
    void Shake(SkillType type, Character caster)
    {
        if (ConfigGameplay.GetSkillConfig<ISkillConfig>(type, caster) is IShakingSkill skill) ShakeCamera(skill.CameraShakeIntensity, skill.CameraShakeDecay);
    }

    internal void OnHeroCrit(Character hero, DamageSource from)
    {
        if (from.SkillType == SkillType.RollingFlame && ConfigGameplay.GetSkillConfig(from.SkillType, hero) is ConfigSkills.RollingFlame flame)
            ShakeCamera(flame.ProjectileCritShakeIntensity, flame.ProjectileCritShakeDecay);
        else ShakeCamera(CRIT_SHAKE_INTENSITY, CRIT_SHAKE_DECAY);
    }

    internal void OnSkillMidpoint(Character caster, SkillType type, SkillExecutionParameters parameters)
    {
        if (type == SkillType.FishPunch) ShakeCamera(ENEMY_SHAKE_INTENSITY, ENEMY_SHAKE_DECAY);
        if (!caster.IsMainHero) return;

        var isFelt = (type, parameters.Phase) switch
        {
            (SkillType.IceBlast or SkillType.BlazingNova, _) => true,
            (SkillType.Frostfall or SkillType.GatheringFall, 3) => true,
            (SkillType.CleaveStrike, 2) => true,
            (SkillType.Leap, 2) => parameters.EnemiesAround >= 1 && IsLastHop(caster, parameters),
            (SkillType.Pincushion, _) => parameters.EnemiesAround >= 1,
            _ => false,
        };
        if (type == SkillType.Swipe && parameters.EnemiesAround >= 1) ShakeCamera(CRIT_SHAKE_INTENSITY, CRIT_SHAKE_DECAY);
        else if (type == SkillType.CleaveStrike && isFelt && parameters.Critted && ConfigGameplay.GetSkillConfig(type, caster) is ConfigSkills.CleaveStrike strike)
            ShakeCamera(strike.CritCameraShakeIntensity, strike.CritCameraShakeDecay);
        else if (isFelt) Shake(type, caster);
    }

    static bool IsLastHop(Character hero, SkillExecutionParameters parameters) => hero.GetPerkInstanceCount(PerkType.SkillUpgradeLeapHopscotch) == 0
        || parameters.SubPhase >= ConfigGameplay.GetSkillConfig<ConfigSkills.Leap>(SkillType.Leap, hero).HopscotchLeapNumHops - 1;

    internal void OnSkillExecuted(Character caster, SkillType type, SkillExecutionParameters parameters)
    {
        if (!caster.IsMainHero) return;

        if (type == SkillType.SummonBlastSacrifice) type = SkillType.SacrificeSupportsOne;
        var isFelt = type is SkillType.DeepSeaNova or SkillType.FlameWhip or SkillType.Implosion or SkillType.Klonk or SkillType.Knocker or SkillType.Lift or SkillType.Slam
            or SkillType.Taunt or SkillType.SacrificeSupportsOne || type == SkillType.LightningStorm && parameters.EnemiesAround >= 1;
        if (isFelt) Shake(type, caster);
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
            case ProjectileType.FireStrike when ConfigSkills.Instance.FireStrikeDefault is var strike && projectile.Properties.StartSizeMultiplier == strike.EffectSizeMultiplier.Max:
                ShakeCamera(strike.CameraShakeIntensityAtFullBuildup, strike.CameraShakeDecayAtFullBuildup);
                break;
            case ProjectileType.GiantHammer: ShakeCamera(0.2f, 0.01f); break;
            case ProjectileType.Hammer: Shake(SkillType.Hammerfall, hero); break;
            default:
                if (projectile.Properties.FromSkill is SkillType.CannonStrike or SkillType.FuseBomb or SkillType.Bomb)
                    Shake(projectile.Properties.FromSkill, hero);
                break;
        }
    }

    protected override void OnEnable() => Hear(On.ProjectileCollided, OnProjectileCollided);
}
