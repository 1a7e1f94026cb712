using static View.Hue;
using static View.Parts;

namespace View;

/// <summary>Effects that figures carry with them and that begin when the game says so: fire of rage, signs of champions, trails of those who rush.</summary>
static class Worn
{
    static readonly string[] s_withoutSigns = ["Pet", "Cheer", "Ghost", "Tower", "Piranha", "RatCritter"];

    [Looks("Assets/Characters/*")]
    static void Dress(SceneObject figure, string name)
    {
        if (name is nameof(CharacterAsset.Vuvuzi) or nameof(CharacterAsset.MonkeyKingClone))
        {
            Effects.Make("FireFx", Flames(Fire, 20, 0.4f, 0.9f) + Sparks(Fire, rate: 9, speed: 2.4f, fall: -3, radius: 0.4f)
                + Flames(Fire, 14, 0.12f, 0.6f).Lifted(1.6f) + Flames(Fire, 9, 0.1f, 0.42f).Lifted(0.7f, 0.45f), figure.Transform);
            Trail(figure, "Trail", Storm.Main, 0.22f);
            Trail(figure, "SprintTrail", Steel.Main, 0.3f);
        }
        if (name == nameof(CharacterAsset.Vuvuzi))
        {
            var light = new SceneObject("DropLight", figure.Transform).Add<DropLight>();
            (light.Transform.LocalPosition, light.Transform.LocalScale, light.LightIntensity) = (new(0, 0.06f, 0), new(6), 0.4f);
        }
        if (name.StartsWith("Snake"))
        {
            // What travels below the ground is seen by the furrow that it leaves.
            var furrow = new SceneObject("Furrow", figure.Transform) { Tag = Tags.Fx }.Add<TrailRenderer>();
            (furrow.Transform.LocalPosition, furrow.Time, furrow.Width, furrow.Color) = (new(0, 0.08f, 0), 0.35f, 0.8f, Color.Hex("6b5640").WithAlpha(0.7f));
        }
        if (s_withoutSigns.Any(name.StartsWith)) return;
        // Stars on a golden ring, fire within it: who is both kinds of champion wears both as one.
        Effects.Make("TournamentChampionFx", Circle(Stamps.Ring, Gold, 0.72f, 0, 0.9f) + Rim(Stamps.Star, Gold, 7, 0.26f, 40, 0.4f).Sized(0.8f), figure.Transform);
        Effects.Make("RumbleChampionFx", Circle(Stamps.Wave, Fire, 0.62f, 0, 0.8f) + Flames(Fire, 26, 0.5f, 0.42f, from: Emitter.Ring), figure.Transform);
    }

    /// <summary>A sheet of light from the feet to the shoulders; it appears where the figure rushes.</summary>
    static void Trail(SceneObject figure, string name, Color color, float seconds)
    {
        var trail = new SceneObject(name, figure.Transform) { Tag = Tags.Fx, ActiveSelf = false }.Add<WeaponTrail>();
        (trail.Hilt, trail.Tip, trail.Color, trail.Length) = (new(0, 0.15f, 0), new(0, 1.2f, 0), color.WithAlpha(0.5f), seconds);
    }
}
