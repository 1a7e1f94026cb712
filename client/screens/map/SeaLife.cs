/*
 * Animates clouds, gulls and a boat over the world map. Make creates the images once, and OnFrame
 * places them anew each frame from the real clock, so clouds and gulls need no state of their own.
 * The boat alone has state: Sail sets its direction and restarts its timer, and OnFrame plays the
 * trip.
 */
namespace View;

/// <summary>What moves on the sea of the world: shadows of clouds, gulls, and the hero's boat, which sails from land to land.</summary>
sealed class SeaLife : Component
{
    const int Clouds = 3, Gulls = 3;
    const float Beyond = 1000, SailingSeconds = 0.8f;

    static readonly Vector2 s_harbour = new(-450, -55);

    readonly Image[] m_clouds = new Image[Clouds], m_gulls = new Image[Gulls];
    Image m_boat = null!;
    /// <summary>
    /// Starts at its end value, so the boat lies in the harbour until Sail sets it to 0.
    /// </summary>
    float m_sailedFor = SailingSeconds;
    int m_way = 1;

    internal static SeaLife Make()
    {
        var sea = Ui.Make("Sea life").Fill();
        var life = sea.Object.Add<SeaLife>();
        for (var i = 0; i < Clouds; i++)
        {
            life.m_clouds[i] = Ui.Image(Skins.Glow).Tinted(Color.Hex("0a2050").WithAlpha(0.3f)).Size(900, 330).At(Align.Center);
            (life.m_clouds[i].KeepsAspect, life.m_clouds[i].Type) = (false, ImageType.Simple);
            Ui.Put(sea, life.m_clouds[i]);
        }
        for (var i = 0; i < Gulls; i++) Ui.Put(sea, life.m_gulls[i] = Ui.Icon("icon_gull", 64 + i * 14).At(Align.Center));
        Ui.Put(sea, life.m_boat = Ui.Icon("icon_boat", 170).At(Align.Center));
        return life;
    }

    /// <param name="way">1 to the right, -1 to the left.</param>
    public void Sail(int way) => (m_way, m_sailedFor) = (way, 0);

    protected override void OnFrame()
    {
        var time = Time.RealNow;
        // Each cloud has its own speed, offset and height: cloud 0 moves 22 units a second and
        // needs about 91 seconds for the 2000 units, cloud 1 moves 28 and starts 700 further on.
        for (var i = 0; i < Clouds; i++) m_clouds[i].Rect.AnchoredPosition = new(Drift(time * (22 + i * 6) + i * 700), 620 - i * 430);
        for (var i = 0; i < Gulls; i++)
        {
            // Drift is negated, so gulls fly from right to left, against the clouds.
            m_gulls[i].Rect.AnchoredPosition = new(-Drift(time * (85 + i * 17) + i * 640), 560 - i * 190 + 26 * MathF.Sin(time * 0.9f + i * 2));
            // The height swings between 0.4 and 1.1 of full size, which looks like beating wings.
            m_gulls[i].Transform.LocalScale = new(1, 0.75f + 0.35f * MathF.Sin(time * 7 + i), 1);
        }
        // Capped, so that the sine below stops at the end of its half wave instead of swinging on.
        m_sailedFor = MathF.Min(m_sailedFor + Time.RealStep, SailingSeconds);
        // Goes from 0 to 1 at 0.4 seconds and back to 0 at 0.8: the boat runs out 110 units, leans
        // into the way, and returns to the harbour.
        var speed = MathF.Sin(m_sailedFor / SailingSeconds * MathF.PI);
        m_boat.Rect.AnchoredPosition = s_harbour + new Vector2(m_way * 110 * speed, 7 * MathF.Sin(time * 1.6f));
        // The way doubles as horizontal scale, so it must be 1 or -1; the boat keeps facing the
        // way it last sailed.
        m_boat.Transform.LocalScale = new(m_way, 1, 1);
        m_boat.Transform.LocalEuler = new(0, 0, 3 * MathF.Sin(time * 1.3f) - m_way * 9 * speed);
    }

    /// <summary>From one side of the picture to the other, and again.</summary>
    static float Drift(float way) => way % (2 * Beyond) - Beyond;
}
