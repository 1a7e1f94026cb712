using Engine;

namespace App;

static partial class Binder
{
    public static RealtimeConfigurationManager RealtimeConfigManager { get; set; }
}

/// <summary>Replaces the products on sale while the game runs, but never under the eyes of a player who is looking at them.</summary>
public sealed class RealtimeConfigurationManager : Component
{
    RealtimeConfiguration m_pending;

    /// <summary>Answered by the interface. Until there is one, updates wait.</summary>
    public Func<bool> IsShopShown { get; set; } = () => true;

    /// <summary>The store must offer the new products.</summary>
    public event Action OnInstalled;

    /// <summary>The last update that comes before one can be installed wins.</summary>
    public void ScheduleRealtimeConfigurationUpdate(RealtimeConfiguration newConfig, byte realtimeConfigurationId)
    {
        m_pending = newConfig;
        if (newConfig != null) newConfig.ConfigId = realtimeConfigurationId;
    }

    protected override void OnFrame()
    {
        if (m_pending == null || IsShopShown()) return;

        Binder.RealtimeConfig = m_pending;
        m_pending = null;
        OnInstalled?.Invoke();
    }
}
