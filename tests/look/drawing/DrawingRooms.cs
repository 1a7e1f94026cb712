/*
 * Small scenes that each try one thing the renderer has to draw: figures at rest and running,
 * colour flashes, the title, cloth and lines. Most exhibits set light and camera through Stage,
 * lay a floor and put figures on it through Actors. The floors are boxes half a unit thick with
 * their centre at -0.25, so their upper side lies at zero, where the figures stand.
 */
using System.Numerics;
using Engine;
using GameLogic;
using View;

namespace Look;

static class DrawingRooms
{
    [Exhibit("drawing-figures")]
    static float Figures()
    {
        Stage.Set(Light.Castle, new(0, 0.8f, 0), 7, down: 22, fieldOfView: 30);
        Stage.Put(new MeshBuilder { Color = Color.Hex("7a729c") }.Box(new(0, -0.25f, 0), new(6, 0.5f, 6), 1, 0.06f).Build("Floor"));
        Actors.Hero(new(-0.8f, 0, 0), 160);
        Actors.Place(CharacterAsset.GreenieRoyalSquire, new(0.8f, 0, 0), 200);
        // The same two figures again further back, now with a running clip, so that rest and
        // motion can be compared in one picture.
        Actors.Hero(new(-0.8f, 0, 1.8f), 120, "RunSword");
        Actors.Place(CharacterAsset.GreenieRoyalSquire, new(0.8f, 0, 1.8f), 240, "Run");
        return 1.1f;
    }

    /// <summary>What happens to a figure shows in its colours: inner and outer glow, and a tint over all.</summary>
    [Exhibit("drawing-flashes")]
    static float Flashes()
    {
        Stage.Set(Light.Castle, new(0, 0.6f, 0), 13, down: 40, fieldOfView: 34);
        Stage.Put(new MeshBuilder { Color = Color.Hex("9a97a8") }.Box(new(0, -0.25f, 0), new(9, 0.5f, 12), 1, 0.06f).Build("Floor"));
        // Alpha zero stands for no glow or no tint, so a look can leave out any of its three
        // colours.
        Color none = Color.White.WithAlpha(0);
        (Color Inner, Color Outer, Color Tint)[] looks =
        [
            (none, none, none), (Color.White, Color.White, none), (Color.Hex("ffe040"), Color.Hex("ffe040"), none),
            (Color.Hex("ff5010"), Color.Hex("ffc030"), none), (Color.Hex("ff5010"), Color.Hex("ffc030"), Color.Hex("ff5010").WithAlpha(0.5f)), (Color.Hex("50d020"), Color.Hex("50d020"), none),
            (Color.Hex("40b0ff"), Color.Hex("40b0ff"), none), (Color.Hex("c800ff"), Color.Hex("8200ff"), Color.Hex("431660").WithAlpha(0.6f)), (Color.Black.WithAlpha(0), Color.Hex("ff5010"), none),
        ];
        // Nine looks in three rows of three. For i = 5 the place is x = 1.9, z = 0; odd numbers
        // are squires and even ones zombos, so the two kinds alternate like a chessboard.
        for (var i = 0; i < looks.Length; i++)
        {
            var figure = Actors.Place(i % 2 == 0 ? CharacterAsset.ZomboMelee : CharacterAsset.GreenieRoyalSquire, new((i % 3 - 1) * 1.9f, 0, (1 - i / 3) * 2.3f), 180);
            // The first figure keeps its usual shader for comparison; its entry in the list just
            // holds the place.
            if (i == 0) continue;
            // A figure may consist of several meshes, and a part left out would keep its plain
            // colours beside the flashing ones.
            foreach (var part in figure.Object.GetAllInChildren<MeshRenderer>())
            {
                var flash = part.Material!;
                flash.Shader = Shader.Flash;
                flash.SetFloat("_RimlightPower", 0.7f);
                flash.SetColor("_RimlightInnerColor", looks[i].Inner);
                flash.SetColor("_RimlightOuterColor", looks[i].Outer);
                flash.SetColor("_TintColor", looks[i].Tint);
            }
        }
        return 0.5f;
    }

    [Exhibit("title")]
    static float Title()
    {
        // The scene comes whole from the game's own builder, so no light or floor is set here.
        View.TitleScene.Build();
        return 2.5f;
    }

    /// <summary>Cloaks behind those who stand, walk and run in circles.</summary>
    [Exhibit("drawing-cloth")]
    static float Cloaks()
    {
        Stage.Set(Light.Castle, new(0, 0.8f, 0), 9, down: 28, fieldOfView: 36);
        Stage.Put(new MeshBuilder { Color = Color.Hex("9a97a8") }.Box(new(0, -0.25f, 0), new(9, 0.5f, 9), 1, 0.06f).Build("Floor"));
        // This one stands still in the centre while the others circle it.
        Actors.Hero(default, 30);
        for (var i = 0; i < 3; i++)
        {
            // Angles of 0, 2.1 and 4.2 are about a third of a turn apart in radians. With equal
            // radius and pace the three keep that distance and do not run into each other.
            var walker = Actors.Hero(default, 0, "Run").Object.Add<Walker>();
            (walker.Radius, walker.Angle, walker.Pace) = (2, i * 2.1f, 3.6f);
        }
        return 2.4f;
    }

    /// <summary>Ways of the campaign's map: straight, or with one corner.</summary>
    [Exhibit("drawing-lines")]
    static void Lines() => Ui.Show(() =>
    {
        var lines = RectTransform.Make("Lines").Object.Add<LineDrawing>();
        lines.Line(14, Color.White, new(-300, 300), new(300, 300));
        // Three points make one right-angled corner at (200, 100).
        lines.Line(14, Color.White, new(-300, 100), new(200, 100), new(200, -300));
        // The hard case: a wide line whose corner at (0, -300) closes to about 70 degrees, where a
        // poor joint would show most.
        lines.Line(40, Color.Hex("f7b731"), new(-300, -100), new(0, -300), new(60, -60));
        return [Ui.Backdrop(), lines.Rect.At(Align.Center)];
    });
}
