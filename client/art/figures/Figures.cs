using System.Collections.Concurrent;

namespace View;

/// <summary>Marks a static function that knows the figures of one kind by their asset, or answers null.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class FigureFamilyAttribute : MarkAttribute;

/// <summary>What makes a figure: bones with movements, and a skin on them.</summary>
sealed record Figure(Body Body, Func<MeshBuilder, MeshBuilder> Carve, Moves? Moves = null)
{
    public float Scale { get; init; } = 1;
    /// <summary>Width of the blob below it; 0 for what casts none.</summary>
    public float Shadow { get; init; } = 1.1f;
    /// <summary>What its skin is made of, where that is not flesh: ghosts let the light through.</summary>
    public Material? Material { get; init; }
    /// <summary>Where its shots and beams begin: a bone and a place seen from there.</summary>
    public (string Bone, Vector3 Place) Muzzle { get; init; } = ("Hip", new(0, 0.3f, 0.4f));
    /// <summary>Makes the skins that <see cref="Finish"/> adds, before anybody sees them.</summary>
    public Action? Ahead { get; init; }
    /// <summary>Adds what the figure has besides: things in its hands, rules between its movements.</summary>
    public Action<SceneObject, Skeleton>? Finish { get; init; }
}

/// <summary>Everybody who walks, flies and crawls, by the names of <see cref="CharacterAsset"/>. Meshes are made when first needed, then shared.</summary>
static class Figures
{
    static readonly Lazy<List<Func<CharacterAsset, Figure?>>> s_families = new(() =>
        [.. Marked.With<FigureFamilyAttribute>().Select(family => family.Function.CreateDelegate<Func<CharacterAsset, Figure?>>())]);

    static readonly ConcurrentDictionary<CharacterAsset, Figure?> s_figures = new();
    static readonly ConcurrentDictionary<string, Mesh> s_skins = new();
    static readonly Material s_material = new(Shader.Character, "figure");

    public static IEnumerable<string> Names => Enum.GetNames<CharacterAsset>().Where(name => name != nameof(CharacterAsset.UNSPECIFIED));

    public static Figure? Find(CharacterAsset asset) => s_figures.GetOrAdd(asset, static asset =>
    {
        foreach (var family in s_families.Value)
            if (family(asset) is { } found) return found;
        return null;
    });

    /// <summary>The skin of a figure, made on the first call.</summary>
    public static Mesh Skin(string name, Func<MeshBuilder, MeshBuilder> carve, Func<Mesh>? next = null) =>
        s_skins.GetOrAdd(name, _ => carve(new MeshBuilder { Foot = 0.22f }).Build(name, next?.Invoke()));

    /// <summary>Makes a figure aside, so that its first appearance costs no frame.</summary>
    public static void Prepare(CharacterAsset asset)
    {
        if (Find(asset) is not { } figure) return;
        Skin(asset.ToString(), figure.Carve);
        _ = figure.Moves?.Clips;
        figure.Ahead?.Invoke();
    }

    [Template("Assets/Characters/*", Names = nameof(Names))]
    static SceneObject Build(string name)
    {
        var root = new SceneObject(name);
        if (!Enum.TryParse<CharacterAsset>(name, out var asset) || Find(asset) is not { } figure) return Missing(root);
        var model = asset == CharacterAsset.Vuvuzi ? new SceneObject("HeroRoot", root.Transform) : root;
        var armature = new SceneObject("Armature", model.Transform);
        armature.Transform.LocalScale = new(figure.Scale);
        var skeleton = figure.Body.Rig.Build(armature);
        if (Skin(name, figure.Carve) is { FaceCount: > 0 } skin) Wear(model, "Skin", skeleton, skin, figure.Material ?? s_material);
        if (figure.Moves != null) Play(root, figure.Moves);
        if (figure.Shadow > 0) Shade(root, figure.Shadow * figure.Scale);
        foreach (var spot in (ReadOnlySpan<string>)["ProjectileSpawnpoint", "BeamSpawnpoint"])
            new SceneObject(spot, skeleton[figure.Muzzle.Bone]).Transform.LocalPosition = figure.Muzzle.Place;
        figure.Finish?.Invoke(model, skeleton);
        return root;
    }

    /// <summary>Puts a skin on the bones of a figure.</summary>
    public static SkinnedRenderer Wear(SceneObject figure, string name, Skeleton skeleton, Mesh? mesh, params Material[] materials)
    {
        var skin = new SceneObject(name, figure.Transform).Add<SkinnedRenderer>();
        (skin.Skeleton, skin.Mesh, skin.SharedMaterials) = (skeleton, mesh, materials);
        return skin;
    }

    /// <summary>Puts a thing that does not bend into a hand or on a back. Of several in one hand, one is shown at random.</summary>
    public static SceneObject Hold(Skeleton skeleton, string bone, Mesh mesh, Vector3 place = default, Vector3 euler = default)
    {
        var thing = new SceneObject(mesh.Name, skeleton[bone]).Add<MeshRenderer>();
        (thing.Mesh, thing.SharedMaterial) = (mesh, s_material);
        (thing.Transform.LocalPosition, thing.Transform.LocalEuler) = (place, euler);
        return thing.Object;
    }

    static void Play(SceneObject figure, Moves moves)
    {
        var player = figure.Add<ClipPlayer>();
        foreach (var clip in moves.Clips) player.Add(clip);
    }

    static void Shade(SceneObject figure, float size)
    {
        var shadow = new SceneObject("Shadow", figure.Transform).Add<SpriteRenderer>();
        (shadow.Sprite, shadow.Color, shadow.Order) = (Stamps.Shadow, Color.Hex("120a28").WithAlpha(0.6f), -10);
        (shadow.Transform.LocalPosition, shadow.Transform.LocalEuler, shadow.Transform.LocalScale) = (new(0, 0.05f, 0), new(90, 0, 0), new(size));
    }

    static SceneObject Missing(SceneObject figure)
    {
        Log.Error($"Nobody made the figure \"{figure.Name}\" yet: a placeholder stands there.");
        figure.Add<MeshRenderer>().Mesh = Mesh.Missing;
        figure.Add<ClipPlayer>();
        return figure;
    }
}
