/*
 * Shows the parts of the interface with made-up contents, so that their look can be judged without
 * playing. Most exhibits hand page functions to Show, which puts a backdrop behind them and passes
 * everything to Ui.Show. Purses, BottomTabs and ListCard build what several pages or rows have in
 * common, while Off, Marked and Chosen change a finished part and return it, so that they can wrap
 * it in the middle of a layout. The hero's picture comes from a camera of its own, set up by
 * DrawFigure.
 */
namespace Look;

/// <summary>Everything that screens are made of, on pages that look like the game's own.</summary>
[Hall("Interface")]
static class Showroom
{
    /// <summary>
    /// The order matters. Widgets takes the first ones for the rarities, one each, and 5, 6 and 7
    /// as fire, frost and void; ListCard goes round the whole list.
    /// </summary>
    static readonly string[] s_things = ["sprite4_modifier_sword", "icon_stat_health", "icon_tower_core", "icon_stat_magic", "icon_mini_power", "icon_element_fire_floater", "icon_element_frost_floater", "icon_element_void_floater"];

    /// <summary>
    /// Pages are functions, not finished elements, so that nothing is built before Ui.Show asks for
    /// it. Their elements are joined in the order given, after the backdrop, so a later page lies
    /// over an earlier one.
    /// </summary>
    static Canvas Show(params Func<Element[]>[] pages) => Ui.Show(() => [Ui.Backdrop(), .. pages.SelectMany(page => page())]);

    [Exhibit("interface")]
    static void Hero()
    {
        // Made outside the page function, so that building the page does not add another camera
        // and hero.
        var figure = DrawFigure();
        Show(Purses, () =>
        [
            Ui.Column(6,
                Ui.Title("Forest Keeper"),
                Ui.Caption("Level 42 · Guild of the Lantern")).At(Align.Up, 0, 170),

            Ui.Row(32,
                Ui.Column(24,
                    Ui.Item("sprite4_modifier_sword", Tone.Legendary, "+12"),
                    Ui.Item("icon_stat_health", Tone.Epic, "+9"),
                    Ui.Item("icon_tower_core", Tone.Rare, "+4")),
                Ui.Panel(Ui.Stack(
                    Ui.Rays(Tone.Frost, 620).At(Align.Center),
                    Ui.Glow(Tone.Frost, 560).At(Align.Center),
                    Ui.Picture(figure).Size(640, 640).At(Align.Center, 0, 10)).Size(480, 568)),
                Ui.Column(24,
                    Ui.Item("icon_stat_magic", Tone.Mythic, "+15"),
                    Ui.Item("icon_mini_power", Tone.Common, "+1"),
                    Ui.EmptyItem())).At(Align.Up, 0, 370),

            Ui.Panel(
                Ui.Row(20, Ui.Icon("icon_stat_attack", 72), Ui.Label("Attack"), Ui.Space(), Ui.Label("2,345").Golden(), Ui.Label("+120").Colored(TextColor.Green)),
                Ui.Divider(),
                Ui.Row(20, Ui.Icon("icon_stat_health", 72), Ui.Label("Health"), Ui.Space(), Ui.Label("18,020").Golden()),
                Ui.Bar(Tone.Green, 0.7f, "14,200 / 20,000"),
                Ui.Row(24,
                    Ui.Button("Upgrade", null, Tone.Gold, "icon_mini_upgrade").Grow(),
                    Ui.Button("Skills").Grow())).Top(1070, 40),

            BottomTabs(1),
        ]);
    }

    /// <summary>What lies behind the screens.</summary>
    [Exhibit("interface-places")]
    static void Places() => Ui.Show(() => [Ui.Fill(Color.Black).Fill(), Ui.Grid(1, new(1000, 418), 8, [.. Scenery.All.Select(place => (Element)Ui.Image(place))]).At(Align.Center)]);

    /// <summary>
    /// The 24 cards are more than the panel can hold at once, which gives the scroll something to
    /// do.
    /// </summary>
    [Exhibit("interface-list")]
    static void List() => Show(Purses, () =>
    [
        Ui.Panel(
            Ui.Tabs(110, ("", "Weapons"), ("", "Armour"), ("", "Pets")),
            Ui.Scroll(18, [.. Enumerable.Range(0, 24).Select(ListCard)])).Fill(40, 250, 40, 180),
        BottomTabs(4),
    ]);

    /// <summary>
    /// The order makes the layers: the shade comes after the purses and tabs and darkens them, and
    /// the popup comes after the shade and stays bright.
    /// </summary>
    [Exhibit("interface-popup")]
    static void Popup() => Show(Purses, () =>
    [
        BottomTabs(0),
        Ui.Shade(),
        Ui.Popup("Victory!", () => { },
            Ui.Stars(2, 3, 150),
            Ui.Story($"You cleared the {"Castle of Echoes".Golden()} and found what its keepers had hidden for a hundred years.").Wrapped().Aligned(Align.Center),
            Ui.Row(24, Ui.Item("icon_stat_coin", Tone.Rare, "×250"), Ui.Item("sprite_shard_fire_L", Tone.Epic, "×12"), Ui.Item("sprite4_modifier_sword", Tone.Legendary)),
            Ui.Bar(Tone.Gold, 0.62f, "Level 43"),
            Ui.Row(24, Ui.Button("Again").Grow(), Ui.Button("Collect", null, Tone.Gold).Grow())),
    ]);

    /// <summary>
    /// Controls in their several tones and states, with the edge cases among them: a locked button,
    /// a bar at 0.04 that is almost empty, one at 0.9 that is almost full, an item without a
    /// number, an empty slot and a skill still cooling down. The row of rarities follows
    /// Tone.Rarities, so a new rarity appears here by itself as long as s_things has a picture for
    /// it.
    /// </summary>
    [Exhibit("interface-widgets")]
    static void Widgets() => Show(() =>
    [
        Ui.Column(30,
            Ui.Row(20, Ui.Button("Play", null, Tone.Green), Ui.Button("Gold", null, Tone.Gold), Ui.Button("Leave", null, Tone.Red), Off(Ui.Button("Locked", null, Tone.Gold))),
            Ui.Row(20, Ui.Button("Fire", null, Tone.Fire), Ui.Button("Frost", null, Tone.Frost), Ui.Button("Void", null, Tone.Void), Ui.Button("Steel", null, Tone.Steel)),
            Ui.Row(20,
                Ui.IconButton("icon_mini_upgrade", tone: Tone.Gold),
                Ui.IconButton("icon_mini_group"),
                Marked(Ui.IconButton("icon_mini_skully", tone: Tone.Void)),
                Ui.PriceButton("Buy", "250", "icon_stat_coin"),
                Ui.CloseButton()),
            Ui.Panel(
                Ui.Row(24, Ui.Label("Music"), Ui.Slider(0.7f).Grow(), Ui.Switch(true)),
                Ui.Row(24, Ui.Label("Sounds"), Ui.Slider(0.3f, tone: Tone.Frost).Grow(), Ui.Switch(false)),
                Ui.Input("Name of your hero", 20),
                Ui.Divider(),
                Ui.Bar(Tone.Fire, 0.9f, "90%"), Ui.Bar(Tone.Frost, 0.5f), Ui.Bar(Tone.Void, 0.04f), Ui.Bar(Tone.Red, 0.35f, "1,204", 80)).Wide(),
            Ui.Row(20, [.. Tone.Rarities.Select((tone, i) => (Element)Ui.Item(s_things[i], tone, $"{i + 1}"))]),
            Ui.Row(20,
                Chosen(Ui.Item(s_things[5], Tone.Fire)),
                Ui.Item(s_things[6], Tone.Frost),
                Ui.Item(s_things[7], Tone.Void),
                Ui.EmptyItem(),
                Ui.Stack(Ui.Item("icon_skill_nova", Tone.Frost), Ui.Cooldown(0.7f))),
            Ui.Card(Tone.Gold, Ui.Icon("icon_mini_milestone"), Ui.Label("Daily quest"), Ui.Space(), Ui.Button("Claim", null, Tone.Green)).Wide(),
            Ui.Row(40, Ui.Bubble(0.25f, Ui.Label("Frost"), Ui.Story("Slows enemies for 3 seconds.")), Ui.Spinner(), Ui.Stars(2, 3))).Top(60, 40),
    ]);

    /// <summary>
    /// Text in its styles, with what is easily broken: tags inside a line, angle brackets that are
    /// no tag and must be shown as written, letters beyond the Latin ones, sizes from 22 to 96, and
    /// a line that has to shrink into 500 by 60. The row of letters and icons adds gradient, shadow
    /// and light band to finished parts through With.
    /// </summary>
    [Exhibit("interface-text")]
    static void Texts() => Show(() =>
    [
        Ui.Column(26,
            Ui.Title("Title"), Ui.Title("Golden title").Golden(), Ui.Heading("Heading of a panel"), Ui.Label("Label <color=#ff7a1f>fire</color> <color=#37bdf5>frost</color> <color=#a35cf5>void</color> <color=#9db0cf>steel</color>"), Ui.Caption("Caption: level 12, 3 of 5"),
            Ui.Panel(Ui.Story($"Running text breaks into lines where it must. It has <b>strong words</b>, <size=60>large</size> ones and {"golden".Golden()} ones; <Type here> is no tag. Ärger, Привет, Ελλάδα, tiếng Việt.").Wrapped()).Wide(),
            Ui.Row(30, [.. new float[] { 22, 28, 36, 48, 64, 96 }.Select(size => (Element)Ui.Label($"{size}").Sized(size))]),
            Damage("1,204", Tone.Fire), Damage("Critical!", Tone.Gold),
            Ui.Row(40,
                Ui.Title("Letters").With(text => text.Object.Add(new GradientColor { FirstColor = Tone.Frost.Light, SecondColor = Tone.Void.Color })),
                Ui.Icon("icon_stat_coin", 180).With(icon => icon.Object.Add(new Shadow { Distance = new(10, -14) })),
                Ui.Fill(Tone.Gold.Color).Size(260, 140).With(card => card.Object.Add(new LightBand { Offset = 0.1f })),
                Ui.Icon("icon_stat_health", 180).With(icon => icon.Object.Add(new LightBand { Offset = -0.1f }))),
            Ui.Label("A line that is far too long for its place, and shrinks").Width(500).Height(60).With(text => text.FitsBest = true)).Top(60, 40),
    ]);

    /// <summary>
    /// The scene must be built before its arrival can be waited for; the wait keeps a half-loaded
    /// title out of the picture.
    /// </summary>
    [Exhibit("title")]
    static float Title()
    {
        TitleScene.Build();
        TitleScene.Arrival.Wait();
        return 2.5f;
    }

    /// <summary>
    /// An array, though it holds a single row, because Show joins the elements of its pages. The
    /// purses can be pressed, but their actions are empty.
    /// </summary>
    static Element[] Purses() =>
    [
        Ui.Row(28,
            Ui.Purse("icon_stat_coin", Ui.Label("12,480"), () => { }).Grow(),
            Ui.Purse("icon_resource_gem_green", Ui.Label("365"), () => { }).Grow(),
            Ui.IconButton("icon_mini_filter", size: 92)).Top(36, 52),
    ];

    /// <summary>
    /// The index counts from 0 in the order below: 0 is Map, 1 is Hero and 4 is Shop.
    /// </summary>
    static TabBar BottomTabs(int selected) =>
        Ui.Tabs(190,
            ("icon_mini_logo_adventure", "Map"),
            ("icon_mini_skully", "Hero"),
            ("icon_mini_group", "Guild"),
            ("icon_mini_milestone", "Events"),
            ("icon_stat_coin", "Shop")).Bottom(24, 24).With(tabs => tabs.Selected = selected);

    /// <summary>
    /// Stepping by 7 modulo 5 mixes the rarities: cards 0 to 4 get 0, 2, 4, 1 and 3, then it starts
    /// again. With eight things, a pair of thing and rarity returns only after 40 cards, so the 24
    /// of the list all differ. Power grows by 137 a card, from 1370 to 4521.
    /// </summary>
    static Element ListCard(int i) => Ui.Card(
        Ui.Item(s_things[i % s_things.Length], Tone.Rarities[i * 7 % 5], size: 150),
        Ui.Column(4, Ui.Label($"Sword of many words {i + 1}"), Ui.Caption($"Power {1370 + i * 137} · 3 perks")).Gather(Align.Left).Grow(),
        Ui.Button("Equip")).Wide();

    /// <summary>
    /// One tone gives all four colours: light above, its plain colour below, and dark for both
    /// outline and shadow, so that the number stands out on a bright ground.
    /// </summary>
    static Text Damage(string text, Tone tone)
    {
        var damage = Ui.Title(text).Sized(130);
        (damage.Color, damage.LowerColor, damage.OutlineColor, damage.ShadowColor) = (tone.Light, tone.Color, tone.Dark, tone.Dark);
        return damage;
    }

    static Button Off(Button button) => button.With(b => b.Interactable = false);

    /// <summary>
    /// The badge becomes a child of the part and moves with it. keepWorld is false so that its
    /// place, 14 in from the upper right corner, is measured from the part and not from where the
    /// badge was made. The part itself is returned, with its own type.
    /// </summary>
    static T Marked<T>(T part) where T : Component
    {
        Ui.Badge("3").At(Align.UpperRight, -14, -14).Transform.SetParent(part.Transform, keepWorld: false);
        return part;
    }

    static T Chosen<T>(T part) where T : Component
    {
        Ui.Ring().Transform.SetParent(part.Transform, keepWorld: false);
        return part;
    }

    /// <summary>The hero on a turntable, drawn by a camera of its own.</summary>
    static RenderTexture DrawFigure()
    {
        // Camera and hero must share this layer. It also keeps the hero out of cameras whose mask
        // leaves the layer out.
        const int Layer = 20;
        // As large as the picture that Hero shows, so it is not scaled there. The clear background
        // below lets the rays and the glow behind the figure through.
        var picture = new RenderTexture(640, 640);
        var camera = new SceneObject("Figure camera").Add<Camera>();
        (camera.CullingMask, camera.Target, camera.FieldOfView, camera.BackgroundColor) = (1 << Layer, picture, 24, Color.Clear);
        camera.Transform.Position = new(100, 1.1f, -4.8f);
        // Set whenever this camera draws, not once, because other views may apply a light of their
        // own in between. The with makes a changed copy and leaves Light.Castle as it is.
        camera.Drawing += _ => (Light.Castle with { Ambient = Color.Hex("8890b8"), Fog = (90, 99), Depth = (-8, -9) }).Apply(new(99, 3, -2));
        Actors.Hero(new(100, 0, 0), 170, "Idle", Layer).Object.Add<Turntable>();
        return picture;
    }
}
