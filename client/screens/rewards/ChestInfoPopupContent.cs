/*
 * Shows what a type of chest can hold, without touching what the player owns. Open wraps the type
 * in InputParameters, and OnPreShow takes name and picture from the visual config and the contents
 * from the dynamic config.
 */
namespace View;

/// <summary>All that can be in a chest. Certain items open with a click.</summary>
public sealed class ChestInfoPopupContent : MenuContent
{
    const int Columns = 4;
    const float CellSize = 190, MostHeight = 860;

    Text m_title, m_subtitle;
    Image m_chest;
    ScrollView m_list;
    CellGrid<RewardCell> m_rewards;

    public sealed record InputParameters(ChestType ChestType);

    public static void Open(ChestType type) => OpenPopup<ChestInfoPopupContent>(new InputParameters(type));

    protected override void OnPreShow(object? parameter)
    {
        var type = ((InputParameters)parameter!).ChestType;
        var (look, chest) = (ConfigUi.ChestTypeVisualConfigs[type], App.Binder.DynamicConfig.Chests.GetChestConfig(type));
        m_title.Value = look.NameLoca.ToUpperLoca();
        m_title.Sized(56, width: 660);
        m_subtitle.Value = chest.GetDescriptionLoca(type) ?? "";
        m_chest.Sprite = Sprites.Find(look.FloaterOpened);
        // The rewards of all fill steps are joined in order; one that stands in two steps is shown
        // twice. No steps at all give an empty grid.
        m_rewards.Show((chest.FillSteps ?? []).SelectMany(static step => step.Rewards), static (cell, reward) => cell.InitializeWithPrize(reward));
        // Dividing as float lets a begun row count as a whole one: 9 rewards make 3 rows, 3 * 214
        // + 24 = 666 high. Four rows would need 880, so the list stops at 860 and scrolls.
        m_list.Height(MathF.Min(MathF.Ceiling(m_rewards.Cells.Count() / (float)Columns) * (CellSize + 24) + 24, MostHeight)).VerticalPosition = 1;
    }

    [Template("Assets/Menu/ChestInfoPopupContent")]
    static SceneObject Layout() => Ui.Screen<ChestInfoPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            Ui.Stack(Ui.Rays(Tone.Gold, 560), screen.m_chest = Ui.Image(null, 320)).Height(340),
            screen.m_subtitle = Ui.Story().Wrapped().Aligned(Align.Center),
            Ui.Well(screen.m_list = Ui.Scroll(screen.m_rewards = Ui.Cells(Columns, CellSize, Ui.Reward)).Wide()).Wide()),
    ]);
}
