namespace View;

/// <summary>What a run was like in figures. A click explains each.</summary>
public sealed class DungeonNodeStatsPopupContent : MenuContent
{
    CellGrid<StatCell> m_stats;

    public sealed record InputParameters(DungeonNodeStats DungeonNodeStats);

    public static void Open(DungeonNodeStats stats) => OpenPopup<DungeonNodeStatsPopupContent>(new InputParameters(stats), PassingPopupMenu);

    protected override void OnPreShow(object? parameter)
    {
        var stats = ((InputParameters)parameter!).DungeonNodeStats;
        (DungeonNodeStatId Id, string Value)[] figures =
        [
            (DungeonNodeStatId.ActivePlayTime, StringHelpers.SecondsToStringMinutesSeconds(stats.activePlayTime)),
            (DungeonNodeStatId.HeroDamageDone, stats.HeroDamageDoneString), (DungeonNodeStatId.PetDamageDone, stats.PetDamageDoneString),
            (DungeonNodeStatId.SupportDamageDone, stats.SupportDamageDoneString), (DungeonNodeStatId.HpDamageTaken, stats.HPDamageTakenString),
            (DungeonNodeStatId.SpDamageTaken, stats.SPDamageTakenString), (DungeonNodeStatId.ManaUsed, stats.ManaUsedString),
            (DungeonNodeStatId.HealthRegenerated, stats.HealthRegeneratedString),
        ];
        m_stats.Show(figures, static (cell, figure) =>
        {
            var look = ConfigUi.DungeonNodeStatVisualConfigs[figure.Id];
            cell.Initialize(look.NameLoca, figure.Value ?? "0", "", look.DescriptionLoca);
        });
    }

    [Template("Assets/Menu/DungeonNodeStatsPopupContent")]
    static SceneObject Layout() => Ui.Screen<DungeonNodeStatsPopupContent>(screen =>
    [
        Ui.Popup(Loca.StatsTitleShort.ToUpperLoca(), screen.Close, screen.m_stats = Ui.Rows(12, StatCell.Make)),
    ]);
}
