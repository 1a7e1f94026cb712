namespace View;

/// <summary>Water ripples around the feet of those who stand in it, and flowers lose their petals.</summary>
sealed class Stirring : Component
{
    const float Reach = 1.9f, Every = 0.3f;

    ParticleSystem m_stirred = null!;
    float m_next;

    public bool IsWater { get; init; }

    protected override void OnCreate()
    {
        var p = m_stirred = new SceneObject(IsWater ? "Ripples" : "Petals", Transform) { Tag = Tags.Fx }.Add<ParticleSystem>();
        (p.PlayOnStart, p.Rate, p.MaxParticles, p.Emitter) = (false, 0, 60, Emitter.Point);
        if (IsWater)
        {
            (p.Sprite, p.Look, p.Life, p.StartSize, p.StartSpeed, p.SizeOverLife, p.Order) = (Stamps.Ring, ParticleLook.Flat, 0.9f, (1.3f, 1.7f), 0, new(0.35f, 0.8f, 1), -8);
            p.ColorOverLife = Gradient.Of(Color.White.WithAlpha(0.75f), Color.White.WithAlpha(0.4f), Color.White.WithAlpha(0));
            return;
        }
        (p.Sprite, p.Emitter, p.ShapeRadius, p.Life, p.StartSize, p.StartSpeed, p.Pull, p.Drag) = (Stamps.Leaf, Emitter.Dome, 0.35f, (0.6f, 1.1f), (0.18f, 0.32f), (1.6f, 3.4f), new(0, -2.6f, 0), 2);
        (p.Spin, p.StartRotation, p.SizeOverLife, p.Closer) = ((-260, 260), (0, 360), new(1, 1, 1, 0), 0.8f);
        p.StartColors = Gradient.Of(Color.Hex("fff0d0"), Color.Hex("f090c0"), Color.Hex("a070d8"), Color.Hex("f0c040"));
    }

    protected override void OnFrame()
    {
        m_next -= Time.Step;
        if (m_next > 0) return;
        m_next = Every;
        var middle = Transform.Position;
        for (var i = 0; i < CharacterView.Shown.Count; i++)
        {
            var place = CharacterView.Shown[i].Transform.Position;
            if (MathF.Abs(place.X - middle.X) > Reach || MathF.Abs(place.Z - middle.Z) > Reach || (place - middle).LengthSquared() > Reach * Reach || place.Y > middle.Y + 0.5f) continue;
            m_stirred.Transform.Position = new(place.X, middle.Y + (IsWater ? 0.08f : 0.3f), place.Z);
            m_stirred.Emit(IsWater ? 1 : 3);
        }
    }
}
