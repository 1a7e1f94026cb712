using Engine;

namespace App;

static partial class Binder
{
    public static AdjustTracking AdjustTracking { get; set; }
}

/// <summary>Tells whoever has brought the player here what became of him.</summary>
public sealed class AdjustTracking : Component
{
    /// <summary>What the service calls the game and each event; a build for players brings its own names.</summary>
    public static string AppToken { get; set; } = "torvane2";
    public static string AdRevenue { get; set; } = "ad_revenue";
    public static string FirstOpen { get; set; } = "first_open";
    public static string UserId { get; set; } = "user_id";
    public static string InAppPurchase { get; set; } = "purchase";
    public static string Login { get; set; } = "login";
    public static string Tutorial { get; set; } = "tutorial";

    /// <param name="hasAgreed">The player was asked for his consent in this start, and gave it.</param>
    public void Initialize(Guid playerId, bool hasAgreed)
    {
        Send("start", ("app_token", AppToken), ("enabled", Binder.DynamicConfig.KillSwitches.AdjustTrackingEnabled));
        FirebaseReady.WhenReady(() =>
        {
            if (this.Exists()) FirebaseMessagingRelay.AddTokenHandler(FirebaseMessagingOnTokenReceived);
        });
        TrackPlayerId(playerId);
        TrackEvent(Login);
        if (hasAgreed) TrackEvent(FirstOpen);
    }

    public void TrackEvent(string token) => Send(token);

    /// <summary>The id goes with all that follows.</summary>
    void TrackPlayerId(Guid playerId) => Send(UserId, ("game_user_id", $"{playerId}"));

    protected override void OnEnable() => Hear(GameLogic.On.IapCompleted, IapCompleted);

    void IapCompleted(IapStoreProduct product)
    {
        if (product == null) Binder.Log.Warning("Failed to track purchase. Product is null.");
        else Send(InAppPurchase, ("revenue", product.GetTrackingPrice()), ("currency", product.TrackingCurrencyCode));
    }

    /// <summary>For whoever names his service in words.</summary>
    public static void OnReceiveNotificationRegistrationId(string provider, string registrationId)
    {
        if (PushNotificationSystem.IsSupported(provider, out _)) FirebaseMessagingOnTokenReceived(registrationId);
    }

    static void FirebaseMessagingOnTokenReceived(string token) => Send("push_token", ("token", token));

    static void Send(string what, params (string, object)[] values) => Outside.Report(Service.Attribution, what, values);

    protected override void OnDestroy() => FirebaseMessagingRelay.RemoveTokenHandler(FirebaseMessagingOnTokenReceived);
}
