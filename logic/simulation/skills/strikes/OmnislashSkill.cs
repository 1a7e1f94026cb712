/*
 * Divides the skill's damage by its number of slashes and deals it out by jumping between enemies
 * or in a single dash. PreExecute and ExecuteRoutine branch on the same perk, so what the first
 * stores in ep, an enemy count or a movement, suits the form that follows. ExecuteDefault places
 * the caster beside one enemy after another and calls Slash. ExecuteDash gives Dash a callback
 * that hits each enemy it reaches once. Both forms share RollCrit and ApplyUpgradeBuffs.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Flits from enemy to enemy and strikes each time; with a rune, cuts through all in one dash. Nobody can touch the caster meanwhile.</summary>
[Skill(SkillType.Omnislash)]
public static class OmnislashSkill
{
    const float FirstWait = 0.01f, StandingDistance = 1.85f;

    /// <summary>
    /// Pets are tested first, so a pet that is also a champion gets the companion values.
    /// </summary>
    public static ConfigSkills.Omnislash GetConfig(Character c) =>
        c.IsPet ? ConfigSkills.Instance.OmnislashCompanion : c.IsChampion ? ConfigSkills.Instance.OmnislashBoss : ConfigSkills.Instance.OmnislashDefault;

    public static bool DashModificationEnabled(Character c) => c.Has(PerkType.SkillUpgradeOmnislashDash);

    /// <summary>
    /// Returns the damage of all slashes together, which callers divide by slashCount: 100 over 4
    /// basic slashes and 1 extra is 20 each.
    /// </summary>
    public static double CalculateTotalDamage(Character c, out int extraSlashes, out int slashCount)
    {
        extraSlashes = c.Strength(PerkType.SkillUpgradeOmnislashExtraCount);
        slashCount = GetConfig(c).SlashCount + extraSlashes;
        return SkillDamage(c, SkillType.Omnislash);
    }

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        if (!DashModificationEnabled(c))
        {
            ep.EnemiesAround = CurrentRoom.CountEnemyCharactersWithinRadius(c.Position, config.Radius, lineOfSight: false, c);
            // Only the jumping form needs an enemy nearby. The dash can be cast with nobody
            // around.
            ep.PreExecuteFailed = ep.EnemiesAround == 0;
            return;
        }
        (ep.MovementDir, ep.MovementForce) = (c.PhysicsBody.Tm.Forward, config.DashMovementForce);
        // The dash goes straight ahead unless the most threatening enemy in sight is close enough
        // to be aimed at.
        if (CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true) is { } enemy && PhysicsUtil.DistBetween(c, enemy) <= config.DashClosestEnemyDistanceThreshold)
            ep.MovementDir = PhysicsUtil.DirectionTo(c, enemy).ToXzVector3();
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) => DashModificationEnabled(c) ? ExecuteDash(c, ep) : ExecuteDefault(c, ep);

    static IEnumerator ExecuteDefault(Character c, SkillExecutionParameters ep)
    {
        yield return TimeUtil.WaitForFixedSeconds(FirstWait);

        var config = GetConfig(c);
        var damage = Math.Max(CalculateTotalDamage(c, out _, out var slashCount) / slashCount, 1);
        // The circle lies around the enemy closest to the caster, so it can take in enemies beyond
        // the circle that PreExecute counted. With no enemy it falls back to the caster's
        // position.
        var center = CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false)?.Position ?? c.Position;
        var enemies = CurrentRoom.GetEnemyCharactersWithinRadiusSortedByDistance(center, config.Radius, lineOfSight: false, c);
        var hits = new Dictionary<Character, int>();
        ep.EnemiesAround = enemies.Count;
        for (int i = 0, place = 0; i < slashCount; i++)
        {
            // Moves on before use, so with several enemies the nearest is not the first struck.
            // Three enemies are visited as 1, 2, 0, 1, while a single one stays at 0.
            place = place + 1 < enemies.Count ? place + 1 : 0;
            var enemy = enemies.Count > 0 ? enemies[place] : null;
            // An enemy that has died since the last pass uses up a slash, but no waiting time.
            if (enemy is { IsDead: true }) continue;
            Aim(c, enemy);
            if (enemy == null) yield break;

            AppearBeside(c, enemy);
            // Read before it is raised, so the first hit has the power 0 and deals full damage.
            var hitsBefore = hits.GetValueOrDefault(enemy);
            hits[enemy] = hitsBefore + 1;
            Slash(c, ep, enemy, damage * Math.Pow(config.SameTargetDamageMultiplier, hitsBefore), isFirst: hitsBefore == 0);
            if (enemy.IsDead)
            {
                // Taken out so that the remaining slashes go to the others. Once the list is
                // empty, the next pass ends the routine.
                enemies.Remove(enemy);
                Aim(c, null);
            }
            TellMidpoint(c, SkillType.Omnislash, ep, phase: 0);
            yield return TimeUtil.WaitForFixedSeconds(config.DelayBetweenSlashes);
        }
    }

    static void AppearBeside(Character c, Character enemy)
    {
        // A random direction on the ground, so repeated slashes come from different sides.
        var aside = PhysicsUtil.Direction(Vector3.Zero, new(Rand.Range(-1f, 1f), 0, Rand.Range(-1f, 1f)));
        // The nearest empty spot may lie nearer or farther than the standing distance, so the
        // caster turns to the enemy only after it has been placed.
        c.PhysicsBody.Tm.Position = CurrentRoom.CalculateNearestEmptySpot(enemy.Position.ToXzVector3() + aside * StandingDistance);
        Face(c, enemy.Position);
    }

    static void Slash(Character c, SkillExecutionParameters ep, Character enemy, double damage, bool isFirst)
    {
        var critted = RollCrit(c);
        if (critted) damage *= c.GetCriticalHitMultiplier();
        // Only the first slash on an enemy starts the perk effects, and it does so before the
        // damage is dealt.
        if (isFirst) ApplyUpgradeBuffs(c, enemy);
        Hit(c, enemy, damage, SourceOf(c, SkillType.Omnislash), ep, critted);

        // However hard the blow, it gives one point back.
        if (c.Strength(PerkType.SkillUpgradeOmnislashLifesteal) is > 0 and var lifesteal)
            CmdLifesteal.ExecuteStatic(c, Math.Min(Math.Round(damage * lifesteal), 1), silent: false, delay: 0);
    }

    /// <summary>
    /// The perk's strength serves as a chance from 0 to 1, so 0.25 succeeds about one time in four.
    /// Without the perk there are no critical hits here, whatever the caster's usual chance.
    /// </summary>
    static bool RollCrit(Character c) =>
        c.Has(PerkType.SkillUpgradeOmnislashCrit) && c.Strength(PerkType.SkillUpgradeOmnislashCrit) >= App.Binder.EngineRandom.Range(0f, 1f);

    public static void ApplyUpgradeBuffs(Character source, Character target)
    {
        const PerkType poison = PerkType.SkillUpgradeOmnislashPoison, frost = PerkType.SkillUpgradeOmnislashFrosty;
        // Poison gets one percent of the skill's damage per point of strength: damage of 200 gives
        // 2.
        if (source.Has(poison))
            StartPerkBuffs(source, target, poison, ConfigPerks.GetPerkConfig(poison).DurationSeconds, perStrength: source.GetSkillDamage(SkillType.Omnislash) * 0.01);
        // Frost has no duration of its own here but lasts as long as the caster's freezing does.
        if (source.Has(frost)) StartPerkBuffs(source, target, frost, source.GetAfflictedConditionDuration(CharacterConditionType.Frozen));
    }

    /// <summary>
    /// Has no yield itself, so the damage and the layer are set as soon as it is called, before the
    /// returned routine takes its first step.
    /// </summary>
    static IEnumerator ExecuteDash(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        // The factor comes after the minimum of 1, so a factor below 1 can bring the damage under
        // it.
        var damage = Math.Max(CalculateTotalDamage(c, out _, out var slashCount) / slashCount, 1) * config.DashDamagePct;
        // Lives through the whole dash, so an enemy that stays within reach over several calls is
        // hit only once.
        var struck = new HashSet<Character>();
        c.PhysicsBody.Object.Layer = Layers.IGNORE_CHARACTERS;
        return Dash(c, ep.MovementDir * ep.MovementForce, config.DashDragPerSecond, (_, speed) =>
        {
            var enemies = CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, config.DashHitRadius, lineOfSight: false, c);
            // Counts those within reach at this moment, including any struck before, and not the
            // total of the dash.
            ep.EnemiesAround = enemies.Count;
            foreach (var enemy in enemies)
            {
                if (!struck.Add(enemy)) continue;
                var critted = RollCrit(c);
                ApplyUpgradeBuffs(c, enemy);
                Hit(c, enemy, critted ? damage * c.GetCriticalHitMultiplier() : damage, SourceOf(c, SkillType.Omnislash), ep, critted);
                // The push follows the current speed, so enemies met after drag has slowed the
                // dash are thrown less far: 0.5 per unit gives 10 at speed 20 and 5 at speed 10.
                Push(c, enemy, config.DashPushForcePerVelocity * speed);
                TellMidpoint(c, SkillType.Omnislash, ep);
            }
            return false;
        });
    }
}
