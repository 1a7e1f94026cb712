/*
 * Draws the glow of lamps and the pools of light on the ground as flat soft stamps. DungeonLight
 * turns its stamp to the eye, lets its size flicker and hides when an obstacle is in between;
 * DropLight lays it level. Both choose the texture in Draw and leave the four corners to
 * RoomLights.Draw, which pulls them a little towards the eye.
 */
namespace View;

/// <summary>A flickering glow around a fire or a lantern. Walls hide it, and weak devices do without.</summary>
sealed class DungeonLight : Renderer, IDecoLight
{
    readonly float m_randFlickerOffset = Chance.Range(0f, 100f);
    bool m_isVisible = true;

    public float LightRange { get; set; } = 2;
    public Color Color { get; set; } = Color.Hex("ff9000");
    public bool LockColor { get; set; }
    public float LightIntensity { get; set; } = 1;
    public bool LockIntensity { get; set; }
    public float FlickerFrequency { get; set; } = 2;
    public float FlickerAmplitude { get; set; } = 0.3f;

    protected override Sphere Bounds => m_isVisible ? new(Transform.Position, LightRange) : default;

    public void SetVisible(bool visible) => m_isVisible = visible && ConfigDevice.DeviceQuality >= DeviceQualityType.Med;

    protected override void Draw(Batch batch)
    {
        var place = Transform.Position;
        var way = place - batch.Eye;
        // One sweep to the middle decides for the whole glow; an obstacle on that way hides all of
        // it.
        if (!m_isVisible || Physics.SphereSweep(batch.Eye, 0.2f, way, way.Length(), Layers.ObstacleLayerMask, out _)) return;

        var at = Time.Now * FlickerFrequency + m_randFlickerOffset;
        // By default a noise of 1 gives 2 + 0.5 * 0.3 = 2.15, and a noise of 0.5 leaves the size
        // at 2.
        var size = LightRange + (Noise.Perlin(at, at) - 0.5f) * FlickerAmplitude;
        batch.Use(Stamps.Soft.Texture);
        RoomLights.Draw(batch, place, batch.Right * (size / 2), batch.Up * (size / 2), Color * (LightIntensity * 0.6f));
    }
}

/// <summary>A pool of light on the ground.</summary>
sealed class DropLight : Renderer, IDecoLight
{
    bool m_isVisible = true;

    public Color Color { get; set; } = Color.Hex("ff9000");
    public bool LockColor { get; set; }
    public float LightIntensity { get; set; } = 1;
    public bool LockIntensity { get; set; }

    /// <summary>Keeps it on the ground while what it belongs to leaves it.</summary>
    public float LockedWorldPosY { get; set; } = float.MinValue;

    protected override Sphere Bounds => m_isVisible ? new(Transform.Position, Transform.WorldScale.X) : default;

    public void SetVisible(bool visible) => m_isVisible = visible;

    protected override void Draw(Batch batch)
    {
        if (!m_isVisible) return;
        var place = Transform.Position;
        // MinValue stands for not locked. Only the local copy is moved, not the transform.
        if (LockedWorldPosY > float.MinValue) place.Y = LockedWorldPosY;
        var half = Transform.WorldScale.X / 2;
        batch.Use(Stamps.Soft.Texture);
        RoomLights.Draw(batch, place, new(half, 0, 0), new(0, 0, half), Color * (LightIntensity * 0.5f));
    }
}

static class RoomLights
{
    /// <summary>Something flat, light unless another look is given, and a little nearer than what it lies on.</summary>
    public static void Draw(Batch batch, Vector3 place, Vector3 x, Vector3 y, Color color, Sprite? stamp = null, uint? look = null)
    {
        // Place and sides shrink towards the eye by the same factor, so it looks as large as
        // before: with 0.99, something 10 away lies at 9.9.
        var nearer = batch.Nearer(place, 0.06f);
        (place, x, y) = (batch.Eye + (place - batch.Eye) * nearer, x * nearer, y * nearer);
        stamp ??= Stamps.Soft;
        var (low, high) = (stamp.UvLow, stamp.UvHigh);
        var (packed, answer) = (color.Packed, look ?? FlatLook.Of(additive: 1, fog: 1));
        var corners = batch.Quads(1);
        // The corners go round the square, and V runs down while y goes up, so places and stamp
        // corners must keep this pairing.
        corners[0] = new(place - x - y, new(low.X, high.Y), packed, answer);
        corners[1] = new(place - x + y, low, packed, answer);
        corners[2] = new(place + x + y, new(high.X, low.Y), packed, answer);
        corners[3] = new(place + x - y, high, packed, answer);
    }
}
