/*
 * Puts one question to the player and takes the answer through two buttons that both end in
 * Answer. That method stores the choice, reports it for tracking, starts push notifications after
 * a yes, and closes the popup. The popup's own close goes straight to Close, so no choice is
 * stored or reported that way.
 */
namespace View;

/// <summary>Asks whether the player wants to be told, while the game is closed, that a free chest waits for him. Nobody asks on the desktop.</summary>
public sealed class ApprovePushNotificationsPopupContent : MenuContent
{
    Text m_text;

    /// <summary>
    /// The waiting time named in the text is the shop's vendor refresh interval, read from the
    /// dynamic config whenever the popup is about to show.
    /// </summary>
    protected override void OnPreShow(object? parameter) => m_text.Value = Loca.NotificationApprovalDescription(
        $"<color=#72C034>{ConfigUi.ChestTypeVisualConfigs[ChestType.Goodie].NameLoca}</color>", StringHelpers.SecondsToStringHoursVerbose(App.Binder.DynamicConfig.Shop.VendorRefreshInterval));

    void Answer(bool approved)
    {
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.PushNotificationsApproved, approved);
        Network.Binder.ClientTrackingSystem.SendEvent(TrackingEvent.CreatePushPromptEvent(approved));
        if (approved) App.Binder.PushNotificationSystem.Initialize();
        Close();
    }

    [Template("Assets/Menu/ApprovePushNotificationsPopupContent")]
    static SceneObject Layout() => Ui.Screen<ApprovePushNotificationsPopupContent>(screen =>
    [
        Ui.Popup(Loca.NotificationApprovalTitle, screen.Close,
            Ui.Icon(ConfigUi.ChestTypeVisualConfigs[ChestType.Goodie].FloaterClosed.SpriteId, 320),
            screen.m_text = Ui.Story().Wrapped().Aligned(Align.Center),
            Ui.Row(24,
                Ui.Button(Loca.UiPromptSkip, () => screen.Answer(false)).Grow(),
                Ui.Button(Loca.UiPromptYes, () => screen.Answer(true), Tone.Gold).OnEnter().Grow()).Wide()),
    ]);
}
