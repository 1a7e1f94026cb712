using System.Collections;

namespace View;

// Moments that shall last: the last blow at a boss, and the fall of the hero.
partial class RoomView
{
    /// <summary>Figures and effects nearly stand still, and the picture comes nearer; then all breaks loose.</summary>
    void HoldLastBlow()
    {
        const float Pace = 0.25f, Seconds = 0.35f, Nearer = 0.88f;

        RoomCamera.FovAnimator.Animate(RoomCamera.FovAnimator.DefaultFov * Nearer, 0.12f);
        StartRoutine(Hold());

        static IEnumerator Hold()
        {
            Time.MotionPace = Pace;
            yield return Wait.RealSeconds(Seconds);
            Time.MotionPace = 1;
        }
    }

    /// <summary>Who stands around somebody no longer hides him.</summary>
    public void ClearSightOf(Character character)
    {
        const float Radius = 2.2f, Left = 0.3f;
        foreach (var view in m_characterViews)
            if (view.Character != character && Vector3.Distance(view.Transform.Position, character.Position) < Radius) view.FadeTo(Left);
    }

    public void ShowAllAgain()
    {
        foreach (var view in m_characterViews) view.FadeTo(1);
    }
}
