/*
 * Builds the skies behind floating floors: an object with its own camera and three layers of soft
 * spots. The two templates differ in colour, in how strongly the layers shift, and in what fills
 * them: Clouds, or Mist with Stars before it. Layers3 gives each layer a parallax factor and a
 * PuffField, which draws the spots and wraps them round, so that a layer can move on without
 * running empty.
 */
namespace View;

/// <summary>What lies far behind a floor that hangs in the air: clouds, or the void.</summary>
static class Horizons
{
    [Template("Assets/DungeonBackgroundEffects/SkyClouds")]
    static SceneObject SkyClouds()
    {
        var sky = new SceneObject { Layer = Layers.PARALLAX };
        var background = Layers3(sky, -0.1f, (depth, random) => Clouds(random, 26 - depth * 5, 3 + depth * 1.6f));
        AddCamera(sky, Color.Hex("5a86c8"));
        return sky.Add(new SkyClouds { ParallaxCamera = sky.Add<ParallaxCamera>(), ParallaxBackground = background }).Object;
    }

    [Template("Assets/DungeonBackgroundEffects/Voidspace")]
    static SceneObject Voidspace()
    {
        var space = new SceneObject { Layer = Layers.PARALLAX };
        var background = Layers3(space, -0.06f, (depth, random) => depth == 0 ? Mist(random) : Stars(random, 220 - depth * 60, depth * 0.04f));
        AddCamera(space, Color.Hex("140a2c"));
        return space.Add(new Voidspace { ParallaxCamera = space.Add<ParallaxCamera>(), ParallaxBackground = background }).Object;
    }

    static void AddCamera(SceneObject sky, Color color)
    {
        // This camera sees nothing but the PARALLAX layer, so whatever is to appear in the sky
        // must be put on that layer.
        var camera = sky.Add<Camera>();
        (camera.CullingMask, camera.Depth, camera.FieldOfView, camera.BackgroundColor) = (1 << Layers.PARALLAX, -1, 46, color);
    }

    /// <summary>Three layers; the far ones come first and move least.</summary>
    static ParallaxBackground Layers3(SceneObject sky, float factor, Func<int, Random, List<Puff>> fill)
    {
        var background = new SceneObject("Layers", sky.Transform).Add<ParallaxBackground>();
        for (var depth = 0; depth < 3; depth++)
        {
            var layer = new SceneObject($"Layer{depth}", background.Transform) { Layer = Layers.PARALLAX };
            layer.Transform.LocalPosition = new(0, 0, 44 - depth * 8);
            layer.Add(new ParallaxLayer { ParallaxFactorX = factor * (depth + 1), ParallaxFactorY = factor * (depth + 1) });
            // The seed depends on the depth alone, so a sky looks the same each time it is built.
            // Order rises with depth, to match the layers coming nearer.
            layer.Add(new PuffField { Puffs = fill(depth, new Random(depth + 5)), SharedMaterial = new(Shader.Plain, "Sky"), Order = depth });
        }
        return background;
    }

    static List<Puff> Clouds(Random random, int count, float size)
    {
        var puffs = new List<Puff>();
        for (var cloud = 0; cloud < count; cloud++)
        {
            Vector2 at = new(Any(random, -1, 1) * PuffField.Reach, Any(random, -1, 1) * PuffField.Reach);
            for (var part = 0; part < 14; part++)
            {
                // Parts spread five times as far sideways as up and down, and shrink towards the
                // ends. At size 3, a part in the middle measures 3 to 5.1, and one at the far end,
                // 4.5 away, only 0.4 of that. Parts may land beyond Reach; PuffField wraps them.
                Vector2 off = new(Any(random, -1.5f, 1.5f) * size, Any(random, -0.3f, 0.3f) * size);
                puffs.Add(new(at + off, size * Any(random, 1, 1.7f) * (1 - MathF.Abs(off.X) / size * 0.4f), Stamps.Soft, Color.White.WithAlpha(0.4f)));
            }
        }
        return puffs;
    }

    static List<Puff> Mist(Random random)
    {
        Color[] colors = [Color.Hex("7030c0"), Color.Hex("3040b0"), Color.Hex("b03890"), Color.Hex("4820a0")];
        var puffs = new List<Puff>();
        for (var i = 0; i < 40; i++)
            puffs.Add(new(new(Any(random, -1, 1) * PuffField.Reach, Any(random, -1, 1) * PuffField.Reach), Any(random, 9, 18), Stamps.Soft, colors[i % 4].WithAlpha(0.34f)));
        return puffs;
    }

    static List<Puff> Stars(Random random, int count, float size)
    {
        var puffs = new List<Puff>();
        for (var i = 0; i < count; i++)
            puffs.Add(new(new(Any(random, -1, 1) * PuffField.Reach, Any(random, -1, 1) * PuffField.Reach), size + Any(random, 0.05f, 0.22f), i % 7 == 0 ? Stamps.Spark : Stamps.Dot, Color.Lerp(Color.White, Color.Hex("c080ff"), Any(random, 0, 1)).WithAlpha(Any(random, 0.4f, 1))));
        return puffs;
    }

    static float Any(Random random, float low, float high) => low + (high - low) * random.NextSingle();
}

/// <summary>
/// Place is measured on the layer's plane before it moves; Size is the full width, which Draw
/// halves.
/// </summary>
readonly record struct Puff(Vector2 Place, float Size, Sprite Sprite, Color Color);

/// <summary>Soft spots on a plane that has no end: what leaves it on one side comes back on the other.</summary>
sealed class PuffField : Renderer
{
    /// <summary>
    /// Half the side of the repeating square, so the pattern comes back after 52. A spot jumps
    /// across when its middle passes this line, which therefore has to lie out of sight.
    /// </summary>
    public const float Reach = 26;

    public List<Puff> Puffs { get; init; } = [];

    protected override void Draw(Batch batch)
    {
        // One texture serves the whole batch, so each puff's sprite must lie on the same texture
        // as Soft.
        batch.Use(Stamps.Soft.Texture);
        // The layer's own offset goes into Wrap and only the parent's matrix is applied
        // afterwards. Using the layer's matrix would move the spots after wrapping and bare one
        // side. A parent is required, and the layer's own turn or scale has no effect.
        var moved = Transform.LocalPosition;
        var place = Transform.Parent!.World;
        var tint = SharedMaterial?.Color ?? Color.White;
        var look = FlatLook.Of();
        var corners = batch.Quads(Puffs.Count);
        for (var i = 0; i < Puffs.Count; i++)
        {
            var puff = Puffs[i];
            var center = Vector3.Transform(new Vector3(Wrap(puff.Place.X + moved.X), Wrap(puff.Place.Y + moved.Y), moved.Z), place);
            var (x, y) = (batch.Right * (puff.Size / 2), batch.Up * (puff.Size / 2));
            var (low, high) = (puff.Sprite.UvLow, puff.Sprite.UvHigh);
            var color = (puff.Color * tint).Packed;
            corners[i * 4] = new(center - x - y, new(low.X, high.Y), color, look);
            corners[i * 4 + 1] = new(center - x + y, low, color, look);
            corners[i * 4 + 2] = new(center + x + y, new(high.X, low.Y), color, look);
            corners[i * 4 + 3] = new(center + x - y, high, color, look);
        }
    }

    /// <summary>
    /// Brings a place into the range from -26 up to, but not including, 26: 30 becomes -22, and -27
    /// becomes 25.
    /// </summary>
    static float Wrap(float at) => at - MathF.Floor((at + Reach) / (Reach * 2)) * (Reach * 2);
}
