/*
 * Stages one moment of a fight from command options and the game's own tables. Show loads the
 * floor first and takes from its camera which way is right and up on the screen; the figures,
 * effects and numbers are then placed by those directions. Fence, Follow and Attack put up the
 * hero, the pet and the monsters, while Play, Number, HealthBar and Hud add what lies over them.
 * Number and HealthBar read the main camera when called, so they have to come after the floor is
 * shown.
 */
namespace Look;

/// <summary>
/// A moment of a fight as a player sees it, with everything that the game shows at once:
/// ./look battle --theme Forge --family GobboFire --gear Regal --pet PetCat --mood MoodCastleFireLava01
/// The hero is a woman with --female. With --struck, the elite is white from a blow. An --effect plays on the left one, --from that second on and so --large.
/// </summary>
[Hall("The game")]
static class Battle
{
    /// <summary>Where they stand: to the right of the hero and up the screen.</summary>
    static readonly (float Right, float Up)[] s_pack = [(-2.4f, 1.4f), (2.5f, 1.1f), (2.2f, -2.3f), (-3.1f, 4.2f), (-1.2f, 6f), (-0.9f, -3.2f), (3.3f, 4.4f)];
    /// <summary>
    /// Offsets from the hero as in the list above; negative values are to the left and down the
    /// screen.
    /// </summary>
    static readonly (float Right, float Up) s_elite = (0.2f, 3.1f), s_pet = (-2, -1.4f);

    [Exhibit("battle")]
    static float Show()
    {
        // Chosen first, because the default mood and the default family both depend on it.
        var theme = Gallery.Choice("theme", DungeonThemeType.Castle);
        App.Game.Start();
        var room = Floors.Load(theme, Gallery.Choice("layout", DungeonLayoutType.Islands), Gallery.Choice("mood", Floors.MoodOf(theme)), Gallery.Option("seed", 7u));
        // Too high an island number falls back to the last one: 9 in a room of four gives index 3.
        // The room needs at least one island.
        var here = room.AdjustToNearestGridPoint(room.Islands[Math.Min(Gallery.Option("island", 2), room.Islands.Count - 1)].GetCenterWorldPt());
        var camera = Floors.ShowFrom(room, here);
        // The camera looks down at a slant, so its forward is flattened and brought back to length
        // 1. Otherwise the offsets would sink into the floor and come out too short.
        var (right, up) = (camera.Transform.Right, Vector3.Normalize(camera.Transform.Forward with { Y = 0 }));
        Vector3 Spot((float Right, float Up) place) => room.AdjustToNearestGridPoint(here + right * place.Right + up * place.Up);

        var elite = Spot(s_elite);
        Fence(here, elite);
        Follow(Spot(s_pet), elite);
        // Without the option, the last family listed for the theme is taken.
        var family = Gallery.Choice("family", ConfigCharacters.PossibleEnemyFamiliesByTheme[theme][^1]);
        var monsters = Actors.Tables.CharacterDatabase.GetEntries().Values.Where(one => one.Type == CharacterType.Minion && one.Family == family).ToList();
        // With fewer than seven kinds the list starts over. At least one minion of the family is
        // needed, as the remainder by zero would throw.
        for (var i = 0; i < s_pack.Length; i++) Attack(monsters[i % monsters.Count], Spot(s_pack[i]), here, i);
        // Takes the first of these monsters that the game lists as an elite, or else simply the
        // first. Number 1 gives it the attack clip.
        Attack(monsters.Find(one => ConfigDungeons.EliteSpawns.Contains(one.Id)) ?? monsters[0], elite, here, 1, isElite: true);

        Play(EffectType.Telegraph_Ring, Spot(s_pack[2]), 0.2f, 1.4f);
        Play(Gallery.Choice("effect", EffectType.Debuff_Burn), Spot(s_pack[0]), Gallery.Option("from", 0.2f), Gallery.Option("large", 1f));
        Play(EffectType.Stun, Spot(s_pack[1]), 0.2f);
        Play(EffectType.OnWeaponHit, elite + new Vector3(0, 0.9f, 0), 1.1f);
        Number("1,204", elite + new Vector3(0, 3.1f, 0) + right * 0.8f, Tone.Gold, 80);
        Number("86", Spot(s_pack[0]) + new Vector3(0, 1.9f, 0), Tone.Steel, 56);
        Hud();
        HealthBar(here + new Vector3(0, 1.9f, 0), Tone.Green, 0.8f);
        HealthBar(elite + new Vector3(0, 2.2f, 0), Tone.Red, 0.45f);
        return 0.92f;
    }

    static void Fence(Vector3 here, Vector3 foe)
    {
        // Null when no gear is asked for. Otherwise the first item of each type in the collection,
        // so that no slot is filled twice.
        var gear = Gallery.Options.ContainsKey("gear") ? Actors.Tables.ItemDatabase.GetItems(Gallery.Choice("gear", default(ItemCollectionType)))?.DistinctBy(item => item.Type).Select(item => item.Id) : null;
        var hero = Actors.Hero(here, Yaw(here, foe), items: gear, isFemale: Gallery.Options.ContainsKey("female")).Object;
        hero.Get<CharacterView>()!.ShowMarks(isOwnHero: true, isElite: false);
        // Comes after the hero is complete, since Fencer looks for the player and the view on the
        // same object.
        hero.Add<Fencer>();
    }

    static void Follow(Vector3 place, Vector3 foe)
    {
        var pet = Gallery.Choice("pet", CharacterAsset.PetGrouchy);
        Actors.Place(pet, place, Yaw(place, foe), FigureSheets.Clip($"{pet}", "Idle")!);
    }

    static void Attack(CharacterTemplate monster, Vector3 place, Vector3 hero, int number, bool isElite = false)
    {
        var asset = monster.GetDefaultCosmetic().Asset;
        // Numbers 0, 3 and 6 run, 1 and 4 attack, and 2 and 5 stand idle.
        var clip = FigureSheets.Clip($"{asset}", (number % 3) switch { 0 => "Run", 1 => "Attack", _ => "Idle" })!;
        var player = Actors.Place(asset, place, Yaw(place, hero), clip);
        // A running state machine could choose another clip, so it is switched off where there is
        // one. The clip then loops from a phase of its own: number 3 starts at 1.11 % 1 = 0.11.
        if (player.Object.Get<StateMachine>() is { } machine) machine.Enabled = false;
        (player[clip]!.Wrap, player[clip]!.NormalizedTime) = (Wrap.Loop, number * 0.37f % 1);
        var view = player.Object.Add<CharacterView>();
        // From here on only the elite is changed: larger, marked, and with a flash colour over it.
        if (!isElite) return;
        player.Transform.LocalScale = new(1.25f);
        view.ShowMarks(isOwnHero: false, isElite: true);
        view.SetFlashMaterialsEnabled(true);
        view.SetFlashColorProperties(new(Gallery.Options.ContainsKey("struck") ? Color.White : ConfigGameplay.SHIELD_MATERIAL_COLOR));
    }

    /// <summary>
    /// Degrees from +z towards +x, hence x before z in Atan2: a target straight along +x gives 90.
    /// Two equal points give 0.
    /// </summary>
    static float Yaw(Vector3 from, Vector3 to) => MathF.Atan2(to.X - from.X, to.Z - from.Z) * 180 / MathF.PI;

    static void Play(EffectType type, Vector3 place, float after, float size = 1)
    {
        // The effect's prefab must have a PoolableParticleSystem on its root object, as the rest
        // of the method relies on it.
        var effect = Resources.Instantiate(AssetUtil.GetPath(type)).Get<PoolableParticleSystem>()!;
        effect.Transform.Position = place;
        effect.SetMultipliedStartSize(size);
        var again = effect.Object.Add<Again>();
        (again.Effect, again.First, effect.EffectType) = (effect, after, type);
    }

    /// <summary>
    /// Takes over the camera's rotation so that the text faces the screen. This happens once, so
    /// the text does not turn if the camera moves later.
    /// </summary>
    static void Number(string text, Vector3 place, Tone tone, float size)
    {
        var number = new SceneObject("Number").Add<WorldText>();
        (number.Value, number.Size, number.Color, number.LowerColor, number.OutlineColor, number.OutlineWidth) = (text, size, tone.Light, tone.Color, tone.Dark, 0.09f);
        (number.Transform.Position, number.Transform.Rotation) = (place, Camera.Main!.Transform.Rotation);
    }

    static void HealthBar(Vector3 place, Tone tone, float share)
    {
        // Pixels per layout unit, from the tighter side of a 1242 by 2208 layout. On a 621 by 1104
        // screen it is 0.5, so a point at pixel 300 lies at 600 in the layout.
        var unit = MathF.Min(Screen.Width / 1242f, Screen.Height / 2208f);
        var point = Camera.Main!.WorldToScreen(place);
        // Half the bar's width of 150 is taken off to centre it on the point. The point is worked
        // out once, so the bar stays there if the figure moves.
        Ui.Show(() => [Ui.Bar(tone, share, height: 26).Size(150, 26).At(Align.LowerLeft, point.X / unit - 75, point.Y / unit)]);
    }

    static void Hud()
    {
        Ui.Show(() =>
        [
            Ui.Row(20,
                Ui.Item("icon_mini_skully", Tone.Rare, "42", size: 130),
                Ui.Column(8, Ui.Label("Forest Keeper"), Ui.Bar(Tone.Green, 0.8f, "14,200"), Ui.Bar(Tone.Frost, 0.55f, height: 30)).Gather(Align.Left).Width(520)).At(Align.UpperLeft, 30, 30),
            Ui.IconButton("icon_mini_filter", size: 110).At(Align.UpperRight, 30, 30),
            Ui.Row(28,
                Skill("icon_skill_slash", 0, Tone.Steel),
                Skill("icon_skill_nova", 0.6f, Tone.Frost),
                Skill("icon_skill_bombs", 0.2f, Tone.Fire),
                Skill("icon_skill_leap", 0, Tone.Void)).At(Align.Down, 0, 50),
        ]);

        // Zero means ready and shows the plain icon. Otherwise wait is the share still covered,
        // and the figure on top is ten times that: 0.6 shows 6.
        static StackLayout Skill(string icon, float wait, Tone tone) =>
            wait == 0 ? Ui.Stack(Ui.Item(icon, tone, size: 210)) : Ui.Stack(Ui.Item(icon, tone, size: 210), Ui.Cooldown(wait), Ui.Title($"{wait * 10:0}").At(Align.Center));
    }
}
