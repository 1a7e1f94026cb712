namespace View;

/// <summary>Closes each hunt, however it ended: all damage counts.</summary>
public sealed class BossSurvivalClosedCeremony : CeremonyContent
{
    ActiveDungeon m_run = null!;
    Image m_boss = null!;
    IconWithText m_damage = null!, m_best = null!, m_total = null!, m_time = null!;

    public PrettyButton ContinueButton { get; private set; } = null!;
    public PrettyButton StatsButton { get; private set; } = null!;

    protected override string Script => nameof(FarmClosedCeremony);

    protected override void OnPreShow(object? parameter)
    {
        m_run = (ActiveDungeon)parameter!;
        var results = GameLogic.Binder.GameState.PlayerState.ServerControlledState?.Survival;
        m_boss.Sprite = m_run.Node.GetBossEncounter(m_run.ActiveDungeonSynced.Floor) is { } boss ? Sprites.Find(ConfigSurvival.GetBossSpriteId(boss.CharacterId)) : null;
        m_damage.Text2.Value = StringHelpers.MinimizeBigValue(m_run.Node.BossSurvivalDungeonParameters?.DamageDealt ?? 0);
        m_best.Text2.Value = StringHelpers.MinimizeBigValue(results?.BestScore?.HighestDamage ?? 0);
        m_total.Text2.Value = StringHelpers.MinimizeBigValue(results?.TotalScore?.HighestDamage ?? 0);
        m_time.Text2.Value = StringHelpers.SecondsToStringMinutesSeconds((int)MathF.Round(m_run.ActivePlaytimeSeconds));
        StatsButton.Object.ActiveSelf = App.Binder.DynamicConfig.KillSwitches.DungeonStatsScreenEnabled;
    }

    void OnStatsScreenClicked() =>
        MenuSystem.TransitionToMenu(MenuType.CustomPopupMenu3, MenuContentType.DungeonNodeStatsPopupContent, new DungeonNodeStatsPopupContent.InputParameters(m_run.Node.DungeonNodeStats ?? new()));

    [Template("Assets/Menu/BossSurvivalClosedCeremony")]
    static SceneObject Layout() => Ui.Screen<BossSurvivalClosedCeremony>(screen =>
    [
        Ui.Stack(Ui.Rays(Tone.Gold, 1500).Named("Rays"), Ui.Glow(Tone.Fire, 1100), (screen.m_boss = Ui.Icon(null, 520)).Named("Portal")).At(Align.Center, 0, 470),
        Ui.Title(Loca.SurvivorVictoryTitle.ToUpperLoca()).Golden().Sized(120).At(Align.Center, 0, 90).Named("Title"),
        Ui.Panel(
            screen.m_damage = Ui.Stat("sprite4_modifier_2swords", Loca.SurvivorVictoryBossDamage),
            screen.m_best = Ui.Stat("sprite_rumble_trophy", Loca.SurvivorVictoryBest),
            screen.m_total = Ui.Stat("icon_mini_skully_gold", Loca.SurvivorVictoryTotal),
            screen.m_time = Ui.Stat("icon_mini_time", Loca.CeremonyFarmCloseStatTimeTitle)).Width(980).At(Align.Center, 0, -240).Named("Values"),
        Ui.Row(24,
            screen.StatsButton = Ui.Button(Loca.StatsTitleShort.ToUpperLoca(), screen.OnStatsScreenClicked).Grow(),
            screen.ContinueButton = Ui.Button(Loca.UiPromptContinue.ToUpperLoca(), screen.OnContinueClicked, Tone.Gold).OnEnter().Grow()).Width(980).At(Align.Center, 0, -640).Named("Continue"),
    ]);
}
