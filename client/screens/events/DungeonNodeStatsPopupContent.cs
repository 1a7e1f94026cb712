/*
 * Sorts the figures of a run into titled groups and shows a cell for each group. Open wraps the
 * stats as the popup's parameter, OnPreShow builds the groups from them, and Figure adds the name
 * and description that belong to an id. The grid m_stats makes its cells with StatGroupCell.Make.
 */
namespace View;

/// <summary>What a run was like in figures. A click explains each.</summary>
public sealed class DungeonNodeStatsPopupContent : MenuContent
{
    CellGrid<StatGroupCell> m_stats;

    public sealed record InputParameters(DungeonNodeStats DungeonNodeStats);

    public static void Open(DungeonNodeStats stats) => OpenPopup<DungeonNodeStatsPopupContent>(new InputParameters(stats), PassingPopupMenu);

    protected override void OnPreShow(object? parameter)
    {
        var stats = ((InputParameters)parameter!).DungeonNodeStats;
        // Play time comes as seconds and is formatted here, while the other figures arrive as
        // finished strings. A new figure needs an id that has an entry in
        // ConfigUi.DungeonNodeStatVisualConfigs.
        StatGroup[] groups =
        [
            new(Loca.StatGroupUtilityTitle, Figure(DungeonNodeStatId.ActivePlayTime, StringHelpers.SecondsToStringMinutesSeconds(stats.activePlayTime))),
            new(Loca.StatGroupWeaponTitle,
                Figure(DungeonNodeStatId.HeroDamageDone, stats.HeroDamageDoneString),
                Figure(DungeonNodeStatId.PetDamageDone, stats.PetDamageDoneString),
                Figure(DungeonNodeStatId.SupportDamageDone, stats.SupportDamageDoneString)),
            new(Loca.StatGroupDefenseTitle,
                Figure(DungeonNodeStatId.HpDamageTaken, stats.HPDamageTakenString),
                Figure(DungeonNodeStatId.SpDamageTaken, stats.SPDamageTakenString),
                Figure(DungeonNodeStatId.HealthRegenerated, stats.HealthRegeneratedString)),
            new(Loca.StatGroupSkillsTitle, Figure(DungeonNodeStatId.ManaUsed, stats.ManaUsedString)),
        ];
        m_stats.Show(groups, static (cell, group) => cell.Initialize(group));
    }

    /// <summary>
    /// A null value is shown as "0", so that the figure keeps its place in the group; an empty
    /// string stays empty.
    /// </summary>
    static StatFigure Figure(DungeonNodeStatId id, string? value) =>
        new(ConfigUi.DungeonNodeStatVisualConfigs[id].NameLoca, ConfigUi.DungeonNodeStatVisualConfigs[id].DescriptionLoca, value ?? "0");

    [Template("Assets/Menu/DungeonNodeStatsPopupContent")]
    static SceneObject Layout() => Ui.Screen<DungeonNodeStatsPopupContent>(screen =>
    [
        Ui.Popup(Loca.StatsTitleRun, screen.Close, screen.m_stats = Ui.Rows(24, StatGroupCell.Make)),
    ]);
}
