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
        "sprite_banner_tournament" => Banner(Country.Meadow, "trophy"),
        "sprite_banner_harvest" => Banner(Country.Desert, "pumpkin"),
        "sprite_banner_halloween" => Banner(Country.Dark, "pumpkin", "bat"),
        _ => null,
    };

    /// <summary>A framed picture: sky with rays, hills, plants, and in the middle what it is about.</summary>
    public static Drawing Scene(float width, float height, Country country, string? piece, string? second = null)
    {
        var (left, right, middle, ground) = (12f, width - 12, width / 2, height * 0.72f);
        var far = Palette.Mix(country.Ground, country.Sky, 0.5f);
        var drawing = new Drawing(width, height) { Border = 0 }.Rect(8, 8, width - 16, height - 16, 22, country.Sky);
        for (var i = -4; i <= 4; i++)
        {
            var (a, b) = (middle + i * width * 0.24f, middle + i * width * 0.24f + width * 0.09f);
            drawing.Add(FormattableString.Invariant($"M{middle} {ground}L{a} {-height * 0.2f}L{b} {-height * 0.2f}Z"), SKColors.White.WithAlpha(34), ShapeKind.Mark);
        }
        drawing.Add(FormattableString.Invariant($"M0 {ground}Q{width * 0.16f} {ground - height * 0.3f} {width * 0.34f} {ground - height * 0.06f}T{width * 0.66f} {ground - height * 0.1f}Q{width * 0.85f} {ground - height * 0.34f} {width} {ground - height * 0.04f}V{height}H0Z"), far, ShapeKind.Mark);
        drawing.Add(FormattableString.Invariant($"M0 {ground}Q{middle} {ground - height * 0.14f} {width} {ground}V{height}H0Z"), country.Ground, ShapeKind.Mark);
        drawing.Add(FormattableString.Invariant($"M0 {height * 0.9f}Q{middle} {height * 0.8f} {width} {height * 0.9f}V{height}H0Z"), Palette.Mix(country.Ground, Palette.Deep, 0.22f), ShapeKind.Mark);

        var size = height / 128 * (width > height ? 1 : 0.52f);
        var plant = PlaceIcons.Plant(country);
        var edge = MathF.Min(48 * size, width * 0.15f);
        drawing.Place(country.Plant, left + edge, ground - 14 * size, size * 0.5f, tints: plant).Place(country.Plant, right - edge, ground - 18 * size, size * 0.44f, tints: plant);
        if (width > height * 1.5f) drawing.Place(country.Plant, left + 92 * size, ground - 22 * size, size * 0.36f, tints: plant);
        if (piece == null) return drawing;

        var tints = piece.StartsWith("land-") ? country.Wall : null;
        if (second == null) return drawing.Place(piece, middle, height * 0.5f, size * 0.8f, tints: tints);
        return drawing.Place(piece, middle - 16 * size, height * 0.48f, size * 0.76f, tints: tints).Place(second, middle + 34 * size, height * 0.66f, size * 0.46f);
    }

    /// <summary>A long strip whose left half stays free for a title.</summary>
    public static Drawing Banner(Country country, string piece, string? second = null)
    {
        var drawing = Scene(640, 200, country, null);
        drawing.Place(piece, 500, 98, 1.26f);
        return second == null ? drawing : drawing.Place(second, 588, 56, 0.66f);
    }
}
