namespace View;

/// <summary>
/// What a hero wears and wields. Each kind of garment is drawn once and takes the colours and the sign of its maker;
/// content/Icons/Wear.csv says who made what. A weapon has a drawing of its own.
/// </summary>
static class ItemIcons
{
    static readonly Lazy<Dictionary<string, (string Drawing, string Maker)>> s_wear = new(() =>
        ContentTable.Load("Icons/Wear").Rows.ToDictionary(row => row.Text("Item"), row => (row.Text("Drawing"), row.Text("Maker"))));

    /// <summary>What kind of garment an item is and who made it.</summary>
    public static (string Drawing, string Maker)? FindWear(string item) => s_wear.Value.TryGetValue(item, out var wear) ? wear : null;

    [IconFamily("Items")]
    static Drawing? Item(string name)
    {
        if (!s_wear.Value.TryGetValue(name, out var wear)) return null;

        var maker = Maker.Find(wear.Maker);
        return wear.Drawing.StartsWith("Weapon") ? Dye(Icons.Find("Items", wear.Drawing), maker) : Wear(wear.Drawing, maker);
    }

    static Drawing? Dye(Drawing? weapon, Maker maker) => weapon == null ? null : new Drawing().Place(weapon, 64, 64, tints: maker.Tints);

    public static Drawing Wear(string piece, Maker maker)
    {
        var drawing = new Drawing().Place(piece, 64, 64, tints: maker.Tints);
        return Icons.Piece(piece).Sign is [var x, var y, var scale] ? drawing.Place(maker.Sign, x, y, scale) : drawing;
    }

    /// <summary>A thing not yet known: its shadow and a question mark.</summary>
    [IconFamily("Menu")]
    static Drawing? Mystery(string name) => name switch
    {
        "sprite4_icon_mystery_armor" => Unknown("armor-plate"),
        "sprite4_icon_mystery_back" => Unknown("back-cape"),
        "sprite4_icon_mystery_boots" => Unknown("boots-leather"),
        "sprite4_icon_mystery_gloves" => Unknown("glove-gauntlet"),
        "sprite4_icon_mystery_helmet" => Unknown("helmet-knight"),
        "sprite4_icon_mystery_tower" => Unknown("tower"),
        "sprite4_icon_mystery_weapon" => Unknown("sword"),
        "sprite4_icon_mystery_random" => Unknown("cardpack"),
        _ => null,
    };

    static Drawing Unknown(string piece) => new Drawing()
        .Place(Icons.Piece(piece).Silhouette(Palette.Hex(0x6f78ac)), 64, 64).Place("question", 64, 66, 0.56f, tints: Tints.Of(Palette.Flame));
}
