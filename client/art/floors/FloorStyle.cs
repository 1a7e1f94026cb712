namespace View;

enum Paving { Flags, Slabs, Plates, Planks, Meadow, Snow }
enum Masonry { Bricks, Iron, Temple, Hull, Hedge, Logs, Bamboo }
enum Lamp { Torch, Brazier, Crystal, Lantern, StoneLantern, Mushrooms }
enum Tall { Column, BrokenColumn, Obelisk, Totem, Mast, Tree, Palm, Pine, Bamboo, Statue, Spire, Chimney }
enum Small { Crate, Barrel, Urn, Sack, Basket, Bones, Books, Pumpkin, Coral, Ice, Keg, Pot, Logs, Cask, Coal, Rice }
enum Inlay { Rug, Compass, Ring, Pool, Bed, Grate, Hatch, Sand }
enum Detail { Cracks, Tufts, Grate, Inlay, Runes, Leaves, Pebbles, Flowers, Drift, Embers }

/// <summary>What makes a theme look like itself: content/World/FloorStyles.json.</summary>
sealed class FloorStyle
{
    static readonly Dictionary<DungeonThemeType, FloorStyle> s_styles = ContentJson.Load<Dictionary<DungeonThemeType, FloorStyle>>("World/FloorStyles");

    public Color Floor { get; init; }

    /// <summary>Stones that stand out from the others.</summary>
    public Color Accent { get; init; }

    /// <summary>What carries the floor and shows at its edge.</summary>
    public Color Cliff { get; init; }
    public Color Wall { get; init; }

    /// <summary>Coping, frames and posts.</summary>
    public Color Trim { get; init; }
    public Color Cloth { get; init; }
    public Color Gold { get; init; } = Color.Hex("e8b040");
    public Color Wood { get; init; } = Color.Hex("9a6438");
    public Color Leaf { get; init; } = Color.Hex("5a9a48");
    public Color Water { get; init; } = Color.Hex("58c0d0");
    public Color Glow { get; init; } = Color.Hex("ff9030");

    /// <summary>Snow, moss or sand that lies on everything; none when it is clear.</summary>
    public Color Cover { get; init; } = Color.Clear;

    /// <summary>The trodden way from island to island; none where the ground is hard.</summary>
    public Color Trail { get; init; } = Color.Clear;

    /// <summary>Cut stone, also where walls and posts are of wood.</summary>
    public Color Stone => Masonry is Masonry.Bamboo or Masonry.Logs ? Accent : Trim;

    /// <summary>The sign in the middle of its arenas, a piece of content/Icons.</summary>
    public string Emblem { get; init; } = "lion";

    public Far Far { get; init; }
    public Paving Paving { get; init; }
    public Masonry Masonry { get; init; }
    public Lamp[] Lamps { get; init; } = [];
    public Tall[] Tall { get; init; } = [];
    public Small[] Small { get; init; } = [];

    /// <summary>What breaks there most often, in two looks.</summary>
    public Small[] Main { get; init; } = [View.Small.Barrel, View.Small.Barrel];
    public Inlay[] Inlays { get; init; } = [];
    public Detail[] Details { get; init; } = [];

    /// <summary>What stands in no theme, as in a tournament, looks like the castle.</summary>
    public static FloorStyle Of(string theme) => s_styles[Enum.TryParse<DungeonThemeType>(theme, out var type) ? type : DungeonThemeType.Castle];
}
