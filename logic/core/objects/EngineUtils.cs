/*
 * Starts and stops routines and switches components and objects on or off, with checks for null
 * where a routine or object may be missing. The overloads that take a component pass its object on
 * to the one that does the work.
 */
using System.Collections;
using Engine;

/// <summary>Small steps that components take all the time. Absent objects are ignored.</summary>
public static class EngineUtils
{
    public static Routine? StartRoutine(Component owner, IEnumerator routine) => owner.StartRoutine(routine);
    public static bool RoutineRunning(Routine routine) => routine is { IsRunning: true };

    /// <summary>
    /// Takes the caller's variable by reference and clears it, so a second call does nothing.
    /// </summary>
    public static void StopRoutine(Component owner, ref Routine routine)
    {
        if (routine != null) owner.StopRoutine(routine);
        routine = null;
    }

    /// <summary>
    /// Writes the state without comparing it first, and the behaviour must not be null.
    /// </summary>
    public static void SetEnabledStateIfDifferent(Component behaviour, bool enabled) => behaviour.Enabled = enabled;

    public static void SetActiveStateIfDifferent(SceneObject thing, bool active)
    {
        if (thing.Exists()) thing.ActiveSelf = active;
    }

    /// <summary>
    /// A null component becomes a null object here, which the Exists check then handles.
    /// </summary>
    public static void SetActiveStateIfDifferent(Component component, bool active) => SetActiveStateIfDifferent(component?.Object, active);
    public static void SetActive(SceneObject thing, bool active) => SetActiveStateIfDifferent(thing, active);
    public static void SetActive(Component component, bool active) => SetActiveStateIfDifferent(component?.Object, active);

    public static T InstantiateSceneObjectWithComponent<T>(Transform parent) where T : Component, new() => App.Context.CreatePersistentSceneObject<T>(parent);
}
