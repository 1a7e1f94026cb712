/*
 * Compares, on each step, the colliders that touch a trigger with those remembered in its Sensed
 * list, and tells the trigger's own components the difference. Add and Remove keep the list of
 * triggers, and each collider stores its place there, -1 meaning absent. Step tells exits first,
 * then enters and stays.
 */
namespace Engine;

/// <summary>Told when a body comes into a trigger of this object.</summary>
public interface ITriggerEnter { void OnTriggerEnter(Collider other); }

/// <summary>Told on every later fixed step while the body stays in it.</summary>
public interface ITriggerStay { void OnTriggerStay(Collider other); }

/// <summary>Told when the body has left, or is no longer there.</summary>
public interface ITriggerExit { void OnTriggerExit(Collider other); }

/// <summary>Watches who stands in the triggers that sense something.</summary>
static class Triggers
{
    static readonly List<Collider> s_all = [];
    static readonly List<Collider> s_inside = [];

    public static void Add(Collider trigger)
    {
        if (trigger.PlaceAmongTriggers >= 0) return;
        trigger.PlaceAmongTriggers = s_all.Count;
        trigger.Sensed ??= [];
        s_all.Add(trigger);
    }

    /// <summary>
    /// Empties Sensed without telling any exits.
    /// </summary>
    public static void Remove(Collider trigger)
    {
        var place = trigger.PlaceAmongTriggers;
        if (place < 0) return;
        // The last trigger fills the gap: of four, removing place 1 moves the one at 3 there. A
        // trigger that is itself last gets its own place written back, so -1 must come afterwards.
        s_all[place] = s_all[^1];
        s_all[place].PlaceAmongTriggers = place;
        s_all.RemoveAt(s_all.Count - 1);
        trigger.PlaceAmongTriggers = -1;
        trigger.Sensed!.Clear();
    }

    public static void Step()
    {
        // Backwards, for a callback may take its own trigger out.
        for (var i = s_all.Count - 1; i >= 0; i--)
            if (i < s_all.Count) Step(s_all[i]);
    }

    static void Step(Collider trigger)
    {
        s_inside.Clear();
        var search = Physics.Within(trigger.Bounds);
        while (search.Next(trigger.SensedLayers, out var other))
            if (other.Object != trigger.Object && trigger.Touches(other)) s_inside.Add(other);

        var sensed = trigger.Sensed!;
        for (var i = sensed.Count - 1; i >= 0; i--)
        {
            if (i >= sensed.Count || s_inside.Contains(sensed[i])) continue;
            var gone = sensed[i];
            sensed.RemoveAt(i);
            Tell<ITriggerExit>(trigger, gone, static (listener, other) => listener.OnTriggerExit(other));
        }
        foreach (var other in s_inside)
        {
            // An earlier callback may have ended either collider, so both are checked before each
            // call.
            if (!trigger.IsLive) return;
            if (!other.IsLive) continue;
            if (sensed.Contains(other)) Tell<ITriggerStay>(trigger, other, static (listener, body) => listener.OnTriggerStay(body));
            else
            {
                // Remembered before the callback, so that a Remove called from inside it clears
                // this entry too.
                sensed.Add(other);
                Tell<ITriggerEnter>(trigger, other, static (listener, body) => listener.OnTriggerEnter(body));
            }
        }
    }

    static void Tell<T>(Collider trigger, Collider other, Action<T, Collider> callback) where T : class
    {
        var components = trigger.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            // A listener that is not live misses an enter for good; once live, it hears only
            // stays.
            if (components[i] is not T listener || !components[i].IsLive) continue;
            try { callback(listener, other); }
            catch (Exception fault) { Log.Exception(fault, components[i].Describe(), trigger.Object); }
        }
    }
}
