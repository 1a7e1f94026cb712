/*
 * Builds each effect on a scene object of its own and hands returns and destruction on to the
 * provider of those objects.
 */
using Engine;

namespace GameLogic;

/// <summary>Makes area effects of each kind for the pool.</summary>
public sealed class AreaEffectProvider(int layer) : ITypedInstanceProvider<AreaEffect, AreaEffectType>
{
    readonly SceneObjectProvider m_objects = new(null, App.Binder.PersistentObjectRootTm, layer);
    int m_count;

    /// <summary>
    /// The object comes back inactive, so whoever takes it must activate it. The number in its name
    /// keeps rising, even after Reset.
    /// </summary>
    public AreaEffect Instantiate(AreaEffectType kind)
    {
        var made = m_objects.Instantiate();
        made.Name = $"AreaEffect_{m_count++}";
        var effect = made.Add<AreaEffect>();
        effect.Type = kind;
        made.ActiveSelf = false;
        return effect;
    }

    public void Reset() => m_objects.OnReset();
    public void OnReturn(AreaEffect effect) => m_objects.OnReturn(effect.Object);
    public void OnDestroy(AreaEffect effect) => m_objects.OnDestroy(effect.Object);
}
