/*
 * Lists the configured conquest difficulties in a popup, one row per difficulty, numbered from 0
 * in the order of the config. Reconstruct makes the rows, each row looks up its own config by that
 * number, and a tap comes back through OnCellClicked. A command goes out only if the choice
 * differs from the running conquest's difficulty; the popup closes in either case.
 */
namespace View;

/// <summary>How strong the enemies of the conquest are is the player's own choice; the stronger, the more marks.</summary>
public sealed class ConquestDifficultyPopupContent : MenuContent
{
    CellGrid<ConquestDifficultyCell> m_cells;

    public override void Reconstruct() =>
        m_cells.Show(Enumerable.Range(0, App.Binder.DynamicConfig.Conquest.DifficultyConfigs.Count), (cell, difficulty) => cell.Initialize(difficulty, OnCellClicked));

    public static void Open() => OpenPopup<ConquestDifficultyPopupContent>();

    protected override void OnPreShow(object? parameter) => Reconstruct();

    void OnCellClicked(ConquestDifficultyCell cell)
    {
        // Tapping the row that is already chosen, or tapping while no conquest runs, sends
        // nothing.
        if (Player.Conquests.CurrentConquest is { } conquest && conquest.Difficulty != cell.Difficulty) Execute(new CmdChangeConquestDifficulty { NewDifficulty = cell.Difficulty });
        Close();
    }

    [Template("Assets/Menu/ConquestDifficultyPopupContent")]
    static SceneObject Layout() => Ui.Screen<ConquestDifficultyPopupContent>(screen =>
    [
        Ui.Popup(Loca.ConquestSetDifficulty, screen.Close, screen.m_cells = Ui.Rows(16, ConquestDifficultyCell.Make)),
    ]);
}

/// <summary>One of the difficulties, and what it gives.</summary>
public sealed class ConquestDifficultyCell : RuleCell<ConquestDifficultyCell>
{
    const string BonusColor = "#9258F2";

    public int Difficulty { get; private set; }

    /// <summary>
    /// Only a fixed difficulty carries its power in its name. The map's difficulty button takes its
    /// text from here too, so both read the same.
    /// </summary>
    public static string NameOf(ConfigConquestDynamic.ConquestDifficultyConfig difficulty) =>
        difficulty.IsFixed() ? Loca.ConquestDifficultyDynamicName(difficulty.NodePowerFixed) : Loca.ConquestDifficultyNormalName;

    public void Initialize(int difficulty, Action<ConquestDifficultyCell> clicked)
    {
        Difficulty = difficulty;
        var config = App.Binder.DynamicConfig.Conquest.GetDifficultyConfig(difficulty);
        var description = config.IsFixed()
            ? Loca.ConquestDifficultyDynamicDescription(StringHelpers.ColoredText($"+{config.EpicMarkBonusPct}%", BonusColor), StringHelpers.ColoredText(ConfigUi.GetResourceTypeVisualConfig(ResourceType.EpicMark).NamePluralLoca, BonusColor))
            : Loca.ConquestDifficultyNormalDescription;
        // Without a conquest the comparison is null against a number, which is false, so no row is
        // marked.
        Show(config.Icon, NameOf(config), description, GameLogic.Binder.GameState.Player.Conquests.CurrentConquest?.Difficulty == difficulty, clicked);
    }
}
