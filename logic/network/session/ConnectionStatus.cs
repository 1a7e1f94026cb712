using Engine;

namespace Network;

/// <summary>Tells every few seconds how a part of the connection stands, while a developer looks for a fault in it.</summary>
sealed class ConnectionStatus(string name)
{
    const float IntervalSeconds = 5;

    double m_lastUpdateDebugLog = double.NegativeInfinity;

    public bool IsDue => ConfigTech.LogConnectionObjectStatusesInUpdate && Time.RealNowExact >= m_lastUpdateDebugLog + IntervalSeconds;

    public void Tell(params ReadOnlySpan<(string Name, object Value)> values)
    {
        m_lastUpdateDebugLog = Time.RealNowExact;
        var line = $"Initialized: {Binder.PersistentConnection.Initialized}";
        foreach (var (what, value) in values) line += $", {what}: {value ?? "n/a"}";
        Binder.Log.Debug($"{name} fixed update loop ( {line}, realtimeSinceStartup: {m_lastUpdateDebugLog} )");
    }
}
