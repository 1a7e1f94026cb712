/*
 * Sends this device's push registration to the server when it differs from what the player's state
 * holds. Once the game state is initialised, Initialize waits for FirebaseReady and then adds
 * OnTokenReceived to the messaging relay. Ids from a service named in words come in through
 * OnReceiveNotificationRegistrationId. Both ways end in Register, and OnDestroy takes the handler
 * away again.
 */
using Engine;

namespace App;

static partial class Binder
{
    public static PushNotificationSystem PushNotificationSystem { get; set; }
}

/// <summary>Tells the server where this device gets push messages.</summary>
public sealed class PushNotificationSystem : Component
{
    protected override void OnEnable() => Hear(Initialize, GameLogic.On.GameStateInitialized);

    /// <summary>Again when the player has agreed to be told something.</summary>
    public void Initialize() => FirebaseReady.WhenReady(() =>
    {
        // The wait can outlast this component, and a handler added after OnDestroy would stay in
        // the relay.
        if (this.Exists()) FirebaseMessagingRelay.AddTokenHandler(OnTokenReceived);
    });

    void OnTokenReceived(string token) => Register(PushNotificationProvider.FCM, token);

    /// <summary>For whoever names his service in words.</summary>
    public void OnReceiveNotificationRegistrationId(string provider, string registrationId)
    {
        if (IsSupported(provider, out var known)) Register(known, registrationId);
    }

    internal static bool IsSupported(string name, out PushNotificationProvider provider)
    {
        provider = ParseProvider(name);
        // Names must match exactly: "fcm" is not "FCM", so it is warned about here and not
        // registered.
        if (provider == PushNotificationProvider.Unknown) Binder.Log.Warning($"Unsupported push provider: {name}");
        return provider != PushNotificationProvider.Unknown;
    }

    static void Register(PushNotificationProvider provider, string id)
    {
        var known = GameLogic.Binder.GameState.PlayerState?.ServerControlledState?.PushNotificationMetadata;
        // Where any part of the player's state is missing, known is null and the registration is
        // sent.
        if (known?.RegistrationId == id && known.Provider == provider) return;

        Network.Binder.MessageInterface.SendMessage(new UpdatePushNotificationMetadataRequest { Provider = provider, RegistrationId = id });
    }

    public static PushNotificationProvider ParseProvider(string name) => name switch
    {
        "APNS" => PushNotificationProvider.APNs,
        "FCM" => PushNotificationProvider.FCM,
        _ => PushNotificationProvider.Unknown,
    };

    protected override void OnDestroy() => FirebaseMessagingRelay.RemoveTokenHandler(OnTokenReceived);
}
