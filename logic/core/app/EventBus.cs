namespace App
{
    /// <summary>What happens outside the game itself. Handlers are called at once, in the order in which they came.</summary>
    public partial class EventBus
    {
        public event Action<Social.SocialSystemState> OnSocialSystemStateChanged;
        public event Action OnDisconnectSocialSystem;
        public event Action OnRewardedVideoAdOpened;
        public event Action OnRewardedVideoAdClosed;
        public event Action<int> OnRewardedVideoAdShowFailed;
        public event Action OnInterstitialVideoAdClosed;
        public event Action OnInterstitialVideoAdShowFailed;
        public event Action<AdPlacement> OnAdPlacementActivated;

        /// <summary>The game can only go on from its very start.</summary>
        public event Action OnRestartRequested;

        public void RestartRequested() => OnRestartRequested?.Invoke();
        public void SocialSystemStateChanged(Social.SocialSystemState state) => OnSocialSystemStateChanged?.Invoke(state);
        public void DisconnectSocialSystem() => OnDisconnectSocialSystem?.Invoke();
        public void RewardedVideoAdOpened() => OnRewardedVideoAdOpened?.Invoke();
        public void RewardedVideoAdClosed() => OnRewardedVideoAdClosed?.Invoke();
        public void RewardedVideoAdShowFailed(int errorCode) => OnRewardedVideoAdShowFailed?.Invoke(errorCode);
        public void InterstitialVideoAdClosed() => OnInterstitialVideoAdClosed?.Invoke();
        public void InterstitialVideoAdShowFailed() => OnInterstitialVideoAdShowFailed?.Invoke();
        public void AdPlacementActivated(AdPlacement placement) => OnAdPlacementActivated?.Invoke(placement);
    }

    /// <summary>The handlers of an event that can wait in a queue: those are called that are there when its turn comes.</summary>
    public sealed class QueuedEventHandlers<T> where T : Delegate
    {
        public List<T> Delegates { get; } = new(8);

        public void register(T handler) => Delegates.Add(handler);
        public void unregister(T handler) => Delegates.RemoveAll(known => known == handler);
        public void unregisterAll() => Delegates.Clear();
    }
}

namespace App.Social
{
    /// <summary>Whether the player is signed in to the platform's game services.</summary>
    public enum SocialSystemState { Undefined = 0, Connected = 1, Disconnected = 2 }
}
