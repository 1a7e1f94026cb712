/*
 * Turns the pointer state of Input into gestures that raise Recognized and Completed. In each
 * frame GestureKit hands a new press to its gestures with Begin, calls Update, and while the press
 * lasts sets Position and calls Move, then End on release. The subclasses only judge distance and
 * time and call Recognize or Complete. PinchGesture stands apart: it works in Update from the
 * touches and wheel changes, whether or not the pointer is held.
 */
namespace Engine;

/// <summary>Tells movements of a finger or of the pressed mouse apart. Lengths are centimetres on the screen.</summary>
public abstract class Gesture
{
    public event Action<Gesture>? Recognized, Completed;

    public Vector2 StartPosition { get; internal set; }
    public Vector2 Position { get; internal set; }

    /// <summary>
    /// Centimetres to inches to pixels: 0.1 cm at 254 dpi is 10 pixels. Without a known density, 72
    /// dpi is assumed.
    /// </summary>
    protected static float Pixels(float centimetres) => centimetres / 2.54f * (Screen.Dpi > 0 ? Screen.Dpi : 72);
    protected float Moved => Vector2.Distance(StartPosition, Position);
    protected void Recognize() => Recognized?.Invoke(this);
    protected void Complete() => Completed?.Invoke(this);

    protected internal virtual void Begin() { }
    protected internal virtual void Move(float held) { }
    protected internal virtual void End(float held) { }
    protected internal virtual void Update() { }
}

/// <summary>A finger that moves while it is held; told in each frame in which it did.</summary>
public sealed class PanGesture : Gesture
{
    bool m_isOn;
    Vector2 m_last;

    public float LeastDistance { get; init; } = 0.1f;

    protected internal override void Begin() => (m_isOn, m_last) = (false, StartPosition);

    protected internal override void Move(float held)
    {
        // Stays on once the distance was reached, so a finger that comes back to its start still
        // pans.
        m_isOn |= Moved >= Pixels(LeastDistance);
        if (!m_isOn || Position == m_last) return;
        m_last = Position;
        Recognize();
    }

    protected internal override void End(float held)
    {
        if (m_isOn) Complete();
        m_isOn = false;
    }
}

/// <summary>A quick stroke.</summary>
public sealed class SwipeGesture : Gesture
{
    const float LongestTime = 0.5f;
    bool m_isDone;

    public float LeastDistance { get; init; } = 0.2f;

    protected internal override void Begin() => m_isDone = false;

    protected internal override void Move(float held)
    {
        // Once for each press, and only while the press is young; the distance is the straight
        // line from the start, not the path.
        if (m_isDone || held > LongestTime || Moved < Pixels(LeastDistance)) return;
        m_isDone = true;
        Recognize();
    }
}

/// <summary>A short touch that stays where it is.</summary>
public sealed class TapGesture : Gesture
{
    public float LongestTime { get; init; } = 0.4f;
    public float LongestDistance { get; init; } = 0.5f;

    protected internal override void End(float held)
    {
        // Only the place of release counts: a finger that strays and returns in time still taps.
        if (held <= LongestTime && Moved <= Pixels(LongestDistance)) Recognize();
    }
}

/// <summary>Two fingers that part or meet, or the wheel with the control key.</summary>
public sealed class PinchGesture : Gesture
{
    float m_distance;

    /// <summary>How much larger things became since the last time it was told.</summary>
    public float Scale { get; private set; } = 1;

    protected internal override void Update()
    {
        var touches = Input.Touches;
        if (touches.Count == 2)
        {
            var distance = Vector2.Distance(touches[0].Position, touches[1].Position);
            // The first frame with two fingers only notes their distance. From then on each is
            // compared with the frame before: 100 to 120 pixels tells 1.2, so listeners multiply
            // the scales.
            if (m_distance > 0 && distance != m_distance) Tell(distance / m_distance);
            m_distance = distance;
            return;
        }
        if (m_distance > 0) Complete();
        m_distance = 0;
        if (!Input.HoldsControl) return;
        foreach (var change in Input.Changes)
        {
            if (change.Action != PointerAction.Wheel) continue;
            // One step up gives 1.15, one step down about 0.87, so the two cancel out. Each turn
            // is a whole gesture and completes at once.
            Tell(MathF.Pow(1.15f, change.Wheel.Y));
            Complete();
        }
    }

    void Tell(float scale)
    {
        Scale = scale;
        Recognize();
    }
}

/// <summary>Watches the pointer for the gestures that were added.</summary>
public sealed class GestureKit : Component
{
    readonly List<Gesture> m_gestures = [];
    bool m_isHeld;
    float m_start;

    public T Add<T>(T gesture) where T : Gesture
    {
        m_gestures.Add(gesture);
        return gesture;
    }

    protected internal override void OnFrame()
    {
        if (Input.WentMouseDown)
        {
            m_isHeld = true;
            m_start = Time.RealNow;
            foreach (var gesture in m_gestures)
            {
                // The place of the press itself; by now the pointer may have moved on within the
                // same frame.
                gesture.StartPosition = gesture.Position = Input.MouseDownPosition;
                gesture.Begin();
            }
        }
        foreach (var gesture in m_gestures)
        {
            gesture.Update();
            if (!m_isHeld) continue;
            gesture.Position = Input.MousePosition;
            gesture.Move(Time.RealNow - m_start);
            // A press and release within one frame still pass through Begin, Move and End here.
            if (!Input.IsMouseHeld) gesture.End(Time.RealNow - m_start);
        }
        // Lowered only after the loop, so that all gestures get their End.
        m_isHeld &= Input.IsMouseHeld;
    }
}
