using static Engine.ParticleLook;

namespace View;

/// <summary>
/// What effects are put together from. With a rate, a part goes on for as long as its effect lasts; with a count, it
/// comes once. Sizes are those of an effect with a radius of 1.
/// </summary>
static class Parts
{
    /// <summary>Behind everything else on the ground, in front of everything, and above all: danger is never covered.</summary>
    const int Ground = -4, Back = -2, Front = 3, Above = 8;

    /// <summary>What stays white in any colour.</summary>
    public const string Heart = "Heart";
    const float Filled = 0.15f;

    static readonly Ramp s_bloom = new(0.15f, 0.75f, 0.95f, 1);
    static readonly Ramp s_burst = new(0.5f, 1, 1.05f, 0.9f, 0);
    static readonly Ramp s_cloud = new(0.45f, 1, 1, 0.8f, 0);
    static readonly Ramp s_grown = new(0, 1.1f, 1, 1, 1, 1, 1, 0.9f, 0);
    static readonly Ramp s_stay = new(0.4f, 1.08f, 1, 1, 0.9f);
    static readonly Gradient s_appear = new((0, Color.White.WithAlpha(0)), (0.25f, Color.White), (0.6f, Color.White), (1, Color.White.WithAlpha(0)));
    static readonly Spread s_round = (0, 360);

    // One thing, once: the moment of a blow.

    /// <summary>Light that floods the place for an instant.</summary>
    public static Recipe Flash(Hue tone, float size = 3, float life = 0.22f, float power = 0.8f) => effect =>
    {
        var p = effect.Add("Flash", Stamps.Soft, 1);
        (p.Life, p.StartSize, p.Additive, p.Order) = (life, size, 1, Front);
        (p.ColorOverLife, p.SizeOverLife) = (new((0, tone.Light.WithAlpha(power)), (0.3f, tone.Main.WithAlpha(power)), (1, tone.Deep.WithAlpha(0))), new(0.7f, 1, 0.9f));
    };

    /// <summary>A jagged star that stands out against everything.</summary>
    public static Recipe Impact(Hue tone, float size = 1.6f, float life = 0.2f, Sprite? sprite = null) => effect =>
    {
        for (var layer = 0; layer < 2; layer++)
        {
            var p = effect.Add(layer == 0 ? "Impact" : Heart, sprite ?? Stamps.Burst, 1);
            (p.Life, p.StartSize, p.StartRotation, p.SizeOverLife, p.Order) = (life, size * (1 - layer * 0.42f), sprite == null ? s_round : (-12, 12), s_burst, Front + layer);
            // Whoever was struck stands in front of the place of the blow.
            (p.Closer, p.Fog) = (1.2f, 0.2f);
            p.ColorOverLife = layer == 0 ? Gradient.Of(tone.Main) : Gradient.Of(sprite == null ? Color.White : tone.Light, tone.Light, tone.Light);
        }
    };

    /// <summary>A ring that runs outward over the ground, soft inside.</summary>
    public static Recipe Wave(Hue tone, float radius = 1, float life = 0.4f, float power = 0.9f) => Grow("Wave", Stamps.Wave, tone, radius, life, power);

    public static Recipe Ring(Hue tone, float radius = 1, float life = 0.45f, float power = 0.9f) => Grow("Ring", Stamps.Ring, tone, radius, life, power);

    static Recipe Grow(string name, Sprite sprite, Hue tone, float radius, float life, float power) => effect =>
    {
        var p = effect.Add(name, sprite, 1);
        (p.Look, p.Life, p.StartSize, p.SizeOverLife, p.Additive, p.Order) = (Flat, life, radius * 2.2f, s_bloom, 0.3f, Back);
        p.ColorOverLife = new((0, tone.Light.WithAlpha(power)), (0.35f, tone.Main.WithAlpha(power)), (0.7f, tone.Main.WithAlpha(power * 0.6f)), (1, tone.Deep.WithAlpha(0)));
    };

    /// <summary>A ring that closes in: something is about to happen.</summary>
    public static Recipe Gather(Hue tone, float radius = 1, float life = 0.25f) => effect =>
    {
        var p = effect.Add("Gather", Stamps.Ring, 1);
        (p.Look, p.Life, p.StartSize, p.SizeOverLife, p.Additive, p.Order) = (Flat, life, radius * 2.2f, new(1, 0.75f, 0), 0.6f, Back);
        p.ColorOverLife = Gradient.Of(tone.Main.WithAlpha(0), tone.Main, tone.Light);
    };

    /// <summary>What stays on the ground for a while: soot, cracks, a puddle.</summary>
    public static Recipe Remains(Sprite sprite, Color color, float radius = 0.9f, float life = 1.4f) => effect =>
    {
        var p = effect.Add("Remains", sprite, 1);
        (p.Look, p.Life, p.StartSize, p.StartRotation, p.Order) = (Flat, life, radius * 2, s_round, Ground);
        (p.SizeOverLife, p.ColorOverLife) = (new(0.6f, 1, 1, 1, 1, 1), new((0, color), (0.5f, color), (1, color.WithAlpha(0))));
    };

    /// <summary>A blade's or an arm's sweep that lies in the air, seen from above; it begins on its right side.</summary>
    public static Recipe Sweep(Hue tone, float size = 3, float life = 0.26f, float spin = -420, float start = 60, Sprite? sprite = null) => effect =>
    {
        for (var layer = 0; layer < 2; layer++)
        {
            // The inner one lags behind.
            var p = effect.Add("Sweep", sprite ?? Stamps.Slash, 1);
            (p.Look, p.MovesWithObject, p.Life, p.StartSize, p.Spin, p.StartRotation, p.Order) = (Flat, true, life, size * (1 - layer * 0.12f), spin, start - layer * MathF.Sign(spin) * 14, Front + layer);
            (p.Additive, p.SizeOverLife) = (0.15f, new(0.8f, 1, 1.06f));
            p.ColorOverLife = layer == 0 ? Gradient.Of(tone.Main, tone.Main.WithAlpha(0.9f), tone.Deep.WithAlpha(0)) : Gradient.Of(Color.White, tone.Light.WithAlpha(0.8f), tone.Light.WithAlpha(0));
        }
    };

    // Many small things.

    /// <summary>Round clouds in flat tones: fire, smoke, dust, by their colours.</summary>
    public static Recipe Clouds(
        Hue tone, int count = 12, float rate = 0, float size = 0.9f, float speed = 3, float radius = 0.3f, float life = 0.7f, float rise = 0.6f, Emitter from = Emitter.Dome, float drag = 4) => effect =>
    {
        var p = effect.Add("Clouds", Stamps.Puff, count, rate);
        (p.Emitter, p.ShapeRadius, p.Life, p.StartSpeed, p.StartSize, p.Drag) = (from, radius, (life * 0.55f, life), (speed * 0.4f, speed), (size * 0.45f, size), drag);
        (p.Pull, p.SizeOverLife, p.StartRotation, p.ColorOverLife) = (new(0, rise, 0), s_cloud, (-25, 25), tone.Settle);
    };

    /// <summary>Dots drawn out along their flight.</summary>
    public static Recipe Sparks(
        Hue tone, int count = 14, float rate = 0, float speed = 6, float size = 0.09f, float life = 0.5f, float fall = 9, Emitter from = Emitter.Dome, float radius = 0.2f) => effect =>
    {
        var p = effect.Add("Sparks", Stamps.Dot, count, rate);
        (p.Emitter, p.ShapeRadius, p.Look, p.Life, p.StartSpeed, p.StartSize) = (from, radius, Stretched, (life * 0.5f, life), (speed * 0.4f, speed), (size * 0.6f, size * 1.3f));
        (p.Pull, p.Stretch, p.Additive, p.SizeOverLife, p.ColorOverLife, p.Order) = (new(0, -fall, 0), 0.055f, 0.6f, Ramp.Shrink, tone.Fade, Front);
    };

    /// <summary>Small stars of light that hang in the air.</summary>
    public static Recipe Glitter(
        Hue tone, int count = 10, float rate = 0, float size = 0.45f, float speed = 1, float radius = 0.7f, float life = 0.6f, float rise = 0.5f, Emitter from = Emitter.Dome) => effect =>
    {
        var p = effect.Add("Glitter", Stamps.Spark, count, rate);
        (p.Emitter, p.ShapeRadius, p.Life, p.StartSpeed, p.StartSize, p.Drag) = (from, radius, (life * 0.5f, life), (0, speed), (size * 0.4f, size), 2);
        (p.Pull, p.Spin, p.Additive, p.SizeOverLife, p.StartColors, p.Order) = (new(0, rise, 0), (-120, 120), 0.9f, Ramp.Pop, Gradient.Of(tone.Light, tone.Main), Front);
    };

    /// <summary>Solid pieces that fly, fall and bounce.</summary>
    public static Recipe Debris(Mesh piece, int count = 9, float size = 0.3f, float speed = 5, float life = 0.9f, float radius = 0.25f, float angle = 50, float height = 0) => effect =>
    {
        var p = effect.Add("Debris", Stamps.Dot, count);
        (p.Mesh, p.Emitter, p.ShapeRadius, p.ShapeAngle, p.Life, p.StartSpeed) = (piece, Emitter.Cone, radius, angle, (life * 0.7f, life), (speed * 0.5f, speed));
        (p.StartSize, p.Spin, p.StartRotation, p.Pull, p.Floor) = ((size * 0.6f, size * 1.2f), (-800, 800), s_round, new(0, -14, 0), 0.05f - height);
        p.SizeOverLife = new(0.8f, 1, 1, 1, 0.8f, 0);
    };

    /// <summary>Points that shoot up from the ground, stand, and sink.</summary>
    public static Recipe Spikes(Mesh spike, int count = 9, float size = 0.8f, float radius = 0.7f, float life = 0.8f, float rate = 0, Emitter from = Emitter.Disc) => effect =>
    {
        var p = effect.Add("Spikes", Stamps.Dot, count, rate);
        (p.Mesh, p.Emitter, p.ShapeRadius, p.Life, p.StartSize, p.SizeOverLife, p.Look, p.StartRotation) = (spike, from, radius, (life * 0.75f, life), (size * 0.6f, size * 1.1f), s_grown, Upright, s_round);
    };

    /// <summary>Signs that say what happens: crosses, hearts, arrows, skulls.</summary>
    public static Recipe Signs(
        Sprite sprite, Hue tone, int count = 6, float rate = 0, float size = 0.42f, float radius = 0.6f, float speed = 1.3f, float life = 0.9f, float sway = 12, Emitter from = Emitter.Cone) => effect =>
    {
        var p = effect.Add("Signs", sprite, count, rate);
        (p.Emitter, p.ShapeRadius, p.ShapeAngle, p.Life, p.StartSpeed, p.StartSize) = (from, radius, 4, (life * 0.7f, life), (speed * 0.7f, speed), (size * 0.65f, size));
        (p.StartRotation, p.Drag, p.SizeOverLife, p.Order) = ((-sway, sway), 0.8f, new(0.2f, 1.1f, 1, 1, 0.9f, 0), Front);
        p.ColorOverLife = Gradient.Of(tone.Light, tone.Main, tone.Main, tone.Deep);
    };

    /// <summary>Pictures that tumble through the air: leaves, feathers, scraps of paper.</summary>
    public static Recipe Flutter(
        Sprite sprite, Gradient colors, int count = 12, float rate = 0, float size = 0.3f, float speed = 4, float radius = 0.4f, float life = 1.3f, float fall = 2.5f, float drag = 2.5f) => effect =>
    {
        var p = effect.Add("Flutter", sprite, count, rate);
        (p.Emitter, p.ShapeRadius, p.Life, p.StartSpeed, p.StartSize, p.Drag, p.Wander) = (Emitter.Dome, radius, (life * 0.6f, life), (speed * 0.4f, speed), (size * 0.6f, size), drag, 0.8f);
        (p.Pull, p.StartRotation, p.Spin, p.StartColors, p.SizeOverLife) = (new(0, -fall, 0), s_round, (-260, 260), colors, new(0.6f, 1, 1, 1, 0));
    };

    /// <summary>Lines of light that rise from the ground.</summary>
    public static Recipe Beams(Hue tone, int count = 12, float rate = 0, float radius = 0.8f, float speed = 3.2f, float size = 0.14f, float life = 0.6f, Emitter from = Emitter.Disc) => effect =>
    {
        var p = effect.Add("Beams", Stamps.Streak, count, rate);
        (p.Emitter, p.ShapeRadius, p.ShapeAngle, p.Look, p.Life, p.StartSpeed) = (from, radius, 0, Stretched, (life * 0.6f, life), 0.02f);
        (p.StartSize, p.Pull, p.Stretch, p.Additive, p.ColorOverLife, p.Order) = ((size * 0.7f, size), new(0, speed / life, 0), 0.42f, 0.8f, tone.Breathe, Front);
    };

    /// <summary>Specks that are drawn to the middle.</summary>
    public static Recipe Draw(Hue tone, int count = 0, float rate = 30, float radius = 1.2f, float life = 0.5f, float size = 0.13f, float orbit = -160, Sprite? sprite = null) => effect =>
    {
        var p = effect.Add("Drawn", sprite ?? Stamps.Dot, count, rate);
        (p.Emitter, p.ShapeRadius, p.Life, p.StartSpeed, p.StartSize, p.Orbit) = (Emitter.Inward, radius, life, radius / life * 0.95f, (size * 0.5f, size), orbit);
        (p.Additive, p.SizeOverLife, p.StartColors, p.Order) = (0.5f, Ramp.Shrink, tone.Mix, Front);
    };

    // What lasts.

    /// <summary>Tongues of flame that lick upward.</summary>
    public static Recipe Flames(Hue tone, float rate = 22, float radius = 0.5f, float size = 0.7f, float life = 0.55f, float speed = 1.6f, Emitter from = Emitter.Disc, int count = 0) => effect =>
    {
        var p = effect.Add("Flames", Stamps.Flame, count, rate);
        (p.Emitter, p.ShapeRadius, p.Look, p.Life, p.StartSpeed, p.StartSize) = (from, radius, Upright, (life * 0.6f, life), 0.05f, (size * 0.5f, size));
        (p.Pull, p.StartRotation, p.SizeOverLife, p.Additive) = (new(0, speed / life * 1.6f, 0), (-14, 14), new(0.25f, 1, 0.85f, 0.45f, 0), 0.25f);
        (p.ColorOverLife, p.Transform.LocalPosition) = (Gradient.Of(tone.Light, tone.Main, tone.Deep, tone.Deep), p.Transform.LocalPosition + new Vector3(0, size * 0.3f, 0));
    };

    /// <summary>A picture that lies on the ground, moves with the effect, and turns.</summary>
    public static Recipe Circle(Sprite sprite, Hue tone, float radius = 1, float spin = 40, float power = 0.8f, float additive = 0.2f, float lift = 0.05f) => effect =>
    {
        // Towards the deeper tone: light ones look dull on a lit floor.
        var p = Stay(effect, sprite, Color.Lerp(tone.Main, tone.Deep, 0.35f).WithAlpha(power));
        (p.Look, p.StartSize, p.Spin, p.Additive, p.Order) = (Flat, radius * 2.1f, spin, additive, Back);
        p.Transform.LocalPosition += new Vector3(0, lift, 0);
    };

    /// <summary>A picture that faces the player and stays with the effect: a bubble, a halo, a core.</summary>
    public static Recipe Halo(Sprite sprite, Hue tone, float size = 2, float power = 0.7f, float spin = 0, float additive = 0.6f, int order = 0) => effect =>
    {
        var p = Stay(effect, sprite, tone.Main.WithAlpha(power));
        (p.StartSize, p.Spin, p.Additive, p.Order) = (size, spin, additive, order);
    };

    /// <summary>One picture that comes quickly, lasts as long as the effect, and goes when that stops.</summary>
    public static ParticleSystem Stay(Effect effect, Sprite sprite, Color color)
    {
        var p = effect.Add(sprite.Name, sprite, 1);
        (p.Loop, p.Duration, p.MaxParticles, p.Sustains, p.MovesWithObject, p.Life) = (true, 1000, 1, true, true, 0.4f);
        (p.StartColor, p.SizeOverLife, p.ColorOverLife) = (color, s_stay, s_appear);
        return p;
    }

    /// <summary>Things that go around at even distances.</summary>
    public static Recipe Orbit(Sprite sprite, Hue tone, int count = 5, float radius = 0.8f, float speed = 200, float size = 0.35f, float additive = 0.1f) => effect =>
    {
        var p = Stay(effect, sprite, Color.White);
        (p.Bursts, p.MaxParticles, p.Emitter, p.ShapeRadius, p.ShapeStep, p.Orbit) = ([(0, count)], count, Emitter.Ring, radius, 360f / count, speed);
        (p.StartSize, p.StartColors, p.Additive, p.Order) = (size, Gradient.Of(tone.Light, tone.Main, tone.Main), additive, Front);
    };

    /// <summary>A band that stays behind a thing that flies.</summary>
    public static Recipe Tail(Hue tone, float width = 0.4f, float time = 0.22f, float additive = 0.5f) => effect =>
    {
        var tail = new SceneObject("Tail", effect.Root.Transform).Add<TrailRenderer>();
        (tail.Width, tail.Time, tail.Additive, tail.Order) = (width, time, additive, Back);
        tail.ColorAlong = new((0, tone.Light.WithAlpha(0)), (0.14f, tone.Light), (0.35f, tone.Main), (0.7f, tone.Deep.WithAlpha(0.7f)), (1, tone.Deep.WithAlpha(0)));
    };

    /// <summary>What a thing that flies leaves in the air, so many for each unit.</summary>
    public static Recipe Wake(
        Sprite sprite, Hue tone, float perUnit = 3, float size = 0.4f, float life = 0.4f, float speed = 0.4f, float radius = 0.1f, float additive = 0.3f, float fall = 0) => effect =>
    {
        var p = effect.Add("Wake", sprite, rate: 0.001f);
        (p.RateOverDistance, p.Emitter, p.ShapeRadius, p.Life, p.StartSpeed, p.StartSize) = (perUnit, Emitter.Ball, radius, (life * 0.6f, life), (0, speed), (size * 0.6f, size));
        (p.StartRotation, p.Spin, p.Additive, p.Pull, p.SizeOverLife, p.Order) = (s_round, (-160, 160), additive, new(0, -fall, 0), Ramp.Shrink, Back);
        p.ColorOverLife = Gradient.Of(tone.Light, tone.Main, tone.Deep);
    };

    /// <summary>A solid thing, turning by so many degrees a second about its own axes.</summary>
    public static Recipe Model(Mesh mesh, float size = 1, Vector3 spin = default, Vector3 turn = default) => effect =>
    {
        var model = effect.AddModel(mesh, size);
        model.Transform.LocalEuler = turn;
        if (spin != default) model.Object.Add<Tumble>().Speed = spin;
    };

    /// <summary>Things that stand on the rim of a circle and leave its middle free.</summary>
    public static Recipe Rim(Sprite sprite, Hue tone, int count, float size, float speed = 14, float lift = 0.3f) => effect =>
    {
        Orbit(sprite, tone, count, 0.95f, speed, size, 0)(effect);
        var p = effect.Parts[^1];
        (p.Look, p.StartSize, p.Closer) = (Upright, (size * 0.7f, size), 0.2f);
        p.Transform.LocalPosition += new Vector3(0, size * lift, 0);
    };

    /// <summary>A flame in two tones that burns on a body, in front of it, to the right or left of its middle.</summary>
    public static Recipe Torch(Hue tone, float side, float height, float size) => effect =>
    {
        for (var layer = 0; layer < 3; layer++)
        {
            var (p, part) = (effect.Add("Torch", Stamps.Flame, rate: 10), size * (1 - layer * 0.28f));
            (p.MovesWithObject, p.Look, p.Life, p.StartSize, p.StartRotation, p.StartSpeed) = (true, Upright, (0.26f, 0.4f), (part * 0.8f, part), (-12, 12), 0);
            (p.Closer, p.Order, p.Fog, p.Pull) = (1, Front + layer, 0.2f, new(0, size * 1.2f, 0));
            (p.SizeOverLife, p.StartColor) = (new(0.5f, 1, 0.95f, 0.7f, 0.2f), layer switch { 0 => tone.Deep, 1 => tone.Main, _ => tone.Light });
            // The camera looks along x.
            p.Transform.LocalPosition += new Vector3(0, height + part * 0.36f, side);
        }
    };

    /// <summary>A coloured rim with a faint filling, for what the player must see and leave, or will do himself.</summary>
    public static Recipe Danger(Hue tone, float radius = 1) => effect =>
    {
        var filling = Stay(effect, Stamps.Dot, tone.Main);
        (filling.Look, filling.StartSize, filling.Order, filling.Fog) = (Flat, radius * 2.16f, Above, 0.3f);
        filling.ColorOverLife = new((0, Color.White.WithAlpha(0)), (0.25f, Color.White.WithAlpha(Filled)), (0.6f, Color.White.WithAlpha(Filled)), (1, Color.White.WithAlpha(0)));
        var mark = new SceneObject("Mark", effect.Root.Transform) { Tag = Tags.Fx }.Add(new GroundMark { Filling = filling });
        (mark.Order, mark.Transform.LocalPosition, mark.Transform.LocalScale) = (Above + 1, new(0, 0.05f, 0), new(radius));
    };

    // How parts behave.

    /// <summary>Drawn in front of the body that it touches.</summary>
    public static Recipe InFront(this Recipe recipe, float units = 1) => effect =>
    {
        var first = effect.Parts.Count;
        recipe(effect);
        for (var i = first; i < effect.Parts.Count; i++) (effect.Parts[i].Closer, effect.Parts[i].Fog) = (units, 0.2f);
    };

    /// <summary>All parts so far, but for white hearts, take their colour from the game when the effect plays, or else have this one.</summary>
    public static Recipe Tinted(Color color) => effect =>
    {
        var tint = effect.Root.Add<DynamicParticleSystem_StartColor>();
        foreach (var part in effect.Parts)
        {
            if (part.Mesh != null || part.Object.Name == Heart) continue;
            part.StartColor *= color;
            tint.ParticleSystems.Add(part);
        }
    };
}

/// <summary>Turns a thing about its own axes.</summary>
sealed class Tumble : Component
{
    public Vector3 Speed { get; set; }

    protected override void OnFrame() => Transform.Rotate(Speed * Time.Step);
}
