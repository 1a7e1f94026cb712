using System.Numerics;
using Engine;

namespace Bench;

/// <summary>The fullest frame that the game may show: 80 figures of 12 parts that walk, 500 decorations, 1,500 quads of interface.</summary>
static class Crowd
{
    static readonly string[] s_limbs = ["ArmL", "ArmR", "LegL", "LegR"];

    [Measure("A full frame: 80 figures, 500 decorations, 1,500 interface quads", Unit.Milliseconds, atMost: 1)]
    static Action Frame()
    {
        OpenWindow();
        Build();
        return () => Host.Step();
    }

    /// <summary>The driver takes all orders and paints nothing: what is left is the work of the processor.</summary>
    public static void OpenWindow()
    {
        SDL.SDL3.SDL_setenv_unsafe("GALLIUM_NOOP", "1", 1);
        if (!Window.IsOpen) Window.Open("Bench", 540, 960, offscreen: true);
    }

    static void Build()
    {
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.Transform.Position = new(0, 26, -22);
        camera.Transform.LookAt(default);
        var rig = MakeRig();
        Mesh[] skins = [MakeFigure(rig, Color.Hex("40a040")), MakeFigure(rig, Color.Hex("4060c0")), MakeFigure(rig, Color.Hex("c0a040"))];
        var material = new Material(Shader.Character, "Figure");
        var walk = MakeWalk();
        for (var i = 0; i < 80; i++) PlaceFigure(rig, skins[i % skins.Length], material, walk, new(i % 10 * 1.6f - 7.2f, 0, i / 10 * 1.8f - 6));

        Mesh[] decorations = [.. Enumerable.Range(0, 25).Select(i => new MeshBuilder { Color = Color.Hex("8070a0") }.Lathe(5 + i % 4, (0.3f, 0), (0.1f, 0.4f + i * 0.02f)).Build($"Deco{i}"))];
        for (var i = 0; i < 500; i++)
        {
            var deco = new SceneObject("Deco").Add<MeshRenderer>();
            deco.Mesh = decorations[i % decorations.Length];
            deco.Transform.Position = new(i % 25 * 0.8f - 10, 0, i / 25 * 0.9f - 9);
        }
        new SceneObject("Interface").Add<Quads>();
    }

    static Rig MakeRig()
    {
        var rig = new Rig().Bone("Hips", null, new(0, 0.5f, 0)).Bone("Body", "Hips", new(0, 0.1f, 0)).Bone("Head", "Body", new(0, 0.5f, 0)).Bone("Tail", "Hips", default);
        foreach (var limb in s_limbs) rig.Bone(limb, limb[0] == 'A' ? "Body" : "Hips", new(limb[^1] == 'L' ? -0.3f : 0.3f, 0, 0)).Bone($"{limb}End", limb, new(0, -0.25f, 0));
        return rig;
    }

    static Mesh MakeFigure(Rig rig, Color color)
    {
        var builder = new MeshBuilder { Color = color };
        foreach (var bone in s_limbs.Concat(s_limbs.Select(l => $"{l}End")).Concat(["Hips", "Body", "Head", "Tail"])) builder.On(rig, bone).Ball(default, new(0.2f), 7, 5);
        return builder.Build("Figure");
    }

    static Clip MakeWalk()
    {
        var walk = new Clip("Walk", 0.7f).Move("Hips", (0, 0, 0, 0), (0.5f, 0, 0.1f, 0), (1, 0, 0, 0)).Turn("Body", (0, 0, 10, 0), (0.5f, 0, -10, 0), (1, 0, 10, 0))
            .Turn("Head", (0, 5, 0, 0), (0.5f, -5, 0, 0), (1, 5, 0, 0)).Turn("Tail", (0, 0, 20, 0), (0.5f, 0, -20, 0), (1, 0, 20, 0));
        foreach (var limb in s_limbs) walk.Turn(limb, (0, 40, 0, 0), (0.5f, -40, 0, 0), (1, 40, 0, 0)).Turn($"{limb}End", (0, 0, 0, 0), (0.5f, -40, 0, 0), (1, 0, 0, 0));
        return walk;
    }

    static void PlaceFigure(Rig rig, Mesh mesh, Material material, Clip walk, Vector3 position)
    {
        var figure = new SceneObject("Figure");
        figure.Transform.Position = position;
        rig.Build(figure);
        var skin = figure.Add<SkinnedRenderer>();
        (skin.Mesh, skin.SharedMaterial) = (mesh, material);
        var shadow = new SceneObject("Shadow", figure.Transform).Add<SpriteRenderer>();
        (shadow.Sprite, shadow.Color) = (Stamps.Shadow, Color.Black.WithAlpha(0.5f));
        shadow.Transform.LocalEuler = new(90, 0, 0);
        var player = figure.Add<ClipPlayer>();
        player.Add(walk).Time = position.X;
        player.Play("Walk");
    }

    sealed class Quads : Renderer
    {
        protected override bool IsOnTop => true;

        protected override void Draw(Batch batch)
        {
            batch.Use(Stamps.Dot.Texture);
            for (var i = 0; i < 1500; i++)
            {
                var (x, y) = (i % 40 * 13f, i / 40 * 12f);
                batch.Quad(new(x, y, 0), new(x, y + 10, 0), new(x + 10, y + 10, 0), new(x + 10, y, 0), Color.White);
            }
        }
    }
}
