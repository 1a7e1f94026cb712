/*
 * Lays figures out in grids to compare looks, clips and states. Most exhibits build a list of
 * labels and functions that make a figure, and hand it to Show, which sets the camera, tiles and
 * captions and calls each function as it reaches the cell. Dressed makes a figure frozen at one
 * time of a clip, which is what the pages of names and of clips are made of. The states and cloaks
 * exhibits set up their own stage, because their figures keep moving.
 */
namespace Look;

/// <summary>
/// All figures and their movements on labelled pages:
/// ./look figures            everybody, page by page
/// ./look figures Bat,Goo    those whose names have this in them
/// ./look figures-clips Bat          several moments of each movement, side by side
/// ./look figures-clips Bat/Fly      only these movements
/// </summary>
[Hall("Figures")]
static class FigureSheets
{
    [Exhibit("figures")]
    static float Everybody()
    {
        const int columns = 5, rows = 7;
        // A number is a page and leaves the names unfiltered; otherwise a name needs to contain
        // just one of the words between commas.
        var words = int.TryParse(Gallery.Word, out _) ? [""] : (Gallery.Word ?? "").Split(',');
        string[] names = [.. Figures.Names.Where(name => words.Any(name.Contains)).Order()];
        Gallery.Pages = (names.Length + columns * rows - 1) / (columns * rows);
        names = [.. names.Skip((Gallery.Page - 1) * columns * rows).Take(columns * rows)];
        // Fewer figures get fewer and so larger columns: 10 names give 3, 35 are held to 5. The
        // shift of 0.37 seconds from one to the next keeps neighbours from standing in the same
        // pose.
        Show(Math.Clamp((int)MathF.Ceiling(MathF.Sqrt(names.Length * 0.8f)), 2, columns), [.. names.Select((name, i) => (name, (Func<SceneObject>)(() => Dressed(name, Clip(name, "Idle"), i * 0.37f))))]);
        return 0.1f;
    }

    /// <summary>Both heads in all skins, eyes, hair and beards.</summary>
    [Exhibit("figures-heroes")]
    static float Heroes()
    {
        // The remainders have different periods, so the looks mix instead of repeating by row.
        // With five columns, rows of men and women alternate.
        Show(5, [.. Enumerable.Range(0, 20).Select(i => ("", (Func<SceneObject>)(() =>
        {
            var hero = Resources.Instantiate("Assets/Characters/Vuvuzi");
            var isFemale = i % 10 >= 5;
            // Adds to the enum value, so it relies on seven beards in a row from FacialHair001.
            // The ten men between them show all seven.
            var beard = isFemale ? HeroCosmeticId.None : HeroCosmeticId.FacialHair001 + i % 7;
            Actors.Dress(hero, isFemale, new()
            {
                SkinColorId = (short)(i % 4), EyeColorId = (short)(i % 5), HairStyleId = (short)(i % 7), HairColorId = (short)(i % 6), FacialHairId = beard, HelmetHidden = true,
            });
            var player = hero.Get<ClipPlayer>()!;
            player.Play("Armature|Idle");
            // Applies the clip's pose at once, without waiting for a frame to do it.
            player.Sample();
            return hero;
        })))], yaw: 170);
        return 0.1f;
    }

    /// <summary>What happens to a figure shows in its colours: inner and outer glow, and a tint over all.</summary>
    [Exhibit("figures-states")]
    static float Flashes()
    {
        Stage.Set(Light.Castle, new(0, 0.6f, 0), 13, down: 40, fieldOfView: 34);
        Stage.Put(new MeshBuilder { Color = Color.Hex("9a97a8") }.Box(new(0, -0.25f, 0), new(9, 0.5f, 12), 1, 0.06f).Build("Floor"));
        Color none = Color.White.WithAlpha(0);
        (Color Inner, Color Outer, Color Tint)[] looks =
        [
            (none, none, none), (Color.White, Color.White, none), (Color.Hex("ffe040"), Color.Hex("ffe040"), none),
            (Color.Hex("ff5010"), Color.Hex("ffc030"), none), (Color.Hex("ff5010"), Color.Hex("ffc030"), Color.Hex("ff5010").WithAlpha(0.5f)), (Color.Hex("50d020"), Color.Hex("50d020"), none),
            (Color.Hex("40b0ff"), Color.Hex("40b0ff"), none), (Color.Hex("c800ff"), Color.Hex("8200ff"), Color.Hex("431660").WithAlpha(0.6f)), (Color.Black.WithAlpha(0), Color.Hex("ff5010"), none),
        ];
        for (var i = 0; i < looks.Length; i++)
        {
            // Nine figures in three rows, the two kinds by turns, so each look is seen on one body
            // only.
            var figure = Actors.Place(i % 2 == 0 ? CharacterAsset.ZomboMelee : CharacterAsset.GreenieRoyalSquire, new((i % 3 - 1) * 1.9f, 0, (1 - i / 3) * 2.3f), 180);
            // The first keeps its own shader, as a measure for the others; the second entry
            // onwards gets the flash.
            if (i == 0) continue;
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

    /// <summary>Cloaks behind those who stand, walk and run in circles.</summary>
    [Exhibit("figures-cloaks")]
    static float Cloaks()
    {
        Stage.Set(Light.Castle, new(0, 0.8f, 0), 9, down: 28, fieldOfView: 36);
        Stage.Put(new MeshBuilder { Color = Color.Hex("9a97a8") }.Box(new(0, -0.25f, 0), new(9, 0.5f, 9), 1, 0.06f).Build("Floor"));
        Actors.Hero(default, 30);
        for (var i = 0; i < 3; i++)
        {
            // The start angles are 2.1 radians apart, about a third of the circle, so the three
            // runners stay evenly spread.
            var walker = Actors.Hero(default, 0, "Run").Object.Add<Walker>();
            (walker.Radius, walker.Angle, walker.Pace) = (2, i * 2.1f, 3.6f);
        }
        return 2.4f;
    }

    [Exhibit("figures-clips")]
    static float Clips()
    {
        const int moments = 8, rows = 12;
        // "Bat/Fly,Idle" gives Bat and two clips, "Bat" gives Bat and an empty list, which means
        // all clips. A number, no word or a second slash falls back to Vuvuzi.
        var (name, wanted) = Gallery.Word?.Split('/') switch { [var who, var what] => (who, what.Split(',')), [var who] when !int.TryParse(who, out _) => (who, []), _ => ("Vuvuzi", Array.Empty<string>()) };
        // Here the figure's name must be exact, as Enum.Parse throws on others, and it must have
        // moves. Clip names are compared whole, without their prefix.
        var clips = Figures.Find(Enum.Parse<CharacterAsset>(name))!.Moves!.Clips.Where(clip => wanted.Length == 0 || wanted.Contains(clip.Name.Replace("Armature|", ""))).ToList();
        Gallery.Pages = (clips.Count + rows - 1) / rows;
        // A loop ends where it begins, so its length is cut in 8 and the last moment is at 0.876
        // of it; other clips are cut in 7, so the last moment shows the very end. Only the first
        // cell of a row is labelled.
        Show(moments, [.. clips.Skip((Gallery.Page - 1) * rows).Take(rows).SelectMany(clip => Enumerable.Range(0, moments).Select(i =>
            (i == 0 ? clip.Name.Replace("Armature|", "") : "", (Func<SceneObject>)(() => Dressed(name, clip.Name, clip.Length * (i + 0.01f) / (clip.Wrap == Wrap.Loop ? moments : moments - 1))))))], yaw: 145);
        return 0.1f;
    }

    /// <summary>
    /// Gives the full name of the first clip that starts with the wanted word, or else the figure's
    /// first clip, as the sort is stable. A figure without clips gives null.
    /// </summary>
    public static string? Clip(string name, string wanted) =>
        Figures.Find(Enum.Parse<CharacterAsset>(name))?.Moves?.Clips.Select(clip => clip.Name).OrderBy(clip => clip.Replace("Armature|", "").StartsWith(wanted) ? 0 : 1).FirstOrDefault();

    /// <summary>A figure in one moment of a clip.</summary>
    public static SceneObject Dressed(string name, string? clip, float at)
    {
        var figure = Resources.Instantiate("Assets/Characters/" + name);
        if (name == "Vuvuzi") Actors.Dress(figure);
        // Without a clip or a player the figure stays as it was instantiated.
        if (clip == null || figure.Get<ClipPlayer>() is not { } player) return figure;
        // A running state machine could start another clip over the chosen one.
        if (figure.Get<StateMachine>() is { } machine) machine.Enabled = false;
        // Play has to come first, and the time must be set before Sample, which poses the figure.
        // Speed 0 then holds that moment through the frames that follow.
        player.Play(clip);
        (player[clip]!.Time, player[clip]!.Speed) = (at, 0);
        player.Sample();
        return figure;
    }

    /// <summary>Sets figures up in rows, each on its own tile, seen from the height of the game's camera but from far away.</summary>
    public static void Show(int columns, List<(string Label, Func<SceneObject> Make)> cells, float yaw = 155, float size = 2.3f)
    {
        var rows = (cells.Count + columns - 1) / columns;
        var down = 32f;
        var camera = Stage.Set(Light.Castle with { Fog = (900, 1000), Depth = (-100, -200), HeroPower = 0, Ambient = Color.Hex("7a7aa0"), SunPower = 0.7f }, default, 18, down);
        var aspect = (float)Screen.Width / Screen.Height;
        var across = columns * size;
        // The view must hold the full width as well as all rows: 5 columns need 11.5 across, which
        // at an aspect of 0.5625 is 20.4 high, more than the 16.1 of 7 rows.
        var high = MathF.Max(across / aspect, rows * size);
        (camera.IsOrthographic, camera.OrthographicSize) = (true, high / 2);
        // Cells are laid out along the camera's own axes, so the rows stay evenly spaced in the
        // picture though it looks down at 32 degrees.
        var (up, right) = (camera.Transform.Up, camera.Transform.Right);
        var tile = new MeshBuilder { Color = Color.Hex("6a6a90") }.Box(new(0, -0.05f, 0), new(1.7f, 0.1f, 1.7f), 1, 0.03f).Build("Tile");
        var labels = RectTransform.Make("Labels").Object.Add<Canvas>();
        for (var i = 0; i < cells.Count; i++)
            if (cells[i].Label != "") Label(cells[i].Label, i % columns, i / columns).SetParent(labels.Transform, keepWorld: false);
        for (var i = 0; i < cells.Count; i++)
        {
            var place = right * ((i % columns + 0.5f) * size - across / 2) + up * (high / 2 - (i / columns + 0.72f) * size);
            Stage.Put(tile, place);
            var figure = cells[i].Make();
            // Make need not place its figure, since position and turn are overwritten here.
            figure.Transform.Position = place;
            figure.Transform.LocalEuler = new(0, yaw, 0);
        }

        RectTransform Label(string text, int column, int row)
        {
            // Pixels for one world unit. It ties the captions to the cells, and half of the width
            // left over is added to centre them with the grid.
            var unit = Screen.Height / high;
            return Ui.Caption(text).Sized(MathF.Min(22, unit * 0.2f)).Rect.At(Align.UpperLeft, (Screen.Width - across * unit) / 2 + (column + 0.03f) * size * unit, (row + 0.01f) * size * unit);
        }
    }
}
