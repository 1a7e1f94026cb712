/*
 * Two teleports built from the same halves. Vanish picks a free spot, announces it and moves the
 * body there at once; Arrive then reports the arrival and waits. BlinkVanish puts an unseen pause
 * between them, so the character already stands at its destination while it is hidden. Arrive
 * needs the spot that Vanish returned, so the order is fixed.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Is elsewhere in no time.</summary>
[Skill(SkillType.Blink, Rank = 6)]
public static class BlinkSkill
{
    public static ConfigSkills.Blink GetConfig(Character c) => c.IsChampion ? ConfigSkills.Instance.BlinkBoss : ConfigSkills.Instance.BlinkDefault;

    public static bool IsWanted(DefaultChaseState chase) => chase.HasAllies;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        var spot = Vanish(c, ep, config.DefaultMovementDistance);
        yield return Arrive(c, spot, config.PostExecuteWaitTime);
    }

    /// <summary>Always as far, however near the point is that it aims at.</summary>
    internal static Vector3 Vanish(Character c, SkillExecutionParameters ep, float distance)
    {
        // The point gives only the direction. With a distance of 5 and a point 2 away, the spot
        // looked for lies 3 beyond that point. Without a point, the body's forward is used.
        var direction = ep.TargetWorldPos is { } point ? GroundDirection(c.Position, point) : c.PhysicsBody.Tm.Forward;
        // The result may lie off the line or at another distance, since an occupied spot is
        // swapped for the nearest empty one.
        var spot = CurrentRoom.CalculateNearestEmptySpot(c.Position + direction * distance);
        // Announced before the move, while the character's position is still the old one.
        Binder.EventBus.CharacterPreBlink(c, spot);
        // Must come before the position is set: afterwards the character stands on the spot, and
        // no direction towards it is left.
        Face(c, spot);
        c.PhysicsBody.Tm.Position = spot;
        return spot;
    }

    internal static IEnumerator Arrive(Character c, Vector3 spot, float waitAfter)
    {
        // The body has already moved; the arrival is announced one fixed step later.
        yield return Wait.FixedStep;
        Binder.EventBus.CharacterBlinked(c, spot);
        yield return TimeUtil.WaitForFixedSeconds(waitAfter);
    }
}

/// <summary>The same, and for a while it is nowhere.</summary>
[Skill(SkillType.BlinkVanish, Rank = 7)]
public static class BlinkVanishSkill
{
    /// <summary>
    /// The numbers travel as the midpoint's last argument, so listeners can tell the start of the
    /// hiding from its end.
    /// </summary>
    public enum Phase { None = 0, PreVanish = 1, PostVanish = 2 }

    public static ConfigSkills.BlinkVanish GetConfig(Character c)
    {
        var skills = ConfigSkills.Instance;
        // King is tested before champion, so a snake that is both gets the king's settings. Other
        // families get the default whatever their rank.
        return c.Family != CharacterFamily.Snake ? skills.BlinkVanishDefault
            : c.IsKing ? skills.BlinkVanishSnakeKing
            : c.IsChampion ? skills.BlinkVanishSnakeBoss
            : skills.BlinkVanishSnake;
    }

    /// <summary>Snakes vanish to gather themselves.</summary>
    public static bool IsWanted(DefaultChaseState chase) => chase.Kind != AiBehaviourType.Snake ? chase.HasAllies
        : chase.Character.Has(PerkType.RegroupBlink) && chase.Character.CurrentHp < chase.Character.GetMaxHp() * ConfigPerks.RegroupBlink.HealthPctThreshold * 0.01;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        var spot = BlinkSkill.Vanish(c, ep, config.DefaultMovementDistance);
        // One draw serves both as the test and as the length of the pause. Without a positive time
        // neither midpoint is told, and this acts like a plain blink.
        if (config.VanishTime.GetRandom(Rand) is > 0 and var seconds)
        {
            c.PhysicsBody.Object.Layer = Layers.INVISIBLE;
            TellMidpoint(c, SkillType.BlinkVanish, ep, (int)Phase.PreVanish);
            yield return TimeUtil.WaitForFixedSeconds(seconds);
            TellMidpoint(c, SkillType.BlinkVanish, ep, (int)Phase.PostVanish);
        }
        yield return BlinkSkill.Arrive(c, spot, config.PostExecuteWaitTime);
    }
}
