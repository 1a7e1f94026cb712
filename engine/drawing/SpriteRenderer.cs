namespace Engine;

/// <summary>Draws a sprite in the world, centred on its object, along its x and y axes.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>Only adds its light to what lies behind. Materials for lights say the same.</summary>
    public bool IsAdditive { get; set; }

    protected internal override Sphere Bounds =>
        Sprite == null ? default : new(Transform.Position, Sprite.WorldSize.Length() / 2 * Vector3.Abs(Transform.WorldScale).Length());

    protected internal override void Draw(Batch batch)
    {
        if (Sprite == null) return;
        batch.Use(Sprite.Texture);
        var world = Transform.World;
        // A little above the floor that it may lie on.
        var nearer = batch.Nearer(world.Translation, 0.06f);
        if (nearer != 1) world *= Matrix4x4.CreateScale(nearer, batch.Eye);
        var (x, y) = (Sprite.WorldSize.X / 2, Sprite.WorldSize.Y / 2);
        var (low, high) = (Sprite.UvLow, Sprite.UvHigh);
        var color = (Color * (SharedMaterial?.FlatTint ?? Color.White)).Packed;
        var look = FlatLook.Of(additive: IsAdditive ? 1 : 0, fog: 1) | (SharedMaterial?.Shader.FlatLook ?? 0);
        var corners = batch.Quads(1);
        corners[0] = new(Vector3.Transform(new(-x, -y, 0), world), new(low.X, high.Y), color, look);
        corners[1] = new(Vector3.Transform(new(-x, y, 0), world), low, color, look);
        corners[2] = new(Vector3.Transform(new(x, y, 0), world), new(high.X, low.Y), color, look);
        corners[3] = new(Vector3.Transform(new(x, -y, 0), world), high, color, look);
    }
}
