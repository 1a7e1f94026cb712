/*
 * Moves, turns and scales one Transform over time through up to four channels: translation,
 * anchored translation, rotation and scaling. The caller chooses channels with the Translate,
 * Rotate and Scale methods and adds the task to a TransformAnimation, whose Tick calls Apply until
 * Completed holds. Apply waits out the delay, lets the channels note where the object stands,
 * advances m_timer and gives them a common progress, bent by the curve or by the channel's easing.
 * Channels can be chosen only while m_timer is 0, and Reset brings that state back.
 */
using Engine;
using Binder = App.Binder;
using DeltaTimeType = App.TimeUtil.DeltaTimeType;
using Easing = App.Easing;
using MathUtil = App.MathUtil;

/// <summary>One motion: where an object goes, how it turns and grows, over which time and with which swing.</summary>
public sealed class TransformAnimationTask
{
    readonly Transform m_transform;
    readonly DeltaTimeType m_dtType;
    /// <summary>
    /// Null when no usable curve was given; Move then falls back on the easing of the channel.
    /// </summary>
    readonly Curve m_animation;
    float m_timer;
    /// <summary>
    /// What is left of the delay, not its first length. Apply counts it down, so a plain Reset
    /// after a run starts without a wait.
    /// </summary>
    float m_delay;
    /// <summary>
    /// A channel is null until it is asked for, and a null channel leaves its part of the object
    /// alone.
    /// </summary>
    Translation m_translation;
    AnchoredTranslation m_anchored;
    Rotation m_rotation;
    Scaling m_scaling;

    public TransformAnimationTask(Transform transform, float duration, float delay = 0, DeltaTimeType dtType = DeltaTimeType.DELTA_TIME)
    {
        m_transform = transform;
        m_dtType = dtType;
        m_delay = delay;
        Duration = duration;
    }

    /// <summary>The curve goes from 0 to 1, whatever it was, and takes the place of all easings.</summary>
    public TransformAnimationTask(Transform transform, Curve animation, float duration, float delay = 0, DeltaTimeType dtType = DeltaTimeType.DELTA_TIME)
        : this(transform, duration, delay, dtType)
    {
        // Two keys are needed because the first is set to 0 and the last to 1; with a single key
        // both would be the same one. After the error the task still works, with easings in place
        // of the curve.
        if (animation == null || animation.Keys.Count < 2)
        {
            Binder.Log.Error(animation == null ? "Animation was null!" : "Animation had less than two keyframes!");
            return;
        }
        m_animation = animation;
        // This changes the caller's own curve, so whoever shares it sees the new end values too.
        animation.SnapKeyToValue(0, 0);
        animation.SnapKeyToValue(animation.LastIndex(), 1);
    }

    /// <summary>The same motion for another object.</summary>
    public TransformAnimationTask(Transform transform, TransformAnimationTask preset, DeltaTimeType dtType) : this(transform, preset.Duration, preset.m_delay, dtType)
    {
        // A channel stores the start of the object it moves, so two tasks cannot share one.
        m_translation = preset.m_translation?.Copy();
        m_anchored = preset.m_anchored?.Copy();
        m_rotation = preset.m_rotation?.Copy();
        m_scaling = preset.m_scaling?.Copy();
        // An anchored translation in the preset needs a RectTransform here as well, or the cast in
        // its Begin throws.
        Begin();
    }

    /// <summary>
    /// LINEAR is the default value, so Translate, which names no algorithm, gets the straight line.
    /// </summary>
    public enum TranslationAlgorithm { LINEAR = 0, CATMULL_ROM = 1, QUADRATIC_BEZIER = 2, CUBIC_BEZIER = 3, QUARTIC_BEZIER = 4 }

    public float Duration { get; private set; }
    public float Progress => m_timer / Duration;
    /// <summary>
    /// The exact comparison works because Apply caps the timer with Math.Min: 0.9 + 0.2 with a
    /// Duration of 1 gives 1. With a Duration of 0 it holds from the beginning.
    /// </summary>
    public bool Completed => m_timer == Duration;
    public Action<TransformAnimation> StartCallback { get; set; }
    public Action<TransformAnimation> EndCallback { get; set; }

    /// <summary>Gets the task's number when it is stopped before its end.</summary>
    public Action<int> CancelCallback { get; set; }

    /// <summary>
    /// Throws if no translation was chosen, as the channel is then null; the three targets below
    /// need their channels in the same way.
    /// </summary>
    public Vector3 TargetPosition => m_translation.Target;
    public Vector2 TargetAnchoredPosition => m_anchored.Target;
    public Quaternion TargetRotation => m_rotation.Target;
    public Vector3 TargetScale => m_scaling.Target;

    /// <summary>
    /// Tick in TransformAnimation compares this before and after Apply to find the step for
    /// StartCallback. It stays false during the delay.
    /// </summary>
    internal bool IsStarted => m_timer > 0;

    public void Translate(Vector3 target, bool locally, Easing.Function easing = Easing.Function.LINEAR) =>
        Set(ref m_translation, new() { Target = target, Local = locally, Easing = easing });

    /// <summary>
    /// The two extra points are offsets, one from the start and one from the target: a start at x =
    /// 0, a target at x = 10 and offsets of -1 and 1 give the control points -1, 0, 10 and 11.
    /// </summary>
    public void TranslateWithCatmullRom(Vector3 target, bool locally, Vector3 catmullRomP0, Vector3 catmullRomP1, Easing.Function easing = Easing.Function.LINEAR) =>
        Path(TranslationAlgorithm.CATMULL_ROM, target, locally, easing, catmullRomP0, catmullRomP1);

    /// <summary>
    /// Bezier points are positions in the same space as the target, not offsets. bezierP1 is stored
    /// as P0, because the start of the motion serves as the curve's first point.
    /// </summary>
    public void TranslateWithQuadraticBezier(Vector3 target, bool locally, Vector3 bezierP1, Easing.Function easing = Easing.Function.LINEAR) =>
        Path(TranslationAlgorithm.QUADRATIC_BEZIER, target, locally, easing, bezierP1);

    public void TranslateWithCubicBezier(Vector3 target, bool locally, Vector3 bezierP1, Vector3 bezierP2, Easing.Function easing = Easing.Function.LINEAR) =>
        Path(TranslationAlgorithm.CUBIC_BEZIER, target, locally, easing, bezierP1, bezierP2);

    public void TranslateWithQuarticBezier(
        Vector3 target, bool locally, Vector3 bezierP1, Vector3 bezierP2, Vector3 bezierP3, Easing.Function easing = Easing.Function.LINEAR) =>
        Path(TranslationAlgorithm.QUARTIC_BEZIER, target, locally, easing, bezierP1, bezierP2, bezierP3);

    void Path(TranslationAlgorithm algorithm, Vector3 target, bool locally, Easing.Function easing, Vector3 p0, Vector3 p1 = default, Vector3 p2 = default) =>
        Set(ref m_translation, new() { Algorithm = algorithm, Target = target, Local = locally, Easing = easing, P0 = p0, P1 = p1, P2 = p2 });

    public void TranslateToAnchoredPos(Vector2 target, Easing.Function easing = Easing.Function.LINEAR)
    {
        // The channel casts its Transform whenever it is used, so another kind is turned away
        // before a channel exists.
        if (m_transform is RectTransform) Set(ref m_anchored, new() { Target = target, Easing = easing });
        else Binder.Log.Error("No RectTransform specified before attempting to translate to anchored position!");
    }

    public void Rotate(Quaternion target, bool locally, Easing.Function easing = Easing.Function.LINEAR) =>
        Set(ref m_rotation, new() { Target = target, Local = locally, Easing = easing });

    /// <summary>Turns by angles in degrees, which may be more than a full turn.</summary>
    public void Rotate(Vector3 rotateBy, bool locally, Easing.Function easing = Easing.Function.LINEAR) =>
        Set(ref m_rotation, new() { RotateBy = rotateBy, Local = locally, Easing = easing });

    public void Scale(Vector3 target, bool locally, Easing.Function easing = Easing.Function.LINEAR) =>
        Set(ref m_scaling, new() { Target = target, Local = locally, Easing = easing });

    /// <summary>An axis that is off keeps what the object has, whoever changes it meanwhile.</summary>
    public void SetTranslationAxises(bool x, bool y, bool z) => m_translation.Axis = (x, y, z);
    /// <summary>
    /// The channel must exist already, or this throws. Choosing the channel again replaces it with
    /// one that has its axes on, so set the axes afterwards.
    /// </summary>
    public void SetRotationAxises(bool x, bool y, bool z) => m_rotation.Axis = (x, y, z);
    public void SetScalingAxises(bool x, bool y, bool z) => m_scaling.Axis = (x, y, z);

    /// <summary>
    /// The next Apply reads the starts anew, so the motion sets out from where the object then
    /// stands. TransformAnimation drops a completed task, which must be added again to run.
    /// </summary>
    public void Reset() => m_timer = 0;

    public void Reset(float duration)
    {
        Reset();
        Duration = duration;
    }

    public void Reset(float duration, float delay, Easing.Function easingFunction)
    {
        Reset(duration);
        m_delay = delay;
        m_translation?.Easing = easingFunction;
        m_anchored?.Easing = easingFunction;
        m_rotation?.Easing = easingFunction;
        m_scaling?.Easing = easingFunction;
    }

    void Set<T>(ref T channel, T wanted) where T : Channel
    {
        // A channel exchanged halfway would start from the current place but at the progress
        // already reached, and the object would jump.
        if (IsStarted)
        {
            Binder.Log.Error("Cannot modify task after it has been started!");
            return;
        }
        channel = wanted;
        wanted.Begin(m_transform);
    }

    void Begin()
    {
        m_translation?.Begin(m_transform);
        m_anchored?.Begin(m_transform);
        m_rotation?.Begin(m_transform);
        m_scaling?.Begin(m_transform);
    }

    /// <summary>The step in which the delay runs out counts whole, and what it had left counts once more.</summary>
    internal void Apply()
    {
        var step = App.TimeUtil.GetDeltaTime(m_dtType);
        if (m_delay > 0)
        {
            m_delay -= step;
            // No start is read while the delay lasts, so whatever moves the object meanwhile is
            // taken into account.
            if (m_delay > 0) return;

            step -= m_delay;
            m_delay = 0;
        }
        // Once the timer is above 0 the starts stay fixed. A step of length 0 leaves it at 0, and
        // they are read again next time.
        if (!IsStarted) Begin();

        m_timer = Math.Min(m_timer + step, Duration);
        // A Duration of 0 would divide 0 by 0; progress 1 puts the object on its target at once.
        var progress = Duration > 0 ? MathUtil.Clamp01(Progress) : 1;
        Move(m_translation, progress);
        Move(m_anchored, progress);
        Move(m_rotation, progress);
        Move(m_scaling, progress);
    }

    /// <summary>
    /// For a null channel the arguments are not evaluated, so channel.Easing is not touched.
    /// </summary>
    void Move(Channel channel, float progress) =>
        channel?.Move(m_transform, m_animation?.GetValueAt(progress) ?? Easing.Apply(progress, channel.Easing));

    /// <summary>One thing about an object that changes from a start to a target.</summary>
    abstract class Channel
    {
        public (bool X, bool Y, bool Z) Axis = (true, true, true);
        public Easing.Function Easing;
        public bool Local;

        public abstract void Begin(Transform transform);
        public abstract void Move(Transform transform, float progress);

        /// <summary>
        /// An axis that is off gets the value read in this very step: wanted (1, 2, 3) over current
        /// (7, 8, 9) with Y off gives (1, 8, 3).
        /// </summary>
        protected Vector3 Masked(Vector3 wanted, Vector3 current) =>
            new(Axis.X ? wanted.X : current.X, Axis.Y ? wanted.Y : current.Y, Axis.Z ? wanted.Z : current.Z);
    }

    /// <summary>
    /// T has to be the deriving class itself, as the cast in Copy relies on it.
    /// </summary>
    abstract class Channel<T> : Channel where T : Channel
    {
        public T Copy() => (T)MemberwiseClone();
    }

    sealed class Translation : Channel<Translation>
    {
        public TranslationAlgorithm Algorithm;
        public Vector3 Target, P0, P1, P2;
        Vector3 m_start;

        public override void Begin(Transform transform) => m_start = Local ? transform.LocalPosition : transform.Position;

        public override void Move(Transform transform, float progress)
        {
            // The straight line does not clamp: from 2 to 10, a progress of 0.25 gives 4, and a
            // curve that swings to 1.1 gives 10.8.
            var wanted = Algorithm switch
            {
                TranslationAlgorithm.CATMULL_ROM => MathUtil.CatmullRom(progress, m_start + P0, m_start, Target, Target + P1),
                TranslationAlgorithm.QUADRATIC_BEZIER => MathUtil.QuadraticBezier(progress, m_start, P0, Target),
                TranslationAlgorithm.CUBIC_BEZIER => MathUtil.CubicBezier(progress, m_start, P0, P1, Target),
                TranslationAlgorithm.QUARTIC_BEZIER => MathUtil.QuarticBezier(progress, m_start, P0, P1, P2, Target),
                _ => m_start + (Target - m_start) * progress,
            };
            if (Local) transform.LocalPosition = Masked(wanted, transform.LocalPosition);
            else transform.Position = Masked(wanted, transform.Position);
        }
    }

    sealed class AnchoredTranslation : Channel<AnchoredTranslation>
    {
        public Vector2 Target;
        Vector2 m_start;

        public override void Begin(Transform transform) => m_start = ((RectTransform)transform).AnchoredPosition;
        public override void Move(Transform transform, float progress) =>
            ((RectTransform)transform).AnchoredPosition = m_start + (Target - m_start) * progress;
    }

    sealed class Rotation : Channel<Rotation>
    {
        public Quaternion Target;

        /// <summary>When set, the object turns by these angles and not towards the target.</summary>
        public Vector3? RotateBy;
        Quaternion m_start;

        public override void Begin(Transform transform) => m_start = Local ? transform.LocalRotation : transform.Rotation;

        public override void Move(Transform transform, float progress)
        {
            // Angles are added as plain numbers because a quaternion cannot tell 720 degrees from
            // 0: a start at 30 turned by 720 stands at 390 halfway. Only the way to a target is
            // clamped, so it does not swing past its end.
            var wanted = RotateBy is { } angles
                ? Rotations.ToEuler(m_start) + angles * progress
                : Rotations.ToEuler(Quaternion.Lerp(m_start, Target, MathUtil.Clamp01(progress)));
            if (Local) transform.LocalEuler = Masked(wanted, transform.LocalEuler);
            else transform.Euler = Masked(wanted, transform.Euler);
        }
    }

    sealed class Scaling : Channel<Scaling>
    {
        public Vector3 Target;
        Vector3 m_start;

        public override void Begin(Transform transform) => m_start = Local ? transform.LocalScale : transform.WorldScale;

        public override void Move(Transform transform, float progress)
        {
            var wanted = m_start + (Target - m_start) * progress;
            if (Local) transform.LocalScale = Masked(wanted, transform.LocalScale);
            else transform.SetWorldScale(Masked(wanted, transform.WorldScale));
        }
    }
}
