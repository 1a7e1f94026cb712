/*
 * Builds the gate, its stairs, towers, torches and magic out of code, below one root that IsShown
 * wakes or puts to sleep. Build has to run before IsShown is set, because it makes the root. It
 * places everything around the origin, moves the root to its far place afterwards, and last starts
 * Arrive, which brings the figures later. The camera sets the scene's light and fog whenever it
 * draws.
 */
namespace View;

/// <summary>The gate of the dungeon, behind the game's name while the game starts.</summary>
static partial class TitleScene
{
    static readonly Color s_night = Color.Hex("1c1840"), s_stone = Color.Hex("8d8aa4"), s_magic = Color.Hex("9a5cff"), s_flame = Color.Hex("ffdc78"), s_ember = Color.Hex("ff7828");

    /// <summary>Far from every dungeon.</summary>
    static readonly Vector3 s_place = new(-2000, 0, 0);

    /// <summary>
    /// Null until Build has run.
    /// </summary>
    static SceneObject s_root = null!;

    /// <summary>Sleeps during a run.</summary>
    public static bool IsShown
    {
        set => s_root.ActiveSelf = value;
    }

    public static void Build()
    {
        // Comes first, for the fires, the portal, the embers and the eyes below take their sprites
        // from Stamps.
        Stamps.Prepare();
        s_root = new(nameof(TitleScene)) { KeptOnLoad = true };
        var camera = new SceneObject("Camera", s_root.Transform) { Tag = "MainCamera" }.Add<Camera>();
        (camera.BackgroundColor, camera.FieldOfView) = (s_night, 42);
        camera.Transform.Position = new(0, 5.2f, -18.5f);
        camera.Transform.LocalEuler = new(2, 0, 0);
        // Shader globals are shared with whatever else is drawn, so they are set anew for this
        // camera instead of once.
        camera.Drawing += _ => Light();

        Put(Stairs());
        Put(Gate());
        Put(Towers());
        Eyes();
        foreach (var side in new[] { -1, 1 })
        {
            // The torch is 1.75 high and stands at 0.9, on the top step, so its flames start at
            // 2.65. The shine lies at 0.95, just above the stone.
            Put(Torch()).Position = new(3.15f * side, 0.9f, -0.9f);
            Fire(new(3.15f * side, 2.65f, -0.9f));
            Shine(new(3.15f * side, 0.95f, -0.9f));
        }
        Portal();
        Embers();
        // Has to follow the placing: the positions above are in world space and travel with the
        // root. Had the root moved first, they would have stayed at the origin.
        s_root.Transform.Position = s_place;
        Arrival = Arrive();
    }

    static SceneObject New(string name) => new(name, s_root.Transform);

    static void Light()
    {
        Shader.SetGlobal("_CustomFogTerm1", -1 / 26f);
        Shader.SetGlobal("_CustomFogTerm2", 42 / 26f);
        Shader.SetGlobal("_VerticalFogRamp", new Vector4(-0.2f, -2.6f, 0, 0));
        Shader.SetGlobal("_AmbientColor", Color.Hex("45437c"));
        Shader.SetGlobal("_SunColor", Color.Hex("b8c4ff"));
        Shader.SetGlobal("_SunIntensity", 0.3f);
        Shader.SetGlobal("_HeroLightColor", Color.Hex("b070ff"));
        // Swings between 1.3 and 1.7, once in about 3.1 seconds.
        Shader.SetGlobal("_HeroLightIntensity", 1.5f + 0.2f * MathF.Sin(Time.Now * 2));
        Shader.SetGlobal("_HeroLightRange", 8);
        // A shader knows nothing of the root, so the scene's place is added by hand.
        Shader.SetGlobal("_HeroLightWorldPos", new Vector4(s_place + new Vector3(0, 2.6f, -1.6f), 0));
    }

    /// <summary>
    /// Gives back the transform for whoever wants to move the mesh; stairs, gate and towers have
    /// their places in their vertices already.
    /// </summary>
    static Transform Put(Mesh mesh)
    {
        var shown = New(mesh.Name).Add<MeshRenderer>();
        shown.Mesh = mesh;
        return shown.Transform;
    }

    static Mesh Stairs()
    {
        var b = new MeshBuilder { Foot = 0.3f };
        for (var step = 0; step < 9; step++)
        {
            // Each step is wider, lower and nearer to the camera: the first has half a width of
            // 3.6 and its top at 0.9, the ninth 5.84 and -1.5. They are 0.75 apart and 0.8 deep,
            // so no gap shows between them.
            var (half, height) = (3.6f + step * 0.28f, 0.9f - step * 0.3f);
            // Five stones in a row, each 0.04 narrower than their distance, which leaves a joint:
            // on the first step 1.4 wide and 1.44 apart.
            for (var stone = -2; stone <= 2; stone++)
                b.Paint(s_stone.Shade((stone * 7 + step * 5) % 4 * 0.035f - 0.06f)).Box(new(stone * half * 0.4f, height - 0.75f, -1.1f - step * 0.75f), new(half * 0.4f - 0.04f, 1.5f, 0.8f), 1, 0.05f);
        }
        // The landing behind the steps; its top is at 0.15 + 0.75 = 0.9, level with the first
        // step.
        b.Paint(s_stone.Shade(-0.1f)).Box(new(0, 0.15f, 1.2f), new(9, 1.5f, 4), 1, 0.06f);
        return b.Build("Stairs");
    }

    /// <summary>Two pillars and an arch of wedges between them.</summary>
    static Mesh Gate()
    {
        const int Wedges = 9;
        var b = new MeshBuilder { Foot = 0.25f };
        foreach (var side in new[] { -1, 1 })
            for (var row = 0; row < 4; row++)
                b.Paint(s_stone.Shade((row + side) % 2 * 0.06f)).Box(new(1.95f * side, 1.32f + row * 0.8f, 0), new(row == 0 ? 1.1f : 0.9f, 0.77f, 1), 1, 0.06f);
        for (var wedge = 0; wedge < Wedges; wedge++)
        {
            // The middle of a wedge on the half circle: 10 degrees for the first, 90 for the
            // fifth, 170 for the last. Less 90 it is the turn from upright, so the fifth stands
            // straight as the keystone. The radius of 1.95 is also the distance of the pillars
            // from the middle, so the arch ends above them.
            var angle = (wedge + 0.5f) / Wedges * 180;
            b.Paint(s_stone.Shade(wedge % 2 * 0.08f)).At(new(0, 4.15f, 0), new(0, 0, angle - 90)).Box(new(0, 1.95f, 0), new(0.72f, 0.9f, 1), 1.2f, 0.05f);
        }
        b.Paint(Color.Hex("f2b632"), 0.3f).At(new(0, 6.2f, -0.55f)).Plate(0.2f, 0.12f, new(-0.3f, 0), new(0, 0.4f), new(0.3f, 0), new(0, -0.5f));
        return b.Build("Gate");
    }

    static Mesh Torch() => new MeshBuilder { Foot = 0.2f }.Paint(Color.Hex("5a5470")).Lathe(6, (0.35f, 0), (0.12f, 0.2f), (0.09f, 1.3f), (0.26f, 1.5f), (0.32f, 1.75f)).Build("Torch");

    static ParticleSystem Add(string name, Vector3 position, Sprite sprite)
    {
        var system = New(name).Add<ParticleSystem>();
        (system.Transform.Position, system.Sprite) = (position, sprite);
        return system;
    }

    static void Fire(Vector3 position)
    {
        var flames = Add("Flames", position, Stamps.Flame);
        (flames.Emitter, flames.ShapeRadius, flames.ShapeAngle, flames.Rate, flames.Life) = (Emitter.Cone, 0.13f, 10, 18, (0.4f, 0.7f));
        (flames.StartSpeed, flames.StartSize, flames.StartRotation, flames.Additive, flames.SizeOverLife) = ((0.6f, 1.3f), (0.4f, 0.65f), (-14, 14), 0.55f, Ramp.Pop);
        flames.ColorOverLife = new((0, s_flame), (0.4f, s_flame), (1, s_ember.WithAlpha(0)));
        // A second, wide and faint system around the flames; 8 a second that live 0.4 seconds make
        // about three at a time, whose fades overlap.
        var glow = Add("Glow", position, Stamps.Soft);
        (glow.Rate, glow.Life, glow.StartSpeed, glow.StartSize, glow.Additive, glow.ColorOverLife) = (8, 0.4f, 0, (4, 5), 1, Gradient.Fade(s_ember.WithAlpha(0.17f), 0.5f));
    }

    /// <summary>Warm light of a torch on the stones below it.</summary>
    static void Shine(Vector3 position)
    {
        // Turned by 90 degrees about x, so that it lies flat on the step.
        var shine = New("Shine").Add<SpriteRenderer>();
        (shine.Sprite, shine.Color, shine.IsAdditive) = (Stamps.Soft, s_ember.WithAlpha(0.75f), true);
        (shine.Transform.Position, shine.Transform.LocalEuler, shine.Transform.LocalScale) = (position, new(90, 0, 0), new(6));
    }

    static void Portal()
    {
        var depth = Add("Depth", new(0, 3.1f, 0.2f), Stamps.Soft);
        (depth.Rate, depth.Life, depth.StartSpeed, depth.StartSize, depth.Additive, depth.ColorOverLife) = (4, 1.2f, 0, (5, 6.5f), 1, Gradient.Fade(s_magic.WithAlpha(0.5f), 0.5f));
        // Slightly nearer to the camera than the depth, so the arms turn in front of its glow.
        var arms = Add("Arms", new(0, 3.1f, 0.1f), Stamps.Slash);
        (arms.Rate, arms.Life, arms.StartSpeed, arms.StartSize, arms.StartRotation, arms.Spin) = (7, (1.4f, 2.2f), 0, (1.5f, 3.4f), (0, 360), (-130, -80));
        (arms.Additive, arms.SizeOverLife, arms.ColorOverLife) = (0.9f, new(1, 0.9f, 0.3f), Gradient.Fade(s_magic.Shade(0.25f).WithAlpha(0.55f), 0.4f));
    }

    static void Embers()
    {
        // 14 a second that live three to six seconds keep about sixty in the air.
        var embers = Add("Embers", new(0, 2, -3), Stamps.Dot);
        (embers.Emitter, embers.ShapeSize, embers.Rate, embers.Life, embers.StartSpeed, embers.StartSize) = (Emitter.Box, new(9, 4, 5), 14, (3, 6), (0.2f, 0.6f), (0.02f, 0.06f));
        (embers.Wander, embers.Additive, embers.ColorOverLife) = (0.3f, 1, Gradient.Fade(s_flame.WithAlpha(0.9f), 0.3f));
    }
}
