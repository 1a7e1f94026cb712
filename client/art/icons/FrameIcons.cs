using SkiaSharp;

namespace View;

/// <summary>Panels, buttons, bars, badges and all else that stands behind a text or another icon.</summary>
static class FrameIcons
{
    static readonly SKColor s_glass = SKColors.White.WithAlpha(60);

    /// <summary>The colours of the five rarities, from common to mythic.</summary>
    public static readonly SKColor[] Rarities = [Palette.Hex(0x8792c8), Palette.Hex(0x2f8ff0), Palette.Hex(0xb04cf0), Palette.Hex(0xffb31a), Palette.Hex(0xff4a1c)];

    [IconFamily("Menu")]
    static Drawing? Menu(string name) => name switch
    {
        "icon_backdrop" => Backdrop(Rarities[0], 0),
        "icon_backdrop_rare" => Backdrop(Rarities[1], 0),
        "icon_backdrop_epic" => Backdrop(Rarities[2], 8),
        "icon_backdrop_legendary" => Backdrop(Rarities[3], 10),
        "icon_backdrop_mythic" => Backdrop(Rarities[4], 14),
        "icon_backdrop_mystery" => Backdrop(Palette.Teal, 6),
        "icon_border_selected_xl2" => Selection(),
        "sprite6_ribbon_common" => Ribbon(Rarities[0]),
        "sprite6_ribbon_rare" => Ribbon(Rarities[1]),
        "sprite6_ribbon_epic" => Ribbon(Rarities[2]),
        "sprite6_ribbon_legendary" => Ribbon(Rarities[3]),
        "sprite6_ribbon_mythic" => Ribbon(Rarities[4]),
        "sprite_kulmajuusto_gold" => Corner(Palette.Gold),
        "sprite_kulmajuusto_green" => Corner(Palette.Green),
        "sprite_kulmajuusto_purple" => Corner(Palette.Void),
        "uiz_button_blue" => Button(128, Palette.Blue),
        "uiz_button_gold" => Button(128, Palette.Gold),
        "uiz_button_green" => Button(128, Palette.Green),
        "uiz_button_wide" => Button(192, Palette.Hex(0x7a5be0)),
        "uiz_button_wide_disabled" => Button(192, Palette.Hex(0x6a7190)),
        "uiz_button_wide_gold" => Button(192, Palette.Gold),
        "uiz_button_wide_green" => Button(192, Palette.Green),
        "uiz_button_wide_red" => Button(192, Palette.Red),
        "pellmar_stash_chests_button" => Button(192, Palette.Fire),
        "sprite_button_claimbounty" => Button(192, Palette.Lime),
        "sprite2_botmenu_battlebutton_gold" => Battle(Palette.Gold),
        "sprite2_botmenu_battlebutton_purple" => Battle(Palette.Void),
        "uix_tab_active" => Tab(Palette.Blue, 4),
        "uix_tab_inactive" => Tab(Palette.Navy, 16),
        "sprite_8x8_white" => new Drawing(8, 8).Rect(0, 0, 8, 8, 0, SKColors.White, ShapeKind.Flat),
        "sprite2_progressmeter_white" => Meter(Palette.Hex(0x8f9ac4)),
        "sprite2_progressmeter_frost" => Meter(Palette.Frost),
        "sprite2_progressmeter_void" => Meter(Palette.Void),
        "sprite5_talents_active_bg" => Card(128, 128, Palette.Gold, Palette.Amber),
        "shop2_card_epic" => Card(192, 256, Palette.Void, Palette.Violet),
        "shop2_card_green" => Card(192, 256, Palette.Lime, Palette.Leaf),
        "shop2_gacha_wide" => Card(384, 192, Palette.Frost, Palette.Navy),
        "sprite_rumblecontainer_gold" => Card(192, 128, Palette.Flame, Palette.Amber),
        "sprite_node_starslot_bw" => new Drawing().Place("star", 64, 64, tints: Tints.Of(Palette.Slate)),
        _ when name.StartsWith("sprite_node_banner_t") => Banner(Rarities[name[^1] - '0']),
        _ => null,
    };

    [IconFamily("DungeonHud")]
    static Drawing? Hud(string name) => name switch
    {
        "sprite_progressbar_blue" => Bar(Palette.Blue, 48),
        "sprite_progressbar_gold" => Bar(Palette.Gold, 48),
        "sprite_progressbar_green" => Bar(Palette.Green, 48),
        "sprite_progressbar_red" => Bar(Palette.Red, 48),
        "sprite_ui6_hpbar_blue" => Bar(Palette.Frost, 24),
        "sprite_ui6_hpbar_green" => Bar(Palette.Green, 24),
        "sprite_ui6_hpbar_red" => Bar(Palette.Red, 24),
        "sprite2_progressmeter_fire" => Meter(Palette.Fire),
        "sprite_ui6_playerlvlcontainer_blue" => Crest(Palette.Blue),
        "sprite_ui6_playerlvlcontainer_red" => Crest(Palette.Red),
        "uix_container_tooltip" => Tooltip(),
        "uix_skillslotlines" => EmptySlot(),
        "sprite2_elementbg_blue" => Element("snowflake", Palette.Blue, true),
        "sprite2_elementbg_orange" => Element("flame", Palette.Crimson, true),
        "sprite2_elementbg_purple" => Element("swirl", Palette.Violet, true),
        "sprite2_elementbg_red" => Element("sword", Palette.Red, true),
        "sprite2_elementbg_coin" => Element("coin", Palette.Leaf, true),
        "sprite2_elementbg_shard" => Element("shard", Palette.Slate, true),
        "sprite2_elementbg_blue_inactive" => Element("snowflake", Palette.Blue, false),
        "sprite2_elementbg_orange_inactive" => Element("flame", Palette.Crimson, false),
        "sprite2_elementbg_purple_inactive" => Element("swirl", Palette.Violet, false),
        "sprite2_elementbg_red_inactive" => Element("sword", Palette.Red, false),
        _ when name.StartsWith("sprite_badge_round_RGB_T") => Badge(name[^1] - '0'),
        _ => null,
    };

    /// <summary>The pool of light that a lamp throws, in rings so fine that they read as a fading.</summary>
    [IconFamily("Gameplay")]
    static Drawing? Light(string name)
    {
        if (name != "sprite_light_source_additive") return null;

        var drawing = new Drawing();
        for (var radius = 62; radius > 0; radius -= 2) drawing.Circle(64, 64, radius, SKColors.White.WithAlpha(9), ShapeKind.Flat);
        return drawing;
    }

    static SKColor Dark(SKColor color, float part = 0.45f) => Palette.Mix(color, Palette.Hex(0x1a1650), part);
    static SKColor Bright(SKColor color, float part = 0.4f) => Palette.Mix(color, SKColors.White, part);

    static Drawing Backdrop(SKColor color, int rays)
    {
        var drawing = new Drawing { Border = 30 }.Rect(6, 6, 116, 116, 22, color).Rect(15, 15, 98, 98, 14, Dark(color, 0.55f), ShapeKind.Mark);
        if (rays > 0) drawing.Burst(64, 64, 66, rays, 0.42f, Dark(color, 0.38f), ShapeKind.Mark);
        return drawing.Circle(64, 60, 32, Dark(color, 0.22f), ShapeKind.Mark);
    }

    static Drawing Selection()
    {
        using var frame = new SKPathBuilder();
        frame.AddRoundRect(new(6, 6, 122, 122), 24, 24);
        frame.AddRoundRect(new(18, 18, 110, 110), 14, 14, SKPathDirection.CounterClockwise);
        return new Drawing { Border = 36 }.Add(frame.Detach(), Palette.Flame);
    }

    static Drawing Ribbon(SKColor color) => new Drawing(256, 72) { Border = 44 }
        .Add("M8 18H50V66H8L24 42Z", Dark(color, 0.35f)).Add("M248 18H206V66H248L232 42Z", Dark(color, 0.35f))
        .Next().Rect(30, 6, 196, 50, 6, color).Rect(30, 12, 196, 4, 0, Bright(color), ShapeKind.Mark).Rect(30, 46, 196, 4, 0, Bright(color, 0.2f), ShapeKind.Mark);

    static Drawing Banner(SKColor color) => new Drawing(96, 128)
        .Add("M14 10H82V116L48 96L14 116Z", color).Add("M24 10H72V96L48 82L24 96Z", Dark(color, 0.3f), ShapeKind.Mark)
        .Next().Rect(6, 4, 84, 14, 7, Palette.Gold);

    static Drawing Corner(SKColor color) => new Drawing().Add("M14 5H112Q123 5 123 16V114Q123 126 114 117L11 14Q2 5 14 5Z", color);

    static Drawing Button(float width, SKColor color) => new Drawing(width, 112) { Border = 36 }
        .Rect(6, 6, width - 12, 100, 24, Dark(color, 0.42f))
        .Rect(6, 6, width - 12, 86, 24, color, ShapeKind.Mark)
        .Rect(16, 13, width - 32, 26, 13, s_glass, ShapeKind.Mark);

    static Drawing Battle(SKColor color) => new Drawing(192, 160) { Border = 56 }
        .Add("M40 8H152L184 40V120L152 152H40L8 120V40Z", Palette.Flame)
        .Add("M46 20H146L172 46V114L146 140H46L20 114V46Z", Dark(color, 0.35f), ShapeKind.Mark)
        .Add("M46 20H146L172 46V96L146 122H46L20 96V46Z", color, ShapeKind.Mark)
        .Add("M50 28H142L156 42V60H36V42Z", s_glass, ShapeKind.Mark);

    static Drawing Tab(SKColor color, float top) => new Drawing(160, 96) { Border = 34 }
        .Add($"M6 92V{top + 26}Q6 {top} 32 {top}H128Q154 {top} 154 {top + 26}V92Z", color)
        .Rect(22, top + 7, 116, 8, 4, s_glass, ShapeKind.Mark);

    static Drawing Bar(SKColor color, float height) => new Drawing(96, height) { Border = height * 0.45f }
        .Rect(0, 0, 96, height, height / 2, color, ShapeKind.Flat)
        .Add($"M0 {height / 2}H96A{height / 2} {height / 2} 0 0 1 {96 - height / 2} {height}H{height / 2}A{height / 2} {height / 2} 0 0 1 0 {height / 2}Z", Dark(color, 0.25f), ShapeKind.Flat)
        .Rect(height * 0.3f, height * 0.16f, 96 - height * 0.6f, height * 0.2f, height * 0.1f, SKColors.White.WithAlpha(130), ShapeKind.Flat);

    static Drawing Meter(SKColor color) => new Drawing()
        .Add("M64 6L114 34V94L64 122L14 94V34Z", color).Add("M64 20L102 41V87L64 108L26 87V41Z", Dark(color, 0.5f), ShapeKind.Mark);

    static Drawing Card(float width, float height, SKColor edge, SKColor face) => new Drawing(width, height) { Border = 40 }
        .Rect(6, 6, width - 12, height - 12, 24, edge)
        .Rect(15, 15, width - 30, height - 30, 16, Dark(face, 0.35f), ShapeKind.Mark)
        .Rect(15, 15, width - 30, (height - 30) * 0.45f, 16, face, ShapeKind.Mark);

    static Drawing Crest(SKColor color) => new Drawing()
        .Add("M64 6L112 20V70Q104 104 64 122Q24 104 16 70V20Z", Palette.Steel).Add("M64 20L100 30V68Q92 94 64 108Q36 94 28 68V30Z", color, ShapeKind.Mark);

    static Drawing Tooltip() => new Drawing { Border = 34 }.Rect(6, 6, 116, 116, 22, Palette.White).Rect(13, 13, 102, 102, 16, Palette.Hex(0xdfe4f6), ShapeKind.Mark);

    static Drawing EmptySlot()
    {
        var drawing = new Drawing();
        for (var i = 0; i < 4; i++)
            drawing.Place(new Drawing().Add("M14 46V30Q14 14 30 14H46V24H32Q24 24 24 32V46Z", SKColors.White.WithAlpha(150), ShapeKind.Flat), 64, 64, turn: i * 90);
        return drawing.Add("M58 44H70V58H84V70H70V84H58V70H44V58H58Z", SKColors.White.WithAlpha(90), ShapeKind.Flat);
    }

    static Drawing Element(string piece, SKColor color, bool isActive)
    {
        var drawing = new Drawing().Circle(64, 64, 56, isActive ? color : Palette.Iron).Circle(64, 64, 46, Dark(isActive ? color : Palette.Iron, 0.35f), ShapeKind.Mark);
        if (isActive) return drawing.Place(piece, 64, 64, 0.62f);
        return drawing.Place(piece, 64, 58, 0.56f).Place("shield", 94, 92, 0.48f, tints: new() { ["main"] = color, ["light"] = Bright(color), ["trim"] = Palette.Steel });
    }

    static Drawing Badge(int tier)
    {
        var drawing = new Drawing();
        if (tier > 1) drawing.Burst(64, 64, 58, 6 + 2 * tier, 0.88f - 0.03f * tier, Palette.Hex(0xb9c2de));
        return drawing.Next().Circle(64, 64, tier > 1 ? 46 : 54, Palette.White).Circle(64, 64, tier > 1 ? 37 : 44, Palette.Hex(0xc7cfe8), ShapeKind.Mark);
    }
}
