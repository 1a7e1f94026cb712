/*
 * Draws a beam as three effects: one at its start, a line, and one at its end. Spawning creates
 * them, keeps them with their beam in m_beamParticleSystems and draws them at once; before the
 * beam is destroyed, its entry is looked up there, ended and removed. Drawing works from the
 * beam's current state, but the visual end point and the texture offset carry over from one call
 * to the next.
 */
using static GameLogic.EffectType;

namespace View;

// Beams, from their source to whom they strike.
partial class EffectSystem
{
    readonly List<BeamEffect> m_beamParticleSystems = new(4);

    void OnBeamSpawned(Beam beam)
    {
        // A type without a look is never added to the list, which lets Draw read the look by index
        // without checking.
        if (!ConfigUi.BEAM_TYPE_VISUAL_CONFIGS.TryGetValue(beam.Properties.Type, out var look)) return;

        var (start, end) = (beam.CurrentBeamStartWorldPt, beam.CurrentBeamEndWorldPt);
        var line = PlayEffectStatic(start, look.LineFx);
        var drawn = new BeamEffect
        {
            Beam = beam, StartEffect = PlayEffectStatic(start, look.StartFx), LineRendererEffect = line, LineRenderer = line.LineRenderer!,
            EndEffect = PlayEffectStatic(end, look.EndFx), VisualEndPt = end,
        };
        m_beamParticleSystems.Add(drawn);
        Draw(drawn);
    }

    void OnBeamPreDestroy(Beam beam)
    {
        // Goes backwards, so that RemoveAt does not shift entries still to be visited.
        for (var i = m_beamParticleSystems.Count - 1; i >= 0; i--)
        {
            var drawn = m_beamParticleSystems[i];
            if (drawn.Beam != beam) continue;

            drawn.StartEffect.StopAndFadeOut();
            // The line disappears at once, while both ends fade out.
            drawn.LineRenderer.Enabled = false;
            drawn.EndEffect.StopAndFadeOut();
            m_beamParticleSystems.RemoveAt(i);
        }
    }

    static void Draw(BeamEffect drawn)
    {
        const float GoldenRatio = 1.618f, TextureLength = 7;

        var (beam, line) = (drawn.Beam, drawn.LineRenderer);
        var look = ConfigUi.BEAM_TYPE_VISUAL_CONFIGS[beam.Properties.Type];
        var owner = beam.OwningCharacter;
        // The muzzle of the owner's weapon is used only when the beam comes straight from the
        // owner; a beam passed on by an intermediate character starts at its own point.
        var start = owner != null && beam.IntermediateSourceCharacter == null && ViewOf(owner)?.GetActiveAccessory(ItemType.Weapon)?.VisualAnchor1 is { } muzzle
            ? muzzle.Position : beam.CurrentBeamStartWorldPt;
        // The share of the remaining way that the visible end covers in this call: a speed of 10
        // and a step of 0.02 s give 0.2. Without easing it is 1, and the end jumps to its target.
        var pace = look.UseVisualEndPtEasing ? Math.Clamp((owner?.RotationSpeed ?? 10) * Time.Step, 0, 1) : 1;
        var end = drawn.VisualEndPt = Vector3.Lerp(drawn.VisualEndPt, beam.CurrentBeamEndWorldPt, pace);

        var count = look.FxPointCount;
        line.SetPointCount(count);
        var side = Vector3.Cross(PhysicsUtil.Direction(start, end), Vector3.UnitY);
        for (var i = 0; i < count; i++)
        {
            var share = i / (count - 1f);
            var point = Vector3.Lerp(start, end, share);
            if (count >= 3)
            {
                // Whole-number division. The sway is 0 at the ends and 1 in the middle, so the
                // line stays fixed to both: five points give 0, 0.5, 1, 0.5, 0. With four, half is
                // 1 and the last point would get -1, hence the clamp.
                var half = (count - 1) / 2;
                var sway = Math.Clamp((half - MathF.Abs(i - half)) / half, 0, 1);
                if (look.FxWaveSize > 0)
                {
                    var angle = look.FxWaveSpeed * Time.Now * MathF.Tau + share * look.FxWaveFrequency * MathF.PI;
                    // The sideways swing runs 1.618 times as fast as the upright one, so a point
                    // does not merely move to and fro on one slanted line.
                    point += (Vector3.UnitY * MathF.Sin(angle) + side * MathF.Sin(GoldenRatio * angle)) * (sway * look.FxWaveSize);
                }
                if (look.FxWiggleStrength > 0) point += new Vector3(Wiggle(), Wiggle(), Wiggle()) * (sway * look.FxWiggleStrength);
            }
            line.SetPoint(i, point);
        }
        line.WidthMultiplier = beam.Radius * look.FxSizeMultiplier;
        (drawn.StartEffect.Tm.Position, drawn.EndEffect.Tm.Position) = (start, end);
        // Ends closer than 0.001 units give no usable direction to look in, so they keep their
        // last rotation.
        if (Vector3.DistanceSquared(start, end) > 1e-6f)
        {
            drawn.StartEffect.Tm.LookAt(end);
            drawn.EndEffect.Tm.LookAt(start);
        }
        if (line.SharedMaterial is not { } material) return;

        // One repeat for 7 units keeps the pattern from stretching with the beam: a length of 14
        // gives -2, the sign mirroring the texture.
        material.TextureScale = new(Vector3.Distance(start, end) / -TextureLength, 1);
        material.TextureOffset += new Vector2(Time.Step * look.FxTextureScrollSpeed, 0);

        static float Wiggle() => Binder.EngineRandom.Range(-0.57f, 0.57f);
    }
}
