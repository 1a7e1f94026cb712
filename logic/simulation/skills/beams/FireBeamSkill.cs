/*
 * Channels one or more fire beams that gain strength with each tick. ExecuteRoutine makes one Fan
 * per cast and hands its Tick to Channel, which calls it in the first step and then once per tick
 * interval until it returns false or the channel ends. A tick refreshes the targets, takes mana,
 * updates the beams, pushes caster and target apart, and only then raises the strength. Targets
 * and beams are matched by index, and the first pair is the primary one.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Channeling;

namespace GameLogic;

/// <summary>A beam of fire that grows stronger and dearer. It throws caster and target apart.</summary>
[Skill(SkillType.FireBeam)]
public static class FireBeamSkill
{
    static ConfigSkills.FireBeam Config => ConfigSkills.Instance.FireBeamDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        Stand(c);
        // The delegate keeps the Fan, and with it the strength, alive for the whole cast.
        // DefaultDuration limits only casters that are not heroes.
        yield return Channel(c, SkillType.FireBeam, Config.DefaultDuration, new Fan(c, ep).Tick);
    }

    /// <summary>
    /// Channel ends without putting out any beam, so this has to.
    /// </summary>
    public static void Cleanup(Character c, SkillExecutionParameters ep) => CurrentRoom.DestroyAllBeamsFromCharacter(c);

    public static Beam GetBeam(Character c)
    {
        var props = FromMuzzle(c, Config.BeamType, Config.BeamRadius, Config.Range);
        (props.FromSkill, props.DamagePerHitBase, props.DamageTickInterval) = (SkillType.FireBeam, SkillDamage(c, SkillType.FireBeam), TickInterval(SkillType.FireBeam));
        return Beam.Cast(c, props);
    }

    /// <summary>The nearest one in sight that is not struck yet, and not too far from the direction of the caster's target.</summary>
    static Character? GetNextTargetCharacter(Character c, HeldTargets existing)
    {
        // The arc is spread to both sides: 60 degrees plus 30 from the perk allow 45 to each side.
        var halfArc = (Config.MultipleTargetsConeArcDegrees + c.Strength(PerkType.SkillUpgradeFireArc)) / 2;
        // Without a target there is no direction to measure from, and the zero vector lets enemies
        // on all sides pass.
        var ahead = c.TargetCharacter is { } target ? GroundDirection(c.Position, target.Position) : Vector3.Zero;
        var enemies = ListPool<Character>.Get();
        CurrentRoom.GetEnemyCharactersWithinRadiusSortedByDistance(c.Position, Config.Range, lineOfSight: true, c, enemies);
        Character next = null;
        for (var i = 0; i < enemies.Count && next == null; i++)
            if (!existing.Contains(enemies[i]) && IsWithinArc(ahead, GroundDirection(c.Position, enemies[i].Position), halfArc)) next = enemies[i];
        // The list goes back to the pool before the method returns, so nothing may hold on to it;
        // the chosen character is kept apart.
        ListPool<Character>.Return(enemies);
        return next;
    }

    /// <summary>
    /// The cap at 180 matters because the cosine rises again beyond it: a half arc of 200 would
    /// shut out enemies straight behind, though it should cover the full circle.
    /// </summary>
    static bool IsWithinArc(Vector3 ahead, Vector3 direction, float halfArc) =>
        ahead == Vector3.Zero || direction == Vector3.Zero || Vector3.Dot(ahead, direction) >= MathF.Cos(Math.Min(halfArc, 180) * MathF.PI / 180);

    /// <summary>The beams of one cast: one, or with the upgrade several.</summary>
    sealed class Fan(Character c, SkillExecutionParameters ep)
    {
        readonly HeldBeams m_beams = new(() => GetBeam(c));
        readonly HeldTargets m_targets = new(c);
        readonly int m_most = c.Has(PerkType.SkillUpgradeFireBeam) ? Config.UpgradeNumTargetsMax : 1;
        readonly float m_secondaryDamage = c.Strength(PerkType.SkillUpgradeFireBeam) * 0.01f;
        float m_strength;

        public bool Tick()
        {
            // Dead, reused or hidden targets go first, so that their places can be filled in the
            // same tick.
            m_targets.Refresh();
            while (m_targets.Count < m_most && GetNextTargetCharacter(c, m_targets) is { } next) m_targets.Add(next);
            if (c.TargetCharacter == null && m_targets.Count > 0) Aim(c, m_targets[0]);

            // Cost follows the strength before this tick's increase. Between 2 and 10 mana,
            // strength 0.5 gives 6; a cost multiplier of 1.25 makes it 7.5, cut to 7.
            PayMana(c, ep, (int)(MathUtil.Lerp(Config.ManaCostPerTick.Min, Config.ManaCostPerTick.Max, m_strength) * c.GetSkillCostMultiplier(SkillType.FireBeam)));
            Shine();
            ThrowApart();
            m_strength = MathUtil.Clamp01(m_strength + Config.StrengthIncreasePerTick);
            // Mana is tested after paying, so the tick that uses up the last of it still takes
            // full effect. Casters other than heroes go on without mana.
            return !c.IsHero || c.CurrentMana > 0;
        }

        void Shine()
        {
            // One beam shines even when nobody is struck; it then has no fixed target.
            var (count, damage) = (Math.Max(m_targets.Count, 1), Config.DamageMultiplierFactor.Sample(m_strength));
            m_beams.Keep(count);
            for (var i = 0; i < count; i++)
            {
                var beam = m_beams[i];
                beam.FixedTargetCharacter = i < m_targets.Count ? m_targets[i] : null;
                beam.AutoDestroyTimer = Beam.AUTO_DESTROY_CHECK_INTERVAL;
                (beam.DamagePerHitMultiplier, beam.RadiusMultiplier) = i == 0 ? (damage, 1) : (damage * m_secondaryDamage, Config.UpgradeSecondaryBeamRadiusMultiplier);
            }
        }

        /// <summary>The nearer, the harder, and the lighter of the two flies farther.</summary>
        void ThrowApart()
        {
            if (c.TargetCharacter is not { } target || !PhysicsUtil.LineOfSightCharacterToCharacter(c, target)) return;

            var (ahead, distance) = (GroundDirection(c.Position, target.Position), PhysicsUtil.DistBetween(c, target) / Config.Range);
            // At half the range the force is 1 - 0.25 = 0.75 of PushForce, and from the full range
            // on it is zero. Weight is the cube of the radius ratio: against a target twice as
            // wide it is 8, so the caster is thrown with 8 times the force and the target with an
            // eighth.
            var (force, weight) = (Config.PushForce * Math.Max(1 - distance * distance, 0), MathF.Pow(target.GetRadius() / c.GetRadius(), 3));
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, -ahead * force * weight, ahead);
            AttackUtils.TryPush(target, c.Position, force / weight, Dungeon);
        }
    }
}
