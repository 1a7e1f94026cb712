/*
 * Hangs a particle system on a weapon that has an element. Add places a box of particles around
 * the weapon's upper half, gives it a colour and a common fade, then lets the element choose
 * sprite, pace and movement. ColorOf supplies the colour when the weapon has no dye, and other
 * code can ask for it too.
 */
namespace View;

/// <summary>What rises from a weapon that has an element: small flames, flakes that fall, sparks of the void.</summary>
static class Breath
{
    public static Color ColorOf(ElementType element) => element switch
    {
        ElementType.Fire => Hue.Fire.Main,
        ElementType.Frost => Hue.Frost.Main,
        ElementType.Void => Hue.Void.Main,
        _ => Color.White,
    };

    /// <param name="dye">The colour of a weapon that was dyed; else it breathes in that of its element.</param>
    public static void Add(SceneObject weapon, ElementType element, Color? dye, Vector3 low, Vector3 high)
    {
        // Leaves before an object is made, so a plain weapon gets no child at all.
        if (element == ElementType.NONE) return;

        var color = dye ?? ColorOf(element);
        var breath = new SceneObject("Breath", weapon.Transform).Add<ParticleSystem>();
        // The upper half: below are hands.
        var middle = (low.Y + high.Y) / 2;
        // Low and high are in the weapon's own space, as the breath is its child. From 0 to 1 in
        // height the middle is 0.5, so the box is centred at 0.75 and 0.5 high.
        breath.Transform.LocalPosition = new((low.X + high.X) / 2, (middle + high.Y) / 2, 0);
        (breath.Emitter, breath.ShapeSize, breath.MaxParticles) = (Emitter.Box, new((high.X - low.X) * 0.5f, high.Y - middle, 0.05f), 16);
        // Set before the switch, because fire replaces it with a gradient of its own.
        breath.ColorOverLife = Gradient.Fade(color);
        switch (element)
        {
            case ElementType.Fire:
                (breath.Sprite, breath.Rate, breath.Life, breath.StartSize, breath.StartSpeed) = (Stamps.Flame, 11, (0.3f, 0.55f), (0.1f, 0.2f), 0);
                (breath.Pull, breath.Additive, breath.SizeOverLife, breath.StartRotation) = (new(0, 2.4f, 0), 0.5f, Ramp.Pop, (-15, 15));
                // Bright at birth, the plain colour halfway, then darker and clear.
                breath.ColorOverLife = new((0, color.Shade(0.5f)), (0.5f, color), (1, color.Shade(-0.2f).WithAlpha(0)));
                break;
            // The negative pull makes flakes sink, while flames and sparks are drawn upwards.
            case ElementType.Frost:
                (breath.Sprite, breath.Rate, breath.Life, breath.StartSize, breath.StartSpeed) = (Stamps.Flake, 5, (0.7f, 1.1f), (0.06f, 0.11f), 0.05f);
                (breath.Pull, breath.Wander, breath.Spin, breath.Additive) = (new(0, -0.7f, 0), 0.5f, (-90, 90), 0.6f);
                break;
            // A weak pull with the strongest wander: sparks drift more than they rise, and shrink
            // as they go.
            case ElementType.Void:
                (breath.Sprite, breath.Rate, breath.Life, breath.StartSize, breath.StartSpeed) = (Stamps.Diamond, 6, (0.5f, 0.9f), (0.05f, 0.1f), 0.1f);
                (breath.Pull, breath.Wander, breath.SizeOverLife, breath.Additive) = (new(0, 0.5f, 0), 1.4f, Ramp.Shrink, 0.7f);
                break;
        }
    }
}
