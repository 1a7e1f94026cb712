/*
 * Fills a scene with figures, decorations and a layer of quads, and hands back an action that
 * steps the host by one frame. Frame opens the window before Build makes anything, and both are
 * done before the action is returned, so that it holds nothing but the step. Other benches use
 * OpenWindow, too, when they need a window whose driver does no work.
 */
namespace Bench;

/// <summary>The fullest frame that the game may show: 80 monsters of eight kinds that run, 500 decorations, 1,500 quads of interface.</summary>
static class Crowd
{
    static readonly CharacterAsset[] s_horde =
    [
        CharacterAsset.GreenieMeleeFire, CharacterAsset.ZomboMelee, CharacterAsset.SpiderSmall, CharacterAsset.GooGreen,
        CharacterAsset.Bat, CharacterAsset.GreenieRangedFrost, CharacterAsset.CravenMobsterVoid, CharacterAsset.FishyMelee,
    ];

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
        // Has to stand before the window opens, since the driver looks at it when it is loaded.
        SDL.SDL3.SDL_setenv_unsafe("GALLIUM_NOOP", "1", 1);
        if (!Window.IsOpen) Window.Open("Bench", 540, 960, offscreen: true);
    }

    static void Build()
    {
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.Transform.Position = new(0, 26, -22);
        camera.Transform.LookAt(default);
        for (var i = 0; i < 80; i++)
        {
            var figure = Resources.Instantiate($"Assets/Characters/{s_horde[i % s_horde.Length]}");
            // Ten to a row in eight rows, as i / 10 drops the rest: number 79 stands at x 7.2 and
            // z 6.6.
            figure.Transform.Position = new(i % 10 * 1.6f - 7.2f, 0, i / 10 * 1.8f - 6);
            var player = figure.Get<ClipPlayer>()!;
            player.Play(player.States[1].Name);
        }

        Mesh[] decorations = [.. Enumerable.Range(0, 25).Select(i => new MeshBuilder { Color = Color.Hex("8070a0") }.Lathe(5 + i % 4, (0.3f, 0), (0.1f, 0.4f + i * 0.02f)).Build($"Deco{i}"))];
        for (var i = 0; i < 500; i++)
        {
            var deco = new SceneObject("Deco").Add<MeshRenderer>();
            // 25 meshes serve 500 objects. A row is 25 long as well, so each column repeats one
            // mesh twenty times.
            deco.Mesh = decorations[i % decorations.Length];
            deco.Transform.Position = new(i % 25 * 0.8f - 10, 0, i / 25 * 0.9f - 9);
        }
        new SceneObject("Interface").Add<Quads>();
    }

    sealed class Quads : Renderer
    {
        protected override bool IsOnTop => true;

        protected override void Draw(Batch batch)
        {
            batch.Use(Stamps.Dot.Texture);
            for (var i = 0; i < 1500; i++)
            {
                // 40 to a row, so 1,500 make 38 rows, the last of them half full.
                var (x, y) = (i % 40 * 13f, i / 40 * 12f);
                batch.Quad(new(x, y, 0), new(x, y + 10, 0), new(x + 10, y + 10, 0), new(x + 10, y, 0), Color.White);
            }
        }
    }
}
