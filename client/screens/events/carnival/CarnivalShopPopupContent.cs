/*
 * Shows the vendor cards of the current carnival in a popup, with the time that is left.
 * Reconstruct runs on opening and is queued again whenever a reward is consumed or resources are
 * gained, so the cards follow what the player gets and has.
 */
namespace View;

/// <summary>What the carnival's vendor has for tickets.</summary>
public sealed class CarnivalShopPopupContent : MenuContent
{
    ShopSection m_vendor;

    public static void Open() => OpenPopup<CarnivalShopPopupContent>();

    protected override void OnPreShow(object? parameter) => Reconstruct();

    protected override void OnEnable() => Hear(QueueReconstruct, On.RewardConsumed, On.ResourcesGained);

    public override void Reconstruct()
    {
        // Without a carnival the method stops before it touches the section, so cards already
        // shown stay as they are.
        if (Player.Carnivals.CurrentCarnival is not { } carnival) return;

        m_vendor.Show(ShopMenuContent.GetKnown(carnival.ShopVendorCards), static (cell, card) => cell.Initialize(card, ShopMenuContent.OnVendorCardClicked, VendorLocation.Carnival));
        m_vendor.ShowTime(carnival.GetSecondsRemaining(App.Binder.Time.ServerSynchronizedTime));
    }

    [Template("Assets/Menu/CarnivalShopPopupContent")]
    static SceneObject Layout() => Ui.Screen<CarnivalShopPopupContent>(screen =>
    [
        Ui.Popup(Loca.CarnivalShopTitle, screen.Close,
            Ui.Scroll(40,
                screen.m_vendor = ShopSection.Make(Loca.CarnivalShopVendorTitle, 3, 430)).Height(1100).Wide()).Padding(19, 40).Width(1160).With(static window => window.Padding = window.Padding with { Top = 118 }),
    ]);
}
