/*
 * Sets up character figures for pictures and gives them something to do. Place instantiates a
 * figure, poses it and starts a clip; Hero builds on Place, then puts clothes on through Dress.
 * Dress fills App.Binder and the accessory storage where they are still empty, so it can be the
 * first thing to run in a scene. The components below move or animate their own object each frame
 * from Time.Step.
 */
namespace Look;

/// <summary>The game's own figures, set up to be looked at.</summary>
static class Actors
{
    /// <summary>
    /// Reading Tables also stores the configuration in App.Binder when none is there, so both hold
    /// one instance; one set earlier is kept.
    /// </summary>
    static readonly Lazy<StaticConfiguration> s_tables = new(() => App.Binder.StaticConfig ??= StaticConfiguration.CreateDefault());

    public static StaticConfiguration Tables => s_tables.Value;

    /// <summary>A figure on its feet at a place, in the middle of a movement.</summary>
    public static ClipPlayer Place(CharacterAsset asset, Vector3 position, float yaw, string clip = "Idle", int layer = 0)
    {
        var figure = Resources.Instantiate($"Assets/Characters/{asset}");
        (figure.Transform.Position, figure.Transform.LocalEuler) = (position, new(0, yaw, 0));
        SetLayer(figure.Transform, layer);
        var player = figure.Get<ClipPlayer>()!;
        player.Play(clip);
        return player;
    }

    /// <summary>The hero in what he begins with, or in other things.</summary>
    public static ClipPlayer Hero(Vector3 position, float yaw, string clip = "Stance", int layer = 0, IEnumerable<string>? items = null, bool isFemale = false)
    {
        var hero = Place(CharacterAsset.Vuvuzi, position, yaw, "Armature|" + clip);
        Dress(hero.Object, isFemale, items: items);
        // Place has set the layer already, but only on the children there at that time; this
        // second pass reaches whatever Dress added.
        SetLayer(hero.Transform, layer);
        return hero;
    }

    /// <param name="items">By their ids; without them, what a new hero wears.</param>
    public static CharacterView Dress(SceneObject hero, bool isFemale = false, CharacterCustomizationData? look = null, IEnumerable<string>? items = null)
    {
        App.Binder.DynamicConfig ??= DynamicConfiguration.CreateDefault();
        if (!View.Binder.AccessoryStorage.Exists()) View.Binder.AccessoryStorage = new SceneObject("Accessories").Add<AccessoryStorage>();
        items ??= App.Binder.DynamicConfig.Items.HeroItemTypes.Select(type => PlayerFactory.GetStartItem(type).ItemId);
        // Each slot takes its type from the item's own table entry, so the slots fit any mix of
        // ids.
        var person = new CharacterInstance
        {
            CharacterId = "Hero001", IsFemale = isFemale, CustomizationData = look ?? new(),
            ItemInventory = new() { ItemSlots = [.. items.Select(id => new ItemSlot { CompatibleItemType = Tables.ItemDatabase.GetEntry(id).Type, ItemInstance = new(id) })] },
        };
        person.Inject(Tables, App.Binder.DynamicConfig);
        var view = hero.Add<CharacterView>();
        view.Initialize(person, isMenuView: true);
        view.SetVisibility(true);
        return view;
    }

    public static void SetLayer(Transform part, int layer)
    {
        part.Object.Layer = layer;
        foreach (var child in part.Children) SetLayer(child, layer);
    }
}

sealed class Turntable : Component
{
    protected override void OnFrame() => Transform.Rotate(new(0, 40 * Time.Step, 0));
}

/// <summary>Walks in a circle.</summary>
sealed class Walker : Component
{
    public float Radius = 3, Angle, Pace = 1;

    protected override void OnFrame()
    {
        // Pace is speed along the ground and the division makes it an angle: pace 3.6 on radius 2
        // turns 1.8 radians a second. Radius must not be zero.
        Angle += Pace / Radius * Time.Step;
        var place = new Vector3(MathF.Sin(Angle), 0, MathF.Cos(Angle)) * Radius;
        // The cross product gives the tangent: at angle 0 the place is on +Z and the walker faces
        // +X, the way the angle grows.
        Transform.Forward = Vector3.Cross(Vector3.UnitY, place);
        Transform.Position = place;
    }
}

/// <summary>Strikes again and again, with a sheet of light behind the blade.</summary>
sealed class Fencer : Component
{
    float m_next = 0.6f;
    ClipPlayer m_player = null!;
    Accessory? m_weapon;

    /// <summary>
    /// The figure must be dressed before this is added, since the view and its weapon are looked up
    /// once, here.
    /// </summary>
    protected override void OnCreate()
    {
        m_player = Object.Get<ClipPlayer>()!;
        m_weapon = Object.Get<CharacterView>()!.GetActiveAccessory(ItemType.Weapon);
        if (m_weapon?.Trail is { } trail) trail.Color = Color.Hex("ffb040");
    }

    protected override void OnFrame()
    {
        // The first strike comes after 0.6 seconds and later ones 1.1 apart, with the queued
        // stance filling the time between.
        m_next -= Time.Step;
        if (m_next > 0) return;
        m_next = 1.1f;
        m_player.CrossFade("Armature|AttackSword1", 0.08f);
        m_player.CrossFadeQueued("Armature|Stance", 0.2f);
        m_weapon?.SetTrailActive(true);
    }
}
