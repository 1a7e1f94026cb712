/*
 * Builds the breakable boxes and the trampoline as scene objects with a mesh, a ToyView and a
 * shadow. Names lists the boxes as theme/box/look, BuildBox takes such a name apart, and KindOf
 * turns it into the asset type, which helps to choose the drawing. Both builders end in Build,
 * which draws a mesh once per name and makes a new object around it on each call.
 */
namespace View;

/// <summary>Boxes that break, in the manner of each theme, and the trampoline.</summary>
static class Toys
{
    /// <summary>
    /// BuildBox reads the look from a single last digit, and KindOf tells only 1 and 2 apart, so a
    /// higher number needs changes there, too.
    /// </summary>
    const int Looks = 2;

    static readonly ToyType[] s_boxes = [ToyType.BuffBox, ToyType.ExplosiveBox, ToyType.ResourceBox];
    static readonly Dictionary<string, Mesh> s_meshes = [];
    /// <summary>What breaks has an outline, unlike the rest of a room.</summary>
    static readonly Material s_material = new(Shader.Character, "Toy");

    /// <summary>
    /// Yields six names for a theme, such as its "BuffBox/BuffBox1", but only the two explosive
    /// ones for the tournament.
    /// </summary>
    static IEnumerable<string> Names =>
        from theme in Enum.GetNames<DungeonThemeType>().Append("Tournament")
        from box in theme == "Tournament" ? [ToyType.ExplosiveBox] : s_boxes
        from look in Enumerable.Range(1, Looks)
        select $"{theme}/{box}/{box}{look}";

    [Template("Assets/Toys/*", Names = nameof(Names))]
    static SceneObject BuildBox(string name)
    {
        // "Tournament/ExplosiveBox/ExplosiveBox2" gives the theme, the box from the middle part
        // and '2' - '0' = 2 as the look. A name without exactly three parts, or with an empty last
        // one, throws.
        var (theme, box, look) = name.Split('/') is [var a, var b, [.., var last]] ? (a, b, last - '0') : throw new ArgumentException($"There is no toy \"{name}\".");
        var style = FloorStyle.Of(theme);
        var type = KindOf(style, box, look);
        // The type alone does not settle the drawing: a Barrel is a keg only for an explosive box.
        // As the second look of a resource box it falls through to Main[1], as a Cache does to
        // Main[0].
        return Build(name, type, theme == "Tournament" ? 0.5f : 0.45f, sketch => FloorThings.Draw(sketch, type switch
        {
            ToyAssetType.Barrel when box == nameof(ToyType.ExplosiveBox) => Small.Keg,
            ToyAssetType.Urn => Small.Urn,
            ToyAssetType.Pumpkin => Small.Pumpkin,
            _ => style.Main[look - 1],
        }, default, 1), theme);
    }

    /// <summary>Gardens have pumpkins, all others urns, kegs and what is their own.</summary>
    static ToyAssetType KindOf(FloorStyle style, string box, int look) => box switch
    {
        nameof(ToyType.ExplosiveBox) => ToyAssetType.Barrel,
        nameof(ToyType.BuffBox) => look == 2 && style.Small.Contains(Small.Pumpkin) ? ToyAssetType.Pumpkin : ToyAssetType.Urn,
        _ => look == 1 ? ToyAssetType.Cache : ToyAssetType.Barrel,
    };

    [Template("Assets/Toys/Trampoline/Trampoline")]
    static SceneObject BuildTrampoline() => Build("Trampoline", ToyAssetType.None, 1.3f, sketch =>
    {
        const int Sides = 12;
        for (var side = 0; side < Sides; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
            var (nextSin, nextCos) = MathF.SinCos((side + 1) * MathF.Tau / Sides);
            sketch.Paint(sketch.Style.Wood.Shade(side % 2 * 0.12f)).Bar(new(cos * 1.12f, 0.42f, sin * 1.12f), new(nextCos * 1.12f, 0.42f, nextSin * 1.12f), 0.13f);
            // Every other corner gets a leg, six in all, which leans outwards from 1.12 below the
            // rim to 1.26 on the floor.
            if (side % 2 == 0) sketch.Paint(sketch.Style.Wood.Shade(-0.25f)).Bar(new(cos * 1.26f, 0, sin * 1.26f), new(cos * 1.12f, 0.4f, sin * 1.12f), 0.09f);
        }
        // Cloth, ring and middle are stacked: each smaller disc starts at the height where the
        // larger one peaks, so that none sinks into the one below.
        sketch.Paint(Color.Hex("f4ead8"), 0.15f).Lathe(Sides, (1.05f, 0.4f), (0, 0.42f));
        sketch.Paint(Color.Hex("e2463f"), 0.25f).Lathe(Sides, (0.72f, 0.42f), (0, 0.44f));
        sketch.Paint(Color.Hex("ffd53e"), 0.4f).Lathe(Sides, (0.36f, 0.44f), (0, 0.46f));
    });

    /// <summary>
    /// The radius only sizes the shadow, 0.45 to a scale of 1.17; it does not change the mesh.
    /// </summary>
    static SceneObject Build(string name, ToyAssetType type, float radius, Action<Sketch> draw, string theme = "")
    {
        // Only the first call for a name draws. Whatever changes the shape must therefore be part
        // of the name, or a later call gets the earlier mesh.
        if (!s_meshes.TryGetValue(name, out var mesh))
        {
            var sketch = new Sketch(FloorStyle.Of(theme), name);
            draw(sketch);
            s_meshes[name] = mesh = sketch.Build();
        }
        var toy = new SceneObject(name);
        var renderer = toy.Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, s_material);
        toy.Add<ToyView>().AssetType = type;
        // The sprite is turned to lie flat and lifted by 0.05, so that it does not share a plane
        // with the toy's foot.
        var shadow = new SceneObject("Shadow", toy.Transform).Add<SpriteRenderer>();
        (shadow.Sprite, shadow.Color, shadow.Order) = (Stamps.Shadow, Color.Hex("120a28").WithAlpha(0.55f), -10);
        (shadow.Transform.LocalPosition, shadow.Transform.LocalEuler, shadow.Transform.LocalScale) = (new(0, 0.05f, 0), new(90, 0, 0), new(radius * 2.6f));
        return toy;
    }
}
