using System.Collections;
using SkiaSharp;

namespace View;

/// <summary>
/// While a blow is about to fall on the ground where a newcomer's hero stands, shows the keys that lead him away, and the mouse held down. Who has steered once needs it no more.
/// </summary>
sealed class SteeringHint : Component
{
    const float Size = 1.7f, Step = 66, MouseSize = 84, Swell = 0.12f, SwellPace = 4.5f;

    /// <summary>
    /// In a slim window they stand above the skills, in a wide one beside them; and where they would cover the marked ground, below the call for the boss,
    /// in a slim window beside what strengthens the hero.
    /// </summary>
    const float AboveSkills = 445, AboveEdge = 80, BelowBar = 400, BelowCall = 560, BesideBuffs = 240, Berth = 2;

    static readonly Sprite s_mouse = new("held mouse", new(96), DrawMouse);

    RectTransform m_keys = null!;
    Image m_mouse = null!;
    Image[] m_caps = [];

    internal static SteeringHint Make() => Ui.Part<SteeringHint>(static hint =>
    [
        hint.m_keys = Ui.Put(Ui.Make("Keys"), [hint.m_mouse = Ui.Image(s_mouse, MouseSize), .. hint.m_caps = Array.ConvertAll(VirtualJoystick.KeyNames, Ui.KeyCap)]),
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

        if (WindowShape.IsWide) StandAsOnKeyboard(Align.Down, 0, AboveEdge);
        else StandInRow(Align.Down, AboveSkills);
        if (VirtualJoystick.FloorAt(Canvas.Of(m_keys)!.ToScreen(m_keys.Middle), hero) is { } floor && danger.Reaches(caster, floor, Berth))
        {
            if (WindowShape.IsWide) StandInRow(Align.Up, BelowBar);
            else StandAsOnKeyboard(Align.Up, BesideBuffs, BelowCall);
        }
        StopAllRoutines();
        StartRoutine(Show(caster, skill, buildupTime + danger.Flight));
    }

    void StandAsOnKeyboard(Align edge, float aside, float distance)
    {
        m_keys.At(edge, aside, distance);
        for (var i = 0; i < m_caps.Length; i++) m_caps[i].At(Align.Center, i == 0 ? 0 : Step * (i - 2), i == 0 ? Step : 0);
        m_mouse.At(Align.Center, Step * 2.3f, Step / 2);
    }

    void StandInRow(Align edge, float distance)
    {
        m_keys.At(edge, 0, distance);
        for (var i = 0; i < m_caps.Length; i++) m_caps[i].At(Align.Center, Step * (i - 2));
        m_mouse.At(Align.Center, Step * 2.2f);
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

    static void DrawMouse(SKCanvas canvas)
    {
        using var body = new SKPaint { IsAntialias = true, Color = new(0xe8, 0xf0, 0xff) };
        using var pressed = new SKPaint { IsAntialias = true, Color = new(0xff, 0xc4, 0x3a) };
        using var outline = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5, Color = new(0x1a, 0x12, 0x30) };
        using var shape = new SKRoundRect(new(20, 5, 76, 91), 28);
        canvas.DrawRoundRect(shape, body);
        canvas.Save();
        canvas.ClipRoundRect(shape, antialias: true);
        canvas.DrawRect(20, 5, 28, 36, pressed);
        canvas.DrawLine(48, 5, 48, 41, outline);
        canvas.DrawLine(20, 41, 76, 41, outline);
        canvas.Restore();
        canvas.DrawRoundRect(shape, outline);
    }
}
