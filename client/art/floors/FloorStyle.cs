using Engine;
using GameLogic;

namespace View;

enum Paving { Flags, Slabs, Plates, Planks, Meadow, Snow }
enum Masonry { Bricks, Iron, Temple, Hull, Hedge, Logs, Bamboo }
enum Lamp { Torch, Brazier, Crystal, Lantern, StoneLantern, Mushrooms }
enum Tall { Column, BrokenColumn, Obelisk, Totem, Mast, Tree, Palm, Pine, Bamboo, Statue, Spire, Chimney }
enum Small { Crate, Barrel, Urn, Sack, Basket, Bones, Books, Pumpkin, Coral, Ice, Keg, Pot, Logs }
enum Inlay { Rug, Compass, Ring, Pool, Bed, Grate, Hatch, Sand }
enum Detail { Cracks, Tufts, Grate, Inlay, Runes, Leaves, Pebbles, Flowers, Drift, Embers }

/// <summary>What makes a theme look like itself: its colours, and which of each family of shapes it has.</summary>
sealed record FloorStyle
{
    public required Color Floor { get; init; }
    /// <summary>Stones that stand out from the others.</summary>
    public required Color Accent { get; init; }
    /// <summary>What carries the floor and shows at its edge.</summary>
    public required Color Cliff { get; init; }
    public required Color Wall { get; init; }
    /// <summary>Coping, frames and posts.</summary>
    public required Color Trim { get; init; }
    public required Color Cloth { get; init; }
    public Color Gold { get; init; } = Color.Hex("e8b040");
    public Color Wood { get; init; } = Color.Hex("9a6438");
    public Color Leaf { get; init; } = Color.Hex("5a9a48");
    public Color Water { get; init; } = Color.Hex("58c0d0");
    public Color Glow { get; init; } = Color.Hex("ff9030");
    /// <summary>Snow, moss or sand that lies on everything; none when it is clear.</summary>
    public Color Cover { get; init; } = Color.Clear;

    /// <summary>Cut stone, also where walls and posts are of wood.</summary>
    public Color Stone => Masonry is Masonry.Bamboo or Masonry.Logs ? Accent : Trim;

    public required Paving Paving { get; init; }
    public required Masonry Masonry { get; init; }
    public required Lamp[] Lamps { get; init; }
    public required Tall[] Tall { get; init; }
    public required Small[] Small { get; init; }
    public required Inlay[] Inlays { get; init; }
    public required Detail[] Details { get; init; }

    static readonly FloorStyle s_castle = new()
    {
        Floor = Color.Hex("9a97a8"), Accent = Color.Hex("7f7c98"), Cliff = Color.Hex("5d5878"), Wall = Color.Hex("7c7890"), Trim = Color.Hex("a5a2b4"), Cloth = Color.Hex("b03048"),
        Paving = Paving.Flags, Masonry = Masonry.Bricks, Lamps = [Lamp.Torch, Lamp.Brazier], Tall = [View.Tall.Column, View.Tall.Statue, View.Tall.BrokenColumn],
        Small = [View.Small.Crate, View.Small.Barrel, View.Small.Urn, View.Small.Sack, View.Small.Keg], Inlays = [Inlay.Rug, Inlay.Compass, Inlay.Ring],
        Details = [Detail.Cracks, Detail.Inlay, Detail.Tufts, Detail.Grate, Detail.Pebbles],
    };

    static readonly Dictionary<DungeonThemeType, FloorStyle> s_styles = new()
    {
        [DungeonThemeType.Castle] = s_castle,
        [DungeonThemeType.VoidCastle] = s_castle with
        {
            Floor = Color.Hex("7c6f9e"), Accent = Color.Hex("5c4a86"), Cliff = Color.Hex("3a2c5c"), Wall = Color.Hex("5c4c80"), Trim = Color.Hex("8c78b4"), Cloth = Color.Hex("7a2cc0"),
            Glow = Color.Hex("c060ff"), Gold = Color.Hex("c8a0ff"), Lamps = [Lamp.Crystal, Lamp.Brazier], Tall = [View.Tall.Spire, View.Tall.Obelisk, View.Tall.BrokenColumn],
            Small = [View.Small.Urn, View.Small.Books, View.Small.Bones, View.Small.Urn, View.Small.Crate], Inlays = [Inlay.Ring, Inlay.Compass, Inlay.Rug],
            Details = [Detail.Runes, Detail.Cracks, Detail.Runes, Detail.Pebbles, Detail.Inlay],
        },
        [DungeonThemeType.WinterCastle] = s_castle with
        {
            Floor = Color.Hex("9cb6cc"), Accent = Color.Hex("7c9cba"), Cliff = Color.Hex("557a9c"), Wall = Color.Hex("7c9ab8"), Trim = Color.Hex("b0c8dc"), Cloth = Color.Hex("2c68b0"),
            Cover = Color.Hex("eef6ff"), Glow = Color.Hex("60d0ff"), Leaf = Color.Hex("4c8478"), Lamps = [Lamp.Crystal, Lamp.Torch], Tall = [View.Tall.Column, View.Tall.Pine, View.Tall.Spire],
            Small = [View.Small.Crate, View.Small.Ice, View.Small.Barrel, View.Small.Logs, View.Small.Sack], Inlays = [Inlay.Pool, Inlay.Rug, Inlay.Compass],
            Details = [Detail.Drift, Detail.Cracks, Detail.Drift, Detail.Inlay, Detail.Pebbles],
        },
        [DungeonThemeType.Forge] = s_castle with
        {
            Floor = Color.Hex("7e6868"), Accent = Color.Hex("5c484c"), Cliff = Color.Hex("42282c"), Wall = Color.Hex("5e4a4e"), Trim = Color.Hex("94705c"), Cloth = Color.Hex("c04020"),
            Glow = Color.Hex("ff7020"), Gold = Color.Hex("d88c40"), Water = Color.Hex("ff8420"), Paving = Paving.Plates, Masonry = Masonry.Iron,
            Lamps = [Lamp.Brazier, Lamp.Torch], Tall = [View.Tall.Chimney, View.Tall.Obelisk, View.Tall.BrokenColumn],
            Small = [View.Small.Barrel, View.Small.Keg, View.Small.Crate, View.Small.Bones, View.Small.Pot], Inlays = [Inlay.Grate, Inlay.Ring, Inlay.Grate],
            Details = [Detail.Embers, Detail.Grate, Detail.Cracks, Detail.Embers, Detail.Pebbles],
        },
        [DungeonThemeType.Jungle] = new()
        {
            Floor = Color.Hex("7f9a58"), Accent = Color.Hex("9a9a78"), Cliff = Color.Hex("6a5c40"), Wall = Color.Hex("868a68"), Trim = Color.Hex("a8a882"), Cloth = Color.Hex("d07030"),
            Leaf = Color.Hex("4c9440"), Cover = Color.Hex("6ca848"), Glow = Color.Hex("80ffa0"), Paving = Paving.Meadow, Masonry = Masonry.Temple,
            Lamps = [Lamp.Torch, Lamp.Mushrooms], Tall = [View.Tall.Tree, View.Tall.Totem, View.Tall.BrokenColumn],
            Small = [View.Small.Pot, View.Small.Basket, View.Small.Pumpkin, View.Small.Bones, View.Small.Urn], Inlays = [Inlay.Compass, Inlay.Pool, Inlay.Ring],
            Details = [Detail.Tufts, Detail.Flowers, Detail.Pebbles, Detail.Leaves, Detail.Tufts],
        },
        [DungeonThemeType.Desert] = new()
        {
            Floor = Color.Hex("d4b078"), Accent = Color.Hex("bc8c58"), Cliff = Color.Hex("a07040"), Wall = Color.Hex("cca468"), Trim = Color.Hex("e8cc94"), Cloth = Color.Hex("2878a8"),
            Leaf = Color.Hex("7a9c48"), Cover = Color.Hex("ecc888"), Paving = Paving.Slabs, Masonry = Masonry.Temple,
            Lamps = [Lamp.Brazier, Lamp.Torch], Tall = [View.Tall.Obelisk, View.Tall.Column, View.Tall.Palm],
            Small = [View.Small.Urn, View.Small.Pot, View.Small.Basket, View.Small.Sack, View.Small.Bones], Inlays = [Inlay.Compass, Inlay.Rug, Inlay.Ring],
            Details = [Detail.Drift, Detail.Cracks, Detail.Inlay, Detail.Pebbles, Detail.Drift],
        },
        [DungeonThemeType.Shipwreck] = new()
        {
            Floor = Color.Hex("a47c50"), Accent = Color.Hex("86603c"), Cliff = Color.Hex("5c4030"), Wall = Color.Hex("8a5c3c"), Trim = Color.Hex("6a4630"), Cloth = Color.Hex("d8d0b8"),
            Wood = Color.Hex("8c5c38"), Leaf = Color.Hex("48a088"), Glow = Color.Hex("ffc060"), Paving = Paving.Planks, Masonry = Masonry.Hull,
            Lamps = [Lamp.Lantern, Lamp.Lantern], Tall = [View.Tall.Mast, View.Tall.Mast, View.Tall.Spire],
            Small = [View.Small.Barrel, View.Small.Crate, View.Small.Coral, View.Small.Keg, View.Small.Sack], Inlays = [Inlay.Hatch, Inlay.Compass, Inlay.Hatch],
            Details = [Detail.Cracks, Detail.Tufts, Detail.Pebbles, Detail.Grate, Detail.Cracks],
        },
        [DungeonThemeType.OasisRuins] = new()
        {
            Floor = Color.Hex("e0cfa8"), Accent = Color.Hex("58a8a0"), Cliff = Color.Hex("a88860"), Wall = Color.Hex("dcc8a0"), Trim = Color.Hex("f4e8cc"), Cloth = Color.Hex("d85878"),
            Leaf = Color.Hex("58a850"), Water = Color.Hex("40c8c8"), Paving = Paving.Slabs, Masonry = Masonry.Temple,
            Lamps = [Lamp.Lantern, Lamp.Brazier], Tall = [View.Tall.Palm, View.Tall.BrokenColumn, View.Tall.Column],
            Small = [View.Small.Pot, View.Small.Urn, View.Small.Basket, View.Small.Pumpkin, View.Small.Sack], Inlays = [Inlay.Pool, Inlay.Compass, Inlay.Bed],
            Details = [Detail.Inlay, Detail.Tufts, Detail.Flowers, Detail.Cracks, Detail.Inlay],
        },
        [DungeonThemeType.GardenCastle] = s_castle with
        {
            Floor = Color.Hex("b4b0a8"), Accent = Color.Hex("8ca878"), Cliff = Color.Hex("7c7468"), Wall = Color.Hex("4c8c48"), Trim = Color.Hex("d0ccc0"), Cloth = Color.Hex("e070a8"),
            Leaf = Color.Hex("58a848"), Glow = Color.Hex("ffd070"), Masonry = Masonry.Hedge, Lamps = [Lamp.Lantern, Lamp.StoneLantern],
            Tall = [View.Tall.Tree, View.Tall.Statue, View.Tall.Column], Small = [View.Small.Pot, View.Small.Basket, View.Small.Barrel, View.Small.Pumpkin, View.Small.Crate],
            Inlays = [Inlay.Bed, Inlay.Pool, Inlay.Bed], Details = [Detail.Tufts, Detail.Flowers, Detail.Flowers, Detail.Leaves, Detail.Inlay],
        },
        [DungeonThemeType.SnowDen] = new()
        {
            Floor = Color.Hex("dce8f4"), Accent = Color.Hex("9cc8e4"), Cliff = Color.Hex("6c90b0"), Wall = Color.Hex("80583c"), Trim = Color.Hex("a88058"), Cloth = Color.Hex("c04848"),
            Wood = Color.Hex("8c6040"), Leaf = Color.Hex("3c7c6c"), Cover = Color.Hex("f4faff"), Water = Color.Hex("90d8f4"), Glow = Color.Hex("ffa040"), Paving = Paving.Snow, Masonry = Masonry.Logs,
            Lamps = [Lamp.Torch, Lamp.Brazier], Tall = [View.Tall.Pine, View.Tall.Totem, View.Tall.Pine],
            Small = [View.Small.Logs, View.Small.Barrel, View.Small.Ice, View.Small.Sack, View.Small.Bones], Inlays = [Inlay.Pool, Inlay.Rug, Inlay.Pool],
            Details = [Detail.Pebbles, Detail.Drift, Detail.Tufts, Detail.Drift, Detail.Pebbles],
        },
        [DungeonThemeType.BambooForest] = new()
        {
            Floor = Color.Hex("98b070"), Accent = Color.Hex("b4b09c"), Cliff = Color.Hex("6c6048"), Wall = Color.Hex("b4b460"), Trim = Color.Hex("b83c34"), Cloth = Color.Hex("e04838"),
            Wood = Color.Hex("a07048"), Leaf = Color.Hex("7cb84c"), Glow = Color.Hex("ffb050"), Paving = Paving.Meadow, Masonry = Masonry.Bamboo,
            Lamps = [Lamp.StoneLantern, Lamp.Lantern], Tall = [View.Tall.Bamboo, View.Tall.Tree, View.Tall.Bamboo],
            Small = [View.Small.Pot, View.Small.Basket, View.Small.Keg, View.Small.Urn, View.Small.Logs], Inlays = [Inlay.Sand, Inlay.Pool, Inlay.Compass],
            Details = [Detail.Leaves, Detail.Tufts, Detail.Pebbles, Detail.Flowers, Detail.Leaves],
        },
    };

    public static FloorStyle Of(string theme) => Enum.TryParse<DungeonThemeType>(theme, out var type) ? s_styles[type] : s_castle;
}
