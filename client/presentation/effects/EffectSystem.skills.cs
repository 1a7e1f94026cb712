/*
 * Shows what belongs to a cast: the glow and the danger marks while it builds up, then an effect
 * at each later stage. The events for built up, midpoint and executed all go through Show, which
 * takes the first row of SkillShow that fits, and Play turns that row into an effect at a spot or
 * on a character. Casts without a caster are passed over. PlaySwipe and PlayAlong are shared with
 * perks and area effects.
 */
using static GameLogic.EffectType;
using static View.EffectSpot;

namespace View;

// What a cast looks like beside the caster's own movement.
partial class EffectSystem
{
    /// <summary>
    /// Raised and RaisedHand are added to a position, while AboveGround also serves as a height in
    /// itself where Y is replaced.
    /// </summary>
    const float Raised = 0.75f, RaisedHand = 1.7f, AboveGround = 0.2f, RingLift = 0.25f;

    static readonly object s_red = RED_TELEGRAPH_COLOR, s_green = new Color(0, 1, 0);
    /// <summary>
    /// Boxed once here, as the effects take their parameter as an object.
    /// </summary>
    static readonly Dictionary<ElementType, object> s_elementColors = ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS.ToDictionary(row => row.Key, row => (object)(Color)row.Value.ColorGameplay);

    readonly List<BlowMark> m_blowMarks = [];

    /// <summary>
    /// Throws for an element without a colour row, which is why OnSkillActivated sorts out NONE
    /// beforehand.
    /// </summary>
    internal static object ColorOf(ElementType element) => s_elementColors[element];

    internal void OnSkillActivated(Character c, SkillType skillType, float buildupTime, SkillExecutionParameters executionParameters)
    {
        // A skill without buildup gives no time to warn, so it gets neither glow nor mark.
        if (c == null || buildupTime <= 0) return;

        var show = SkillShow.Of(skillType);
        if (!show.HidesBuildup)
        {
            var element = c.GetElement();
            PlayEffectFollow(
                c.PhysicsBody.Tm, Skill_Buildup, buildupTime, c.Template.TelegraphSize * (c.IsChampion ? 2 : 1), dynamicParams: element == ElementType.NONE ? null : ColorOf(element));
        }
        var cast = new Cast(c, skillType, executionParameters);
        // A skill without a danger, or one whose danger does not apply to this cast, ends here.
        if (show.Danger?.Invoke(cast) is not { } danger) return;

        // A ring lasts through the flight as well: 1 second of buildup and 0.5 of flight make 1.5.
        // An outline is given the buildup time alone.
        if (danger.Outline == null) Warn(c, danger, buildupTime + danger.Flight);
        else FindBlowMark().Announce(cast, danger.Outline, buildupTime);
    }

    /// <summary>
    /// Marks are used again once free and are not removed here, so the list grows to the largest
    /// number needed at one time.
    /// </summary>
    BlowMark FindBlowMark()
    {
        foreach (var mark in m_blowMarks)
            if (mark.IsFree) return mark;
        m_blowMarks.Add(new SceneObject("BlowMark", Transform).Add<BlowMark>());
        return m_blowMarks[^1];
    }

    void Warn(Character c, in Danger danger, float seconds)
    {
        var ring = PlayEffectFollow(c.PhysicsBody.Tm, Telegraph_Ring, seconds, danger.Radius, dynamicParams: s_red);
        (ring.FollowLift, ring.FollowPlace) = (RingLift, danger.Place);
        // Put there at once, because Follow would otherwise let the ring slide over from the
        // caster.
        if (danger.Place != null) ring.Tm.Position = danger.Place() + Vector3.UnitY * RingLift;
    }

    internal void OnSkillBuildupCompleted(Character c, SkillType skillType, SkillExecutionParameters executionParameters)
    {
        Show(Cue.BuiltUp, new(c, skillType, executionParameters));
        // Only healing bombs of the player's team get the green ring, so an enemy's shows none.
        if (skillType != SkillType.HealingBomb || c == null || GameLogic.Binder.GameState.ActiveDungeon?.PlayerCharacter is not { } player || c.Team != player.Team) return;

        HealingBombSkill.GetProjectileSpawnAndTargetWorldPos(c, executionParameters, out _, out var target);
        var bomb = ConfigGameplay.GetSkillConfig<ConfigSkills.HealingBomb>(skillType, c);
        PlayEffectStatic(target with { Y = AboveGround }, Telegraph_Ring, bomb.MoveDuration + 0.2f, startSizeMultiplier: bomb.AllyHealingRadius, dynamicParams: s_green);
    }

    internal void OnSkillExecutionMidpoint(Character c, SkillType skillType, SkillExecutionParameters executionParameters) => Show(Cue.Midpoint, new(c, skillType, executionParameters));
    internal void OnSkillExecuted(Character c, SkillType skillType, SkillExecutionParameters executionParameters) => Show(Cue.Executed, new(c, skillType, executionParameters));

    void Show(Cue cue, in Cast cast)
    {
        if (cast.Caster == null) return;

        // The first fitting row wins and the rest are skipped, so the order of a skill's rows
        // matters.
        foreach (var row in SkillShow.Of(cast.Skill).Effects)
        {
            if (!row.IsAt(cue, cast)) continue;

            Play(row, cast);
            return;
        }
    }

    void Play(SkillEffect row, in Cast cast)
    {
        var (caster, target) = (cast.Caster, cast.With.TargetCharacter);
        // What a row leaves out becomes size 1, no time limit and no parameter.
        var (size, seconds, parameter) = (row.Size?.Invoke(cast) ?? 1, row.Seconds?.Invoke(cast) ?? -1, row.Parameter?.Invoke(cast));
        var ahead = caster.Facing * (row.Ahead?.Invoke(cast) ?? 0);
        // A spot whose condition fails, such as Target without a target, plays nothing, but the
        // spark below is still sent.
        switch (row.Spot)
        {
            case Ground: At(caster.GetGroundLevelWorldPos() + ahead); break;
            case Feet: TurnAs(caster, At(caster.Position + ahead)); break;
            case Hands: TurnAs(caster, At(caster.Position + ahead + Vector3.UnitY * Raised)); break;
            case Caster: Follow(caster.PhysicsBody.Tm); break;
            case WithCaster when cast.View is { } view: Follow(view.Transform, turns: true); break;
            case Target when target != null: Follow(target.PhysicsBody.Tm); break;
            case AtTarget when target != null: At(target.Position); break;
            case Point: At(cast.With.TargetWorldPos.GetValueOrDefault()); break;
            case OnPoint: At(cast.With.TargetWorldPos.GetValueOrDefault() + Vector3.UnitY * AboveGround); break;
            case Sweep: PlaySwipe(caster); break;
            // Here ahead is the length of the line. Size, time and parameter of the row are not
            // used, nor are they for Sweep.
            case Line: PlayAlong(caster.GetGroundLevelWorldPos(), caster.GetGroundLevelWorldPos() + ahead, row.Effect); break;
        }

        // Aims at whom the caster has as target now, which need not be the target given with the
        // cast.
        if (row.Spark != NONE && caster.TargetCharacter is { } aim) Send(row.Spark, caster.Position + Vector3.UnitY * RaisedHand, aim.Position + Vector3.UnitY * Raised);

        PoolableParticleSystem At(Vector3 place) => PlayEffectStatic(place, row.Effect, seconds, startSizeMultiplier: size, dynamicParams: parameter);
        void Send(EffectType spark, Vector3 from, Vector3 to)
        {
            // A long way makes it longer, not thicker.
            var tm = PlayEffectStatic(from, spark, dynamicParams: parameter).Tm;
            (tm.Forward, tm.LocalScale) = (to - from, new(1, 1, Vector3.Distance(from, to)));
        }
        void Follow(Transform tm, bool turns = false) => PlayEffectFollow(tm, row.Effect, seconds, size, turns, parameter);
    }

    /// <summary>
    /// Prefers the rotation of the visible figure and takes that of the body when there is no view.
    /// </summary>
    static void TurnAs(Character character, PoolableParticleSystem effect) =>
        effect.Tm.Rotation = ViewOf(character)?.Transform.Rotation ?? character.PhysicsBody.Tm.Rotation;

    void PlaySwipe(Character c)
    {
        var body = c.PhysicsBody.Tm;
        var swipe = PlayEffectStatic(body.Position + body.Forward * 1.1f + body.Up * Raised, Skill_Swipe);
        swipe.Tm.Rotation = body.Rotation;
        swipe.SetMultipliedStartSize(ConfigGameplay.GetCharacterVisualScale(GameLogic.Binder.GameState.ActiveDungeon, c) * c.Template.TelegraphSize);
    }

    /// <summary>Spreads an effect over a line, as densely however long it is.</summary>
    void PlayAlong(Vector3 from, Vector3 to, EffectType type, float seconds = -1)
    {
        // A line of 10 gets its centre at 5, emission rate 1 and radius 5; one of 20 gets rate 2
        // and radius 10, so the density stays the same.
        var length = Vector3.Distance(from, to);
        var effect = PlayEffectStatic((from + to) / 2, type, seconds);
        // Two points that coincide give no direction, so the effect keeps the rotation it has.
        if (length > 1e-5f) effect.Tm.Forward = to - from;
        effect.SetMultipliedEmissionRate(length / 10, includeChildSystems: true);
        effect.SetShapeRadius(length / 2);
    }

    void OnSpecialPerkProcced(Character c, PerkType perkType, Vector3 worldPos, object payload)
    {
        switch (perkType)
        {
            case PerkType.AttackProcCleave: PlaySwipe(c); break;
            case PerkType.AttackProcPoison when c.IsHero: PlayEffectStatic(worldPos, PoisonHit1); break;
            case PerkType.HammerKnocker: PlayEffectStatic(worldPos, Skill_Knocker); break;
            case PerkType.SkillUpgradeTorchformPulse: PlayEffectFollow(c.PhysicsBody.Tm, Skill_TorchForm_UpgradePulse, startSizeMultiplier: TorchformSkill.GetConfig(c).PulseRadius); break;
            case PerkType.Blight: PlayEffectStatic(worldPos, JinxssonPoison); break;
            // Needs a view with both feet; if one is missing, neither foot gets a web.
            case PerkType.StickyFeet when ViewOf(c) is { FootLeftTm: { } left, FootRightTm: { } right }:
                PlayEffectFollow(left, WebFeet);
                PlayEffectFollow(right, WebFeet);
                break;
        }
    }
}
