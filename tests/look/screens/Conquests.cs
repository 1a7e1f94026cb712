/*
 * Brings the conquest of the day into being and marks its first places as won, as many as the word
 * says. Open can be called again at no cost, since it stops stepping once there is a conquest.
 */
namespace Look;

/// <summary>The day's conquest.</summary>
[Hall("Interface")]
static class ConquestSamples
{
    /// <summary>"./look Assets/Menu/ConquestMapContent 2" shows it to who has won so many places of today, and more in the week; "milestones" what one gives that has no week.</summary>
    [Sample(MenuContentType.ConquestMapContent)]
    [Sample(MenuContentType.ConquestShopPopupContent)]
    [Sample(MenuContentType.ConquestDifficultyPopupContent)]
    static object? Conquered()
    {
        var nodes = Open().Nodes;
        if (Gallery.Word == "milestones")
            (GameLogic.Binder.GameState.Player.Conquests.CurrentConquestWeekly, Open().MilestoneRewards) = (null, [MilestoneReward.Chest(1, ChestType.Silver), MilestoneReward.Chest(3, ChestType.Grande)]);
        // Without a number the day stays as it is. "milestones" must leave here, because it has
        // removed the week that is written to below.
        if (!int.TryParse(Gallery.Word, out var won)) return null;

        var player = GameLogic.Binder.GameState.Player;
        // The number may go from 0 to the count of nodes; beyond that the index fails.
        for (var i = 0; i < won; i++) (nodes[i].CompletionCount, nodes[i].Locked, nodes[i].Inspected, nodes[i].PendingUnlockCeremony_) = (1, false, true, false);
        // The next place is open without a ceremony, unless all are won.
        if (won < nodes.Count) (nodes[won].Locked, nodes[won].PendingUnlockCeremony_) = (false, false);
        player.Conquests.CurrentConquestWeekly!.NumUniqueNodeCompletions = 2 + won;
        player.Resources.ResourceAmounts[ResourceType.EpicMark] = 2500;
        return null;
    }

    internal static ConquestInstance Open()
    {
        var conquests = GameLogic.Binder.GameState.Player.Conquests;
        conquests.Unlocked = true;
        for (var frame = 0; frame < 200 && conquests.CurrentConquest == null; frame++) Engine.Window.StepUnseen(1 / 30f);
        return conquests.CurrentConquest!;
    }
}
