/*
 * Channels a chain of beams that runs from the caster to a first enemy and on from each enemy to
 * the next. One Chain object holds the targets, beams and tick count of a cast; Channel calls its
 * CountKills in each step and, when an interval is over, its Tick after that. A tick chooses
 * targets, takes mana, heals the caster, updates the beams and slows the targets. The beams do the
 * damage by themselves, with the factors Tick gives them.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Channeling;

namespace GameLogic;

/// <summary>Draws life out of a whole chain of enemies. The more they have lost, the slower they get.</summary>
[Skill(SkillType.Lifedrain)]
public static class LifedrainSkill
{
    /// <summary>The number is shown for two ticks of three.</summary>
    const int QuietTick = 3;

    static ConfigSkills.Lifedrain Config => ConfigSkills.Instance.LifedrainDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        Stand(c);
        var chain = new Chain(c, ep);
        // Kills are collected before the tick of the same step, because Keep forgets beams that
        // have gone out and their counts with them.
        yield return Channel(c, SkillType.Lifedrain, Config.DefaultDuration, chain.Tick, chain.CountKills);
    }

    /// <summary>
    /// The channel leaves its beams burning when it ends; they are put out here.
    /// </summary>
    public static void Cleanup(Character c, SkillExecutionParameters ep) => CurrentRoom.DestroyAllBeamsFromCharacter(c);

    sealed class Chain(Character c, SkillExecutionParameters ep)
    {
        readonly HeldBeams m_beams = new(() => Light(c));
        readonly HeldTargets m_targets = new(c);
        /// <summary>
        /// Worked out once, so a change of cost during the cast has no effect on it.
        /// </summary>
        readonly int m_manaPerTick = ManaPerTick(c, SkillType.Lifedrain);
        readonly float m_interval = TickInterval(SkillType.Lifedrain);
        int m_ticks;

        /// <summary>A beam ends with its target, before the next tick: it is asked in each step.</summary>
        public void CountKills() => ep.KillCount += m_beams.TakeKills();

        public bool Tick()
        {
            ChooseTargets();
            if (m_targets.Count > 0)
            {
                Aim(c, m_targets[0]);
                TurnTo(c, m_targets[0]);
            }
            PayMana(c, ep, m_manaPerTick);
            // No healing at full health, while bleeding or under the overtime penalty. The same
            // answer also sets the damage: whenever healing is barred, DamageFactorOnFullHealth
            // applies, not only at full health.
            var heals = c.CurrentHpNormalized != 1 && !c.Bleeding.IsActive && c.CountBuffsWithId(BuffId.OvertimePenalty) == 0;
            // Ticks count from 0, so 0, 3 and 6 are silent. Without a target there is no healing,
            // yet mana has been paid.
            if (heals && m_targets.Count > 0) Heal(c, Config.HealthRegenPctPerSecond, m_interval, silent: m_ticks % QuietTick == 0);
            Shine(heals ? 1 : Config.DamageFactorOnFullHealth);
            for (var i = 0; i < m_targets.Count; i++) Slow(m_targets[i]);
            m_ticks++;
            return !c.IsHero || c.CurrentMana > 0 || c.CanOveruseMana(Dungeon);
        }

        void ChooseTargets()
        {
            // The chain is dropped at regular ticks even if all its targets are still valid, so it
            // can start from a nearer enemy. In between, Refresh only removes those who are gone
            // and the free places are filled at the end.
            if (m_ticks % Config.ForceRetargetTickCount == 0) m_targets.Clear();
            m_targets.Refresh();
            while (m_targets.Count < Config.TargetCountMax && NextTarget() is { } next) m_targets.Add(next);
        }

        Character? NextTarget()
        {
            // The first link is the enemy closest to the caster. Later ones are drawn at random
            // from those near the last link, so the chain can reach beyond PrimaryTargetRange.
            if (m_targets.Count == 0) return CurrentRoom.GetClosestEnemyCharacterWithinRadius(c.Position, Config.PrimaryTargetRange, lineOfSight: true, c);

            var near = ListPool<Character>.Get();
            CurrentRoom.GetEnemyCharactersWithinRadius(m_targets[^1].Position, Config.SecondaryTargetRange, lineOfSight: true, c, near);
            // Runs backwards because removing an entry moves those behind it. Without the Contains
            // test the chain could turn back on itself.
            for (var i = near.Count - 1; i >= 0; i--)
                if (!near[i].CanBeAttacked || m_targets.Contains(near[i])) near.RemoveAt(i);
            var next = near.Count > 0 ? near[Rand.Range(0, near.Count)] : null;
            ListPool<Character>.Return(near);
            return next;
        }

        void Shine(float damage)
        {
            var count = Math.Max(m_targets.Count, 1);
            m_beams.Keep(count);
            for (var i = 0; i < count; i++)
            {
                var beam = m_beams[i];
                (beam.DamagePerHitMultiplier, beam.AutoDestroyTimer) = (Config.DamageFactorsPerConnection[i] * damage, m_interval + Grace);
                // Set anew in each tick, because a lost link moves the later targets up: if the
                // second of three goes, the third is then reached from the first.
                beam.IntermediateSourceCharacter = i > 0 ? m_targets[i - 1] : null;
                beam.FixedTargetCharacter = i < m_targets.Count ? m_targets[i] : null;
            }
        }

        /// <summary>As much as it had lost when the drain began.</summary>
        void Slow(Character target)
        {
            // The buff is found again by its source, the Config object. Only its duration is
            // renewed, so the slowdown stays as first measured until the buff runs out.
            if (Binder.BuffSystem.GetBuffFromSource(target, Config) is { } buff)
            {
                Binder.BuffSystem.RefreshBuffDuration(buff, m_interval);
                return;
            }
            // A target at a quarter of its health has lost 75; with a modifier of 50 that is 37.5,
            // cut to 37 and applied as -37. An unhurt target gets 0.
            var missing = (int)((1 - target.CurrentHpNormalized) * 100);
            Binder.BuffSystem.StartBuff(target, new()
            {
                AfflictsCondition = CharacterConditionType.Slowed, BaseStat1 = BaseStatType.AttacksPerSecond, BaseStat2 = BaseStatType.MovementSpeed,
                Modifier = -(int)(missing * Config.MissingHealthPctSlowModifier * 0.01f), Source = new() { Object = Config }, SourceCharacter = c, DurationSeconds = m_interval,
            });
        }
    }

    /// <summary>
    /// Skill damage is scaled to one tick: 30 at an interval of 0.25 makes 7.5. At least 1 is
    /// dealt, so 2 gives 1 and not 0.5.
    /// </summary>
    static Beam Light(Character c)
    {
        var props = FromMuzzle(c, Config.BeamType, Config.BeamRadius, Config.PrimaryTargetRange);
        var interval = TickInterval(SkillType.Lifedrain);
        (props.FromSkill, props.DamagePerHitBase, props.DamageTickInterval) = (SkillType.Lifedrain, Math.Max(c.GetSkillDamage(SkillType.Lifedrain) * interval, 1), interval);
        return Beam.Cast(c, props);
    }
}
