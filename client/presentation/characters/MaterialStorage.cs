namespace View;

static partial class Binder
{
    public static MaterialStorage MaterialStorage { get; set; } = new();
}

/// <summary>Hands out copies of materials by name.</summary>
public sealed class MaterialStorage
{
    const string FEMALE_MATERIAL_POSTFIX = "_female";

    /// <summary>Null when there is no such material.</summary>
    public Material? InstantiateHeroMaterial(string name, bool isFemale)
    {
        var found = (isFemale ? Resources.Load<Material>($"Materials/{name}{FEMALE_MATERIAL_POSTFIX}") : null) ?? Resources.Load<Material>("Materials/" + name);
        return found == null ? null : new(found);
    }

    [ViewService(ViewStep.Resources)]
    static void Make(Transform parent) => Binder.MaterialStorage = new();
}
