/*
 * Renders boxes, a panel and a skinned mesh into an offscreen window of 96 by 96 pixels and checks
 * single pixels at places worked out by hand. The constructor resets the host and opens the
 * window, and Dispose closes it after each test. LookAtBoxes sets up two boxes with a camera, Draw
 * steps one frame and then captures the window, and ColorAt turns a pixel into a colour's name.
 */
using System.Numerics;
using Engine;

/// <summary>Draws without a window and looks at the pixels.</summary>
public sealed class DrawingTests : IDisposable
{
    const int Size = 96;

    public DrawingTests()
    {
        Host.Reset();
        Window.Open("Tests", Size, Size, offscreen: true);
    }

    public void Dispose() => Window.Close();

    [Fact]
    public void Near_things_cover_far_ones_and_pictures_within_the_picture_stand_upright()
    {
        var inner = new RenderTexture(32, 32);
        // The three pairs of boxes stand in the same place; each camera sees its own pair because
        // the boxes' layer matches its culling mask.
        LookAtBoxes("Inner", layer: 1).Target = inner;
        var another = new RenderTexture(8, 8);
        LookAtBoxes("Another", layer: 3).Target = another;
        LookAtBoxes("Outer", layer: 2);
        new SceneObject("Panel").Add<Panel>().Picture = inner;

        // Red stands high, in front of green; green reaches further down.
        var pixels = Draw();
        // The view is 2.4 units high, so 40 pixels make a unit: red covers the heights 48 to 88,
        // green 8 to 88.
        Assert.Equal("red", ColorAt(pixels, 48, 80));
        // Row 2 from the top lies in the red upper half; upside down, green would be there and the
        // red byte low.
        Assert.True(another.Read()[(2 * 8 + 4) * 4] > 200);
        Assert.Equal("green", ColorAt(pixels, 48, 30));
        Assert.Equal("black", ColorAt(pixels, 90, 90));
        // The panel fills the lower left 24 pixels, and its right half is cut off.
        Assert.Equal("red", ColorAt(pixels, 9, 20));
        Assert.Equal("green", ColorAt(pixels, 9, 8));
        // Without the clip the panel would be red here. Black is the window behind it, left of the
        // outer boxes.
        Assert.Equal("black", ColorAt(pixels, 15, 20));
    }

    [Fact]
    public void Of_what_one_sees_through_only_the_nearest_surface_shows()
    {
        var camera = LookAtBoxes("Camera", layer: 0, new(Shader.DecoTransparent) { Alpha = 0.3f });
        var both = RedAndGreen();
        // The green box stands further away.
        camera.Far = 5.5f;
        // Red ends 5.1 units from the camera and green starts at 5.9, so the far plane at 5.5 has
        // taken green away, and the pixel has to look as it did with both.
        Assert.Equal(RedAndGreen(), both);
        // One layer with alpha 0.3 over black gives about 255 * 0.3 = 77.
        Assert.InRange(both.Red, 20, 90);

        (byte Red, byte Green) RedAndGreen()
        {
            var at = ((Size - 1 - 80) * Size + 48) * 4;
            var pixels = Draw();
            return (pixels[at], pixels[at + 1]);
        }
    }

    [Fact]
    public void A_picture_survives_its_file_and_what_is_none_is_refused()
    {
        // The pixels differ in rows, channels and alpha, so a flip, a swapped channel or a lost
        // alpha would show.
        byte[] pixels = [255, 0, 0, 255, 0, 64, 0, 128, 0, 0, 0, 0, 10, 20, 30, 255, 1, 2, 3, 255, 255, 255, 255, 255];
        var read = Texture.FromFile(new Texture(3, 2, pixels).ToPng())!;
        Assert.Equal((3, 2), (read.Width, read.Height));
        Assert.Equal(pixels, read.Read());
        Assert.Null(Texture.FromFile("<html>404</html>"u8));
        Assert.Null(Texture.FromFile([]));
    }

    [Fact]
    public void Figures_follow_their_bones_and_are_gone_when_off_screen()
    {
        var rig = new Rig().Bone("Root", null, default).Bone("Arm", "Root", new(0, 1, 0));
        var figure = new SceneObject("Figure");
        var skeleton = rig.Build(figure);
        var skin = figure.Add<SkinnedRenderer>();
        skin.Mesh = new MeshBuilder { Color = new(1, 0, 0) }.On(rig, "Arm").Box(new(0, 1, 0), new(0.8f)).Build("Arm");
        skin.SharedMaterial = new(Shader.Plain);
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsOrthographic, camera.OrthographicSize) = (true, 4);
        camera.Transform.Position = new(0, 0, -5);

        // Here 12 pixels make a unit. The arm sits at height 1 and the box 1 above it, so the box
        // is 24 pixels above the centre.
        Assert.Equal("red", ColorAt(Draw(), 48, 48 + 24));
        skeleton["Arm"].LocalEuler = new(0, 0, -90);
        // A quarter turn clockwise lays the box beside the arm, with its middle at (1, 1).
        Assert.Equal("red", ColorAt(Draw(), 48 + 12, 48 + 12));
        Assert.True(skin.IsVisible);

        figure.Transform.Position = new(30, 0, 0);
        Draw();
        Draw();
        // Visibility is asked after two frames, so it may lag one behind the move.
        Assert.False(skin.IsVisible);
    }

    static Camera LookAtBoxes(string name, int layer, Material? material = null)
    {
        Add(new(1, 0, 0), new(0, 0.5f, 0), new(1, 1, 0.2f));
        Add(new(0, 1, 0), new(0, 0, 1), new(1, 2, 0.2f));
        var camera = new SceneObject(name).Add<Camera>();
        (camera.IsOrthographic, camera.OrthographicSize, camera.CullingMask) = (true, 1.2f, 1 << layer);
        camera.Transform.Position = new(0, 0, -5);
        return camera;

        void Add(Color color, Vector3 center, Vector3 size)
        {
            var box = new SceneObject("Box") { Layer = layer }.Add<MeshRenderer>();
            (box.Mesh, box.SharedMaterial) = (new MeshBuilder { Color = color }.Box(center, size).Build("Box"), material ?? new(Shader.Plain));
        }
    }

    static byte[] Draw()
    {
        Host.Step();
        return Window.Capture().Read();
    }

    /// <summary>Counted from the lower left.</summary>
    static string ColorAt(byte[] pixels, int x, int y)
    {
        // The bytes begin with the top row, four to a pixel: (48, 80) lies in row 15 and starts at
        // (15 * 96 + 48) * 4 = 5952.
        var at = ((Size - 1 - y) * Size + x) * 4;
        // A mixed colour comes back as its numbers, so that a failed comparison shows them.
        return (pixels[at] > 200, pixels[at + 1] > 200, pixels[at + 2] > 200) switch
        {
            (true, false, false) => "red",
            (false, true, false) => "green",
            (false, false, false) => "black",
            _ => $"{pixels[at]}, {pixels[at + 1]}, {pixels[at + 2]}",
        };
    }

    sealed class Panel : Renderer
    {
        public Texture Picture = Texture.Missing;

        protected override bool IsOnTop => true;

        protected override void Draw(Batch batch)
        {
            batch.Use(Picture);
            batch.Clip(new(0, 0, 12, 24));
            batch.Quad(default, new(0, 24, 0), new(24, 24, 0), new(24, 0, 0), Color.White);
            // Lifts the clip, so that it does not cut what the batch draws next.
            batch.Clip(null);
        }
    }
}
