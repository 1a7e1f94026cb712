using Engine;

namespace App;

/// <summary>Gives a pool parts of many kinds, each from the template that has the name of its kind.</summary>
public abstract class KindProvider<T, TKind>(Transform objectPoolParentTm) : ITypedInstanceProvider<T, TKind> where T : Component where TKind : struct, Enum
{
    readonly Dictionary<TKind, SceneObjectProvider> m_templates = [];

    protected Transform Parent => objectPoolParentTm;

    public T Instantiate(TKind kind)
    {
        if (!m_templates.TryGetValue(kind, out var template)) m_templates[kind] = template = FindTemplate(kind);
        var made = template.Instantiate();
        var part = Prepare(made, kind);
        made.ActiveSelf = false;
        return part;
    }

    public void Reset()
    {
        foreach (var template in m_templates.Values) template.OnReset();
    }

    public virtual void OnReturn(T part) => m_templates[KindOf(part)].OnReturn(part.Object);
    public void OnDestroy(T part) => m_templates[KindOf(part)].OnDestroy(part.Object);

    protected virtual SceneObjectProvider FindTemplate(TKind kind) => new(AssetUtil.GetPath(kind), Parent);

    /// <summary>Makes the copy of a template a part of its kind.</summary>
    protected abstract T Prepare(SceneObject made, TKind kind);
    protected abstract TKind KindOf(T part);
}
