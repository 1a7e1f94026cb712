using System.Runtime.InteropServices;

namespace Bench;

/// <summary>
/// A player who has learnt: he leaves what is marked on the ground, keeps his skills for crowds and for strong ones, and knows which does most.
/// He never runs from a fight: it was tried, and won him no more of them.
/// </summary>
sealed class SkilfulPlayer : Component
{
    /// <summary>In seconds: until he has seen a mark.</summary>
    const float Reaction = 0.25f;
    const float Margin = 0.6f, Berth = 2.1f, FarthestStep = 7, Step = 0.25f, Body = 0.5f, Sight = 10;

    /// <summary>A share of his mana that is too much to keep.</summary>
    const float Plenty = 0.8f;

    /// <summary>In seconds: a hero who stops must turn before he casts, and how long he holds a button.</summary>
    const float Turn = 0.12f, LongestHold = 2, HoldInDanger = 0.1f;
    const float Reach = 5.5f;
    const int Crowd = 3, KnownAfter = 2;

    static readonly Vector3[] s_ways = [.. Enumerable.Range(0, 16).Select(i => Vector3.Transform(Vector3.UnitZ, Rotations.Euler(0, i * 360f / 16, 0)))];

    /// <summary>Ground that somebody is about to strike.</summary>
    readonly record struct Mark(Character Caster, Danger Danger, float Seen, float End)
    {
        public bool Holds(Vector3 point) => Danger.Reaches(Caster, point, Margin);
    }

    readonly List<Mark> m_marks = [];
    readonly List<Character> m_hunters = [];
    readonly Dictionary<SkillType, (double Damage, int Casts)> m_deeds = [];
    float m_safeUntil, m_stoodSince, m_heldFor;

    /// <summary>Where he is steered; nowhere while he waits, and null while he fights by himself.</summary>
    Vector3? m_way;

    static Room Room => GameLogic.Binder.GameState.ActiveDungeon.ActiveRoom;

    protected override void OnEnable()
    {
        Hear(GameLogic.On.SkillActivated, OnSkillActivated);
        Hear(GameLogic.On.CharacterDealtDamage, OnDamage);
    }

    void OnSkillActivated(Character caster, SkillType skill, float buildupTime, SkillExecutionParameters with)
    {
        if (caster.IsMainHero) CollectionsMarshal.GetValueRefOrAddDefault(m_deeds, skill, out _).Casts++;
        if (SkillShow.FindThreat(caster, skill, buildupTime, with) is { } danger)
            m_marks.Add(new(caster, danger, Time.FixedNow + Reaction, Time.FixedNow + buildupTime + danger.Flight));
    }

    protected override void OnFixedStep()
    {
        m_marks.RemoveAll(mark => mark.End < Time.FixedNow || mark.Caster.IsDead);
        if (GameLogic.Binder.GameState.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION, PlayerCharacter: { IsDead: false } hero } run)
        {
            m_way = null;
            return;
        }
        ChooseWay(hero, run);
        Steer(hero);
    }

    void ChooseWay(Character hero, ActiveDungeon run)
    {
        m_hunters.Clear();
        Room.GetEnemyCharactersWithinRadius(hero.Position, Sight, lineOfSight: false, hero, m_hunters);
        // Beside a mark he waits: by himself he would run straight back into it.
        m_way = IsSeenInMark(hero.Position) ? FindWayOut(hero.Position)
            : m_marks.Exists(mark => mark.Seen <= Time.FixedNow && mark.Danger.Reaches(mark.Caster, hero.Position, Berth)) ? Vector3.Zero : null;
        if (m_way != null) m_stoodSince = Time.FixedNow;
        else if (CanCast(hero) && IsWorthSkill(hero) && FindSkill(hero, run) is not SkillType.NONE and var skill) hero.SkillQueuer.QueueSkillActivation(skill);
    }

    /// <summary>Of those that are ready, the one that does most; what he does not know yet he tries.</summary>
    SkillType FindSkill(Character hero, ActiveDungeon run)
    {
        var (best, most) = (SkillType.NONE, -1.0);
        for (var slot = ConfigSkills.Instance.MaxSkillSlotsCount - 1; slot >= 0; slot--)
        {
            if (hero.CharacterInstance.Skills.GetEquippedInstance(slot) is not { } skill || !HeadlessPlayer.IsReady(hero, skill.SkillType, run)) continue;
            if (WorthOf(skill.SkillType) is var worth && worth > most) (best, most) = (skill.SkillType, worth);
        }
        return best;
    }

    double WorthOf(SkillType skill) => m_deeds.GetValueOrDefault(skill) is { Casts: >= KnownAfter } deeds ? deeds.Damage / deeds.Casts : double.MaxValue;

    void OnDamage(Hit hit)
    {
        if (hit.Source is { IsMainHero: true } && m_deeds.TryGetValue(hit.From.SkillType, out var deeds))
            m_deeds[hit.From.SkillType] = deeds with { Damage = deeds.Damage + Math.Min(hit.Amount, hit.Target.GetMaxHp()) };
    }

    bool CanCast(Character hero) => Time.FixedNow - m_stoodSince >= Turn && hero.TargetCharacter != null && HeadlessPlayer.CanPress(hero);

    bool IsWorthSkill(Character hero)
    {
        var near = 0;
        foreach (var hunter in m_hunters)
            if (PhysicsUtil.DistBetween(hero, hunter) < Reach) near += hunter.IsChampion || hunter.IsElite ? Crowd : 1;
        return near >= Crowd || near > 0 && hero.CurrentManaNormalized > Plenty;
    }

    bool IsSeenInMark(Vector3 point)
    {
        if (!Room.IsPointInDangerZone(point, ConfigGameplay.MONSTER_TEAM, Margin)) m_safeUntil = Time.FixedNow;
        return Time.FixedNow - m_safeUntil >= Reaction || m_marks.Exists(mark => mark.Seen <= Time.FixedNow && mark.Holds(point));
    }

    bool IsMarked(Vector3 point) => Room.IsPointInDangerZone(point, ConfigGameplay.MONSTER_TEAM, Margin) || m_marks.Exists(mark => mark.Holds(point));

    static bool IsFree(Vector3 point) => PhysicsUtil.IsAboveGround(point + Vector3.UnitY) && !Physics.SphereOverlap(point, Body, Layers.ObstacleLayerMask);

    /// <summary>The shortest out of all marks, if there is one.</summary>
    Vector3? FindWayOut(Vector3 from)
    {
        var (best, least) = ((Vector3?)null, float.PositiveInfinity);
        foreach (var way in s_ways)
            for (var distance = Step; distance < FarthestStep && IsFree(from + way * distance); distance += Step)
            {
                if (IsMarked(from + way * distance)) continue;

                // He does not waver between two that are as good.
                if (distance - Step * Vector3.Dot(way, m_way ?? default) is var effort && effort < least) (best, least) = (way, effort);
                break;
            }
        return best;
    }

    /// <summary>As the joystick does it.</summary>
    void Steer(Character hero)
    {
        var isSteered = m_way != null;
        m_heldFor = hero.IsExecutingChannelingSkill ? m_heldFor + Time.FixedStep : 0;
        if (m_heldFor > (isSteered ? HoldInDanger : LongestHold)) CmdStopChannelingSkills.ExecuteStatic(hero);
        if (isSteered && !hero.ManualJoystickControllingActive && hero.IsAttacking) CmdStopAttack.ExecuteStatic(hero);
        hero.ManualJoystickControllingActive = isSteered;
        if (m_way is not { } way || hero.ExternallyControlled || hero.IsAttacking) return;

        CmdSetCharacterTarget.ExecuteStatic(hero, null!, default);
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(hero, way * hero.GetMovementSpeed(), way == default ? hero.Facing : way);
    }
}
