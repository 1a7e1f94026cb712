/*
 * Draws wide pictures from a country's colours and plant, with named pieces set on top. Map turns
 * an asset name into a Scene or a Banner, and a name it does not know into null. Scene is the base
 * of both: it paints the Landscape, has Plant set the country's plants on it, and adds the pieces
 * last. One Drawing is handed on and added to throughout, so the order of the calls is the order
 * of the layers.
 */
using SkiaSharp;

namespace View;

/// <summary>Wide pictures: a country with one thing that matters before it. Events, offers and festivals announce themselves with them.</summary>
static class SceneIcons
{
    [IconFamily("Map")]
    static Drawing? Map(string name) => name switch
    {
        "snapshot_badlands" or "sprite_event_badlands" => Scene(384, 216, Country.Waste, "horned-skull"),
        "snapshot_boss_survivor" or "sprite_event_boss_survivor" => Scene(384, 216, Country.Lava, "shield", "skull"),
        "snapshot_carnival" or "sprite_event_carnival" => Scene(384, 216, Country.Meadow, "tent"),
        "snapshot_carnival_greta" or "sprite_event_blacksmith" => Scene(384, 216, Country.Ashes, "anvil", "hammer"),
        "snapshot_carnival_petvendor" or "sprite_event_petguy" => Scene(384, 216, Country.Jungle, "pet-frog", "paw"),
        "snapshot_stronghold" or "sprite_event_stronghold" => Scene(384, 216, Country.Snow, "land-fort", "shield"),
        "snapshot_tournament" or "sprite_event_tournament" => Scene(384, 216, Country.Meadow, "trophy"),
        "sprite_event_conquest" => Scene(384, 216, Country.Desert, "crossed-swords", "crown"),
        "sprite_event_rumble" => Scene(384, 216, Country.Dark, "fists"),
        "sprite_event_vendorbg" => Scene(384, 216, Country.Desert, null),
        "sprite_event_vendorbg_halloween" => Scene(384, 216, Country.Dark, null),
        "bg_popup_generic" => Scene(512, 640, Country.Meadow, null),
        "banner_pass_generic" => Banner(Country.Meadow, "tent"),
        "banner_pass_scourge" => Banner(Country.Ashes, "horned-skull"),
        "sprite_banner_tournament" => Scene(640, 200, Country.Meadow, "tent"),
        "sprite_banner_harvest" => Banner(Country.Desert, "pumpkin"),
        "sprite_banner_halloween" => Banner(Country.Dark, "pumpkin", "bat"),
        _ => null,
    };

    /// <summary>A framed picture: a country, and in the middle what it is about.</summary>
    public static Drawing Scene(float width, float height, Country country, string? piece, string? second = null)
    {
        // The scale for plants and pieces: 1 at a height of 128, so a height of 216 gives about
        // 1.69. A picture no wider than high takes 0.52 of that, or its pieces would outgrow its
        // width: 512 by 640 gives 2.6 instead of 5.
        var size = height / 128 * (width > height ? 1 : 0.52f);
        var drawing = Landscape(width, height, country);
        Plant(drawing, country, size);
        if (piece == null) return drawing;

        // Wall colours go only to a first piece whose name starts with "land-"; a second piece
        // gets no tints.
        var (middle, tints) = (width / 2, piece.StartsWith("land-") ? country.Wall : null);
        if (second == null) return drawing.Place(piece, middle, height * 0.5f, size * 0.8f, tints: tints);
        return drawing.Place(piece, middle - 16 * size, height * 0.48f, size * 0.76f, tints: tints).Place(second, middle + 34 * size, height * 0.66f, size * 0.46f);
    }

    /// <summary>Sky with rays of light, far hills, a meadow and the shade before it.</summary>
    static Drawing Landscape(float w, float h, Country country)
    {
        var drawing = new Drawing(w, h).Rect(8, 8, w - 16, h - 16, 22, country.Sky);
        for (var ray = -4; ray <= 4; ray++)
        {
            // Nine rays fan out from one point on the ground line. Their upper ends run from -0.46
            // to 1.46 of the width and lie above the picture; the ground, added later, covers the
            // point where they meet.
            var top = w * (0.5f + ray * 0.24f);
            drawing.Add($"M{w / 2} {h * 0.72f}L{top} {-h * 0.2f}L{top + w * 0.09f} {-h * 0.2f}Z", SKColors.White.WithAlpha(34), ShapeKind.Mark);
        }
        var hills = $"M0 {h * 0.72f}Q{w * 0.16f} {h * 0.42f} {w * 0.34f} {h * 0.66f}T{w * 0.66f} {h * 0.62f}Q{w * 0.85f} {h * 0.38f} {w} {h * 0.68f}V{h}H0Z";
        return drawing.Add(hills, Palette.Mix(country.Ground, country.Sky, 0.5f), ShapeKind.Mark)
            .Add($"M0 {h * 0.72f}Q{w / 2} {h * 0.58f} {w} {h * 0.72f}V{h}H0Z", country.Ground, ShapeKind.Mark)
            .Add($"M0 {h * 0.9f}Q{w / 2} {h * 0.8f} {w} {h * 0.9f}V{h}H0Z", Palette.Mix(country.Ground, Palette.Deep, 0.22f), ShapeKind.Mark);
    }

    static void Plant(Drawing drawing, Country country, float size)
    {
        var (width, ground) = (drawing.Width, drawing.Height * 0.72f);
        // The inset grows with the scale but stops at 0.15 of the width, plus 12: at 512 by 640
        // the scale asks for 124.8 and gets 76.8.
        var edge = 12 + MathF.Min(48 * size, width * 0.15f);
        drawing.Place(country.Plant, edge, ground - 14 * size, size * 0.5f, tints: country.PlantTints);
        drawing.Place(country.Plant, width - edge, ground - 18 * size, size * 0.44f, tints: country.PlantTints);
        if (width > drawing.Height * 1.5f) drawing.Place(country.Plant, 12 + 92 * size, ground - 22 * size, size * 0.36f, tints: country.PlantTints);
    }

    /// <summary>A long strip whose left half stays free for a title.</summary>
    public static Drawing Banner(Country country, string piece, string? second = null)
    {
        var drawing = Scene(640, 200, country, null);
        // These places are fixed numbers that fit the 640 by 200 above. No tints are passed, so
        // even a "land-" piece gets no wall colours here.
        drawing.Place(piece, 500, 98, 1.26f);
        return second == null ? drawing : drawing.Place(second, 588, 56, 0.66f);
    }
}
