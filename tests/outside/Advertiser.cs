/*
 * Stands in for an advertising service and calls back into AdsSystem as a real one would. Both
 * kinds of advertisement go through Play, which records the place and then fails, stays silent or
 * runs a routine that opens, waits, reports an impression and closes. A test chooses the outcome
 * by setting the properties before the call.
 */
#nullable enable
using System.Collections;
using Engine;

/// <summary>Brings advertisements for tests and the gallery: a dark second each. He can have none, fail, or never answer.</summary>
sealed class Advertiser : IAdMediation
{
    public bool RewardedVideoAvailable { get; set; } = true;
    public bool InterstitialAvailable { get; private set; }
    public HashSet<AdPlacement> Capped { get; } = [];
    public int? ErrorCode { get; set; }
    public bool NeverAnswers { get; set; }

    /// <summary>Which places have shown one. Those without a reward have none.</summary>
    public List<AdPlacement> Shown { get; } = [];

    static AdsSystem Ads => App.Binder.AdsSystem;

    public void Start(Guid playerId, string? serverId) { }
    public bool IsPlacementCapped(AdPlacement placement) => Capped.Contains(placement);
    public void ShowRewardedVideo(AdPlacement placement) => Play(placement, Ads.OnRewardedVideoOpened, Ads.OnRewardedVideoClosed);
    public void LoadInterstitial() => InterstitialAvailable = true;

    public void ShowInterstitial()
    {
        // One load serves one showing; LoadInterstitial has to be called again before the next is
        // available.
        InterstitialAvailable = false;
        Play(AdPlacement.NONE, Ads.OnInterstitialDisplayed, Ads.OnInterstitialClosed);
    }

    void Play(AdPlacement placement, Action opened, Action closed)
    {
        // Recorded before the outcome is known, so a place also counts when the showing fails or
        // is never answered.
        Shown.Add(placement);
        // An error code wins over NeverAnswers, because it is looked at first.
        if (ErrorCode is { } error) Ads.OnRewardedVideoShowFailed(error, "nobody");
        else if (!NeverAnswers) Ads.StartRoutine(Darkness());

        IEnumerator Darkness()
        {
            opened();
            yield return Wait.RealSeconds(1);
            // The impression is reported before the closing callback, so it is already counted
            // when the game goes on.
            AdsSystem.OnImpression("tests", "nobody", $"{placement}", "dark", 0.01);
            closed();
        }
    }
}
