/*
 * Builds area effects for the pool, with a scene object under each. Make sets up the pool around a
 * provider; Instantiate then looks the kind up in s_kinds, calls the function marked for it and
 * adds the result to a new object. Returning, destroying and resetting are passed on to m_objects.
 */
using Engine;

namespace GameLogic;

/// <summary>Marks the function that makes the area effects of a kind.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class AreaEffectKindAttribute(AreaEffectType type) : MarkAttribute
{
    public AreaEffectType Type => type;
}

/// <summary>Makes area effects of each kind for the pool.</summary>
public sealed class AreaEffectProvider(int layer) : ITypedInstanceProvider<AreaEffect, AreaEffectType>
{
    /// <summary>
    /// Built once, at the first lookup. ToDictionary throws when two functions are marked with the
    /// same kind, so a kind has exactly one maker.
    /// </summary>
    static readonly Lazy<Dictionary<AreaEffectType, Func<AreaEffect>>> s_kinds = new(() =>
        Marked.With<AreaEffectKindAttribute>().ToDictionary(found => found.Mark.Type, found => found.Function.CreateDelegate<Func<AreaEffect>>()));

    readonly SceneObjectProvider m_objects = new(null, App.Binder.PersistentObjectRootTm, layer);
    int m_count;

    public AreaEffect Instantiate(AreaEffectType kind)
    {
        if (!s_kinds.Value.TryGetValue(kind, out var make)) throw new ArgumentException($"Unsupported AreaEffectType: {kind}");

        var made = m_objects.Instantiate();
        made.Name = $"AreaEffect_{m_count++}";
        var effect = made.Add(make());
        effect.Type = kind;
        // Stays inactive until AreaEffect.Initialize has filled it in and switches it on.
        made.ActiveSelf = false;
        return effect;
    }

    public void Reset() => m_objects.OnReset();
    public void OnReturn(AreaEffect effect) => m_objects.OnReturn(effect.Object);
    public void OnDestroy(AreaEffect effect) => m_objects.OnDestroy(effect.Object);

    [LogicService(LogicStep.AreaEffects)] static void Make(Transform parent) =>
        GameLogic.Binder.AreaEffectPool = new(new AreaEffectProvider(Layers.AREA_EFFECTS), initialCapacityGlobal: 1, ConfigObjectPools.PERSISTENT_AREA_EFFECTS, ObjectPoolExpansionMethod.DOUBLE);
}
