namespace App;

/// <summary>Holds back what is meant for a service that takes a while to start. It then happens once, in its order, and what fails stops nothing else.</summary>
public static class FirebaseReady
{
    static readonly List<Action> s_pending = [];

    public static bool IsReady { get; private set; }

    public static void WhenReady(Action action)
    {
        if (IsReady) Run(action);
        else s_pending.Add(action);
    }

    public static void SetReady()
    {
        if (IsReady) return;

        IsReady = true;
        List<Action> waiting = [.. s_pending];
        s_pending.Clear();
        foreach (var action in waiting) Run(action);
    }

    internal static void Close() => IsReady = false;

    internal static void Run(Action action)
    {
        try { action(); }
        catch (Exception fault) { Binder.Log.Error($"FirebaseReady action failed: {fault}"); }
    }
}

/// <summary>What whoever reads of a crash wants to know as well.</summary>
public static class CrashlyticsContext
{
    public static void SetKey(string key, string? value) => FirebaseReady.WhenReady(() => Outside.Report(Service.Crashes, key, ("value", value ?? "")));
    public static void SetUserId(string? userId) => SetKey("user", userId);
}

/// <summary>Keeps the address at which a device gets push messages, and tells it to all who ask, now or later.</summary>
public static class FirebaseMessagingRelay
{
    static readonly List<Action<string>> s_tokenHandlers = [];

    public static string? LastToken { get; private set; }

    /// <summary>Nobody is told twice.</summary>
    public static void AddTokenHandler(Action<string> handler)
    {
        RemoveTokenHandler(handler);
        s_tokenHandlers.Add(handler);
        if (LastToken != null) FirebaseReady.Run(() => handler(LastToken));
    }

    public static void RemoveTokenHandler(Action<string> handler) => s_tokenHandlers.Remove(handler);

    /// <summary>Called by whoever brings push messages to a device.</summary>
    public static void OnTokenReceived(string? token)
    {
        if (string.IsNullOrEmpty(token)) return;

        Binder.Log.Debug("Firebase registration token received");
        LastToken = token;
        foreach (var handler in s_tokenHandlers.ToArray()) FirebaseReady.Run(() => handler(token));
    }
}
