using System.Collections;
using System.Diagnostics;
using Engine;

namespace GameLogic;

public static partial class Events
{
    public delegate void CharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource);
}

/// <summary>What a component can hear: "Hear(On.ToySpawned, OnToySpawned)", or "Hear(Refresh, On.ItemSold, On.ItemForged)".</summary>
public abstract partial class On : Network.On
{
    public static Event<Events.CharacterKilled> CharacterKilled => Binder.EventBus.CharacterKilledEvent;
}

/// <summary>
/// Who wants to know what happened in the game asks here. Each feature declares its own events beside itself. All are told
/// at once, but for deaths, which can wait in a queue, so that many in one frame do not hold it up. A partial method here
/// is an event: "ToySpawned" raises "OnToySpawned".
/// </summary>
public sealed partial class EventBus : Component
{
    readonly record struct Death(Character Target, Character Killer, bool Critted, DamageSource FromSource);

    /// <summary>Its handlers may come and go while they are called.</summary>
    sealed class DeathEvent() : Event<Events.CharacterKilled>(static heard => (_, _, _, _) => heard())
    {
        public readonly List<Events.CharacterKilled> Listeners = new(8);
        public override void Add(Events.CharacterKilled handler) => Listeners.Add(handler);
        public override void Remove(Events.CharacterKilled handler) => Listeners.RemoveAll(known => known == handler);
    }

    readonly DeathEvent m_characterKilled = new();
    readonly Queue<Death> m_deaths = new(128);
    readonly Stopwatch m_frameTimer = new();

    /// <summary>Some deaths are not told yet.</summary>
    public bool ProcessingQueuedEvents => m_deaths.Count > 0;

    internal Event<Events.CharacterKilled> CharacterKilledEvent => m_characterKilled;

    public event Events.CharacterKilled OnCharacterKilled { add => m_characterKilled.Add(value); remove => m_characterKilled.Remove(value); }

    public void CharacterKilled_Direct(Character target, Character killer, bool critted, DamageSource fromSource)
    {
        var listeners = m_characterKilled.Listeners;
        for (var i = 0; i < listeners.Count; i++) listeners[i](target, killer, critted, fromSource);
    }

    public void CharacterKilled_Queued(Character target, Character killer, bool critted, DamageSource fromSource) =>
        m_deaths.Enqueue(new(target, killer, critted, fromSource));

    public void ClearEventQueue() => m_deaths.Clear();

    protected override void OnEnable() => StartRoutine(TellDeaths());
    protected override void OnDisable() => StopAllRoutines();

    IEnumerator TellDeaths()
    {
        long budget = ConfigDevice.DeviceQuality switch { DeviceQualityType.High => 2, DeviceQualityType.Med => 3, _ => 4 };
        while (true)
        {
            m_frameTimer.Restart();
            while (m_deaths.TryDequeue(out var death))
            {
                Tell(death);
                // Without a picture no frame is late, and a fight goes the same way however busy the machine is.
                if (Window.IsOpen && m_frameTimer.ElapsedMilliseconds > budget) break;
            }
            yield return null;
        }
    }

    // One handler that fails keeps neither the others nor the next deaths from being told.
    void Tell(in Death death)
    {
        var listeners = m_characterKilled.Listeners;
        for (var i = 0; i < listeners.Count; i++)
        {
            try { listeners[i](death.Target, death.Killer, death.Critted, death.FromSource); }
            catch (Exception fault) { Log.Exception(fault, "Somebody who was told of a death"); }
        }
    }
}
