/*
 * Draws sheets of sprites in a scrolling grid, from one or more atlases. The exhibits hand Show a
 * column count and atlas names; Show looks up the sprite names in s_names, read from
 * wanted-icons.tsv on first use, and Cell loads and lays out each sprite. An icon appears here
 * because the list names it under its atlas, not because the atlas holds it.
 */
namespace Look;

/// <summary>
/// All icons on labelled pages, large and at the size of a thumb. A taller picture shows more of a page:
/// ./look icons-items --shot FILE.png --size 1080x4000
/// </summary>
[Hall("Icons")]
static class IconSheets
{
    /// <summary>
    /// Atlas in the first column, sprite in the second; a line without a tab throws. An atlas the
    /// list lacks gives an empty group, hence no cells and no error.
    /// </summary>
    static readonly Lazy<ILookup<string, string>> s_names = new(() => File.ReadLines(Path.Combine(System.AppContext.BaseDirectory, "wanted-icons.tsv"))
        .Select(line => line.Split('\t')).ToLookup(cells => cells[0], cells => cells[1]));

    [Exhibit("icons")] static void Menu() => Show(8, "Menu", "Splash", "Gameplay");
    [Exhibit("icons-items")] static void Items() => Show(8, "Items");
    [Exhibit("icons-hud")] static void Hud() => Show(8, "DungeonHud");
    [Exhibit("icons-map")] static void Map() => Show(5, "Map");
    [Exhibit("icons-emblems")] static void Emblems() => Show(8, "GuildEmblem");
    [Exhibit("icons-festivals")] static void Festivals() =>
        Show(5, [.. s_names.Value.Select(atlas => atlas.Key).Where(atlas => atlas.StartsWith("Carnival") || atlas.StartsWith("Collect") || atlas.StartsWith("Events"))]);

    static void Show(int columns, params string[] atlases)
    {
        Sprite.IsAwaited = Window.IsOffscreen;
        // Eight columns give 125, so a grid cell is 117 by 129; five give 200, so 192 by 204.
        var width = 1000f / columns;
        Ui.Show(() =>
        [
            Ui.Backdrop(),
            Ui.Scroll(0, Ui.Grid(columns, new(width - 8, width + 4), 8, [.. atlases.SelectMany(atlas => s_names.Value[atlas].Select(name => Cell(atlas, name, width)))])).Fill(40, 20, 40, 20),
        ]);
    }

    static Element Cell(string atlas, string name, float width)
    {
        var sprite = SpriteAtlas.Load(atlas).Find(name);
        // "Carnival" has eight letters, so the slice keeps the rest of the atlas name, which tells
        // the Carnival atlases apart on their common sheet.
        var label = (atlas.StartsWith("Carnival") ? $"{atlas[8..]} {name}" : name).Replace("sprite_", "").Replace("sprite2_", "").Replace("campaign_dungeon_", "");
        return Ui.Stack(
            Ui.Image(sprite, width - 44).At(Align.Up, 0, 2),
            Ui.Image(sprite, 34).At(Align.UpperRight, 0, width - 74),
            Ui.Caption(label).Sized(15).Wrapped(width - 12).Aligned(Align.Up).At(Align.Down));
    }
}
