/*
 * Fills the board of bounties and titles with something to see in each tab, and lets the word
 * choose the tab that is handed to the popup.
 */
namespace Look;

static class BountySamples
{
    /// <summary>"./look Assets/Menu/BountyPopupContent titles" shows the second tab, "carnival" the third.</summary>
    [Sample(MenuContentType.BountyPopupContent)]
    static object Board()
    {
        var player = GameLogic.Binder.GameState.Player;
        player.CampaignV2.GetNode(App.Binder.DynamicConfig.UnlockUdi.BountiesAndTitlesUnlockUdi)!.CompletionCount = 1;
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRefreshBounties());
        // Lowering the start by the whole requirement makes progress counted from it appear
        // complete; without such a bounty nothing changes.
        if (player.Bounties.Instances.Find(bounty => bounty.Template.Category != BountyCategory.BossChallenge) is { } first) first.StartReferenceValue -= first.Template.Requirement;
        player.Titles.Instances[ConfigTitles.ActiveTitles[1]].UnlockedTier = 0;
        if (Gallery.Word == "carnival")
        {
            // Open reads the same word, and "carnival" is neither "pass" nor "owned", so the plain
            // carnival appears.
            CarnivalSamples.Open();
            return BountyPopupContent.TAB_CARNIVAL_TASKS;
        }
        return Gallery.Word == "titles" ? BountyPopupContent.TAB_TITLES : BountyPopupContent.TAB_BOUNTIES;
    }
}
