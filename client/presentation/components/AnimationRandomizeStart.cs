using System.Collections;

namespace View;

/// <summary>Hurries a clip on for a moment, so that copies of one object do not move in step.</summary>
public sealed class AnimationRandomizeStart : Component
{
    const string ClipName = "Snap";

    protected override void OnEnable()
    {
        if (Object.Get<ClipPlayer>()?[ClipName] is { } clip) StartRoutine(Hurry(clip));
    }

    static IEnumerator Hurry(ClipState clip)
    {
        clip.Speed = Chance.Range(0f, 2000f);
        yield return Wait.Seconds(0.1f);
        clip.Speed = 1;
    }
}
