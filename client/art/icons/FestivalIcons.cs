/*
 * Draws festival pictures from a country and one or two signs. Icons.Find comes here last, with
 * any icon that neither a file nor its atlas's own family provided, so Festival must answer null
 * to strangers. It first tries the carnivals, which are told by their atlas, and then the seasons,
 * told by the last digit of the name. Backgrounds come from SceneIcons; only the pass is built
 * here.
 */
namespace View;

/// <summary>Posters, banners and passes of the festivals: a country and what the festival is about.</summary>
static class FestivalIcons
{
    /// <summary>
    /// Indexed by the digit in the name less one; the range tested in Festival has to match the
    /// length of this array.
    /// </summary>
    static readonly Country[] s_seasons = [Country.Sea, Country.Desert, Country.Snow, Country.Meadow, Country.Ashes, Country.Dark];

    /// <summary>
    /// The key is the atlas name without "Carnival", in exact case. Pass uses Sign as the name of a
    /// shared piece, so a file has to exist for it in Pieces.
    /// </summary>
    static readonly Dictionary<string, (Country Country, string Sign, string Second)> s_carnivals = new()
    {
        ["August1"] = (Country.Sea, "fish", "bone"),
        ["August2"] = (Country.Lava, "burst", "sword"),
        ["August3"] = (Country.Meadow, "bolt", "helmet-knight"),
        ["Boreal"] = (Country.Snow, "helmet-antlers", "axe"),
        ["Chaos"] = (Country.Dark, "helmet-mask", "swirl"),
        ["Christmas"] = (Country.Snow, "crate", "snowflake"),
        ["ClonesAttack"] = (Country.Dark, "ghost", "ghost"),
        ["DesertStorm"] = (Country.Desert, "tornado", "cactus"),
        ["Edna"] = (Country.Jungle, "pet-echidna", "leaf"),
        ["Feng"] = (Country.Jungle, "pet-panda", "land-bamboo"),
        ["FireDragons"] = (Country.Lava, "helmet-dragon", "flame"),
        ["Flames"] = (Country.Lava, "flame", "flame"),
        ["Grillmaster"] = (Country.Meadow, "helmet-chef", "flame"),
        ["Grouchy"] = (Country.Sea, "pet-crab", "anchor"),
        ["Halloween"] = (Country.Dark, "pumpkin", "bat"),
        ["HammerAssault"] = (Country.Ashes, "hammer", "anvil"),
        ["HeroOfTime"] = (Country.Meadow, "hourglass", "sword"),
        ["Leviathan"] = (Country.Sea, "helmet-diving", "tentacle"),
        ["Lifedrain"] = (Country.Dark, "heart", "drop"),
        ["MonkeyMagic"] = (Country.Desert, "helmet-monkey", "sun"),
        ["Nightmare"] = (Country.Dark, "nightmare", "horned-skull"),
        ["Poisoned"] = (Country.Jungle, "potion", "skull"),
        ["PolarNight"] = (Country.Snow, "moon", "star"),
        ["Scarecrow"] = (Country.Desert, "helmet-straw-hat", "pumpkin"),
        ["Scourge"] = (Country.Ashes, "helmet-horns", "skull"),
        ["Seb"] = (Country.Waste, "pet-rat", "crown"),
        ["Siegemaster"] = (Country.Ashes, "bomb", "tower"),
        ["SkyPopper"] = (Country.Snow, "pet-penguin", "wing"),
        ["Skybound"] = (Country.Meadow, "back-glider", "helmet-goggles"),
        ["Solar"] = (Country.Desert, "sun", "eye"),
        ["Tornado"] = (Country.Meadow, "tornado", "bolt"),
        ["Twister"] = (Country.Sea, "tornado", "swirl"),
        ["Wizard"] = (Country.Dark, "staff", "book"),
    };

    /// <summary>Festivals have an atlas each, so the name comes as "atlas/name".</summary>
    [IconFamily("*")]
    static Drawing? Festival(string path)
    {
        // "CarnivalSeb/pass" gives atlas "CarnivalSeb" and name "pass", and cutting eight letters
        // leaves the key "Seb". A carnival found in the table answers at once, even with null, and
        // doesn't go on to the seasons.
        var (atlas, name) = (path[..path.IndexOf('/')], path[(path.IndexOf('/') + 1)..]);
        if (atlas.StartsWith("Carnival") && s_carnivals.TryGetValue(atlas[8..], out var carnival)) return name switch
        {
            "bg_front" => SceneIcons.Scene(512, 640, carnival.Country, carnival.Sign, carnival.Second),
            "bg_back" => SceneIcons.Scene(512, 640, carnival.Country, null),
            "banner_pass" => SceneIcons.Banner(carnival.Country, carnival.Sign, carnival.Second),
            "pass" => Pass(carnival.Country, carnival.Sign),
            _ => null,
        };
        // "info_collectlte3" gives '3' - '1' = 2, the country Snow. The digits 1 to 6 pass, and
        // the name must have at least one character.
        if (name[^1] - '1' is not (>= 0 and < 6 and var season) || name[..^1] is not ("banner_collectlte" or "info_collectlte" or "snapshot_collectlte" or "sprite_event_collectlte")) return null;

        // Both items must exist in Menu, as a file or a recipe. Looking them up can lead back into
        // this method, but "itemA" and "itemB" aren't among the names above, so it ends there.
        var (country, first, second) = (s_seasons[season], Icons.Find("Menu", "itemA_collectlte" + name[^1])!, Icons.Find("Menu", "itemB_collectlte" + name[^1])!);
        // The second item is placed later and therefore stands in front of the first. The last
        // case serves both "snapshot" and "sprite".
        return name.Split('_')[0] switch
        {
            "banner" => SceneIcons.Scene(640, 200, country, null).Place(first, 470, 104, 1.2f).Place(second, 570, 110, 0.9f),
            "info" => SceneIcons.Scene(512, 640, country, null).Place(first, 190, 300, 2f).Place(second, 340, 360, 1.6f),
            _ => SceneIcons.Scene(384, 216, country, null).Place(first, 160, 106, 1.2f).Place(second, 246, 128, 0.9f),
        };
    }

    /// <summary>
    /// The ground reaches down to 128 while the card ends at 122; as a Mark it is cut at the card's
    /// edge and so follows its round corners.
    /// </summary>
    static Drawing Pass(Country country, string sign) => new Drawing()
        .Rect(22, 6, 84, 116, 12, country.Sky).Rect(22, 88, 84, 40, 0, country.Ground, ShapeKind.Mark)
        .Rect(52, 12, 24, 8, 4, Palette.Deep, ShapeKind.Mark).Place(sign, 64, 66, 0.56f);
}
