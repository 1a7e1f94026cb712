/*
 * Builds props as meshes out of simple shapes and puts fires, light shafts, glows and shadows
 * straight into the scene. The mesh methods fill a new MeshBuilder, choosing the paint before the
 * shapes it is for, and return a Mesh for the caller to place. Fire and Shaft create their own
 * scene objects and end in Glow, which like Shadow goes through Lay to put a flat sprite near the
 * ground. Tile and Crystals draw from one seeded random source through Any, so the order of calls
 * decides how they come out.
 */
using System.Numerics;
using Engine;

namespace Look;

/// <summary>Stones, wood and fire to fill a room with.</summary>
static class Props
{
    /// <summary>
    /// The fixed seed gives the same sequence on each run. One extra draw anywhere shifts the
    /// results of the draws after it, and so changes tiles and crystals built later.
    /// </summary>
    static readonly Random s_random = new(7);

    public static Mesh Tile(Color color, float height = 0.6f)
    {
        var b = new MeshBuilder { Foot = 0.45f };
        // The top of the base lies at -0.08 whatever the height, so a greater height only reaches
        // further down and the floor stays level.
        b.Paint(color.Shade(-0.25f)).Box(new(0, -height / 2 - 0.08f, 0), new(2, height, 2), 1, 0.05f);
        b.Foot = 0;
        // Flagstones of unequal size on each tile, none quite like its neighbour.
        float split = 0.95f + Any(-0.25f, 0.25f), cross = 1 + Any(-0.3f, 0.3f);
        // The four stones fill the 2 by 2 tile exactly. The left column is cut at cross and the
        // right one at 2 - cross, so with cross = 1.2 the cuts lie at 1.2 and 0.8 and do not line
        // up.
        Stone(0, 0, split, cross);
        Stone(0, cross, split, 2 - cross);
        Stone(split, 0, 2 - split, 2 - cross);
        Stone(split, 2 - cross, 2 - split, cross);
        return b.Build("Tile");

        // Takes a corner in tile space from 0 to 2 and moves it by -1, because the mesh is centred
        // on its origin. The 0.035 taken off width and depth leaves the joint between stones.
        void Stone(float x, float z, float width, float depth)
        {
            // The top of the stone ends up exactly at lift, from 0 to 0.035, and its underside
            // stays below the top of the base, so no gap shows under it. Things laid on the floor
            // have to lie higher than 0.035.
            var lift = Any(0, 0.035f);
            b.Paint(color.Shade(Any(-0.07f, 0.09f))).Box(new(x + width / 2 - 1, lift - 0.1f, z + depth / 2 - 1), new(width - 0.035f, 0.2f, depth - 0.035f), 1, 0.035f);
        }
    }

    public static Mesh Pillar(Color stone)
    {
        var b = new MeshBuilder { Foot = 0.3f };
        b.Paint(stone).Box(new(0, 0.2f, 0), new(1.1f, 0.4f, 1.1f), 0.92f, 0.06f);
        b.Paint(stone.Shade(0.06f)).Lathe(8, (0.42f, 0.4f), (0.36f, 0.6f), (0.34f, 2.3f), (0.42f, 2.5f));
        b.Paint(stone.Shade(0.14f)).Box(new(0, 2.65f, 0), new(1, 0.3f, 1), 1.08f, 0.06f);
        return b.Build("Pillar");
    }

    public static Mesh Crate()
    {
        Color wood = Color.Hex("a8703c"), dark = Color.Hex("6f4526");
        var b = new MeshBuilder { Foot = 0.25f };
        b.Paint(wood).Box(new(0, 0.4f, 0), new(0.72f, 0.72f, 0.72f));
        b.Paint(dark);
        // The beams reach 0.42 from the middle and the posts 0.43, while the body ends at 0.36, so
        // the frame stands out and no faces coincide.
        foreach (var y in new[] { 0.06f, 0.74f })
            foreach (var side in new[] { -1, 1 })
                b.Box(new(0.37f * side, y, 0), new(0.1f, 0.13f, 0.84f), 1, 0.02f).Box(new(0, y, 0.37f * side), new(0.84f, 0.13f, 0.1f), 1, 0.02f);
        foreach (var x in new[] { -0.37f, 0.37f })
            foreach (var z in new[] { -0.37f, 0.37f }) b.Box(new(x, 0.4f, z), new(0.12f, 0.8f, 0.12f), 1, 0.02f);
        return b.Build("Crate");
    }

    public static Mesh Rock(Color stone)
    {
        var b = new MeshBuilder { Foot = 0.35f };
        b.Paint(stone).At(new(0, 0.25f, 0), new(10, 30, 8)).Ball(default, new(0.55f, 0.4f, 0.45f), 6, 4);
        b.Paint(stone.Shade(0.08f)).At(new(0.45f, 0.14f, 0.2f), new(0, 70, 20)).Ball(default, new(0.28f, 0.22f, 0.25f), 5, 3);
        return b.Build("Rock");
    }

    public static Mesh Crystals(Color color)
    {
        var b = new MeshBuilder { Foot = 0.5f };
        for (var i = 0; i < 5; i++)
        {
            // The first crystal stands in the middle at full size, and the four others are 0.4 to
            // 0.7 as large and scattered around it. The shape is one unit high, so size is also
            // its height.
            var size = i == 0 ? 1 : Any(0.4f, 0.7f);
            b.Paint(color.Shade(Any(0.05f, 0.45f)), 0.6f).At(new(i == 0 ? 0 : Any(-0.3f, 0.3f), -0.05f, i == 0 ? 0 : Any(-0.3f, 0.3f)), new(Any(-25, 25), Any(0, 90), Any(-25, 25)), size)
                .Lathe(5, (0.1f, 0), (0.18f, 0.6f), (0, 1));
        }
        return b.Build("Crystals");
    }

    public static Mesh Torch()
    {
        var b = new MeshBuilder();
        b.Paint(Color.Hex("5a5470")).Lathe(6, (0.22f, 0), (0.08f, 0.12f), (0.06f, 0.9f), (0.2f, 1.02f), (0.24f, 1.2f));
        b.Paint(Color.Hex("ff9030"), 1).Lathe(6, (0.19f, 1.18f), (0.12f, 1.24f));
        return b.Build("Torch");
    }

    public static Mesh Banner(Color cloth)
    {
        var b = new MeshBuilder { Foot = 0.3f };
        b.Paint(Color.Hex("f2b632")).Bar(new(-0.5f, 2.3f, 0), new(0.5f, 2.3f, 0), 0.04f, 0.04f);
        // The outline runs clockwise with x to the right and y up, as do the other Plate outlines
        // here; keep that order when points are added.
        b.Paint(cloth).Plate(0.05f, 0.04f, new(-0.42f, 0.9f), new(-0.42f, 2.28f), new(0.42f, 2.28f), new(0.42f, 0.9f), new(0, 0.6f));
        b.Paint(Color.Hex("f2d080")).At(new(0, 1.6f, -0.03f)).Plate(0.04f, 0.08f, new(-0.2f, 0), new(0, 0.28f), new(0.2f, 0), new(0, -0.28f));
        return b.Build("Banner");
    }

    /// <summary>Flames, sparks and a flickering glow.</summary>
    public static void Fire(Vector3 position, Color rim, float size = 1)
    {
        var fire = new SceneObject("Fire");
        fire.Transform.Position = position;
        fire.Transform.LocalScale = new(size);
        View.FloorLamps.Burn(fire, default, rim, 1);
        Add(fire, "Glow", glow =>
        {
            (glow.Rate, glow.Life, glow.StartSpeed, glow.StartSize, glow.Additive) = (7, 0.4f, 0, (2.6f, 3.1f), 1);
            glow.ColorOverLife = Gradient.Fade(rim.WithAlpha(0.16f), 0.5f);
        });
        // This glow is not a child of the fire. That is why size is multiplied in by hand, and why
        // the glow stays where it is if the fire is moved. It lies at 0.06 whatever the height of
        // the flame.
        Glow(new(position.X, 0.06f, position.Z), rim.WithAlpha(0.42f), 4.5f * size);
    }

    /// <summary>Light that falls in from a window nobody sees.</summary>
    public static void Shaft(Vector3 position, Color color)
    {
        var shaft = new SceneObject("Shaft").Add<LineRenderer>();
        (shaft.Width, shaft.Additive, shaft.Order) = (1.5f, 1, 5);
        shaft.SetPoints(position, position + new Vector3(-1.2f, 3, 1.2f), position + new Vector3(-3.2f, 8, 3.2f));
        // Alpha is zero at both ends and highest at the middle, so the beam has no hard edge at
        // the floor or at its top.
        shaft.ColorAlong = new((0, color.WithAlpha(0)), (0.3f, color.WithAlpha(0.1f)), (0.5f, color.WithAlpha(0.12f)), (1, color.WithAlpha(0)));
        Glow(position + new Vector3(0, 0.05f, 0), color.WithAlpha(0.22f), 2.6f);
    }

    /// <summary>
    /// The system is attached to the child before set runs, and set has finished when this returns.
    /// The child hangs under parent, so it goes where the parent goes.
    /// </summary>
    public static void Add(SceneObject parent, string name, Action<ParticleSystem> set)
    {
        var child = new SceneObject(name, parent.Transform);
        set(child.Add<ParticleSystem>());
    }

    /// <summary>A pool of light on the ground.</summary>
    public static SpriteRenderer Glow(Vector3 position, Color color, float size) => Lay(Stamps.Soft, position, color, size, -5, true);

    /// <summary>
    /// Reads the position of the figure at once, so the figure must be placed before this is
    /// called. Order -10 is lower than the -5 of Glow.
    /// </summary>
    public static SpriteRenderer Shadow(Transform figure, float size = 1)
    {
        var shadow = Lay(Stamps.Shadow, figure.Position + new Vector3(0, 0.05f, 0), Color.Hex("120a28").WithAlpha(0.6f), size, -10, false);
        shadow.Transform.SetParent(figure);
        return shadow;
    }

    static SpriteRenderer Lay(Sprite sprite, Vector3 position, Color color, float size, int order, bool additive)
    {
        var laid = new SceneObject(sprite.Name).Add<SpriteRenderer>();
        (laid.Sprite, laid.Color, laid.IsAdditive, laid.Order) = (sprite, color, additive, order);
        laid.Transform.Position = position;
        // A quarter turn about x lays the upright sprite flat.
        laid.Transform.LocalEuler = new(90, 0, 0);
        laid.Transform.LocalScale = new(size);
        return laid;
    }

    /// <summary>
    /// NextSingle gives 0 up to but not including 1, which is stretched over the range: a draw of
    /// 0.5 between -0.3 and 0.3 gives 0.
    /// </summary>
    public static float Any(float low, float high) => low + (high - low) * s_random.NextSingle();
}
