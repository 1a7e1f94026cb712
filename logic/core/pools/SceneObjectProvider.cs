/*
 * Copies templates for a pool and brings each returned copy back to the shape it had when new.
 * Instantiate asks the virtual Make for an object, names and numbers it and notes its scale and
 * rotation; OnReturn restores them, and OnDestroy drops the note. The directory version overrides
 * Make to choose the template by number, and loads its list when first needed.
 */
using Engine;

namespace App;

/// <summary>Gives a pool copies of one template.</summary>
public class SceneObjectProvider(string resourceName, Transform objectPoolParentTm, int layer = -1) : IInstanceProvider<SceneObject>
{
    protected readonly Transform m_objectPoolParentTm = objectPoolParentTm;

    /// <summary>The shape that a copy has when it is new.</summary>
    readonly Dictionary<SceneObject, (Vector3 Scale, Quaternion Rotation)> m_fresh = [];
    int m_runningNumber;

    public SceneObject Instantiate()
    {
        var made = Make(m_runningNumber);
        // -1 leaves the layer that the object came with.
        if (layer != -1) made.Layer = layer;
        made.Name = $"{resourceName}_{m_runningNumber++}";
        m_fresh[made] = (made.Transform.LocalScale, made.Transform.LocalRotation);
        return made;
    }

    public virtual void OnReset() { }

    public void OnReturn(SceneObject instance)
    {
        var (scale, rotation) = m_fresh.GetValueOrDefault(instance, (Vector3.One, Quaternion.Identity));
        instance.ActiveSelf = false;
        // The parent is set before the local values, which are measured from it.
        instance.Transform.SetParent(m_objectPoolParentTm);
        instance.Transform.LocalPosition = Vector3.Zero;
        instance.Transform.LocalScale = scale;
        instance.Transform.LocalRotation = rotation;
        instance.Tag = Tags.UNTAGGED;
    }

    public void OnDestroy(SceneObject instance)
    {
        m_fresh.Remove(instance);
        instance.Destroy();
    }

    /// <summary>
    /// Without a resource name the object is empty, which ComponentProvider relies on to add its
    /// own component.
    /// </summary>
    protected virtual SceneObject Make(int number) =>
        string.IsNullOrEmpty(resourceName) ? new SceneObject("", m_objectPoolParentTm) : Resources.Instantiate(resourceName, m_objectPoolParentTm);
}

/// <summary>Gives a pool copies of all templates of a folder in turn.</summary>
public sealed class SceneObjectDirectoryProvider(string resourceRoot, Transform objectPoolParentTm, int layer = -1)
    : SceneObjectProvider(resourceRoot, objectPoolParentTm, layer)
{
    readonly string m_resourceRoot = resourceRoot;
    List<Template> m_templates;

    /// <summary>
    /// The next Make loads the folder again, while the numbering runs on.
    /// </summary>
    public override void OnReset() => m_templates = null;

    protected override SceneObject Make(int number)
    {
        m_templates ??= Resources.LoadAll<Template>(m_resourceRoot);
        // With three templates the numbers 0 to 4 give the first, second, third, first and second.
        return m_templates.Count == 0 ? new SceneObject("", m_objectPoolParentTm) : m_templates[number % m_templates.Count].Instantiate(m_objectPoolParentTm);
    }
}
