/*
 * Lists what lies in the player's stashed rewards, as a tooltip. OnPreShow calls Gather, which
 * flattens the rewards into one merged and sorted list; its count picks the text and decides
 * whether the grid is shown, and its entries fill the cells with their identity hidden.
 */
namespace View;

/// <summary>What the player has won and put aside, alike things counted together. Nobody knows yet what his items are.</summary>
public sealed class RewardStashTooltip : MenuContent
{
    const int Columns = 5;

    Text m_text;
    CellGrid<RewardCell> m_rewards;

    public static void Open(RectTransform beside) => OpenTooltip<RewardStashTooltip>(beside);

    protected override void OnPreShow(object? parameter)
    {
        var contents = Gather();
        m_text.Value = contents.Count > 0 ? Loca.RewardStashContents : Loca.RewardStashEmpty;
        m_rewards.Show(contents, static (cell, entry) => cell.InitializeWithRewardEntry(entry, hideIdentity: true));
        m_rewards.Object.ActiveSelf = contents.Count > 0;
    }

    static List<RewardEntry> Gather()
    {
        List<RewardEntry> contents = [];
        foreach (var entry in Player.Rewards.StashedRewards.SelectMany(static reward => reward.Contents))
        {
            // Only resources are merged; other entries go in one by one, as the objects the stash
            // holds. Experience is skipped, so a stash with nothing else shows the empty text. The
            // first entry of a resource is copied, because later ones add to its Amount: 50 and
            // then 30 make 80 here without changing the stash.
            if (entry.Category != RewardCategory.Resource) contents.Add(entry);
            else if (entry.Id == $"{ResourceType.Xp}") continue;
            else if (contents.Find(other => other.Category == RewardCategory.Resource && other.Id == entry.Id) is { } known) known.Amount += entry.Amount;
            else contents.Add(new(entry));
        }
        return [.. contents.OrderBy(static entry => entry.Category).ThenBy(static entry => entry.Id, StringComparer.CurrentCulture)];
    }

    [Template("Assets/Menu/RewardStashTooltip")]
    static SceneObject Layout() => Ui.Tooltip<RewardStashTooltip>(screen => [screen.m_text = Ui.Label(), screen.m_rewards = Ui.Cells(Columns, 150, Ui.Reward)]);
}
