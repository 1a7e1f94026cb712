/*
 * Starts the perks that repeat on a timer for the characters of a room. TriggerTimedPerks walks
 * the living ones, asks whether a perk is ready, and hands over to a method that opens an area
 * effect, summons clones, heals or makes invulnerable. Cooldowns kept per character and perk space
 * the repeats: vortex, portal, healing and invulnerability set theirs on the spot, while clones
 * are held back by Lacks as long as earlier ones are still counted. Strengths are read from the
 * character at the moment of the start.
 */
using static App.ConfigPerks;

namespace GameLogic;

// Perks that do something by themselves, again and again.
partial class GameplaySystem
{
    const string SkyboundCloneId = "Support008", MonkeyCloneId = "Support009", ScourgeGhostId = "Support0010";
    const int ClonesOfSet = 3;
    /// <summary>
    /// The first is how near an enemy must be for clones to land on it, the second how far ahead
    /// they land when there is none.
    /// </summary>
    const float CloneTargetRange = 2, CloneDistance = 6;

    void TriggerTimedPerks(Room room)
    {
        // Count is read again on each turn, so characters added to the end of the list during the
        // pass are still reached by it.
        for (var i = 0; i < room.ActiveCharacters.Count; i++)
        {
            var c = room.ActiveCharacters[i];
            if (c.IsDead) continue;

            if (c.IsHero)
            {
                if (IsSetReady(c, PerkType.SetNightmare)) OpenVortex(room, c);
                // Readiness is tested first, so the supports in the room are counted only for an
                // owner who could summon now. These clones appear where the hero stands, without a
                // search for a target.
                if (IsSetReady(c, PerkType.SetSkybound) && Lacks(room, c, PerkType.SetSkybound, SkyboundCloneId))
                    SummonClones(c, PerkType.SetSkybound, SkyboundCloneId, c.GetGroundLevelWorldPos());
                if (IsSetReady(c, PerkType.SetHeroOfTime)) OpenPortal(c);
                if (IsSetReady(c, PerkType.SetSunWukong) && Lacks(room, c, PerkType.SetSunWukong, MonkeyCloneId))
                    SummonClones(c, PerkType.SetSunWukong, MonkeyCloneId, SpotForClones(room, c));
                if (IsPerkReady(c, PerkType.RiseAndShine)) Rise(c);
            }
            // This and the pulse below stand outside the hero block: monsters can have them too.
            if (IsSetReady(c, PerkType.SetScourge) && Lacks(room, c, PerkType.SetScourge, ScourgeGhostId))
                SummonClones(c, PerkType.SetScourge, ScourgeGhostId, SpotForClones(room, c));
            // What lets the pulse go is a buff from Torchform. The perk type serves as the key of
            // the timer that keeps two pulses PulseInterval apart.
            if (!IsPerkOnCooldown(c, PerkType.SkillUpgradeTorchformPulse) && Binder.BuffSystem.HasBuffFromSkill(c, SkillType.Torchform))
            {
                TorchformSkill.ExecutePulse(c);
                ActivateCooldownForPerk(c, PerkType.SkillUpgradeTorchformPulse, ConfigSkills.Instance.TorchformDefault.PulseInterval);
            }
            if (!c.IsHero) continue;

            // Burning and poison have separate cooldowns, so a hero who suffers both can be healed
            // twice in one pass.
            if (c.Burning.IsActive && IsPerkReady(c, PerkType.BurnHealthRegen)) Feast(c, PerkType.BurnHealthRegen, BurnHealthRegen.Cooldown);
            if (c.Poisoned.IsActive && IsPerkReady(c, PerkType.PoisonHealthRegen)) Feast(c, PerkType.PoisonHealthRegen, PoisonHealthRegen.Cooldown);
        }
    }

    static void MakeInvulnerable(Character c, PerkType fromPerk, float seconds, Character? source = null) => Binder.BuffSystem.StartBuff(
        c, new() { FromPerk = fromPerk, Invulnerability = true, DurationSeconds = seconds, SourceCharacter = source });

    /// <summary>
    /// The strength of this perk is a time: it is passed on as the seconds of invulnerability.
    /// </summary>
    void Rise(Character hero)
    {
        ActivateCooldownForPerk(hero, PerkType.RiseAndShine, RiseAndShine.Cooldown);
        MakeInvulnerable(hero, PerkType.RiseAndShine, hero.Strength(PerkType.RiseAndShine));
    }

    /// <summary>
    /// Here the strength is the amount of health. The cooldown is a parameter because the two
    /// healing perks share this method.
    /// </summary>
    void Feast(Character hero, PerkType perk, float cooldown)
    {
        GainHealth(hero, hero.Strength(perk));
        ActivateCooldownForPerk(hero, perk, cooldown);
    }

    /// <summary>The dead count as long as they lie there; their cooldown begins when they fall.</summary>
    static bool Lacks(Room room, Character owner, PerkType set, string characterId) => room.CountSupportCharactersAliveOrDead(characterId, owner, GetPerkConfig(set)) == 0;

    static void SummonClones(Character owner, PerkType set, string characterId, Vector3 spot) =>
        Binder.CharacterSpawningSystem.SummonSupportCharacters(owner, characterId, ClonesOfSet, int.MaxValue, spot, source: GetPerkConfig(set));

    /// <summary>Upon an enemy whom nobody fights yet, or ahead.</summary>
    static Vector3 SpotForClones(Room room, Character c)
    {
        // The search ignores line of sight. Without a match the point lies ahead of the character:
        // one at the origin that faces along Z with a forward of length 1 gets (0, 0, 6).
        var point = room.GetEnemyCharacterWithHighestThreat(c, lineOfSight: false, withinRadius: CloneTargetRange, exclusiveTarget: true)?.Position
            ?? c.Position + c.PhysicsBody.Tm.Forward * CloneDistance;
        return room.CalculateNearestEmptySpot(point, point - c.Position);
    }

    void OpenVortex(Room room, Character hero)
    {
        // The cooldown starts before the search, so a try that finds no enemy uses it up as well,
        // and the search isn't repeated on every pass.
        ActivateCooldownForPerk(hero, PerkType.SetNightmare, SetNightmare.Cooldown);
        if (room.GetFarthestEnemyCharacterWithinRadius(hero.Position, SetNightmare.TargetingRange, lineOfSight: false, hero) is not { } enemy) return;

        // ImplosionDamagePct is a percentage of the hero's plain damage: 150 would give 1.5 times
        // as much. The set strength decides how many enemies can be trapped.
        Binder.AreaEffectPool.GetObject(AreaEffectType.Vortex).Initialize(hero, enemy.Position, new()
        {
            MaxLifetime = SetNightmare.Duration,
            DangerZoneRadius = SetNightmare.Radius,
            CustomProperties = new VortexAreaEffect.CustomProperties
            {
                ElementType = ElementType.Void,
                EnemiesTrappedMax = hero.SetStrength(PerkType.SetNightmare),
                ImplosionDamage = hero.GetSkillDamage(SkillType.NONE) * SetNightmare.ImplosionDamagePct * 0.01,
                ImplosionKnockbackForce = SetNightmare.ImplosionKnockbackForce,
                PullForce = SetNightmare.PullForce,
                Radius = SetNightmare.Radius,
            },
        });
    }

    void OpenPortal(Character hero)
    {
        // A set strength of 1 means no bonus. With strength 3 and a modifier of 25, the factor is
        // (2 * 25 + 100) * 0.01 = 1.5, for the duration here and likewise for the damage below.
        var pieces = hero.SetStrength(PerkType.SetHeroOfTime) - 1;
        var lifetime = SetHeroOfTime.Duration * (pieces * SetHeroOfTime.ModifierBaseDurationPct + 100) * 0.01f;
        // The lifetime is added so that a bonus to it doesn't shorten the pause: the full Cooldown
        // still lies between the end of one portal and the next.
        ActivateCooldownForPerk(hero, PerkType.SetHeroOfTime, SetHeroOfTime.Cooldown + lifetime);
        Binder.AreaEffectPool.GetObject(AreaEffectType.Portal).Initialize(hero, hero.Position + SetHeroOfTime.PositionOffset, new()
        {
            MaxLifetime = lifetime,
            DangerZoneRadius = SetHeroOfTime.Radius,
            CustomProperties = new PortalAreaEffect.CustomProperties
            {
                ProjectileNumber = SetHeroOfTime.ProjectileNumber,
                ProjectileSpeedMin = SetHeroOfTime.ProjectileSpeedMin,
                ProjectileSpeedMax = SetHeroOfTime.ProjectileSpeedMax,
                ProjectileGravityFactor = SetHeroOfTime.ProjectileGravityFactor,
                ProjectileDamage = hero.GetSkillDamage(SkillType.NONE) * (pieces * SetHeroOfTime.ModifierBaseDamagePct + 100) * 0.01,
                ElementType = ElementType.Void,
                ProjectileShootInterval = SetHeroOfTime.ProjectileShootInterval,
                ProjectileMaxLifetime = SetHeroOfTime.ProjectileMaxLifetime,
                Radius = SetHeroOfTime.Radius,
                PositionOffset = SetHeroOfTime.PositionOffset,
            },
        });
    }

    /// <summary>
    /// The perk's strength is a percentage of the hero's plain damage, so 250 deals 2.5 times as
    /// much. The one radius serves both the danger zone and the blast, and there is no knockback
    /// unless the caller asks for it.
    /// </summary>
    static void Explode(Character hero, Vector3 point, PerkType perk, ElementType element, float radius, float knockbackForce = 0) =>
        Binder.AreaEffectPool.GetObject(AreaEffectType.Explosion).Initialize(hero, point, new()
        {
            MaxLifetime = 1,
            DangerZoneRadius = radius,
            CustomProperties = new ExplosionAreaEffect.CustomProperties
            {
                Damage = hero.GetSkillDamage(SkillType.NONE) * hero.Strength(perk) * 0.01, ElementType = element, FromPerk = perk, KnockbackForce = knockbackForce, Radius = radius,
            },
        });
}
