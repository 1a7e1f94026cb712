using System.Runtime.InteropServices;

namespace Bench;

/// <summary>
/// A player who has learnt: he leaves what is marked on the ground, keeps his skills for crowds and for strong ones, and knows which does most. When he is
/// hurt he runs, back to where nobody follows and his wounds heal. Before a boss, where none heal, he fights on.
/// </summary>
sealed class SkilfulPlayer : Component
{
    /// <summary>In seconds: until he has seen a mark, and how long he keeps a direction.</summary>
    const float Reaction = 0.25f, Stride = 0.1f;
    const float Margin = 0.6f, FarthestStep = 7, Sight = 10, Crumb = 1.5f;
    const float Hurt = 0.6f, Healed = 0.9f;

    /// <summary>A share of his mana that is too much to keep.</summary>
    const float Plenty = 0.8f;

    /// <summary>In seconds: how long he runs although nothing heals, and fights before he runs again.</summary>
    const float Patience = 5, Bravery = 4;

    /// <summary>In seconds: a hero who stops must turn before he casts, and how long he holds a button.</summary>
    const float Turn = 0.12f, LongestHold = 2, HoldInDanger = 0.5f;
    const float Reach = 5.5f;
    const int Crowd = 3, KnownAfter = 2;

    /// <summary>A ring that follows who winds up.</summary>
    readonly record struct Mark(Character Caster, Danger Danger, float Seen, float End)
    {
        public bool Holds(Vector3 point) => Danger.Reaches(Caster, point, Margin);
    }

    readonly List<Mark> m_marks = [];
    readonly List<Character> m_hunters = [];

    /// <summary>The way he came, to run back.</summary>
    readonly List<Vector3> m_crumbs = [];
    readonly Dictionary<SkillType, (double Damage, int Casts)> m_deeds = [];
    readonly Foresight m_foresight;
    float m_strideEnd, m_safeUntil, m_stoodSince, m_heldFor, m_healedSince, m_braveUntil, m_lastHealth;
    bool m_flees, m_isSteered;
    Vector3 m_way;

    public SkilfulPlayer() => m_foresight = new(IsMarked);

    static Room Room => GameLogic.Binder.GameState.ActiveDungeon.ActiveRoom;

    protected override void OnEnable()
    {
        Hear(GameLogic.On.SkillActivated, OnSkillActivated);
        Hear(GameLogic.On.CharacterDealtDamage, OnDamage);
        Hear(Forget, GameLogic.On.GameplayLoadingStarted);
    }

    void Forget()
    {
        m_crumbs.Clear();
        m_foresight.Forget();
    }

    void OnSkillActivated(Character caster, SkillType skill, float buildupTime, SkillExecutionParameters with)
    {
        if (caster.IsMainHero) CollectionsMarshal.GetValueRefOrAddDefault(m_deeds, skill, out _).Casts++;
        if (!caster.IsInHeroTeam && buildupTime > 0 && SkillShow.Of(skill).Danger?.Invoke(new(caster, skill, with)) is { } danger)
            m_marks.Add(new(caster, danger, Time.FixedNow + Reaction, Time.FixedNow + buildupTime + danger.Flight));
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
        var skill = FindSkill(hero, run);
        var isWorthSkill = skill != SkillType.NONE && IsWorthSkill(hero);
        m_flees = !Room.BossEncounterTriggered && WantsToHeal(hero) && !isWorthSkill;
        m_way = IsSeenInMark(hero.Position) ? FindWayOut(hero.Position)
            : !m_flees || m_hunters.Count == 0 ? default
            : WayBack(hero.Position) ?? m_foresight.FindWay(hero, m_hunters, m_way);
        // In a hole he fights; where nobody follows he waits until he is healed.
        m_isSteered = m_way != default || m_flees && m_hunters.Count == 0;
        if (m_isSteered) m_stoodSince = Time.FixedNow;
        else if (isWorthSkill && CanCast(hero)) hero.SkillQueuer.QueueSkillActivation(skill);
        if (!m_flees && (m_crumbs.Count == 0 || Vector3.Distance(m_crumbs[^1], hero.Position) > Crumb)) m_crumbs.Add(hero.Position);
    }

    /// <summary>Where his wounds don't heal he has to fight again.</summary>
    bool WantsToHeal(Character hero)
    {
        var health = hero.CurrentHpNormalized;
        if (!m_flees || health > m_lastHealth) (m_healedSince, m_lastHealth) = (Time.FixedNow, health);
        if (Time.FixedNow - m_healedSince > Patience) m_braveUntil = Time.FixedNow + Bravery;
        return health < (m_flees ? Healed : Hurt) && Time.FixedNow >= m_braveUntil;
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

    Vector3? WayBack(Vector3 from)
    {
        while (m_crumbs.Count > 0 && Vector3.Distance(m_crumbs[^1], from) < 2) m_crumbs.RemoveAt(m_crumbs.Count - 1);
        return m_crumbs.Count > 0 ? PhysicsUtil.Direction(from, m_crumbs[^1] with { Y = from.Y }) : null;
    }

    /// <summary>The shortest out of all marks; none when there is none.</summary>
    Vector3 FindWayOut(Vector3 from)
    {
        var (best, least) = (default(Vector3), FarthestStep);
        foreach (var way in Foresight.Ways)
            for (var distance = 0.5f; distance < least && m_foresight.IsFree(from + way * distance); distance += 0.5f)
                if (!IsMarked(from + way * distance)) (best, least) = (way, distance);
        return best;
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
