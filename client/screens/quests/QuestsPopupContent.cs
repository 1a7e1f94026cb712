/*
 * Lists the player's quests as rows and completes one when its row is clicked. OnPreShow and each
 * completed click go through Reconstruct, which fills the rows anew from Player.Quests. OnHide
 * stores the scroll position in a field and OnShow puts it back, so it lasts as long as this
 * instance does.
 */
using System.Collections;

namespace View;

/// <summary>The player's quests, done or not. It opens where he left it.</summary>
public sealed class QuestsPopupContent : MenuContent
{
    float m_scrollRectNormalized = 1;
    ScrollView m_list;
    CellGrid<QuestCell> m_questCells;

    public override void Reconstruct() => m_questCells.Show(Player.Quests.QuestInstances, (cell, quest) => cell.Initialize(quest, OnQuestCellClicked));

    public static void Open() => OpenPopup<QuestsPopupContent>();

    protected override void OnPreShow(object? parameter) => Reconstruct();

    protected override IEnumerator OnShow(object? parameter)
    {
        m_list.VerticalPosition = m_scrollRectNormalized;
        yield break;
    }

    protected override IEnumerator OnHide()
    {
        m_scrollRectNormalized = m_list.VerticalPosition;
        yield break;
    }

    void OnQuestCellClicked(QuestCell cell)
    {
        // The command names the quest by its place in the list, so the place is looked up at the
        // moment of the click.
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdCompleteQuest { QuestIndex = Player.Quests.QuestInstances.IndexOf(cell.QuestInstance) });
        cell.ProgressBar.Sparkle();
        Reconstruct();
    }

    [Template("Assets/Menu/QuestsPopupContent")]
    static SceneObject Layout() => Ui.Screen<QuestsPopupContent>(screen =>
    [
        Ui.Popup(Loca.BountiesTitle, screen.Close,
            (screen.m_list = Ui.Scroll(screen.m_questCells = Ui.Rows(20, QuestCell.Make))).UpTo(1250)),
    ]);
}
