/*
 * Shows the stack of stashed chests and lets the player open one for a key or for the configured
 * price, or discard one. Each way runs a command on the player's state, and what it returns as
 * MutateResult goes to Celebrate, which redraws from the stash as it now stands and then starts
 * the ceremony. If the result is not of the expected type, the click ends there.
 */
namespace View;

/// <summary>The bosses' chests that the player put aside, one on the other: he opens the one on top, or makes do with less.</summary>
public sealed partial class StashChestsContent : MenuContent
{
    static List<StashedChests> Stash => Player.Rewards.StashedChests;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    public static void Open() => OpenPopup<StashChestsContent>();

    protected override void OnPreShow(object? parameter) => Reconstruct();

    public override void Reconstruct()
    {
        m_count.Value = Loca.StashChestContentChestsNumber(Stash.Count);
        ShowPower();
        OpenKeysButton.ShowPrice(ResourceType.Key, 1);
        OpenDiamondButton.ShowPrice(Dc.Chests.LockedChestOpenPrice.Key, Dc.Chests.LockedChestOpenPrice.Value);
        // The other button stays usable without enough to pay, since its click then leads to the
        // out-of-gems menu.
        OpenKeysButton.Interactable = Player.Resources.HasEnoughResources(ResourceType.Key, 1);
    }

    /// <summary>How strong the best of what is in it can be.</summary>
    void ShowPower()
    {
        // The last in the list is the one on top. Null stands for an empty stash or a chest
        // without a limit; both show the plain subtitle and no power row.
        var most = Stash.Count == 0 ? null : Stash[^1].ChestReward.Metadata.MaximumItemPower;
        m_subtitle.Value = most == null ? Loca.StashChestContentSubTitle : Loca.StashChestContentPowerDrop;
        m_power.Object.ActiveSelf = most != null;
        if (most is not { } limit) return;

        var power = Player.Characters.ActiveCharacter.GetAverageAlltimeHighestItemPower(rarityNormalized: false, Dc) + 10;
        // The range is applied last. With a hero's sum of 210, a limit of 150 and a range of 1 to
        // 900 this shows 150; with a limit below the range, the range's minimum wins.
        m_powerValue.Value = $"{Math.Clamp(Math.Min(power, limit), Dc.Items.MinimumDropPower, Dc.Items.MaximumDropPower)}";
    }

    void OnOpenKeysClick() => Open(CmdConsumeStashChest.UnlockType.Key);

    void OnOpenDiamondClick()
    {
        var (type, price) = Dc.Chests.LockedChestOpenPrice;
        if (Player.Resources.HasEnoughResources(type, price)) Open(CmdConsumeStashChest.UnlockType.Diamonds);
        else MenuHelpers.TryOpenOutOfGemsMenu(price);
    }

    void Open(CmdConsumeStashChest.UnlockType payment)
    {
        if (GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdConsumeStashChest { UnlockTypeResource = payment }).MutateResult is StashedChests opened)
            Celebrate(new(opened.ChestReward) { OverrideClaimedItemInstances = opened.OverrideClaimedItemInstances });
    }

    void OnDiscardClick()
    {
        if (GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdDiscardStashChest()).MutateResult is not Reward discarded) return;

        // The command takes a place in the list, not the reward itself, so the place is looked up
        // only now, after the discard has run.
        Execute(new CmdConvertLockedReward { IdxUnclaimedRewards = Player.Rewards.UnclaimedRewards.IndexOf(discarded) });
        Celebrate(new(discarded));
    }

    /// <summary>After the last chest there is nothing to come back to.</summary>
    void Celebrate(LootCeremony.InputParameters what)
    {
        Reconstruct();
        AnnouncementSystem.Celebrate(what, closeTop: Stash.Count == 0);
    }
}
