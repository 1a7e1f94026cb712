using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>What skills have in common that last for as long as their button is held.</summary>
static class Channeling
{
    /// <summary>Beams live a little longer than until the next tick renews them.</summary>
    public const float Grace = 0.1f;

    public static float TickInterval(SkillType skill) => ConfigSkills.GetDefaultSharedData(skill).ChannelingTickInterval;

    /// <summary>Until the button is let go. Those who have none stop by themselves.</summary>
    /// <param name="tick">False ends it.</param>
    public static IEnumerator Channel(Character c, SkillType skill, float longest, Func<bool> tick, Action? eachStep = null)
    {
        var (interval, sinceTick) = (TickInterval(skill), float.MaxValue);
        for (var elapsed = 0f; !c.SkillDeactivationFlags.Contains(skill) && (c.IsHero || elapsed < longest); elapsed += Time.FixedStep)
        {
            eachStep?.Invoke();
            sinceTick += Time.FixedStep;
            if (sinceTick >= interval)
            {
                if (!tick()) yield break;
                sinceTick = 0;
            }
            yield return Wait.FixedStep;
        }
    }

    public static void TurnTo(Character c, Character target)
    {
        var turn = MathUtil.Clamp01(Time.FixedStep * c.RotationSpeed);
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, c.Velocity, Vector3.Lerp(c.Facing, GroundDirection(c.Position, target.Position), turn));
    }

    public static void PayMana(Character c, SkillExecutionParameters ep, int mana)
    {
        ep.ManaCost += mana;
        CmdGainMana.ExecuteStatic(c, -mana, silent: false, PerkType.NONE);
    }

    /// <summary>What a drain costs from one tick to the next.</summary>
    public static int ManaPerTick(Character c, SkillType skill) => Dungeon.IsDebugDungeon ? 0 : (int)(TickInterval(skill) * c.GetSkillManaCostPerSecond(skill));

    /// <summary>A part of its health, for each tick of a drain.</summary>
    public static void Heal(Character c, float percentPerSecond, float seconds, bool silent) =>
        CmdGainHp.ExecuteStatic(c, c.GetMaxHp() * percentPerSecond * 0.01 * seconds, silent);

    /// <summary>A beam that comes out of its caster.</summary>
    public static Beam.BeamProperties FromMuzzle(Character c, BeamType type, float radius, float range)
    {
        var muzzle = ConfigGameplay.GetBeamSpawnHeightAndDistance(Dungeon, c);
        return new() { Type = type, RadiusBase = radius, SpawnHeight = muzzle.X, SpawnDistance = muzzle.Y, DefaultRange = range };
    }
}

/// <summary>The beams of one cast. They can go out by themselves, and then shine for somebody else.</summary>
sealed class HeldBeams(Func<Beam> light)
{
    readonly List<(Beam Beam, int Id)> m_beams = new(4);

    public Beam this[int index] => m_beams[index].Beam;

    /// <summary>Lights or puts out as many as are missing or too many.</summary>
    public void Keep(int count)
    {
        m_beams.RemoveAll(static held => held.Beam.Id != held.Id);
        for (; m_beams.Count > count; m_beams.RemoveAt(m_beams.Count - 1)) m_beams[^1].Beam.Destroy();
        while (m_beams.Count < count)
        {
            var beam = light();
            m_beams.Add((beam, beam.Id));
        }
    }

    /// <summary>How many died of them since it was asked last.</summary>
    public int TakeKills()
    {
        var kills = 0;
        foreach (var (beam, id) in m_beams)
        {
            if (beam.Id != id) continue;
            kills += beam.KillCounter;
            beam.KillCounter = 0;
        }
        return kills;
    }
}

/// <summary>Whom a cast holds. Between two ticks a body can go back to the pool, and come out of it as somebody else.</summary>
sealed class HeldTargets(Character c)
{
    readonly List<(Character Target, string Id)> m_targets = new(4);

    public int Count => m_targets.Count;
    public Character this[int index] => m_targets[index].Target;

    public void Add(Character target) => m_targets.Add((target, target.RuntimeId));
    public void Clear() => m_targets.Clear();

    public bool Contains(Character character)
    {
        foreach (var (target, _) in m_targets)
            if (target == character) return true;
        return false;
    }

    /// <summary>Lets go of who is gone or out of sight.</summary>
    public void Refresh()
    {
        for (var i = m_targets.Count - 1; i >= 0; i--)
            if (m_targets[i] is var (target, id) && (target.IsDead || target.RuntimeId != id || !PhysicsUtil.LineOfSightCharacterToCharacter(c, target))) m_targets.RemoveAt(i);
    }
}
