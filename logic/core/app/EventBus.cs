namespace App
{
    /// <summary>What a component can hear: "Hear(On.RestartRequested, OnRestartRequested)".</summary>
    public abstract partial class On;

    /// <summary>What happens outside the game itself. Handlers are called at once, in the order in which they came.</summary>
    public partial class EventBus
    {
        /// <summary>The game can only go on from its very start.</summary>
        public partial void RestartRequested();

        public partial void SocialSystemStateChanged(Social.SocialSystemState state);
        public partial void DisconnectSocialSystem();
        public partial void RewardedVideoAdOpened();
        public partial void RewardedVideoAdClosed();
        public partial void RewardedVideoAdShowFailed(int errorCode);
        public partial void InterstitialVideoAdClosed();
        public partial void InterstitialVideoAdShowFailed();
        public partial void AdPlacementActivated(AdPlacement placement);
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
