/*
 * Looks at the player's state four times a second and marks the shop button when the goodie chest
 * calls for notice. Ui.ShopButton adds the component to the button's own object, which is why
 * OnFrame can fetch PrettyButton there without a null check.
 */
namespace View;

/// <summary>Leads to the shop, which opens once the first dungeon is won, and tells when a gift waits there.</summary>
public sealed class ShopButton : Component
{
    const float SecondsBetweenLooks = 0.25f;

    float m_nextLook;

    protected override void OnEnable() => m_nextLook = 0;

    protected override void OnFrame()
    {
        // Without a player the deadline is not moved, so the look is tried again on the next frame
        // instead of a quarter of a second later.
        if (Time.RealNow < m_nextLook || GameLogic.Binder.GameState.Player is not { } player) return;

        m_nextLook = Time.RealNow + SecondsBetweenLooks;
        if (!player.Tutorials.HasCompletedTutorial(Vendor.UnlockTutorial)) GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdCompleteTutorial { TutorialId = Vendor.UnlockTutorial });
        Object.Get<PrettyButton>()!.Notifier = player.Vendor?.ShouldNotifyGoodieChest(player) == true ? "!" : null;
    }

    internal static void Open() => Binder.MenuSystem.TransitionToMenu(MenuType.InstantPopupMenu, MenuContentType.ShopMenuContent);
}

public static partial class Ui
{
    public static PrettyButton ShopButton(float size = 170)
    {
        var button = IconButton("sprite_floater_goodiebox_closed", View.ShopButton.Open, size: size).Named("Shop");
        button.Object.Add<ShopButton>();
        return button;
    }
}
