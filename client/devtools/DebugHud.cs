/*
 * Measures frames and damage and writes them in a corner of the screen. OnFrame adds up frames and
 * renews the text at each Interval, while OnDamageDealt sums the hits that DescribeFight turns
 * into totals and a rate. Make builds the one that Current points to, and the events heard from
 * OnEnable on also show and hide the panel of choices.
 */
namespace View;

/// <summary>
/// How long frames take, how much memory is in use and how often the device is asked to draw. In a fight also who hurts whom;
/// in the developers' own dungeon they choose whom they fight.
/// </summary>
sealed partial class DebugHud : Component
{
    const float Interval = 0.5f;

    Text m_text = null!;
    float m_time, m_longest, m_fightStart;
    int m_frames;
    double m_dealt, m_taken;

    public static DebugHud? Current { get; private set; }

    public static DebugHud Make(Transform parent)
    {
        DebugHud? hud = null;
        Ui.Show(() => [hud = Ui.Part<DebugHud>(hud =>
        [
            hud.m_text = Ui.Caption().Sized(28).Aligned(Align.LowerLeft).At(Align.LowerLeft, 16, 12).With(text => text.TakesPointer = false),
            hud.MakeChoices(),
        ]).Fill()], CanvasOrder.Waiting + 2, parent);
        // Built even when the counter is not wanted, so that it can be switched on later through
        // Current.
        hud!.Object.ActiveSelf = ConfigApp.CheatShowFpsCounter;
        return Current = hud;
    }

    protected override void OnDestroy() => Current = null;

    protected override void OnEnable()
    {
        Hear(On.CharacterDealtDamage, OnDamageDealt);
        Hear(ShowChoices, On.GameplayStarted);
        Hear(OnGameplayEnded, On.GameplayEnded);
        // A fight may have begun while this was disabled, and its GameplayStarted was then missed.
        ShowChoices();
    }

    protected override void OnFrame()
    {
        m_frames++;
        m_time += Time.RealStep;
        m_longest = MathF.Max(m_longest, Time.RealStep);
        // Averages over the interval, as single frames would flicker: 30 frames in 0.5 s give 16.7
        // ms and 60 fps. Time and frames start from zero after each text.
        if (m_time < Interval) return;

        var memory = Environment.WorkingSet >> 20;
        m_text.Value = $"{m_time * 1000 / m_frames:0.0} ms (longest {m_longest * 1000:0})  {m_frames / m_time:0} fps  {memory} MB  {Screen.DrawCalls} draw calls{DescribeFight()}";
        (m_time, m_longest, m_frames) = (0, 0, 0);
    }

    string DescribeFight()
    {
        if (GameLogic.Binder.GameState.ActiveDungeon is not { ActiveRoom: { } room, PlayerCharacter: { } hero }) return "";
        // At least one second, so that the first hits do not give a huge rate or a division by
        // zero.
        var seconds = Math.Max(Time.RealNow - m_fightStart, 1);
        return $"\n{room.CountEnemiesAlive(hero)} enemies  dealt {StringHelpers.MinimizeBigValue(m_dealt)}  taken {StringHelpers.MinimizeBigValue(m_taken)}  {StringHelpers.MinimizeBigValue(m_dealt / seconds)} / s";
    }

    void OnGameplayEnded()
    {
        ForgetDamage();
        m_choices.Object.ActiveSelf = false;
    }

    void ForgetDamage() => (m_dealt, m_taken) = (0, 0);

    void OnDamageDealt(Hit hit)
    {
        // The clock starts with the first hit after the sums were cleared, not with the fight, so
        // waiting does not lower the rate. Hits that count for neither sum leave it at 0, and the
        // next hit sets the start again.
        if (m_dealt + m_taken == 0) m_fightStart = Time.RealNow;
        // Dealt counts the hero's whole team, but taken only the main hero.
        if (hit is { Source.IsInHeroTeam: true, Target.IsInHeroTeam: false }) m_dealt += hit.Amount;
        if (hit.Target.IsMainHero) m_taken += hit.Amount;
    }
}
