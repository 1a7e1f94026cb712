/*
 * Builds the looks of beams from three pieces per tone: a source, a band and what burns at its
 * end. Find turns an effect type into a recipe, a function that later runs on an effect, and plus
 * joins several recipes into one. Sources and ends are put together from shared parts, while Band
 * makes a line renderer and dresses it with a picture that Paint computes pixel by pixel.
 */
using static GameLogic.EffectType;
using static View.Hue;
using static View.Parts;

namespace View;

/// <summary>Beams: a source, a band whose picture runs along it, and what burns at its end.</summary>
static class Rays
{
    const int Long = 256, High = 64;

    /// <summary>
    /// Five tones have a Start, a Line and an End arm each. A new tone needs all three, since a
    /// type without an arm gives null.
    /// </summary>
    [EffectFamily]
    static Recipe? Find(EffectType type) => type switch
    {
        BeamElectric_Start => Source(Storm, Stamps.Spark),
        BeamFire_Start => Source(Fire, Stamps.Corona),
        BeamIce_Start => Source(Frost, Stamps.Flake),
        BeamShadow_Start => Source(Gloom, Stamps.Corona),
        BeamVoid_Start => Source(Hue.Void, Stamps.Corona),
        BeamElectric_Line => Band(Storm, 0.12f),
        BeamFire_Line => Band(Fire, 0.26f),
        BeamIce_Line => Band(Frost, 0.22f),
        BeamShadow_Line => Band(Gloom, 0.12f),
        BeamVoid_Line => Band(Hue.Void, 0.2f),
        BeamElectric_End => Target(Storm) + Signs(Stamps.Bolt, Storm, rate: 12, size: 0.6f, radius: 0.3f, life: 0.16f, sway: 180),
        BeamFire_End => Target(Fire) + Flames(Fire, 18, 0.4f, 0.8f),
        BeamIce_End => Target(Frost) + Signs(Stamps.Diamond, Frost, rate: 9, size: 0.3f, speed: 2, life: 0.5f, sway: 60),
        BeamShadow_End => Target(Gloom) + Signs(Stamps.Wisp, Hue.Void, rate: 8, size: 0.4f, speed: 1.8f, life: 0.5f),
        BeamVoid_End => Target(Hue.Void) + Draw(Hue.Void, rate: 20, radius: 0.9f, life: 0.3f),
        _ => null,
    };

    static Recipe Source(Hue tone, Sprite core) => Halo(core, tone, 0.9f, 1, 300, 0.2f, 1) + Halo(Stamps.Soft, tone, 2, 0.7f, additive: 1) + Draw(tone, rate: 22, radius: 0.9f, life: 0.3f, size: 0.1f);

    static Recipe Target(Hue tone) => Halo(Stamps.Burst, tone, 1.1f, 1, 500, 0.2f, 1) + Halo(Stamps.Soft, tone, 2.4f, 0.7f, additive: 1) + Sparks(tone, rate: 34, speed: 6, fall: 6);

    /// <summary>The game gives it its points and its width.</summary>
    static Recipe Band(Hue tone, float core) => effect =>
    {
        var line = effect.Root.Add<LineRenderer>();
        (line.Width, line.Additive, line.Order) = (1, 0.35f, 2);
        // The picture repeats along the line, so its left and right ends must match; Paint sees to
        // that.
        line.SharedMaterial = new(Shader.Plain, "Beam") { Texture = new(Long, High, () => Paint(tone, core), repeats: true, mipmaps: true) };
    };

    /// <summary>A bright core with waves of the tone at its sides; its ends meet.</summary>
    static byte[] Paint(Hue tone, float core)
    {
        var pixels = new byte[Long * High * 4];
        for (var y = 0; y < High; y++)
            for (var x = 0; x < Long; x++)
            {
                // One full turn across the width. The sines below multiply it by whole numbers (5,
                // 6, 11), so the last column runs on into the first; a fraction would show a seam
                // at each repeat.
                var turn = MathF.Tau * x / Long;
                // Distance from the middle row, the same above and below: about 0.016 at rows 31
                // and 32, 0.984 at rows 0 and 63.
                var side = MathF.Abs((y + 0.5f) / High * 2 - 1);
                // Swings between 0.54 and 0.94 at most, so the outermost rows at 0.984 stay clear.
                // The shift of 2 for the other half keeps the two rims from mirroring each other.
                var edge = 0.74f + 0.12f * MathF.Sin(turn * 6 + (y < High / 2 ? 0 : 2)) + 0.08f * MathF.Sin(turn * 11);
                var heart = core * (1 + 0.3f * MathF.Sin(turn * 5 + 1));
                var color = side < heart ? Color.White : side < (heart + edge) / 2 ? tone.Main : tone.Deep;
                // Fades over a twelfth of the half height, about 2.7 rows, to keep the rim smooth.
                var alpha = Math.Clamp((edge - side) * 12, 0, 1);
                var at = (y * Long + x) * 4;
                (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = (Byte(color.R * alpha), Byte(color.G * alpha), Byte(color.B * alpha), Byte(alpha));
            }
        return pixels;
    }

    /// <summary>
    /// Adding a half rounds to the nearest: 0.5 gives 128 and 1 gives 255. Parts must lie within 0
    /// to 1, or the cast does not hold them.
    /// </summary>
    static byte Byte(float part) => (byte)(part * 255 + 0.5f);
}
