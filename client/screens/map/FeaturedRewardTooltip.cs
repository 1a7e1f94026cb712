/*
 * Shows a reward in a bubble that is hidden by shrinking it to zero scale, not by deactivating it.
 * Initialize sets the reward and the handler; Show and Hide each give Move a function that turns a
 * share into a pose, which Stand applies to scale, turn and alpha together. Both share m_motion,
 * so a new call replaces the motion under way.
 */
using System.Collections;

namespace View;

/// <summary>A bubble on a map that shows one reward. It comes with a spring, and tells its owner when somebody touches it.</summary>
public sealed class FeaturedRewardTooltip : Component
{
    static readonly Vector3 s_small = new(0.8f, 0.6f, 0.8f);

    RectTransform m_root;
    CanvasGroup m_fading;
    RewardCell m_rewardCell;
    Action? m_clicked;
    Routine? m_motion;

    public RewardBlueprint? RewardBlueprint { get; private set; }
    /// <summary>
    /// Stays true while Hide is still fading, as the scale turns zero only at its end.
    /// </summary>
    public bool IsVisible => m_root.LocalScale != Vector3.Zero;

    internal static FeaturedRewardTooltip Make() => Ui.Part<FeaturedRewardTooltip>(tooltip =>
    {
        var bubble = Ui.Pressable(tooltip.OnClick, Ui.Bubble(0.5f, tooltip.m_rewardCell = Ui.Reward(150)));
        (tooltip.m_root, tooltip.m_fading) = ((RectTransform)bubble.Transform, bubble.Object.Add<CanvasGroup>());
        return [bubble];
    });

    public void Initialize(RewardBlueprint reward, Action? clicked)
    {
        (RewardBlueprint, m_clicked) = (reward, clicked);
        m_rewardCell.InitializeWithRewardBlueprint(reward);
        m_rewardCell.Text.Value = "";
    }

    public void Show(bool instant = false) => Move(instant, 0.5f, Easing.Function.OUT_ELASTIC, share => Stand(Vector3.Lerp(s_small, Vector3.One, share), 0, share));

    /// <summary>
    /// At a share of 0.5 the bubble has scale 0.95, turn 7.5 and alpha 0.5; at 1 it drops to zero
    /// scale.
    /// </summary>
    public void Hide(bool instant = false) =>
        Move(instant, 0.1f, Easing.Function.OUT_CUBIC, share => Stand(share < 1 ? new(1 - 0.1f * share) : Vector3.Zero, share < 1 ? 15 * share : 0, 1 - share));

    void OnClick() => m_clicked?.Invoke();

    void Move(bool instant, float seconds, Easing.Function easing, Action<float> show)
    {
        StopRoutine(m_motion);
        if (instant || !Object.ActiveInHierarchy) show(1);
        else m_motion = StartRoutine(Run());

        IEnumerator Run()
        {
            yield return Motions.Run(seconds, show, easing);
            // Sets the end outright, since Hide reaches zero scale only when the share is 1.
            show(1);
        }
    }

    void Stand(Vector3 scale, float turn, float alpha) => (m_root.LocalScale, m_root.LocalEuler, m_fading.Alpha) = (scale, new(0, 0, turn), alpha);
}
