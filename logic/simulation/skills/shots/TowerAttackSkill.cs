/*
 * Runs a tower's attack as a loop of three phases, arrows, beams and bombs, each a third of the
 * attack duration. The target is read anew for each phase, and the loop ends when there is none or
 * it has become friendly. A target out of range leaves a phase empty, but its time still passes.
 * Perks add arrows, and without their perks the beam and bomb phases do nothing.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Shooting;

namespace GameLogic;

/// <summary>How a tower fights for as long as it has a target: arrows, beams that leap from enemy to enemy, and bombs, in turn.</summary>
[Skill(SkillType.TowerAttack)]
public static partial class TowerAttackSkill
{
    const float ShareOfPhase = 0.333f;

    static ConfigSkills.TowerAttack ConfigOf(Character c) => Config<ConfigSkills.TowerAttack>(SkillType.TowerAttack, c);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // Read once, so a change during the fight does not reach arrows and bombs until the skill
        // runs again. SpawnBeam reads the values for its beams itself.
        var (range, damage, duration) = (c.GetAttackRange(), c.GetWeaponDamage(), c.GetAttackDuration());
        for (var phase = 0; c.TargetCharacter is { } target && !target.IsFriendlyTowards(c); phase = (phase + 1) % 3)
        {
            var isInRange = PhysicsUtil.DistBetween(c, target) < range;
            // The tower turns once per round, even towards a target out of range.
            if (phase == 0) Face(c, target.Position);
            if (isInRange)
                switch (phase)
                {
                    case 0: ShootArrows(c, target, damage); break;
                    case 1: HoldBeams(c, target, range, duration); break;
                    default: LobBomb(c, target, damage); break;
                }
            // Three waits make 0.999 of the attack duration, a little less than the 1.05 for which
            // HoldBeams renews a beam.
            yield return TimeUtil.WaitForFixedSeconds(duration * ShareOfPhase);
        }
        // Otherwise the beams would stay until their timers ran out.
        CurrentRoom.DestroyAllBeamsFromCharacter(c);
    }

    static void ShootArrows(Character c, Character target, double damage)
    {
        var count = 1 + c.Strength(PerkType.TowerAttackArrows);
        var arc = ConfigOf(c).ArrowArcDegrees;
        // For an arc of 40, two or three arrows stand 10 degrees apart, four 13.3 and five 10. A
        // single arrow needs no spacing, and is kept away from the division by zero.
        var spacing = count <= 1 ? 0 : count <= 3 ? arc / 4 : arc / (count - 1);
        var props = Usual(c.Template.RangedProjectileType, SkillType.TowerAttack);
        (props.ElementType, props.Damage) = (c.Template.Element, damage);
        if (c.Has(PerkType.TowerMarkArrows)) props.MarkedChancePct = ConfigPerks.GetPerkConfig(PerkType.TowerMarkArrows).ProcChance;

        var from = ConfigGameplay.GetProjectileSpawnpoint(Dungeon, c, target.Position);
        var ahead = PhysicsUtil.DirectionTo(c, target);
        // The integer division makes pairs: five arrows at a spacing of 10 go to 0, 10, -10, 20
        // and -20 degrees.
        for (var i = 0; i < count; i++)
        {
            // To the right and to the left in turn, ever farther out.
            var angle = (i + 1) / 2 * (i % 2 == 1 ? spacing : -spacing);
            Projectile.Throw(c, new ProjectilePath.Vector { SpawnWorlPt = from, Direction = Turn(ahead, angle) }, props);
        }
    }

    static void LobBomb(Character c, Character target, double damage)
    {
        if (!c.Has(PerkType.TowerAttackBombs)) return;

        var config = ConfigOf(c);
        var props = Usual(ProjectileType.BombStatic, SkillType.TowerAttack);
        (props.ElementType, props.Damage, props.Speed, props.StartSizeMultiplier) = (c.Template.Element, damage, config.BombSpeed, 1);
        // Set outright, since the properties from Usual start with the prototype's values.
        props.FriendlyFire = props.DamageIsRelativeToTargetMaxHp = props.RequireGroundTouch = props.IgnoreNonGroundContacts = false;
        props.ContactsWithGround = true;
        // The perk's strength counts as percent: a radius of 2 with strength 50 becomes 3.
        props.AreaEffectRadius = config.BombExplosionRadius * (1 + c.Strength(PerkType.TowerAttackBombs) * 0.01f);
        props.KnockbackForceOnHit = config.BombKnockbackForceOnHit;
        if (c.Has(PerkType.TowerStunBombs)) props.StunChancePct = ConfigPerks.GetPerkConfig(PerkType.TowerStunBombs).ProcChance;
        var from = ConfigGameplay.GetProjectileSpawnpoint(Dungeon, c, target.Position);
        // The height is the same for near and far targets, unlike in Lob, which scales it with the
        // distance.
        Projectile.Throw(c, new ProjectilePath.Curve { SpawnWorlPt = from, TargetWorldPt = target.Position, Height = config.BombCurveHeight }, props);
    }
}
