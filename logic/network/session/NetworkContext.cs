using System.Collections;

namespace Network;

static partial class Binder
{
    public static NetworkContext NetworkContext { get; set; }
}

/// <summary>Makes what connects the game to its server. Who plays by himself has all of it too, and it keeps still.</summary>
public sealed class NetworkContext : Context
{
    readonly CancellationTokenSource m_end = new();

    /// <summary>Whoever starts over asks anew, and what he asked before must not reach the server after that.</summary>
    public CancellationToken Ended => m_end.Token;

    public override void PreInitialize()
    {
        Binder.NetworkContext = this;
        Binder.EventBus = new();
    }

    public override IEnumerator Initialize()
    {
        Binder.SessionService = CreatePersistentSceneObject<SessionService>(Transform);
        Binder.PersistentConnection = CreatePersistentSceneObject<PersistentConnection>(Transform);
        Binder.ConnectionMonitor = CreatePersistentSceneObject<ConnectionMonitor>(Transform);
        Binder.ResponseCache = new();
        Binder.MessageInterface = new();
        Binder.ChatService = CreatePersistentSceneObject<ChatService>(Transform);
        Binder.DummyPlayerDatabase = new();
        Binder.Leaderboards = new();
        Binder.ClientTrackingSystem = new();
        Binder.TextureHttpRequest = CreatePersistentSceneObject<TextureHttpRequest>(Transform);
        Binder.AddressableManager = CreatePersistentSceneObject<AddressableManager>(Transform);
        yield return null;
    }

    public override void PostInitialize()
    {
        if (ServerSelection.OfflineSelected) return;

        var posts = new ServerPosts();
        App.Binder.CentralLogger.Upload = posts;
        App.Binder.IapService.Validation = posts;
    }

    /// <summary>As a server does that waits for an update of the game.</summary>
    public static void ToggleCriticalFeatures() => Binder.SessionService.SharedFeaturesDisabledForUpdate = !Binder.SessionService.SharedFeaturesDisabledForUpdate;

    /// <summary>As a server does that no longer plays with this version.</summary>
    public static void ToggleForcedUpdate() => Binder.SessionService.Status = SessionService.SessionStatus.UpdateRequired;

    public override void Cleanup()
    {
        m_end.Cancel();
        EmptyLocator(typeof(Binder));
    }
}
