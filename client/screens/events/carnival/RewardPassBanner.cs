/*
 * Puts the server's invitation on a map banner. Find returns null unless the switch is on, an
 * invitation is there and the player may be invited, and a click reports the source and opens the
 * popup.
 */
namespace View;

/// <summary>Invites to the carnival's pass.</summary>
public sealed class RewardPassBanner : MapBanner
{
    protected override Face? Find()
    {
        if (!KillSwitches.CarnivalRewardPassBannedEnabled || CarnivalPass.Invitation is not { } invitation || !CarnivalPass.MayInvite) return null;

        var pass = CarnivalPass.FindPicture("pass") ?? Sprites.Find(ConfigCarnival.DefaultPass);
        // MayInvite is false without a carnival, so the current one can be used here unchecked.
        return new(Sprites.Find("shop_offer_bg2"), pass, invitation.LocalizedFrontTitle ?? "", MenuHelpers.Duration(Player.Carnivals.CurrentCarnival!.EndTimeEpoch - Now));
    }

    protected override void OnClick()
    {
        AnnouncementPopupTemplate.Report(TrackingEvent.CanivalPopupAction.DisplayedByBanner);
        AnnouncementPopupContent.Open(CarnivalPass.Invitation!);
    }
}
