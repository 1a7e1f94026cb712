/*
 * Sets up a complete room in one of four lights, and holds the small components that keep its
 * figures moving. The exhibits differ only in light and colours and meet in Build, which furnishes
 * the room, then adds the hero, nine walkers and the spells, and last the panel. Furnish can also
 * be called alone for the room without figures. Walker, Fencer and Turntable act on the object
 * they are added to, once per frame.
 */
using System.Numerics;
using Engine;
using GameLogic;
using View;

namespace Look;

/// <summary>A lit room with everything that drawing can do: fog, figures that walk, fire, magic, trails, a figure in a panel.</summary>
[Hall("Floors")]
static class ShowroomRoom
{
    static readonly CharacterAsset[] s_greenies = [CharacterAsset.GreenieRoyalSquire, CharacterAsset.GreenieRoyalArcher, CharacterAsset.GreenieRoyalBoss];

    [Exhibit("room")]
    static float Castle() => Castle(true);
    /// <summary>
    /// The parameterless method is the exhibit; this overload lets other code choose to leave out
    /// the panel.
    /// </summary>
    internal static float Castle(bool hasPanel) => Build(Light.Castle, Color.Hex("9a97a8"), Color.Hex("77758c"), Color.Hex("9a5cff"), hasPanel);

    [Exhibit("room-fire")]
    static float Fire() => Fire(true);
    internal static float Fire(bool hasPanel) => Build(Light.Fire, Color.Hex("8a6a68"), Color.Hex("6a4a50"), Color.Hex("ff7038"), hasPanel);

    [Exhibit("room-frost")]
    static float Frost() => Frost(true);
    internal static float Frost(bool hasPanel) => Build(Light.Frost, Color.Hex("a8c4da"), Color.Hex("88aac8"), Color.Hex("50d8ff"), hasPanel);

    [Exhibit("room-jungle")]
    static float Jungle() => Build(Light.Jungle, Color.Hex("92a27a"), Color.Hex("7c7a62"), Color.Hex("80f060"));

    static float Build(Light light, Color floor, Color stone, Color magic, bool hasPanel = true)
    {
        Furnish(light, floor, stone, magic);
        Actors.Hero(default, 150).Object.Add<Fencer>();
        for (var i = 0; i < 9; i++)
        {
            // Place and yaw do not matter here, since Walker sets both in its first frame.
            var greenie = Actors.Place(s_greenies[i % s_greenies.Length], default, 0, "Run");
            // Kind and radius both go by i % 3, so each kind keeps to its own circle: 2.4, 3.15 or
            // 3.9. The last start angle is 8 * 0.71 = 5.68, still short of a full turn of 6.28.
            var walker = greenie.Object.Add<Walker>();
            (walker.Radius, walker.Angle, walker.Pace) = (2.4f + i % 3 * 0.75f, i * 0.71f, 0.9f + i % 2 * 0.25f);
            // Shifts the run so that the figures do not step in time.
            greenie["Run"]!.NormalizedTime = i * 0.37f;
        }
        // At 0.07 the circle lies above the highest flagstone at 0.035, the shadows at 0.05 and
        // the glows at 0.06.
        Spells.Circle(new(0, 0.07f, 0), magic);
        Spells.Orb(magic);
        Spells.Motes(light.Ambient);
        if (hasPanel) Panel();
        return 2.2f;
    }

    /// <summary>The room without anybody in it, seen as in the game.</summary>
    internal static void Furnish(Light light, Color floor, Color stone, Color magic)
    {
        Stage.Set(light, new(0, 0.4f, 0.6f), 21, down: 46, fieldOfView: 38);
        Ground(floor, stone);
        Furniture(light, stone, magic);
    }

    static void Ground(Color floor, Color stone)
    {
        Mesh[] tiles = [Props.Tile(floor, 1.4f), Props.Tile(floor.Shade(-0.05f), 1.8f), Props.Tile(floor.Shade(0.05f), 1.1f), Props.Tile(stone, 2.4f)];
        for (var x = -3; x <= 3; x++)
            for (var z = -4; z <= 5; z++)
            {
                var edge = Math.Abs(x) == 3 || z is -4 or 5;
                // Leaves gaps in the rim only; the inner floor is complete. For x = -3 and z = 1
                // the sum is 24, so that tile is left out.
                if (edge && (x * 7 + z * 5 + 40) % 3 == 0) continue;
                // The 60 keeps the sum positive, as % would otherwise give a negative index. The
                // index is at most 2 + 1 = 3, the last in the array. The & binds after the +, so
                // (x + z) & 3 gives 0 to 3 quarter turns, for negative sums too. Rim tiles sink by
                // up to 0.12 and never rise.
                Stage.Put(tiles[(x * 5 + z * 3 + 60) % 3 + (edge && x % 2 == 0 ? 1 : 0)], new(x * 2, edge ? Props.Any(-0.12f, 0) : 0, z * 2), (x + z & 3) * 90);
            }
    }

    static void Furniture(Light light, Color stone, Color magic)
    {
        // Each mesh is built once and shared by its placements below.
        var (pillar, crate, rock, crystals, torch) = (Props.Pillar(stone.Shade(0.1f)), Props.Crate(), Props.Rock(stone), Props.Crystals(magic), Props.Torch());
        foreach (var x in new[] { -5f, 5f })
            foreach (var z in new[] { -3f, 3f, 9f }) Props.Shadow(Stage.Put(pillar, new(x, 0, z)).Transform, 2.3f);
        foreach (var (x, z) in new[] { (-3.6f, 5f), (3.6f, 5f), (-4.6f, -0.4f), (4.6f, -0.4f) })
        {
            Props.Shadow(Stage.Put(torch, new(x, 0, z)).Transform, 0.8f);
            // 1.2 is the rim of the torch's bowl; change it together with Props.Torch.
            Props.Fire(new(x, 1.2f, z), Color.Hex("ff7828"));
        }
        for (var i = 0; i < 3; i++) Props.Shaft(new(-3.4f + i * 3.1f, 0, 3.2f - i * 2.6f), light.Sun);
        foreach (var x in new[] { -1.8f, 1.8f }) Stage.Put(Props.Banner(Color.Hex("b03048")), new(x, 0.6f, 9.6f));
        foreach (var (mesh, x, z, yaw, size) in new[] { (crate, 3.7f, 2.5f, 20f, 1f), (crate, 4.3f, 1.5f, -15, 0.8f), (crate, -4.2f, -2.2f, 40, 1), (rock, -3.8f, 2.6f, 30, 1), (rock, 3.4f, -3.6f, 130, 0.8f) })
            Props.Shadow(Stage.Put(mesh, new(x, 0, z), yaw, scale: size).Transform, 1.7f);
        foreach (var (x, z, size) in new[] { (-4.6f, 6.6f, 1.2f), (4.4f, 7.2f, 1f), (-2.9f, -4.4f, 0.7f) })
        {
            Stage.Put(crystals, new(x, 0, z), x * 40, scale: size);
            // The glow is not a child of the crystals, so their size is multiplied in here.
            Props.Glow(new(x, 0.06f, z), magic.WithAlpha(0.5f), 3 * size);
        }
    }

    /// <summary>A figure in a place of its own, drawn into a picture that lies on the screen.</summary>
    static void Panel()
    {
        // The figure is kept apart twice: it stands 100 units away from the room, and it has a
        // layer that only the panel's camera draws.
        const int Layer = 20;
        var picture = new RenderTexture(384, 384);
        var camera = new SceneObject("PanelCamera").Add<Camera>();
        (camera.CullingMask, camera.Target, camera.FieldOfView, camera.BackgroundColor) = (1 << Layer, picture, 26, Color.Clear);
        camera.Transform.Position = new(100, 1.15f, -4.6f);
        // Runs when this camera draws, so the panel gets its own light. The background is the
        // camera's clear colour, so the picture stays see-through around the figure.
        camera.Drawing += _ => (Light.Castle with { Background = camera.BackgroundColor, Ambient = Color.Hex("8890b8"), Fog = (90, 99), Depth = (-8, -9) }).Apply(new(99, 3, -2));
        Actors.Hero(new(100, 0, 0), 170, "Idle", Layer).Object.Add<Turntable>();
        Ui.Show(() => [Ui.Panel(Ui.Picture(picture).Size(340, 340)).Padding(16, 16).At(Align.LowerRight, 40, 40)]);
        // Sets the whole mask: every layer but this one. The main camera must exist by now.
        Camera.Main!.CullingMask = ~(1 << Layer);
    }
}

/// <summary>
/// Turns 40 degrees a second, so once around takes nine seconds.
/// </summary>
sealed class Turntable : Component
{
    protected override void OnFrame() => Transform.Rotate(new(0, 40 * Time.Step, 0));
}

/// <summary>Walks in a circle.</summary>
sealed class Walker : Component
{
    /// <summary>
    /// Angle is in radians and Pace in units per second along the circle. Radius must not be zero,
    /// because OnFrame divides by it.
    /// </summary>
    public float Radius = 3, Angle, Pace = 1;

    protected override void OnFrame()
    {
        // Dividing by the radius keeps the speed over the ground at Pace on any circle: 0.9 / 2.4
        // is 0.375 radians a second, about 17 seconds for a round.
        Angle += Pace / Radius * Time.Step;
        var place = new Vector3(MathF.Sin(Angle), 0, MathF.Cos(Angle)) * Radius;
        // Up crossed with the place gives the direction of travel: at angle 0 the figure is on +z
        // and faces +x, where the growing angle takes it.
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
    /// The object must already have a ClipPlayer and a CharacterView. A weapon may be missing; the
    /// figure then swings without a trail.
    /// </summary>
    protected override void OnCreate()
    {
        m_player = Object.Get<ClipPlayer>()!;
        m_weapon = Object.Get<CharacterView>()!.GetActiveAccessory(ItemType.Weapon);
        if (m_weapon?.Trail is { } trail) trail.Color = Color.Hex("ffb040");
    }

    protected override void OnFrame()
    {
        m_next -= Time.Step;
        if (m_next > 0) return;
        // Starts the wait anew instead of adding to it, so after a long frame there is one blow
        // and not several to catch up.
        m_next = 1.1f;
        m_player.CrossFade("Armature|AttackSword1", 0.08f);
        // Queued after the attack, so the figure returns to its stance by itself.
        m_player.CrossFadeQueued("Armature|Stance", 0.2f);
        m_weapon?.SetTrailActive(true);
    }
}
