namespace Engine;

/// <summary>What stands where nobody built anything yet: easy to see, and named after what is missing.</summary>
static class Placeholder
{
    static readonly Color s_loud = Color.Hex("ff3bd4");
    static Mesh? s_box;

    public static SceneObject Build(string path, Transform? parent)
    {
        // "props/Lamp" gives "Lamp"; without a slash, LastIndexOf gives -1 and the whole path
        // stays.
        var name = path[(path.LastIndexOf('/') + 1)..];
        return parent is RectTransform ? BuildLabel(name) : BuildBox(name);
    }

    static SceneObject BuildLabel(string name)
    {
        var label = RectTransform.Make(name).Object.Add<Text>();
        (label.Value, label.Color, label.Size) = (name, s_loud, 28);
        return label.Object;
    }

    static SceneObject BuildBox(string name)
    {
        var box = new SceneObject(name).Add<MeshRenderer>();
        // Built for the first box and shared by later ones, so changing this mesh changes them
        // all.
        box.Mesh = s_box ??= new MeshBuilder().Paint(s_loud, 0.5f).Box(new Vector3(0, 0.5f, 0), Vector3.One).Build("Placeholder");
        return box.Object;
    }
}
