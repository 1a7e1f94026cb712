/*
 * Makes a melee attack and then lobs two fireballs that leave fire on the ground. StrikeWith waits
 * for the moment of contact and calls Blow, which runs the attack, waits for it and spills.
 * SpawnAreaEffectProjectile builds each fireball together with the area effect it will spawn. With
 * no target at the start, or a lost or dead one at contact, nothing is spilled.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Shooting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>An attack that spills burning puddles in front.</summary>
[Skill(SkillType.Spillage)]
public static class SpillageSkill
{
    public static void PreExecute(Character c, SkillExecutionParameters ep) => ep.FuelCost = ConfigGameplay.GetSharedSkillConfig(SkillType.Spillage, c).FuelMin;

    /// <summary>
    /// The target passed to the blow is ignored, since the puddles follow the caster's facing.
    /// </summary>
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) => StrikeWith(SkillType.Spillage, c, ep, _ => Blow(c));

    static IEnumerator Blow(Character c)
    {
        yield return Attack(c, SkillType.Spillage);

        var config = Config<ConfigSkills.Spillage>(SkillType.Spillage, c);
        // The first puddle falls straight ahead at a fixed distance; the second varies in both
        // angle and distance.
        Spill(c.Facing * config.ProjectilePrimaryRange);
        // An arc of 60 gives a turn between -30 and 30.
        var halfArc = config.ProjectileSecondaryArc / 2;
        Spill(Turn(c.Facing, Rand.Range(-halfArc, halfArc)) * config.ProjectileSecondaryRange.GetRandom(App.Binder.EngineRandom));

        // Snapped to the grid, so a puddle can land slightly off the computed point.
        void Spill(Vector3 away) => SpawnAreaEffectProjectile(c, CurrentRoom.AdjustToNearestGridPoint(c.Position + away));
    }

    public static void SpawnAreaEffectProjectile(Character c, Vector3 targetWorldPt)
    {
        var config = Config<ConfigSkills.Spillage>(SkillType.Spillage, c);
        var props = Usual(ProjectileType.Fireball, SkillType.Spillage);
        props.Speed = config.ProjectileSpeed;
        // The fireball flies past whatever isn't ground and ends on touching it, which is where
        // the puddle belongs.
        props.DestroyAfterContact = props.RequireGroundTouch = props.ContactsWithGround = props.IgnoreNonGroundContacts = true;
        props.AreaEffectSpawnType = AreaEffectType.FireSpot;
        // DangerZoneRadius and the fire's own Radius come from the same setting and should stay
        // equal. The perk's strength is a percentage: 200 skill damage at strength 30 burns for 60
        // a second.
        props.AreaEffectSpawnProperties = new()
        {
            MaxLifetime = config.AreaEffectDurationSeconds,
            DangerZoneRadius = config.AreaEffectRadius,
            FromSkill = SkillType.Spillage,
            CustomProperties = new FireSpotAreaEffect.CustomProperties
            {
                DamagePerSecond = SkillDamage(c, SkillType.Spillage) * c.Strength(PerkType.Spillage) / 100,
                DebuffProcChancePerSecond = config.AreaEffectDebuffProcChancePerSecond,
                Radius = config.AreaEffectRadius,
            },
        };
        Lob(c, ConfigGameplay.GetProjectileSpawnpoint(Dungeon, c, targetWorldPt), targetWorldPt, config.ProjectileCurveHeight, props);
    }
}
