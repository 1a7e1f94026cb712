/*
 * Shows one quest as a card with its title, description, reward, progress and a button to claim
 * it. Make builds the cell, and Initialize must then give it a quest and a callback before the
 * button can be used. The cell claims nothing by itself but hands itself to the callback, which
 * finds the quest in QuestInstance.
 */
namespace View;

/// <summary>What a quest asks for, what it gives, and how far the player is.</summary>
public sealed class QuestCell : Component
{
    const float TitleWidth = 620;

    Action<QuestCell> m_clickCallback;
    Text m_title, m_description, m_rewardString;

    public QuestInstance QuestInstance { get; private set; }
    public ProgressBar ProgressBar { get; private set; }
    public PrettyButton ClaimButton { get; private set; }

    internal void Initialize(QuestInstance quest, Action<QuestCell> clickCallback)
    {
        (QuestInstance, m_clickCallback) = (quest, clickCallback);
        var (template, player) = (quest.QuestTemplate, GameLogic.Binder.GameState.Player);
        m_title.Value = ConfigLoca.Lookup(template.Title).ToUpperLoca();
        m_title.Sized(46, TitleWidth);
        m_description.Value = template.GetFormattedDescription();
        m_rewardString.Value = ConfigLoca.Lookup(template.RewardString);
        // Decided before the bar, which reads it back: a quest that can be completed shows a full,
        // golden bar even if its own progress says 0, while one that is half done and not yet
        // claimable shows 0.5.
        ClaimButton.Object.ActiveSelf = quest.CanBeCompleted(player);
        // Some quests know no steps between nothing and all.
        ProgressBar.Value = ClaimButton.Object.ActiveSelf ? 1 : quest.GetProgressNormalized01(player);
    }

    internal static QuestCell Make() => Ui.Part<QuestCell>(cell =>
    [
        Ui.Card(
            Ui.Column(10,
                cell.m_title = Ui.Label().Heavy(),
                cell.m_description = Ui.Story().Wrapped().Aligned(Align.Left),
                cell.m_rewardString = Ui.Caption().Golden().Wrapped().Aligned(Align.Left),
                cell.ProgressBar = Ui.Bar(Tone.Blue, height: 40).With(static bar => bar.ToneWhenFull = Tone.Gold)).Gather(Align.Left).Grow(),
            cell.ClaimButton = Ui.Button(Loca.UiPromptClaim, () => cell.m_clickCallback(cell), Tone.Green).With(static button => button.Text!.Sized(38))).Wide(),
    ]).Wide();
}
