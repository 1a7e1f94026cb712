using Engine;

/// <summary>Places a list of templates below its own object, as a file says.</summary>
public sealed class ObjectLayout : Component
{
    Layout m_layout;

    /// <summary>Folder of the files below content/.</summary>
    public string ResourcePath { get; set; } = "";
    public string Id { get; set; }

    /// <summary>Puts the objects of a layout in the place of what stands there; without one, those of the file with the own id.</summary>
    public void Load(Layout? preloaded = null)
    {
        Transform.DestroyChildrenImmediate();
        if (preloaded != null) m_layout = preloaded;
        else if (!Deserialize(Id)) return;

        foreach (var placed in m_layout.Objects)
        {
            var made = Resources.Instantiate(placed.AssetId, Transform).Transform;
            made.LocalPosition = placed.Position;
            made.LocalRotation = placed.Rotation;
            made.LocalScale = placed.Scale;
        }
    }

    public void Clear()
    {
        Transform.DestroyChildrenImmediate();
        m_layout = null;
    }

    public bool Deserialize(string id)
    {
        var path = $"{ResourcePath}/{id}".TrimStart('/');
        if (!App.ContentFile.Exists($"{path}.json"))
        {
            App.Binder.Log.Error($"Object layout not found: {path}");
            return false;
        }
        m_layout = App.ContentJson.Load<Layout>(path);
        return true;
    }

    public sealed class Layout
    {
        public string Id { get; set; }
        public List<LayoutObject> Objects { get; set; } = [];
    }

    public sealed class LayoutObject
    {
        /// <summary>Path of a template.</summary>
        public string AssetId { get; set; }
        public Vector3 Position { get; set; }
        public Quaternion Rotation { get; set; } = Quaternion.Identity;
        public Vector3 Scale { get; set; } = Vector3.One;
    }
}
