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
        if (Player.Conquests.CurrentConquest is { } conquest && conquest.Difficulty != cell.Difficulty) Execute(new CmdChangeConquestDifficulty { NewDifficulty = cell.Difficulty });
        Close();
    }

    [Template("Assets/Menu/ConquestDifficultyPopupContent")]
    static SceneObject Layout() => Ui.Screen<ConquestDifficultyPopupContent>(screen =>
    [
        Ui.Popup(Loca.ConquestSetDifficulty.ToUpperLoca(), screen.Close, screen.m_cells = Ui.Rows(16, ConquestDifficultyCell.Make)),
    ]);
}

/// <summary>One of the difficulties, and what it gives.</summary>
sealed class ConquestDifficultyCell : Component
{
    const string BonusColor = "#9258F2";

    Action<ConquestDifficultyCell>? m_clicked;
    Image m_icon, m_selected;
    Text m_title, m_description;
    PrettyButton m_select;

    public int Difficulty { get; private set; }

    public static string NameOf(ConfigConquestDynamic.ConquestDifficultyConfig difficulty) =>
        difficulty.IsFixed() ? Loca.ConquestDifficultyDynamicName(difficulty.NodePowerFixed) : Loca.ConquestDifficultyNormalName;

    public void Initialize(int difficulty, Action<ConquestDifficultyCell> clicked)
    {
        var (config, isSelected) = (App.Binder.DynamicConfig.Conquest.GetDifficultyConfig(difficulty), GameLogic.Binder.GameState.Player.Conquests.CurrentConquest?.Difficulty == difficulty);
        (Difficulty, m_clicked) = (difficulty, clicked);
        m_icon.Sprite = Sprites.Find(config.Icon);
        m_title.Value = NameOf(config).ToUpperLoca();
        m_description.Value = config.IsFixed()
            ? Loca.ConquestDifficultyDynamicDescription(StringHelpers.ColoredText($"+{config.EpicMarkBonusPct}%", BonusColor), StringHelpers.ColoredText(ConfigUi.GetResourceTypeVisualConfig(ResourceType.EpicMark).NamePluralLoca, BonusColor))
            : Loca.ConquestDifficultyNormalDescription;
        (m_selected.Object.ActiveSelf, m_select.Object.ActiveSelf) = (isSelected, !isSelected);
    }

    internal static ConquestDifficultyCell Make() => Ui.Part<ConquestDifficultyCell>(cell =>
    [
        Ui.Card(
            cell.m_icon = Ui.Icon(null, 130),
            Ui.Column(6, cell.m_title = Ui.Label().Heavy(), cell.m_description = Ui.Story().Wrapped(430).Aligned(Align.Left)).Gather(Align.Left).Grow(),
            cell.m_select = Ui.Button(Loca.UiPromptActivate.ToUpperLoca(), () => cell.m_clicked?.Invoke(cell)).With(static button => button.Text!.Sized(38)),
            cell.m_selected = Ui.Icon("icon_mini_checkmark", 90)).Wide(),
    ]).Wide();
}
