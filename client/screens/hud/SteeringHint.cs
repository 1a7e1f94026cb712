using System.Collections;

namespace View;

/// <summary>
/// While a blow is about to fall on the ground where a newcomer's hero stands, shows the keys that lead him away. Who has steered once needs it no more.
/// </summary>
sealed class SteeringHint : Component
{
    const float Size = 1.7f, Step = 66, Swell = 0.12f, SwellPace = 4.5f;

    /// <summary>In a slim window they stand above the skills, in a wide one beside them; and where they would cover the marked ground, below the call for the boss.</summary>
    const float AboveSkills = 445, AboveEdge = 80, BelowBar = 400, Berth = 2;

    RectTransform m_keys = null!;
    Image[] m_caps = [];

    internal static SteeringHint Make() => Ui.Part<SteeringHint>(static hint =>
    [
        hint.m_keys = Ui.Put(Ui.Make("Keys"), [.. hint.m_caps = Array.ConvertAll(VirtualJoystick.KeyNames, Ui.KeyCap)]),
    ]).Fill();

    /// <summary>A lesson points at something else, and a bubble explains it.</summary>
    static bool IsNeeded =>
        TutorialSystem.IsWanted && !VirtualJoystick.IsKnown && VirtualJoystick.CanSteer && !Binder.TutorialSystem.IsTeaching && Binder.MenuSystem.GetTopmostActiveMenu() == null;

    protected override void OnEnable()
    {
        m_keys.Object.ActiveSelf = false;
        Hear(On.SkillActivated, OnSkillActivated);
    }

    void OnSkillActivated(Character caster, SkillType skill, float buildupTime, SkillExecutionParameters with)
    {
        if (!IsNeeded || SkillShow.FindThreat(caster, skill, buildupTime, with) is not { } danger) return;

        var hero = GameLogic.Binder.GameState.ActiveDungeon.PlayerCharacter;
        if (!danger.Reaches(caster, hero.Position, margin: 0)) return;

        if (WindowShape.IsWide) StandAsOnKeyboard();
        else StandInRow(Align.Down, AboveSkills);
        if (VirtualJoystick.FloorAt(Canvas.Of(m_keys)!.ToScreen(m_keys.Middle), hero) is { } floor && danger.Reaches(caster, floor, Berth)) StandInRow(Align.Up, BelowBar);
        StopAllRoutines();
        StartRoutine(Show(caster, skill, buildupTime + danger.Flight));
    }

    void StandAsOnKeyboard()
    {
        m_keys.At(Align.Down, 0, AboveEdge);
        for (var i = 0; i < m_caps.Length; i++) m_caps[i].At(Align.Center, i == 0 ? 0 : Step * (i - 2), i == 0 ? Step : 0);
    }

    void StandInRow(Align edge, float distance)
    {
        m_keys.At(edge, 0, distance);
        for (var i = 0; i < m_caps.Length; i++) m_caps[i].At(Align.Center, Step * (i - 1.5f));
    }

    /// <summary>Until the blow falls, or whoever wanted to strike can't.</summary>
    IEnumerator Show(Character striker, SkillType skill, float seconds)
    {
        m_keys.Object.ActiveSelf = true;
        for (var time = 0f; time < seconds && IsNeeded && !VirtualJoystick.IsSteering && (time == 0 || striker is { IsDead: false } && striker.IsExecutingSkill(skill)); time += Time.Step)
        {
            m_keys.LocalScale = new(Size * (1 + Swell * MathF.Abs(MathF.Sin(time * SwellPace))));
            yield return null;
        }
        m_keys.Object.ActiveSelf = false;
    }
}
