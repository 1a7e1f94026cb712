/*
 * Composes the shop's offer pictures by name, either as a bare scene for a background or as two or
 * three existing menu icons grouped on a wide drawing. Menu chooses by name and Counter does the
 * grouping, fetching its icons through Icons.Find, among them heaps, keys and stones that
 * ResourceIcons draws. A mask is derived from the finished picture of the same name, so it follows
 * any change to that picture.
 */
namespace View;

/// <summary>What lies on the counter when the shop has a special offer, with the white masks over which light runs.</summary>
static class OfferIcons
{
    [IconFamily("Menu")]
    static Drawing? Menu(string name)
    {
        if (!name.StartsWith("shop_offer_")) return null;
        // Cuts off the five characters of the suffix and asks itself again, so shop_offer_bg_mask
        // is the mask of shop_offer_bg. An unknown name stays null, and so does shop_offer_mask,
        // which loses the prefix with the cut.
        if (name.EndsWith("_mask")) return Menu(name[..^5])?.Mask();
        return name switch
        {
            "shop_offer_bg" => SceneIcons.Scene(640, 400, Country.Meadow, null),
            "shop_offer_bg2" => SceneIcons.Scene(640, 400, Country.Dark, null),
            "shop_offer_bg3" => SceneIcons.Scene(640, 400, Country.Desert, null),
            "shop_offer_bg4" => SceneIcons.Scene(640, 400, Country.Snow, null),
            "shop_offer_general" => Counter("sprite_floater_chest_luxury_open", "sprite_gempack_3", "sprite6_cardpack_t2"),
            "shop_offer_reward1" => Counter("sprite_floater_chest_luxury_open", "sprite_gempack_3", "sprite2_floater_chest_grande_open"),
            "shop_offer_reward2" => Counter("sprite_floater_chest_luxury_open", "sprite4_shopicon_keys_l", "sprite_gempack_3"),
            "shop_offer_reward3" => Counter("sprite_gempack_3", "socket_powerstone_5", "icon_royaltoken_pile1"),
            "shop_offer_reward4" => Counter("sprite_floater_chest_luxury_open", "sprite_floater_shop_bigpack"),
            "shop_offer_reward5" => Counter("sprite_gempack_5", "sprite_gempack_3"),
            "shop_offer_reward6" => Counter("sprite_gempack_4", "icon_royaltoken_pile1"),
            "shop_offer_reward7" => Counter("sprite_gempack_4", "socket_powerstone_6"),
            "shop_offer_reward8" => Counter("sprite_gempack_4", "icon_royaltoken_pile1", "sprite4_shopicon_keys_l"),
            _ => null,
        };
    }

    /// <summary>The first thing stands large in front.</summary>
    static Drawing Counter(params string[] icons)
    {
        // At least one name is needed, and each must be known to Icons.Find, as the ! checks
        // nothing at run time. Later things cover earlier ones, so the first name is placed last;
        // it stands in the middle at 192 among three, and at 250 when only the left side is taken.
        var drawing = new Drawing(384, 256);
        if (icons.Length > 1) drawing.Place(Icons.Find("Menu", icons[1])!, 96, 112, 1.2f);
        if (icons.Length > 2) drawing.Place(Icons.Find("Menu", icons[2])!, 288, 112, 1.2f);
        return drawing.Place(Icons.Find("Menu", icons[0])!, icons.Length > 2 ? 192 : 250, 148, 1.5f);
    }
}
