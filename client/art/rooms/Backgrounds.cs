/*
 * Fills a background effect with either a sea or a fog, chosen by its name, and keeps it under the
 * camera's view. Sea lays a flat mesh with a repeating pattern and leaves crests and glints to its
 * material; Fog sets up a particle system. Both add a BelowCamera, which moves the effect after
 * each frame: a sea in whole steps of its pattern, a fog smoothly.
 */
namespace View;

/// <summary>What lies below the islands of a floor: seas of water, lava and sand, and drifting fog.</summary>
static class Backgrounds
{
    /// <summary>Corners of a sea's faces stand a little off their places, in a pattern that repeats after so many cells.</summary>
    const int Repeat = 6, Cells = 10 * Repeat;
    const float CellSize = 1.1f;

    [Looks("Assets/DungeonBackgroundEffects/*")]
    static void Show(SceneObject effect, string name)
    {
        switch (name)
        {
            // Skyline recognises a sea by a background effect's name ending in "Sea", so a new sea
            // should keep that ending.
            case "WinterSea": Sea(effect, "2c78b0", "8ed4ee", "ffffff"); break;
            case "StormySea": Sea(effect, "1c5064", "7cb8c0", "e0ffff", height: 0.6f); break;
            case "JungleSea": Sea(effect, "2c7c68", "9cdca0", "f0ffd0", height: 0.2f); break;
            case "SandSea": Sea(effect, "c08a48", "f4d088", "fff0c0"); break;
            case "FireSea": Sea(effect, "8c1c08", "ffa030", "ffe080", glow: 0.85f); break;
            case "CryptFog": Fog(effect, MistColor()); break;
            case "BambooFog": Fog(effect, Color.Hex("e0f4e0")); break;
        }
    }

    /// <summary>The fog of the floor's mood, lit by its sun.</summary>
    static Color MistColor() => GameLogic.Binder.GameState?.ActiveDungeon?.Mood is { } mood ? Color.Lerp(mood.FogColor, mood.SunColor, 0.65f) : Color.Hex("8090c0");

    static void Sea(SceneObject effect, string deep, string crest, string glint, float height = 0.35f, float glow = 0)
    {
        var sea = effect.Add<MeshRenderer>();
        sea.Mesh = Surface(Color.Hex(deep), glow);
        sea.SharedMaterial = new(Shader.Sea, effect.Name);
        sea.SharedMaterial.SetColor("_TintColor", Color.Hex(crest));
        sea.SharedMaterial.SetColor("_RimlightInnerColor", Color.Hex(glint).WithAlpha(0.9f));
        sea.SharedMaterial.SetFloat("_RimlightPower", height);
        // Skyline pulls its shapes in front of the sea at a height of -0.8, so the waves have to
        // stay below that.
        effect.Transform.LocalPosition = new(0, -1.5f, 0);
        // Six cells of 1.1 make a step of 6.6. It has to match the pattern exactly, or the sea
        // would visibly jump when it moves.
        effect.Add<BelowCamera>().Step = Repeat * CellSize;
    }

    static Mesh Surface(Color color, float glow)
    {
        var shift = new Vector3[Repeat, Repeat];
        // A fixed seed gives each sea the same pattern.
        var random = new Random(3);
        foreach (ref var one in System.Runtime.InteropServices.MemoryMarshal.CreateSpan(ref shift[0, 0], shift.Length)) one = new(random.NextSingle() * 0.6f, 0, random.NextSingle() * 0.6f);
        Vector3 At(int x, int z) => (new Vector3(x - Cells / 2, 0, z - Cells / 2) + shift[x % Repeat, z % Repeat]) * CellSize;
        var b = new MeshBuilder().Paint(color, glow);
        for (var x = 0; x < Cells; x++)
            for (var z = 0; z < Cells; z++) b.Quad(At(x, z), At(x, z + 1), At(x + 1, z + 1), At(x + 1, z));
        return b.Build("Sea");
    }

    static void Fog(SceneObject effect, Color color)
    {
        // With a rate of 14 and a mean life of 7.5, about 105 particles live at a time, just under
        // the limit of 110. A higher rate or longer life needs a higher limit too.
        var fog = effect.Add<ParticleSystem>();
        (fog.Emitter, fog.ShapeSize, fog.MaxParticles, fog.Rate, fog.Life) = (Emitter.Box, new(44, 0.8f, 44), 110, 14, (6, 9));
        (fog.StartsWarm, fog.Look) = (true, ParticleLook.Flat);
        (fog.StartSpeed, fog.StartSize, fog.Spin, fog.Pull) = (0, (7, 12), (-6, 6), new(0.05f, 0, 0.03f));
        (fog.Fog, fog.ColorOverLife) = (0.35f, Gradient.Fade(color.WithAlpha(0.5f), 0.5f));
        effect.Transform.LocalPosition = new(0, -2.2f, 0);
        effect.Add<BelowCamera>();
    }
}

/// <summary>Stays below what the main camera looks at, in steps in which its pattern repeats.</summary>
sealed class BelowCamera : Component
{
    public float Step { get; set; }

    protected override void OnAfterFrame()
    {
        if (Camera.Main is not { } camera) return;
        var ahead = camera.Transform.Forward;
        // Follows the view down to the effect's own height: from 10 down to -1.5 with a slope of
        // -0.5 that is 23 ahead. A view that is nearly level or goes up would meet it far away or
        // not at all, so it takes 20.
        var target = camera.Transform.Position + ahead * (ahead.Y < -0.1f ? (Transform.Position.Y - camera.Transform.Position.Y) / ahead.Y : 20);
        if (Step > 0) target = new(MathF.Round(target.X / Step) * Step, 0, MathF.Round(target.Z / Step) * Step);
        Transform.Position = target with { Y = Transform.Position.Y };
    }
}
