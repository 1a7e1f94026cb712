/*
 * Shows pets as a paged table, with icon and four turned views in a row, or all together in a
 * room. Both exhibits read s_pets, which is filled from two content tables. Triangles, Turned and
 * Icon build the cells and serve the monster table as well. Turned and Icon return a bare root
 * with the visible thing as its child, so that a caller can place the root without disturbing the
 * turn given here.
 */
namespace Look;

/// <summary>
/// Pets beside the icons that promise them, from all sides:
/// ./look pets Grouchy,Stumpy    those whose name has one of these in it
/// ./look pets-parade            all in a room, as far away as a player sees them
/// </summary>
[Hall("Figures")]
static class PetSheets
{
    /// <summary>
    /// The rows of both tables are sorted together by icon name. The two rats come after the
    /// sorting with an empty icon, for which Icon returns an empty root.
    /// </summary>
    static readonly (string Asset, string Icon)[] s_pets = [.. new[] { "Characters-Pets", "Characters-Pets-Cosmetics" }.SelectMany(name => ContentTable.Load("Database/" + name).Rows)
        .Select(row => (row.Text("Asset"), row.Text("Sprite"))).OrderBy(pet => pet.Item2), (nameof(CharacterAsset.RatCritter), ""), (nameof(CharacterAsset.RatCritterLunar), "")];

    [Exhibit("pets")]
    static float Pets()
    {
        var words = (Gallery.Word ?? "").Split(',');
        var pets = s_pets.Where(pet => words.Any(pet.Asset.Contains)).ToList();
        // Six rows to a page, rounded up: 7 pets make 12 / 6 = 2 pages.
        Gallery.Pages = (pets.Count + 5) / 6;
        FigureSheets.Show(5, [.. pets.Skip((Gallery.Page - 1) * 6).Take(6).SelectMany(pet => new (string, Func<SceneObject>)[]
        {
            ($"{pet.Asset}: {Triangles(pet.Asset)}", () => Icon(pet.Icon)), ("", () => Turned(pet.Asset, 20)), ("", () => Turned(pet.Asset, -25)), ("", () => Turned(pet.Asset, -75)), ("", () => Turned(pet.Asset, 180)),
        })]);
        return 0.1f;
    }

    [Exhibit("pets-parade")]
    static float Parade()
    {
        Stage.Set(Light.Castle, default, 20.6f, 46, 0, 46);
        Stage.Put(new MeshBuilder { Color = Color.Hex("6a6a90") }.Box(new(0, -0.05f, 0), new(30, 0.1f, 30)).Build("Floor"));
        // Pets begin at place 4, at the right end of the first row, which leaves room around the
        // Vuvuzi at place 2 in its middle.
        for (var i = 0; i < s_pets.Length; i++) Stand(s_pets[i].Asset, i % 3 == 2 ? "Run" : "Idle", i + 4);
        Stand("Vuvuzi", "Idle", 2);

        // Five places to a row, with whole division choosing the row. Place 7 gives x = 0, z =
        // (3.5 - 1) * 2.1 = 5.25 and a turn of 150 + 511 % 60 = 181.
        void Stand(string name, string clip, int place)
        {
            var figure = FigureSheets.Dressed(name, FigureSheets.Clip(name, clip), place * 0.3f).Transform;
            (figure.Position, figure.LocalEuler) = (new((place % 5 - 2) * 1.55f, 0, (3.5f - place / 5) * 2.1f), new(0, 150 + place * 73 % 60, 0));
        }
        return 0.1f;
    }

    /// <summary>
    /// Counts the faces of the skin built with the figure's own Carve. The name must parse as a
    /// CharacterAsset that Figures knows, or this throws.
    /// </summary>
    public static int Triangles(string asset)
    {
        var figure = Figures.Find(Enum.Parse<CharacterAsset>(asset))!;
        return Figures.Skin(asset, figure.Carve).FaceCount;
    }

    public static SceneObject Turned(string asset, float yaw)
    {
        var table = new SceneObject("Turntable");
        var pet = FigureSheets.Dressed(asset, FigureSheets.Clip(asset, "Idle"), 0);
        // With keepWorld false the pet takes its local place under the table, and the yaw set next
        // is relative to the table.
        pet.Transform.SetParent(table.Transform, keepWorld: false);
        pet.Transform.LocalEuler = new(0, yaw, 0);
        return table;
    }

    public static SceneObject Icon(string name, string atlas = "Menu")
    {
        var table = new SceneObject("Icon");
        if (name == "") return table;
        var shown = new SceneObject(name, table.Transform).Add<SpriteRenderer>();
        shown.Sprite = SpriteAtlas.Load(atlas).Find(name);
        shown.Transform.LocalPosition = new(0, 0.7f, 0);
        shown.Transform.LocalRotation = Rotations.Euler(0, -155, 0) * Rotations.Euler(32, 0, 0);
        shown.Transform.LocalScale = new(1.5f);
        return table;
    }
}
