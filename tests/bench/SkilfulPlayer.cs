namespace Bench;

/// <summary>
/// A player who has learnt: he leaves what is marked on the ground, and keeps his skills for crowds and for strong ones. When he is
/// hurt he runs, back to where nobody follows and his wounds heal, or before a boss until a skill is ready.
/// </summary>
sealed class SkilfulPlayer : Component
{
    /// <summary>In seconds: until he has seen a mark, and how long he keeps a direction.</summary>
    const float Reaction = 0.25f, Stride = 0.1f;
    const float Margin = 0.6f, FarthestStep = 7, Sight = 10, Ahead = 2.5f, Crumb = 1.5f;
    const float Hurt = 0.6f, Healed = 0.9f, HurtByBoss = 0.85f;

    /// <summary>In seconds: a hero who stops must turn before he casts, and how long he holds a button.</summary>
    const float Turn = 0.12f, LongestHold = 2, HoldInDanger = 0.5f;
    const float Reach = 5.5f;
    const int Crowd = 3;
    const int Ways = 16;

    /// <summary>A ring that follows who winds up.</summary>
    readonly record struct Mark(Character Caster, float Radius, float Seen, float End)
    {
        public bool Holds(Vector3 point) => Vector3.Distance(Caster.Position, point) < Radius + Margin;
    }

    readonly List<Mark> m_marks = [];
    readonly List<Character> m_hunters = [];

    /// <summary>The way he came, to run back.</summary>
    readonly List<Vector3> m_crumbs = [];
    float m_strideEnd, m_safeUntil, m_stoodSince, m_heldFor;
    bool m_flees, m_isSteered;
    Vector3 m_way;

    static Room Room => GameLogic.Binder.GameState.ActiveDungeon.ActiveRoom;

    protected override void OnEnable()
    {
        Hear(GameLogic.On.SkillActivated, OnSkillActivated);
        Hear(m_crumbs.Clear, GameLogic.On.GameplayLoadingStarted);
    }

    void OnSkillActivated(Character caster, SkillType skill, float buildupTime, SkillExecutionParameters with)
    {
        if (!caster.IsInHeroTeam && buildupTime > 0 && SkillShow.Of(skill).Danger is { } danger)
            m_marks.Add(new(caster, danger(new(caster, skill, with)), Time.FixedNow + Reaction, Time.FixedNow + buildupTime));
    }

    protected override void OnFixedStep()
    {
        m_marks.RemoveAll(mark => mark.End < Time.FixedNow || mark.Caster.IsDead);
        if (GameLogic.Binder.GameState.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION, PlayerCharacter: { IsDead: false } hero } run)
        {
            m_isSteered = false;
            return;
        }
        if (Time.FixedNow >= m_strideEnd) ChooseWay(hero, run);
        Steer(hero);
    }

    void ChooseWay(Character hero, ActiveDungeon run)
    {
        m_strideEnd = Time.FixedNow + Stride;
        m_hunters.Clear();
        Room.GetEnemyCharactersWithinRadius(hero.Position, Sight, lineOfSight: false, hero, m_hunters);
        var (skill, isBossFight) = (FindSkill(hero, run), Room.BossEncounterTriggered);
        m_flees = isBossFight ? m_hunters.Count > 0 && skill == SkillType.NONE && hero.CurrentHpNormalized < HurtByBoss : hero.CurrentHpNormalized < (m_flees ? Healed : Hurt);
        var leavesMark = IsSeenInMark(hero.Position);
        m_isSteered = leavesMark || m_flees;
        m_way = leavesMark ? FindWay(hero.Position, WayOut)
            : !m_flees || m_hunters.Count == 0 ? default
            : isBossFight ? FindWay(hero.Position, WayAhead) : WayBack(hero.Position);
        if (m_isSteered) m_stoodSince = Time.FixedNow;
        else if (skill != SkillType.NONE && CanCast(hero) && IsWorthSkill(hero)) hero.SkillQueuer.QueueSkillActivation(skill);
        if (!m_flees && (m_crumbs.Count == 0 || Vector3.Distance(m_crumbs[^1], hero.Position) > Crumb)) m_crumbs.Add(hero.Position);
    }

    /// <summary>The strongest that is ready.</summary>
    static SkillType FindSkill(Character hero, ActiveDungeon run)
    {
        for (var slot = ConfigSkills.Instance.MaxSkillSlotsCount - 1; slot >= 0; slot--)
            if (hero.CharacterInstance.Skills.GetEquippedInstance(slot) is { } skill && hero.IsSkillUsable(skill.SkillType, run)) return skill.SkillType;
        return SkillType.NONE;
    }

    bool CanCast(Character hero) => Time.FixedNow - m_stoodSince >= Turn && hero.TargetCharacter != null && HeadlessPlayer.CanPress(hero);

    bool IsWorthSkill(Character hero)
    {
        var near = 0;
        foreach (var hunter in m_hunters)
            if (PhysicsUtil.DistBetween(hero, hunter) < Reach) near += hunter.IsChampion || hunter.IsElite ? Crowd : 1;
        return near >= Crowd;
    }

    bool IsSeenInMark(Vector3 point)
    {
        if (!Room.IsPointInDangerZone(point, ConfigGameplay.MONSTER_TEAM, Margin)) m_safeUntil = Time.FixedNow;
        return Time.FixedNow - m_safeUntil >= Reaction || m_marks.Exists(mark => mark.Seen <= Time.FixedNow && mark.Holds(point));
    }

    bool IsMarked(Vector3 point) => Room.IsPointInDangerZone(point, ConfigGameplay.MONSTER_TEAM, Margin) || m_marks.Exists(mark => mark.Holds(point));

    Vector3 WayBack(Vector3 from)
    {
        while (m_crumbs.Count > 0 && Vector3.Distance(m_crumbs[^1], from) < 2) m_crumbs.RemoveAt(m_crumbs.Count - 1);
        return m_crumbs.Count > 0 ? PhysicsUtil.Direction(from, m_crumbs[^1] with { Y = from.Y }) : FindWay(from, WayAhead);
    }

    /// <summary>The best of all directions, none when there is no good one.</summary>
    static Vector3 FindWay(Vector3 from, Func<Vector3, Vector3, float> worth)
    {
        var (best, most) = (default(Vector3), 0f);
        for (var i = 0; i < Ways; i++)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Rotations.Euler(0, i * 360f / Ways, 0));
            if (worth(from, way) is var value && value > most) (best, most) = (way, value);
        }
        return best;
    }

    /// <summary>The sooner it leads out of all marks, the better.</summary>
    float WayOut(Vector3 from, Vector3 way)
    {
        for (var distance = 0.5f; distance <= FarthestStep && IsFree(from, way, distance); distance += 0.5f)
            if (!IsMarked(from + way * distance)) return 1 / distance;
        return 0;
    }

    /// <summary>The farther from all who hunt him after two steps, the better: one step alone ends in a corner.</summary>
    float WayAhead(Vector3 from, Vector3 way)
    {
        if (!IsOpen(from, way)) return 0;

        var (next, best) = (from + way * Ahead, 0f);
        for (var turn = -90; turn <= 90; turn += 30)
            if (Vector3.Transform(way, Rotations.Euler(0, turn, 0)) is var then && IsOpen(next, then)) best = MathF.Max(best, NearestHunter(next + then * Ahead));
        return best + MathF.Min(NearestHunter(next), Ahead) + 0.5f * Vector3.Dot(way, m_way);
    }

    bool IsOpen(Vector3 from, Vector3 way) => IsFree(from, way, Ahead / 2) && IsFree(from, way, Ahead) && !IsMarked(from + way * Ahead);

    float NearestHunter(Vector3 point)
    {
        var least = Sight;
        foreach (var hunter in m_hunters) least = MathF.Min(least, Vector3.Distance(point, hunter.Position));
        return least;
    }

    static bool IsFree(Vector3 from, Vector3 way, float distance)
    {
        var point = from + way * distance;
        return PhysicsUtil.IsAboveGround(point + Vector3.UnitY) && !Physics.SphereOverlap(point, 0.4f, Layers.ObstacleLayerMask);
    }

    /// <summary>As the joystick does it.</summary>
    void Steer(Character hero)
    {
        m_heldFor = hero.IsExecutingChannelingSkill ? m_heldFor + Time.FixedStep : 0;
        if (m_heldFor > (m_isSteered ? HoldInDanger : LongestHold)) CmdStopChannelingSkills.ExecuteStatic(hero);
        if (m_isSteered && !hero.ManualJoystickControllingActive && hero.IsAttacking) CmdStopAttack.ExecuteStatic(hero);
        hero.ManualJoystickControllingActive = m_isSteered;
        if (!m_isSteered || hero.ExternallyControlled || hero.IsAttacking) return;

        CmdSetCharacterTarget.ExecuteStatic(hero, null!, default);
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(hero, m_way * hero.GetMovementSpeed(), m_way == default ? hero.Facing : m_way);
    }
}
