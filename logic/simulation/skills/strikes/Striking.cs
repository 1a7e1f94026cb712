using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>What skills of the body have in common: blows that take as long as an attack.</summary>
static class Striking
{
    /// <summary>A little farther than an attack reaches: the target may step back while the arm swings.</summary>
    public const float ExtraReach = 0.5f;

    public delegate void Blow(Character c, Character target);

    /// <summary>Seconds from the raised arm to the blow, and from there to the end of the attack.</summary>
    public static (float Contact, float Recovery) AttackTiming(Character c, float length = 1)
    {
        var duration = c.GetAttackDuration() * length;
        var contact = MathF.Max(duration * c.AttackContactTimeNormalized, 0);
        return (contact, MathF.Max(duration - contact, 0));
    }

    public static void FaceTarget(Character c)
    {
        if (c.TargetCharacter is { } target) Face(c, target.Position);
    }

    public static void FaceOrStand(Character c, Vector3? point)
    {
        if (point is { } there) Face(c, there);
        else Stand(c);
    }

    public static void FaceTargetOrStand(Character c) => FaceOrStand(c, c.TargetCharacter?.Position);

    /// <summary>One blow at the caster's target, if that is still in reach when it comes.</summary>
    public static IEnumerator StrikeTarget(Character c, Blow blow)
    {
        var (contact, rest) = AttackTiming(c);
        yield return TimeUtil.WaitForFixedSeconds(contact);
        if (c.TargetCharacter is { } target && Room.CharacterWithinAttackRange(c, target, ExtraReach)) blow(c, target);
        yield return TimeUtil.WaitForFixedSeconds(rest);
    }

    /// <summary>An ordinary attack at once, in the name of the skill. Wait for what it gives.</summary>
    public static Engine.Routine Attack(Character c, SkillType skill) =>
        c.TargetCharacter is { } target ? Binder.CommandProcessor.ExecuteCharacterSpecific(c, new CmdAttackMelee(c, target, skill)) : null;

    /// <summary>An attack with something added. Nothing comes of it when the target is gone by the time of the blow.</summary>
    public static IEnumerator StrikeWith(SkillType skill, Character c, SkillExecutionParameters ep, Func<Character, IEnumerator> blow)
    {
        if (c.TargetCharacter is not { } target) yield break;

        var (contact, rest) = AttackTiming(c);
        yield return TimeUtil.WaitForFixedSeconds(contact);
        if (c.TargetCharacter == null || target.IsDead) yield break;

        ep.TargetCharacter = target;
        TellMidpoint(c, skill, ep);
        yield return blow(target);
        yield return TimeUtil.WaitForFixedSeconds(rest);
    }

    /// <summary>Strengthens a character for no longer than it takes to strike.</summary>
    public static Buff Strengthen(Character c, BaseStatType stat, int percent)
    {
        var buff = new Buff { IsHidden = true, BaseStat1 = stat, Modifier = percent, DurationSeconds = 1 };
        Binder.BuffSystem.StartBuff(c, buff);
        return buff;
    }

    /// <summary>One buff for each thing that gives the perk.</summary>
    /// <param name="perStrength">By how much the strength of each counts.</param>
    public static void StartPerkBuffs(Character source, Character target, PerkType perk, float duration, double perStrength = 1)
    {
        var sources = ListPool<PerkSource>.Get();
        source.GetPerkSources(perk, sources);
        foreach (var from in sources)
            Binder.BuffSystem.StartOrRefreshBuffFromPerk(target, perk, duration, (int)(perStrength * from.PerkTotalModifier), from.AsBuffSource(), source);
        ListPool<PerkSource>.Return(sources);
    }

    public static void PushToy(Character c, Toy toy, float force) => AttackUtils.TryPush(toy, c.Position, force);
    public static void Push(Character c, Character target, float force) => AttackUtils.TryPush(target, c.Position, force, Dungeon);
}
