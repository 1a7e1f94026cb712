/*
 * Dresses floor blocks, decorations, the arena gate and the emblem with meshes, shadows, lights
 * and camera helpers. A name steers the work: the part before the first slash gives the style, the
 * second part of a decoration's name its category, and trailing digits the variant. Blocks,
 * decorations and emblems go through Show, which takes the mesh from MeshOf and its cache
 * s_meshes. Prepare fills the same cache from background tasks; a mesh it has not reached is built
 * when first shown.
 */
using System.Collections.Concurrent;

namespace View;

/// <summary>Gives floor blocks and decorations their looks. Each shape is made once, when a floor first needs it.</summary>
static class FloorLooks
{
    /// <summary>
    /// Prepare cuts these prefixes off to get cache keys. Its work is reused only if the names
    /// given to ShowBlock and ShowDeco are spelled the same way.
    /// </summary>
    const string Blocks = "Assets/DungeonBlocks/", Decos = "Assets/DungeonDecos/";

    /// <summary>
    /// Threads may race to add a name, but one Lazy wins and runs its build once while the others
    /// wait. A build that throws is remembered too, and each later request for that name throws
    /// again.
    /// </summary>
    static readonly ConcurrentDictionary<string, Lazy<Mesh>> s_meshes = [];
    static readonly Material s_material = new(Shader.Deco, "Floor");
    /// <summary>
    /// Kept apart from s_meshes because the gate has the Castle style in every theme.
    /// </summary>
    static Mesh? s_gate;
    static readonly Color s_shadow = Color.Hex("120a28");

    /// <summary>Makes the shapes of a theme aside, while its first floor is still being laid out.</summary>
    public static void Prepare(DungeonThemeType theme)
    {
        foreach (var path in Resources.PathsIn<Template>($"{Blocks}{theme}")) Make(path[Blocks.Length..], BuildBlock);
        foreach (var category in ConfigDecos.ALL_DUNGEON_DECO_CATEGORY_TYPES)
            foreach (var path in Resources.PathsIn<Template>($"{Decos}{theme}/{category}")) Make(path[Decos.Length..], BuildDeco);

        static void Make(string name, Func<string, Mesh> build)
        {
            // The check only saves needless tasks; two tasks for one name still end at the same
            // Lazy. Nobody awaits the task, so a failed build comes to light when Show asks for
            // the mesh.
            if (!s_meshes.ContainsKey(name)) Task.Run(() => MeshOf(name, build));
        }
    }

    [Looks(Blocks + "*")]
    static void ShowBlock(SceneObject block, string name) => Show(block, name, BuildBlock);

    static Mesh BuildBlock(string name) => FloorTiles.Build(StyleOf(name), name, NumberOf(name), FloorBlocks.TypeOf(name), FloorBlocks.HasObstacle(name));

    [Looks(Decos + "*")]
    static void ShowDeco(SceneObject deco, string name)
    {
        Show(deco, name, BuildDeco);
        // The category comes from the component here but from the name in BuildDeco, so the two
        // must agree or the shadows and helpers will not fit the mesh.
        var category = deco.Get<DungeonDeco>()!.DecoCategoryType;
        var (style, number) = (StyleOf(name), NumberOf(name));
        switch (category)
        {
            case DungeonDecoCategoryType.FloorDeco1B:
                deco.Add<CameraOccluder>();
                Shade(deco, 1, 0.5f);
                Light(deco, style, number);
                break;
            case DungeonDecoCategoryType.FloorDeco2B:
                var inlay = FloorOrnaments.KindOf(style, number);
                // Only pools and beds get a Stirring; other inlays lie still.
                if (inlay is Inlay.Pool or Inlay.Bed) deco.Add(new Stirring { IsWater = inlay == Inlay.Pool });
                break;
            case DungeonDecoCategoryType.Pillar1B:
                deco.Add<CameraOccluder>();
                Shade(deco, 2.5f, 0.6f);
                break;
            case DungeonDecoCategoryType.Obstacle1B: Shade(deco, 2.1f, 0.5f); break;
            case DungeonDecoCategoryType.ObstacleSpecial1B: Shade(deco, 1.6f, 0.5f); break;
            default:
                // Tournament pieces get neither a shadow nor a camera occluder.
                if (IsOfTournaments(category)) break;
                ShadeWall(deco, category);
                if (category == DungeonDecoCategoryType.WallEntrance2B && style.Masonry == Masonry.Bamboo) AddBeam(deco, name);
                // Curbs are told by the spelling of the enum value, so renaming one changes what
                // it gets.
                if (!category.ToString().Contains("Curb")) deco.Add<CameraOccluder>();
                break;
        }
    }

    static Mesh BuildDeco(string name)
    {
        // For a name like Castle/Pillar1B/Stone2 this reads Pillar1B. A name without a second
        // part, or with an unknown category, throws.
        var category = Enum.Parse<DungeonDecoCategoryType>(name.Split('/')[1]);
        var (style, number) = (StyleOf(name), NumberOf(name));
        // The tournament test must stand before the last arm, which takes whatever is left as a
        // wall.
        return category switch
        {
            DungeonDecoCategoryType.FloorDeco1B => FloorLamps.Build(style, name, number),
            DungeonDecoCategoryType.FloorDeco2B => FloorOrnaments.Build(style, name, number),
            DungeonDecoCategoryType.Pillar1B => FloorPillars.Build(style, name, number),
            DungeonDecoCategoryType.Obstacle1B => FloorThings.Build(style, name, number),
            DungeonDecoCategoryType.ObstacleSpecial1B => FloorThings.BuildSpecial(style, name, number),
            _ when IsOfTournaments(category) => FloorOrnaments.BuildTournament(style, name, category.ToString(), number),
            _ => FloorWalls.Build(style, name, category, number),
        };
    }

    static bool IsOfTournaments(DungeonDecoCategoryType category) => category.ToString().StartsWith("Tournament");

    static void AddBeam(SceneObject entrance, string name)
    {
        var beam = new SceneObject("Beam", entrance.Transform);
        // The suffix gives the beam its own cache entry; without it the entrance's mesh would come
        // back. The builder ignores that longer key and uses the entrance's name.
        Show(beam, name + "/Beam", _ => FloorWalls.BuildBeam(StyleOf(name), name));
        beam.Add<FarSideOnly>();
    }

    /// <summary>Bars that sink into the ground.</summary>
    [Looks("Assets/Dungeon/ArenaGate")]
    static void ShowGate(SceneObject gate)
    {
        // The bars hang on the child named Gate, which must exist, and not on the gate object
        // itself.
        var renderer = gate.Transform.Find("Gate")!.Object.Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (s_gate ??= FloorWalls.BuildGate(FloorStyle.Of("Castle")), s_material);
    }

    /// <summary>It belongs to no theme: it takes that of the floor which is being made.</summary>
    [Looks("Assets/Dungeon/Emblem")]
    static void ShowEmblem(SceneObject emblem)
    {
        // Without a running game or an active dungeon it falls back to Castle. The theme is part
        // of the key, so each theme keeps its own emblem and standard.
        var theme = GameLogic.Binder.GameState?.ActiveDungeon?.Theme ?? DungeonThemeType.Castle;
        Show(emblem, $"{theme}/Emblem", name => FloorEmblems.Build(StyleOf(name), "Emblem"));
        // Every child of the emblem is taken for a standard. The shadows are added below the
        // standards, so the list being walked does not grow.
        foreach (var standard in emblem.Transform.Children)
        {
            Show(standard.Object, $"{theme}/Standard", name => FloorEmblems.BuildStandard(StyleOf(name), "Standard"));
            Shade(standard.Object, 1.6f, 0.5f);
        }
    }

    static void Show(SceneObject thing, string name, Func<string, Mesh> build)
    {
        // If a background task is still building this mesh, the call waits for it.
        var renderer = thing.Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (MeshOf(name, build), s_material);
    }

    /// <summary>
    /// The lookup comes first so that a known name needs no new Lazy.
    /// </summary>
    static Mesh MeshOf(string name, Func<string, Mesh> build) =>
        (s_meshes.TryGetValue(name, out var known) ? known : s_meshes.GetOrAdd(name, new Lazy<Mesh>(() => build(name)))).Value;

    static void Light(SceneObject lamp, FloorStyle style, int number)
    {
        var (place, burns) = FloorLamps.LightOf(style, number);
        if (burns) FloorLamps.Burn(lamp, place, style.Glow, FloorLamps.KindOf(style, number) == Lamp.Brazier ? 1.5f : 1);
        new SceneObject("Light", lamp.Transform).Add(new DungeonLight { LightRange = 3 }).Transform.LocalPosition = place;
        // The glow on the ground follows the light only in x, which matters for the lantern
        // hanging at -0.56, and lies at 0.06, just above the shadows at 0.05.
        var pool = new SceneObject("DropLight", lamp.Transform).Add<DropLight>();
        pool.Transform.LocalPosition = new(place.X, 0.06f, 0);
        pool.Transform.LocalScale = new(5.5f);
    }

    /// <summary>The dark place where a thing meets the ground.</summary>
    static void Shade(SceneObject thing, float size, float strength) => Lay(thing, default, new(size, size), strength);

    /// <summary>One shadow for each block of a wall. Those of neighbours run into one another, and the last ones fade.</summary>
    static void ShadeWall(SceneObject wall, DungeonDecoCategoryType category)
    {
        const float block = DungeonBlock.SNAP_RESOLUTION_METERS, length = 5, strength = 0.4f;
        // Entrances and inner corners cast no wall shadow.
        if (category is DungeonDecoCategoryType.WallEntrance2B or DungeonDecoCategoryType.WallCornerIn1B or DungeonDecoCategoryType.StrongholdEntrance8B) return;

        var (inwards, width) = category.ToString().Contains("Curb") ? (0.5f, 1.1f) : (1, 2.3f);
        // Shadows are centred on their blocks: a wall two blocks wide gets them at 0.5 and 1.5
        // blocks.
        for (var place = 0; place < ConfigDecos.GetDecoConfig(category).Width; place++)
            Lay(wall, new(-inwards, 0, (place + 0.5f) * block), new(width, length), strength);
        // An outer corner has a second face, so it gets one more shadow with width and length
        // swapped.
        if (category is DungeonDecoCategoryType.WallCorner1B or DungeonDecoCategoryType.WallCurbCorner1B)
            Lay(wall, new(-block / 2, 0, inwards), new(length, width), strength);
    }

    static void Lay(SceneObject thing, Vector3 position, Vector2 size, float strength)
    {
        var sprite = Stamps.Shadow;
        var laid = new SceneObject("Shadow", thing.Transform).Add<SpriteRenderer>();
        (laid.Sprite, laid.Color, laid.Order) = (sprite, s_shadow.WithAlpha(strength), -10);
        laid.Transform.LocalPosition = position + new Vector3(0, 0.05f, 0);
        // Lays the upright sprite flat, so its height runs along the floor's z axis.
        laid.Transform.LocalRotation = Rotations.Euler(90, 0, 0);
        // Divides by the sprite's own size so that the shadow measures exactly the size asked for:
        // 5 over a sprite 2 wide gives a scale of 2.5.
        laid.Transform.LocalScale = new(size.X / sprite.WorldSize.X, size.Y / sprite.WorldSize.Y, 1);
    }

    /// <summary>On the near side it would run across the fight.</summary>
    sealed class FarSideOnly : Component
    {
        /// <summary>
        /// Decided once at the start from the direction the beam faces: it is hidden when its right
        /// side points mostly towards -x. The renderer must already be there, which is why AddBeam
        /// calls Show first.
        /// </summary>
        protected override void OnStart() => Object.Get<MeshRenderer>()!.Enabled = Transform.Right.X > -0.5f;
    }

    /// <summary>
    /// The name must hold a slash; without one the slice throws.
    /// </summary>
    static FloorStyle StyleOf(string name) => FloorStyle.Of(name[..name.IndexOf('/')]);

    static int NumberOf(string name)
    {
        // Walks back over the digits at the end: Stone12 gives 12, while a name ending in a letter
        // gives 1, so numbers start at 1 as the lamps expect.
        var start = name.Length;
        while (start > 0 && char.IsAsciiDigit(name[start - 1])) start--;
        return start == name.Length ? 1 : int.Parse(name.AsSpan(start));
    }
}
