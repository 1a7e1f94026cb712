/*
 * Sinks a gate while something on the chosen layers stands in its trigger, and raises it again
 * afterwards. Entering and leaving keep a count; the first opens the gate, and when the count is
 * back at zero a countdown begins that OnFrame runs down until it calls Close. Open, Close and
 * CloseAndDisable share the one routine that Move starts. Gate and LayerMask have to be set before
 * OnCreate, which reads both.
 */
using System.Collections;
using Engine;

namespace GameLogic;

/// <summary>A gate that sinks for who comes near and rises behind him.</summary>
public sealed class GateWidget : Component, ITriggerEnter, ITriggerExit
{
    /// <summary>
    /// The shut position, in local space; the open one is measured from it.
    /// </summary>
    Vector3 m_origGatePos;
    int m_numActiveTriggers;
    float m_delayedCloseTimer;

    /// <summary>Who opens it.</summary>
    public int LayerMask { get; set; }
    public Transform Gate { get; set; }

    /// <summary>Blocks the way when the gate has shut for good.</summary>
    public SceneObject GateCollider { get; set; }
    public float MoveDistance { get; set; }
    public float OpenDuration { get; set; }
    public Easing.Function OpenEasing { get; set; }
    public float CloseDuration { get; set; }
    public Easing.Function CloseEasing { get; set; }
    public float CloseDelay { get; set; }
    public bool IsOpen { get; private set; }
    public Transform Tm => Transform;

    Vector3 OpenGatePos => m_origGatePos - new Vector3(0, MoveDistance, 0);

    public void Open()
    {
        // Whoever enters during the countdown stops it, even though the gate is open already.
        m_delayedCloseTimer = 0;
        if (IsOpen) return;
        IsOpen = true;
        Move(OpenDuration, m_origGatePos, OpenGatePos, OpenEasing);
    }

    public void Close()
    {
        m_delayedCloseTimer = 0;
        if (!IsOpen) return;
        IsOpen = false;
        Move(CloseDuration, OpenGatePos, m_origGatePos, CloseEasing);
    }

    /// <summary>Nobody opens it again.</summary>
    public void CloseAndDisable()
    {
        m_delayedCloseTimer = 0;
        if (IsOpen)
        {
            // Set before the move, so that OnFrame starts no second closing on top of this one.
            IsOpen = false;
            Move(CloseDuration, OpenGatePos, m_origGatePos, CloseEasing, disableAfterwards: true);
            return;
        }
        // The gate may still be rising from an earlier Close, so that routine is stopped and the
        // gate put straight into its shut place.
        StopAllRoutines();
        Gate.LocalPosition = m_origGatePos;
        Object.ActiveSelf = false;
    }

    public void OnTriggerEnter(Collider other)
    {
        if (!Layers.IsLayerInLayerMask(other.Object.Layer, LayerMask)) return;
        m_numActiveTriggers++;
        Open();
    }

    public void OnTriggerExit(Collider other)
    {
        if (!Layers.IsLayerInLayerMask(other.Object.Layer, LayerMask)) return;
        // An exit that was never counted as an entry must not push the count below zero, or the
        // next visitor's exit would not bring it to zero.
        m_numActiveTriggers = Math.Max(0, m_numActiveTriggers - 1);
        if (m_numActiveTriggers == 0 && IsOpen) m_delayedCloseTimer = CloseDelay;
    }

    protected override void OnCreate()
    {
        m_origGatePos = Gate.LocalPosition;
        var trigger = Object.Get<BoxCollider>();
        (trigger.IsTrigger, trigger.SensedLayers) = (true, LayerMask);
    }

    protected override void OnFrame()
    {
        if (!IsOpen || m_delayedCloseTimer <= 0) return;
        m_delayedCloseTimer -= Time.Step;
        if (m_delayedCloseTimer <= 0) Close();
    }

    void Move(float duration, Vector3 from, Vector3 to, Easing.Function easing, bool disableAfterwards = false)
    {
        // Two routines at once would fight over the position of the gate.
        StopAllRoutines();
        StartRoutine(Routine());

        IEnumerator Routine()
        {
            for (var time = 0f; time <= duration; time += Time.Step)
            {
                // A duration of 0 would divide zero by zero; it counts as finished at once.
                var share = duration == 0 ? 1 : Math.Clamp(time / duration, 0, 1);
                Gate.LocalPosition = from + (to - from) * Easing.Apply(share, easing);
                yield return null;
            }
            // The steps seldom hit the duration exactly: with 0.5 and steps of 0.2 the last share
            // is 0.8, and this covers the rest.
            Gate.LocalPosition = to;
            if (disableAfterwards) Object.ActiveSelf = false;
        }
    }
}
