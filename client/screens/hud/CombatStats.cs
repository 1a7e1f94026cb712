/*
 * Measures and shows the damage of the hero's team, split into hero, companions and others. Each
 * hit that is heard goes into a shared stats window as a data point of one of three types; fixed
 * steps move that window on, and every 2 real seconds its values are written to the four labels.
 */
namespace View;

/// <summary>The damage that the player's side does each second: the hero, his companions and all others.</summary>
public sealed class CombatStats : Component
{
    const float RefreshSeconds = 2;

    readonly RealtimeStatsWindow m_window = new(384, 20);
    float m_nextRefresh;
    Text m_total, m_hero, m_companions, m_others;

    /// <summary>
    /// Refreshes at once, or the old numbers would stand for up to 2 seconds more.
    /// </summary>
    public void Reset()
    {
        m_window.Reset();
        Refresh();
    }

    protected override void OnEnable() => Hear(On.CharacterDealtDamage, OnCharacterDealtDamage);

    /// <summary>Only fighting counts.</summary>
    protected override void OnFixedStep()
    {
        // Without a dungeon the state is null and the window's clock stands still too.
        if (GameLogic.Binder.GameState.ActiveDungeon?.CurrentGameplayState == GameplayState.ACTION) m_window.Tick(Time.FixedStep);
    }

    protected override void OnFrame()
    {
        if (Time.RealNow >= m_nextRefresh) Refresh();
    }

    internal static CombatStats Make() => Ui.Part<CombatStats>(stats =>
    [
        Ui.Card(Ui.Column(8,
            Line("icon_stat_attack", stats.m_total = Ui.Label().Golden()),
            Line("icon_mini_skully", stats.m_hero = Ui.Label()),
            Line("icon_mini_group", stats.m_companions = Ui.Label()),
            Line("icon_mini_power", stats.m_others = Ui.Label()))),
    ]);

    static LinearLayout Line(string icon, Text value) => Ui.Row(16, Ui.Icon(icon, 56), value.Width(180).Aligned(Align.Left));

    void Refresh()
    {
        m_nextRefresh = Time.RealNow + RefreshSeconds;
        var (hero, companions, others) = m_window.GetStats();
        // The total is summed before shortening, so it can differ slightly from the sum of the
        // numbers shown below it.
        m_total.Value = StringHelpers.MinimizeBigValue(hero + companions + others);
        m_hero.Value = StringHelpers.MinimizeBigValue(hero);
        m_companions.Value = StringHelpers.MinimizeBigValue(companions);
        m_others.Value = StringHelpers.MinimizeBigValue(others);
    }

    void OnCharacterDealtDamage(Hit hit)
    {
        // Hits without a source, or from outside the hero's team, are dropped.
        if (hit.Source is not { IsInHeroTeam: true } source) return;
        var isHero = source.IsMainHero || source.IsSupport || source.IsClone;
        // A is the hero with his supports and clones, B any other hero of the team, C the rest.
        // GetStats is read in the same order.
        m_window.AddDatapoint(hit.Amount, isHero ? RealtimeStatsWindow.DatapointType.A : source.IsHero ? RealtimeStatsWindow.DatapointType.B : RealtimeStatsWindow.DatapointType.C);
    }
}
