using Engine;

namespace App;

static partial class Binder
{
    public static AdsSystem AdsSystem { get; set; }
}

/// <summary>Whoever brings advertisements on the screen. He says when one begins and ends.</summary>
public interface IAdMediation
{
    bool RewardedVideoAvailable { get; }
    bool InterstitialAvailable { get; }

    /// <summary>Prepares for a player. Called once after each login.</summary>
    void Start(Guid playerId, string? serverId);

    /// <summary>The player has seen enough of them there for today.</summary>
    bool IsPlacementCapped(AdPlacement placement);
    void ShowRewardedVideo(AdPlacement placement);

    /// <summary>Gets the next one, so that it is there when it is wanted.</summary>
    void LoadInterstitial();
    void ShowInterstitial();
}

/// <summary>Offers rewards for watching advertisements. Where nobody brings any, as on a desktop, none is ever ready and nothing is offered.</summary>
public sealed class AdsSystem : Component
{
    readonly Dictionary<AdPlacement, long> m_previousCompletionTimestamps = [];
    IAdMediation m_mediation;
    bool m_rewardAdVideoPlaying, m_interstitialAdVideoPlaying;

    public bool Initialized => m_mediation != null;
    public bool IsShowing => m_rewardAdVideoPlaying || m_interstitialAdVideoPlaying;

    static long Now => Binder.Time.ServerSynchronizedTime;
    static Player Player => GameLogic.Binder.GameState.Player;

    public void Initialize(Guid playerId)
    {
        Binder.Log.Debug("AdsSystem: Initializing");
        m_mediation = Outside.Advertiser;
        m_mediation?.Start(playerId, ServerSelection.SelectedServer?.Id);
        m_mediation?.LoadInterstitial();
    }

    /// <summary>Somebody has an advertisement for this place.</summary>
    public bool CanShow(AdPlacement placement) => Initialized && m_mediation.RewardedVideoAvailable && !m_mediation.IsPlacementCapped(placement);

    /// <summary>Whether a screen may ask the player to watch.</summary>
    public bool IsAdReady(AdPlacement placement) => CanShow(placement) && AdMetadata.IsAdPrepared(placement, Player);

    /// <summary>Makes the reward for the next advertisement there, if it is time for one.</summary>
    public bool TryActivatePlacement(AdPlacement placement)
    {
        if (!CanShow(placement)) return false;

        if (placement != AdPlacement.DoubleGoodieBox || !AdMetadata.IsAdPrepared(placement, Player))
        {
            if (!AdMetadata.CanPrepareAdReward(placement, Player, Binder.DynamicConfig, Now)) return false;

            m_previousCompletionTimestamps.Remove(placement);
            if (!GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdPrepareAdReward { Placement = placement }, customValidationHandling: true).IsOk) return false;
        }
        Binder.EventBus.AdPlacementActivated(placement);
        var reward = placement == AdPlacement.DoubleGoodieBox ? $"{placement}" : Player.AdMetadata.PreparedAdRewards[placement].GetTrackingRewardType(Binder.StaticConfig);
        Network.Binder.ClientTrackingSystem.SendEvent(TrackingEvent.CreateAdViewEvent(TrackingEvent.AdViewAction.Offer, placement, reward, TrackingEvent.AdType.RewardedVideo));
        return true;
    }

    public void PlayRewardedVideoAd(AdPlacement placement) => m_mediation.ShowRewardedVideo(placement);

    public void PlayInterstitialVideoAd()
    {
        if (m_mediation is { InterstitialAvailable: true }) m_mediation.ShowInterstitial();
        // Nobody should wait in the dark for what does not come.
        else OnInterstitialDisplayFailed();
    }

    /// <summary>The player has watched to the end.</summary>
    public void AdFinished(AdPlacement placement) => m_previousCompletionTimestamps[placement] = Now;
    public long? PreviousCompletionTime(AdPlacement placement) => m_previousCompletionTimestamps.TryGetValue(placement, out var time) ? time : null;

    public void OnRewardedVideoOpened()
    {
        m_rewardAdVideoPlaying = true;
        GameLogic.Binder.TimeSystem.Pause(true);
        Binder.EventBus.RewardedVideoAdOpened();
    }

    public void OnRewardedVideoClosed()
    {
        m_rewardAdVideoPlaying = false;
        GameLogic.Binder.TimeSystem.Pause(false);
        Binder.EventBus.RewardedVideoAdClosed();
    }

    /// <param name="network">Who should have brought it.</param>
    public void OnRewardedVideoShowFailed(int errorCode, string network)
    {
        m_rewardAdVideoPlaying = false;
        var message = $"Failed to show Ad: {errorCode switch
        {
            509 => "No ads to show",
            520 => "No internet connection",
            524 => "Placement limit reached",
            526 => "Ad unit limit reached",
            _ => $"Unknown error with code {errorCode}",
        }}. Ad Network: {network}";
        if (errorCode == 509) Binder.Log.Debug(message);
        else if (errorCode is 524 or 526) Binder.Log.Warning(message);
        else Binder.Log.Error(message);
        Binder.EventBus.RewardedVideoAdShowFailed(errorCode);
    }

    /// <summary>Somebody has seen one, and somebody has paid for that.</summary>
    public static void OnImpression(string platform, string network, string unit, string format, double revenue) => Outside.Report(Service.Analytics, "ad_impression_custom",
        ("ad_platform", platform), ("ad_source", network), ("ad_unit_name", unit), ("ad_format", format), ("currency", "USD"), ("value", revenue));

    public void OnInterstitialDisplayed()
    {
        m_interstitialAdVideoPlaying = true;
        GameLogic.Binder.TimeSystem.Pause(true);
    }

    public void OnInterstitialClosed()
    {
        m_interstitialAdVideoPlaying = false;
        GameLogic.Binder.TimeSystem.Pause(false);
        Binder.EventBus.InterstitialVideoAdClosed();
        m_mediation.LoadInterstitial();
    }

    public void OnInterstitialDisplayFailed()
    {
        m_interstitialAdVideoPlaying = false;
        Binder.EventBus.InterstitialVideoAdShowFailed();
    }
}
