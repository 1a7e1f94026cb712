/*
 * Shows hero gear on flat pages whose cells are one unit wide, with the first at the origin,
 * columns going right and rows going down. Show sizes the grid, has Aim fit the camera to it and
 * calls Cell for each accessory, which scales the model to its cell and adds a label and an icon.
 * The worn pages take sets of items from the tables instead and put them on heroes through Dress.
 * Aim, Label and the callers share the one-unit spacing, so it can only be changed in all of them
 * together.
 */
namespace Look;

/// <summary>
/// All that a hero can wear or hold, each beside the icon of its item. "gear" has everything; the others are pages
/// of one kind. A taller picture has room for larger ones: ./look gear --shot FILE.png --size 1080x4000
/// </summary>
[Hall("Gear")]
static class GearSheets
{
    /// <summary>
    /// Leaves out the enum's lowest value; all others are shown.
    /// </summary>
    [Exhibit("gear")] static void All() => Show([.. Enum.GetNames<AccessoryType>().Skip(1)]);
    [Exhibit("gear-weapons")] static void WeaponsInUse() => Show([.. Named("Weapon").Where(IsUsed)]);
    [Exhibit("gear-weapons-more")] static void OtherWeapons() => Show([.. Named("Weapon").Where(name => !IsUsed(name))]);
    [Exhibit("gear-helmets")] static void Helmets() => Show(Named("Helmet"));
    [Exhibit("gear-armour")] static void Armour() => Show(Named("Armor"));
    [Exhibit("gear-arms")] static void Arms() => Show(Named("Arms"));
    [Exhibit("gear-legs")] static void Legs() => Show(Named("Legs"));
    [Exhibit("gear-backs")] static void Backs() => Show([.. Named("Backpack"), .. Named("Scarf"), .. Named("Shoulder"), .. Named("Shield")]);
    /// <summary>
    /// Each row is one hair style and each column one view: plain, on a woman, with a beard, and
    /// from behind.
    /// </summary>
    [Exhibit("gear-hair")]
    static float Hair()
    {
        Aim(4, 7);
        for (var i = 0; i < 28; i++)
        {
            var place = new Vector3(i % 4, -(i / 4), 0);
            var hero = Resources.Instantiate("Assets/Characters/Vuvuzi");
            (hero.Transform.Position, hero.Transform.LocalEuler, hero.Transform.LocalScale) = (place + new Vector3(0, -1.14f, 0), new(6, i % 4 == 3 ? 40 : 205, 0), new(0.85f));
            var look = new CharacterCustomizationData
            {
                HairStyleId = (short)(i / 4), HairColorId = (short)((i + i / 4) % 6), HelmetHidden = true, FacialHairId = i % 4 == 2 ? HeroCosmeticId.FacialHair001 + i / 4 : HeroCosmeticId.None,
            };
            // Only a helmet is given, and the look hides it, so the hair stays in sight.
            var view = Actors.Dress(hero, isFemale: i % 4 == 1, look, [PlayerFactory.GetStartItem(ItemType.Helmet).ItemId]);
            // Leaves just the head, as the body would cover the cells below.
            foreach (var part in new[] { view.BodyRenderer!.Object, view.BracersRenderer!.Object, view.LegsRenderer!.Object, view.CloakCloth!.Object, hero.Transform.FindDeep("Shadow")!.Object })
                part.ActiveSelf = false;
            // Cuts off the first five characters, the length of "Hair_".
            Label($"{ConfigCharacters.GetHairStyleConfig(look.HairStyleId).Accessory}"[5..] + (look.FacialHairId == HeroCosmeticId.None ? "" : $" {look.FacialHairId}"), place);
        }
        return 0.7f;
    }
    [Exhibit("gear-dyes")] static void Dyes() => Show([.. Gear.Icons.Keys.Where(name => name.Contains('='))]);

    [Exhibit("gear-worn")] static float Worn() => Parade(0, 42);
    [Exhibit("gear-worn-back")] static float WornBack() => Parade(0, 42, 25);

    /// <summary>As a player sees them in a dungeon.</summary>
    [Exhibit("gear-in-game")]
    static float InGame()
    {
        Stage.Set(Light.Castle, new(0, 0.4f, 0.6f), 21, down: 46, fieldOfView: 38);
        Stage.Put(new MeshBuilder().Paint(Color.Hex("6a6488")).Box(new(0, -0.5f, 0), new(30, 1, 30)).Build("Floor"));
        var sets = Sets();
        // Five columns and seven rows, from -3.8 to 3.8 across and from -6 to 6.6 in depth. It
        // indexes the list directly, so there must be at least 35 sets.
        for (var i = 0; i < 35; i++) Dress(sets[i], new(i % 5 * 1.9f - 3.8f, 0, i / 5 * 2.1f - 6), new(0, i * 67, 0), 1, i % 2 == 1, i % 3 == 0 ? "RunSword" : "Idle");
        return 0.9f;
    }

    /// <summary>Heroes in the clothes of one collection each, as the game shows them.</summary>
    static float Parade(int first, int count, float yaw = 205)
    {
        // Fewer sets than asked for just make a shorter page. A set holds the first item of each
        // type in a collection, and only collections with something for the chest count.
        var sets = Sets().Skip(first).Take(count).ToList();
        const int columns = 7;
        Aim(columns, (sets.Count + columns - 1) / columns);
        for (var i = 0; i < sets.Count; i++)
        {
            var place = new Vector3(i % columns, -(i / columns), 0);
            // A yaw above 90 is the front view; the tilt changes sign for the back, because the
            // figure is then turned round.
            Dress(sets[i], place + new Vector3(0, -0.33f, 0), new(yaw > 90 ? 14 : -14, yaw, 0), 0.42f, i % 2 == 1, "Idle");
            Label($"{sets[i].Key}", place);
        }
        return 0.7f;
    }

    /// <summary>One thing of each kind from every collection that has clothes.</summary>
    static List<IGrouping<ItemCollectionType, ItemTemplate>> Sets() =>
    [
        .. Actors.Tables.ItemDatabase.GetAllItems().DistinctBy(item => (item.ItemCollection, item.Type)).GroupBy(item => item.ItemCollection).Where(set => set.Any(item => item.Type == ItemType.Chest)),
    ];

    static void Dress(IEnumerable<ItemTemplate> set, Vector3 place, Vector3 turn, float size, bool isFemale, string clip)
    {
        var hero = Resources.Instantiate("Assets/Characters/Vuvuzi");
        (hero.Transform.Position, hero.Transform.LocalEuler, hero.Transform.LocalScale) = (place, turn, new(size));
        var look = new CharacterCustomizationData
        {
            HairStyleId = (short)(isFemale ? 2 : 0), HairColorId = (short)(isFemale ? 4 : 2), FacialHairId = isFemale ? HeroCosmeticId.None : HeroCosmeticId.FacialHair001,
        };
        Actors.Dress(hero, isFemale, look, set.Select(item => item.Id));
        hero.GetInChildren<ClipPlayer>()?.Play(@"Armature|" + clip);
    }

    /// <summary>
    /// The underscore keeps a kind from matching longer names that merely begin with the same
    /// letters.
    /// </summary>
    static string[] Named(string kind) => [.. Enum.GetNames<AccessoryType>().Where(name => name.StartsWith(kind + "_"))];

    /// <summary>
    /// In use means that some item's icon is listed for it, which splits the weapons between two
    /// pages.
    /// </summary>
    static bool IsUsed(string name) => Gear.Icons.ContainsKey(name);

    static void Show(params string[] names)
    {
        // Has to be set before the cells below load their icons.
        Sprite.IsAwaited = Window.IsOffscreen;
        // Picks columns so that square cells fill the screen's shape: 100 names at an aspect of
        // 0.5625 give 8 columns and 13 rows. Few names still get 4.
        var columns = Math.Max(4, (int)MathF.Ceiling(MathF.Sqrt(names.Length * (float)Screen.Width / Screen.Height)));
        var rows = (names.Length + columns - 1) / columns;
        Aim(columns, rows);
        for (var i = 0; i < names.Length; i++) Cell(names[i], new(i % columns, -(i / columns), 0));
    }

    /// <summary>Looks at a page of cells, each one unit wide.</summary>
    static void Aim(int columns, int rows)
    {
        // Looks at the middle of the first and last cell: 7 columns and 6 rows give 3 and -2.5.
        // The size set next is half the height, raised where the columns need more width.
        var camera = Stage.Set(Light.Castle, new((columns - 1) / 2f, (1 - rows) / 2f, 0), 12, down: 0);
        (camera.IsOrthographic, camera.OrthographicSize) = (true, MathF.Max(rows / 2f, columns / 2f / camera.Aspect));
        camera.BackgroundColor = Color.Hex("3b3f78");
        // Set at each drawing and not once, so that values written to these globals in between do
        // not last. They take fog and hero light out of the page.
        camera.Drawing += _ =>
        {
            Shader.SetGlobal("_CustomFogTerm1", 0);
            Shader.SetGlobal("_CustomFogTerm2", 1);
            Shader.SetGlobal("_VerticalFogRamp", Vector4.Zero);
            Shader.SetGlobal("_HeroLightIntensity", 0);
            Shader.SetGlobal("_SunIntensity", 0.9f);
        };
    }

    static void Label(string text, Vector3 place)
    {
        var label = new SceneObject(text).Add<WorldText>();
        (label.Value, label.Size, label.Order) = (text, 10, 10);
        // Lies 5 units nearer the camera than the models, so that none of them covers it; the icon
        // does the same.
        label.Transform.Position = place + new Vector3(0, -0.44f, -5);
    }

    /// <summary>
    /// Built when the first cell needs a head and then shared by all of them.
    /// </summary>
    static readonly Lazy<Mesh> s_head = new(() => new MeshBuilder { IsRound = true }.Paint(Color.Hex("f2b48c")).Ball(default, new(0.34f, 0.34f, 0.32f), 12, 8)
        .Ball(new(0, -0.18f, 0.07f), new(0.22f, 0.155f, 0.21f)).Ball(new(0, -0.05f, 0.33f), new(0.058f, 0.055f, 0.06f), 6, 4)
        .Paint(Tailor.Night).Ball(new(0.13f, 0.015f, 0.29f), new(0.04f, 0.07f, 0.03f), 6, 4).Ball(new(-0.13f, 0.015f, 0.29f), new(0.04f, 0.07f, 0.03f), 6, 4).Build("Head"));

    static void Cell(string name, Vector3 place)
    {
        var turned = new SceneObject(name);
        // Weapons lie aslant, backpacks show their back, and the rest faces the viewer.
        turned.Transform.LocalEuler = name.StartsWith("Weapon") ? new(0, 28, -30) : name.StartsWith("Backpack") ? new(-16, 30, 0) : new(16, 205, 0);
        var worn = Resources.Instantiate("Assets/Accessories/" + name, turned.Transform);
        // Clears the offset the accessory may bring along, since the centring below reckons from
        // the mesh bounds alone.
        worn.Transform.LocalRotation = Quaternion.Identity;
        worn.Transform.LocalPosition = default;
        // Starts inside out, so the first mesh sets both ends. If there is none, the differences
        // stay negative and the floor of 0.01 below is used.
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var part in worn.GetAllInChildren<MeshRenderer>())
        {
            // The female variant would lie over the other mesh, so it is neither switched on nor
            // measured.
            if (part.Mesh == null || part.Object.Name == Accessory.FEMALE_MESH_FILTER_NAME) continue;
            part.Enabled = true;
            (low, high) = (Vector3.Min(low, part.Mesh.Low), Vector3.Max(high, part.Mesh.High));
        }
        // Headgear that leaves the head visible gets a bare head to sit on. The three names form
        // one pattern, so the test on the accessory holds for each.
        if (worn.Get<Accessory>() is { HelmetHidesHead: false } && name[..name.IndexOf('_')] is "Helmet" or "Hair" or "FacialHair")
        {
            var head = new SceneObject("Head", turned.Transform).Add<MeshRenderer>();
            // Moves the beard back by the rig's place for a helmet, as the head here is at the
            // origin.
            if (name.StartsWith("FacialHair")) worn.Transform.LocalPosition = -HeroBody.Rig.PlaceOf("Helmet");
            (head.Mesh, head.SharedMaterial) = (s_head.Value, new(Shader.Hero));
            // A fixed box of 0.8 replaces the measured one, so heads have the same size in each
            // hair cell and long hair does not shrink them.
            if (!name.StartsWith("Helmet")) (low, high) = (new(-0.4f), new(0.4f));
            (low, high) = (Vector3.Min(low, head.Mesh.Low), Vector3.Max(high, head.Mesh.High));
        }
        // The longest side fills 0.74 of the cell: a side of 1.48 is halved.
        var size = 0.74f / MathF.Max(0.01f, MathF.Max(high.Y - low.Y, MathF.Max(high.X - low.X, high.Z - low.Z)));
        turned.Transform.LocalScale = new(size);
        // Brings the middle of the bounds to the cell, whatever the model's own origin. The middle
        // is scaled and turned like the model, so the turn must be set before this.
        turned.Transform.Position = place + new Vector3(0.04f, 0.04f, 0) - turned.Transform.Direction((low + high) / 2 * size);

        // Shows what follows the first underscore, or the whole name if it has none.
        Label(name[(name.IndexOf('_') + 1)..], place);
        // Gear without an item's icon ends here, with its model and label.
        if (!Gear.Icons.TryGetValue(name, out var sprite)) return;
        var icon = new SceneObject(sprite).Add<SpriteRenderer>();
        (icon.Sprite, icon.Order) = (SpriteAtlas.Load("Items").Find(sprite), 5);
        icon.Transform.Position = place + new Vector3(-0.36f, -0.26f, -5);
        icon.Transform.LocalScale = new(0.26f);
    }
}
