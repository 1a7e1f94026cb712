/*
 * Brings the hero and his cat to the gate, and makes the towers and eyes behind it. Build makes
 * towers and eyes at once, but the figures take a longer way: Arrive prepares them on a worker
 * thread and then posts Party to the host, which puts them below the root. Arrival therefore ends
 * when Party is posted, not when the figures stand there.
 */
namespace View;

/// <summary>Who stands before the gate and who waits behind it: they come when they are made, and the first picture does not wait.</summary>
static partial class TitleScene
{
    static readonly Color s_eyes = Color.Hex("ffe27a");

    /// <summary>
    /// Null until Party has run; Stand hangs its figures below it.
    /// </summary>
    static SceneObject? s_party;

    /// <summary>Ends when all who come are on their way.</summary>
    public static Task Arrival { get; private set; } = Task.CompletedTask;

    static async Task Arrive()
    {
        // If a preparation throws, Party is never posted and Arrival carries the exception.
        await Task.Run(static () =>
        {
            Figures.Prepare(CharacterAsset.Vuvuzi);
            Figures.Prepare(CharacterAsset.PetCat);
            Gear.Prepare("Helmet_Starter");
        }).ConfigureAwait(false);
        // After ConfigureAwait(false) this may still be a worker thread, so the making of scene
        // objects is handed to the host.
        Host.Post(Party);
    }

    /// <summary>The hero from behind, with his cloak in the wind, and his cat.</summary>
    static void Party()
    {
        s_party = New("Party");
        // Height 0.3 is the top of the third step, which reaches from z -3 to -2.2; hero and cat
        // both stand on it.
        var hero = Stand(CharacterAsset.Vuvuzi, new(-0.5f, 0.3f, -2.7f), 12, 1.35f, "Armature|Stance");
        Wear(hero, "Helmet_Starter", "Helmet");
        Wear(hero, "Weapon_RustySword", "WeaponPrimary");
        if (hero.Object.GetInChildren<Cloth>() is { } cloak) (cloak.ExternalAcceleration, cloak.RandomAcceleration) = (new(4, 0, -4), new(9, 3, 5));
        Stand(CharacterAsset.PetCat, new(1.5f, 0.3f, -2.5f), -24, 1.15f, "Idle");
    }

    static Transform Stand(CharacterAsset asset, Vector3 place, float yaw, float size, string clip)
    {
        // Placed in local space, because the root has already left the origin.
        var figure = Resources.Instantiate($"Assets/Characters/{asset}", s_party!.Transform);
        (figure.Transform.LocalPosition, figure.Transform.LocalEuler, figure.Transform.LocalScale) = (place, new(0, yaw, 0), new(size));
        figure.Get<ClipPlayer>()!.Play(clip);
        return figure.Transform;
    }

    static void Wear(Transform hero, string accessory, string socket) => Resources.Instantiate<Accessory>("Assets/Accessories/" + accessory).Initialize(hero.FindDeep(socket)!);

    /// <summary>Towers in the fog; behind some windows there is light.</summary>
    static Mesh Towers()
    {
        var b = new MeshBuilder { Foot = 0.5f };
        foreach (var (x, z, height, width) in new[] { (-8.2f, 13f, 12.5f, 1.7f), (8.6f, 12f, 11f, 1.9f), (-4.6f, 19f, 17f, 1.6f), (5.2f, 20f, 18.5f, 1.8f), (0.6f, 24f, 15f, 2.4f), (-11.5f, 22f, 15f, 2f), (12.5f, 23f, 16f, 2f) })
        {
            // The place given to At also holds for the roof and windows below. Walls begin at -4,
            // under the ground, and end at 0.88 of the height, where the roof starts: a height of
            // 12.5 gives walls up to 11 and a tip at 14.25.
            b.Paint(Color.Hex("6a62b0"), 0.75f).At(new(x, 0, z)).Lathe(8, (width, -4), (width * 0.86f, height * 0.78f), (width * 1.15f, height * 0.8f), (width * 1.15f, height * 0.88f));
            b.Paint(Color.Hex("8a5cc0"), 0.75f).Lathe(8, (width * 1.3f, height * 0.88f), (0, height * 1.14f));
            b.Paint(s_flame, 1).Box(new(-width * 0.2f, height * 0.68f, -width * 0.84f), new(0.3f, 0.62f, 0.2f)).Box(new(width * 0.3f, height * 0.5f, -width * 0.88f), new(0.26f, 0.5f, 0.2f));
        }
        return b.At(default).Build("Towers");
    }

    /// <summary>Three pairs of eyes within the gate.</summary>
    static void Eyes()
    {
        // Each pair has its own rest, so they do not blink in step.
        foreach (var (x, y, size, rest) in new[] { (-1.02f, 5.05f, 0.2f, 2.6f), (0.72f, 5.35f, 0.15f, 3.7f), (1.2f, 4.5f, 0.12f, 3.1f) })
        {
            var pair = New("Eyes").Add(new Blinking { Rest = rest });
            // Nearer to the camera than the portal's arms at 0.1 and its depth at 0.2.
            pair.Transform.Position = new(x, y, 0.05f);
            foreach (var side in new[] { -1, 1 })
            {
                var eye = new SceneObject("Eye", pair.Transform).Add<SpriteRenderer>();
                (eye.Sprite, eye.Color, eye.Order) = (Stamps.Leaf, s_eyes, 5);
                (eye.Transform.LocalPosition, eye.Transform.LocalEuler, eye.Transform.LocalScale) = (new(side * size * 0.85f, 0, 0), new(0, 0, 90 + side * 22), new(size * 1.5f));
            }
        }
    }

    /// <summary>Opens, looks, and closes for an instant.</summary>
    sealed class Blinking : Component
    {
        public float Rest { get; init; }

        protected override void OnFrame()
        {
            var at = Time.Now % Rest;
            // The lids take 0.14 seconds: the height is 1 at the start, 0.5 after 0.035, 0 after
            // 0.07, and 1 again at 0.14. For the remainder of Rest the eyes stay open.
            Transform.LocalScale = new(1, at < 0.14f ? MathF.Abs(at / 0.07f - 1) : 1, 1);
        }
    }
}
