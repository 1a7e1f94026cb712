using System.Collections;
using Engine;

namespace App;

/// <summary>What the publisher wants: his terms accepted before anything else, and to hear of ranks and purchases.</summary>
public sealed class QuorvSdkAdapter : Component
{
    /// <summary>Ends when the player has accepted. Who refuses leaves the game.</summary>
    /// <param name="accepted">Hears whether he was asked just now.</param>
    public static IEnumerator WaitForUserAgreement(IConsent consent, Action<bool> accepted)
    {
        var hasConsented = false;
        consent.AskForAgreement((answer, wasAsked) =>
        {
            hasConsented = answer;
            if (answer) accepted(wasAsked);
            else Window.IsClosing = true;
        });
        while (!hasConsented) yield return null;
    }

    public static Dictionary<string, object?> GetTrackingUserAttributes() => Outside.Attributes();

    public static void SetPlatformUser(Guid playerId) => Send("platform_user", ("id", $"{playerId}"));

    protected override void OnEnable()
    {
        Hear(GameLogic.On.PlayerRankUpped, PlayerRankUpped);
        Hear(GameLogic.On.IapCompleted, IapCompleted);
    }

    static void PlayerRankUpped(bool cheated, int rank)
    {
        if (!cheated) Send("player_level", ("level", rank));
    }

    static void IapCompleted(IapStoreProduct product)
    {
        if (product == null) Binder.Log.Warning("QuorvSdkAdapter failed to track purchase. Product is null.");
        else
            Send("purchase", ("price", product.GetTrackingPrice()), ("currency", product.TrackingCurrencyCode), ("item", product.QuorvProductId), ("quantity", 1));
    }

    static void Send(string what, params (string, object)[] values) => Outside.Report(Service.Publisher, what, values);
}
