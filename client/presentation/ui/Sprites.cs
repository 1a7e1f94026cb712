/*
 * Turns the names of pictures into sprites. The Find that takes an atlas and a name asks Surface
 * first, which ignores the atlas, and then Icons. The Find that takes only a name tries the
 * atlases one after another, remembers the answer and falls back to a placeholder, so its callers
 * get a sprite even for an unknown name. FindSent takes what a server names and may give null
 * instead.
 */
using System.Runtime.CompilerServices;

namespace View;

/// <summary>Icons by name alone, whichever atlas holds them.</summary>
static class Sprites
{
    /// <summary>
    /// The order counts: when two atlases hold the same name, the earlier one wins.
    /// </summary>
    static readonly string[] s_atlases = ["Menu", "DungeonHud", "Map", "Items", "GuildEmblem", "Gameplay", "EventsCards", "Splash"];
    /// <summary>
    /// Keyed by name alone, and holds placeholders as well as sprites that were found.
    /// </summary>
    static readonly Dictionary<string, Sprite> s_found = [];

    /// <summary>
    /// The runtime calls this before other code of the module runs, so the source is set before
    /// anyone here asks an atlas.
    /// </summary>
    [ModuleInitializer]
    internal static void GiveToAtlases() => SpriteAtlas.Source = Find;

    /// <summary>The sprite of an atlas, or null when nobody drew it.</summary>
    public static Sprite? Find(string atlas, string name) => Surface(name) ?? (Icons.Find(atlas, name) is { } drawing ? Make(name, drawing) : null);

    /// <summary>What configurations and items name; null when they name none.</summary>
    public static Sprite? Find(SpriteAtlasEntry? entry) => string.IsNullOrEmpty(entry?.SpriteId) ? null : Find(entry.SpriteId);

    /// <summary>What a server names; null also as long as this version of the game has no such picture.</summary>
    public static Sprite? FindSent(SpriteAtlasEntry? entry)
    {
        // The pattern fails for a null entry and for null or empty ids alike.
        if (entry is not { AtlasId.Length: > 0, SpriteId.Length: > 0 }) return null;
        // Atlases come before what was sent. Nothing is remembered here, so a picture that is
        // missing now can be found by a later call.
        return SpriteAtlas.Load(entry.AtlasId).TryFind(entry.SpriteId, out var found) ? found : Network.Binder.TextureHttpRequest?.GetSpriteAsset(entry.AtlasId, entry.SpriteId);
    }

    public static Sprite Find(string name)
    {
        if (s_found.TryGetValue(name, out var known)) return known;
        foreach (var atlas in s_atlases)
            if (SpriteAtlas.Load(atlas).TryFind(name, out var found)) return s_found[name] = found;
        Log.Warning($"{ContentFile.FindLine(name) ?? "The code"} names the picture \"{name}\", which nobody drew.");
        // Keeping the placeholder makes the next call return at the first lookup, so each missing
        // name is logged once and not in every frame.
        return s_found[name] = Make(name, Icons.Placeholder());
    }

    /// <summary>
    /// Size and border come from the drawing, which then fills the whole sprite from (0, 0).
    /// </summary>
    static Sprite Make(string name, Drawing drawing) => new(name, new(drawing.Width, drawing.Height),
        canvas => Icons.Draw(canvas, drawing, new(0, 0, drawing.Width, drawing.Height)), new(drawing.Border)) { IsDrawnAside = true };

    /// <summary>Names of the surfaces that screens swap as their state changes.</summary>
    static Sprite? Surface(string name) => name switch
    {
        "icon_backdrop" => Skins.Card(Tone.Common),
        "icon_backdrop_rare" => Skins.Card(Tone.Rare),
        "icon_backdrop_epic" => Skins.Card(Tone.Epic),
        "icon_backdrop_legendary" => Skins.Card(Tone.Legendary),
        "icon_backdrop_mythic" => Skins.Card(Tone.Mythic),
        "icon_backdrop_mystery" => Skins.Card(Tone.Frost),
        "icon_border_selected_xl2" => Skins.Ring(Tone.Gold),
        "uiz_button_blue" => Skins.ButtonFace(Tone.Blue),
        "uiz_button_wide" or "sprite2_botmenu_battlebutton_purple" => Skins.ButtonFace(Tone.Void),
        "uiz_button_wide_disabled" => Skins.ButtonFace(Tone.Grey),
        "uiz_button_gold" or "uiz_button_wide_gold" or "sprite2_botmenu_battlebutton_gold" => Skins.ButtonFace(Tone.Gold),
        "uiz_button_green" or "uiz_button_wide_green" or "sprite_button_claimbounty" => Skins.ButtonFace(Tone.Green),
        "uiz_button_wide_red" => Skins.ButtonFace(Tone.Red),
        "pellmar_stash_chests_button" => Skins.ButtonFace(Tone.Fire),
        "uix_tab_active" or "sprite5_talents_active_bg" or "sprite_rumblecontainer_gold" => Skins.Card(Tone.Gold),
        "uix_tab_inactive" => Skins.Card(Tone.Navy),
        "uix_container_tooltip" => Skins.Card(Tone.Steel),
        "shop2_card_epic" => Skins.Card(Tone.Void),
        "shop2_card_green" => Skins.Card(Tone.Green),
        "shop2_gacha_wide" => Skins.Card(Tone.Blue),
        "sprite_progressbar_blue" or "sprite_ui6_hpbar_blue" => Skins.BarFill(Tone.Frost),
        "sprite_progressbar_gold" => Skins.BarFill(Tone.Gold),
        "sprite_progressbar_green" or "sprite_ui6_hpbar_green" => Skins.BarFill(Tone.Green),
        "sprite_progressbar_red" or "sprite_ui6_hpbar_red" => Skins.BarFill(Tone.Red),
        _ => null,
    };
}
