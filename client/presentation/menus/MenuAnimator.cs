using System.Collections;

namespace View;

/// <summary>
/// Plays a script of motions on the named parts below it. All commands start one after another at once, but "wait" and
/// "waitclick" hold what follows. Scripts stand in content/MenuAnimations; their README says how they are written.
/// </summary>
public sealed partial class MenuAnimator : Component
{
    readonly List<Routine> m_running = [];
    Routine? m_playRoutine;
    Action? m_completed;
    int m_next, m_last;

    /// <summary>Raised by the lines "code A", "code B" and "code C".</summary>
    public event Action? CodeHookA, CodeHookB, CodeHookC;

    /// <summary>The name of the script; a screen may change it between two plays.</summary>
    public required string Script { get; set; }

    public bool IsPlaying => m_playRoutine is { IsRunning: true };
    public bool WaitingForClick { get; private set; }
    public string? WaitingForClickId { get; private set; }

    /// <summary>From the start, or from one command to another, both included; -1 is the first and the last.</summary>
    public void Play(Action? completed = null, int fromIdx = -1, int toIdx = -1)
    {
        if (m_parsed != Script) Parse();
        else if (fromIdx < 1) Rewind();
        Stop();
        (m_completed, m_next, m_last) = (completed, Math.Max(fromIdx, 0), toIdx < 0 ? m_commands.Count - 1 : toIdx);
        // Over at once, it may have begun the next play already.
        if (StartRoutine(PlayRoutine()) is { } routine) m_playRoutine = routine;
    }

    /// <summary>Leaves everything where it is.</summary>
    public void Stop()
    {
        StopAllRoutines();
        m_running.Clear();
        m_playRoutine = null;
        WaitingForClick = false;
    }

    /// <summary>For who does not want to watch: everything is at its end at once, and whoever is told of something is still told.</summary>
    public void Finish()
    {
        if (!IsPlaying) return;
        Stop();
        foreach (var target in m_targets.Values) target.Land();
        while (m_next <= m_last) Start(m_commands[m_next++], isSkipped: true);
        End();
    }

    public void Rewind()
    {
        Stop();
        foreach (var target in m_targets.Values) target.Rewind();
    }

    /// <summary>Goes on after a "waitclick" with this name, or with none.</summary>
    public void OnClick(string? id = null)
    {
        if (string.IsNullOrEmpty(WaitingForClickId) || WaitingForClickId == id) WaitingForClick = false;
    }

    /// <summary>The number of the line "anchor" with this name, or -1.</summary>
    public int GetFirstAnchorCommandIndex(string id)
    {
        if (m_parsed != Script) Parse();
        return m_commands.FindIndex(command => command.Keyword == "anchor" && command.Id == id);
    }

    protected override void OnEnable()
    {
        if (m_parsed != Script) Parse();
    }

    protected override void OnDisable() => Stop();

    IEnumerator PlayRoutine()
    {
        while (m_next <= m_last)
        {
            // Counted before it runs: who finishes the script meanwhile must not run it twice.
            var command = m_commands[m_next++];
            if (command.Keyword == "wait") yield return Wait.RealSeconds(command.Time);
            else if (command.Keyword == "waitclick")
            {
                (WaitingForClick, WaitingForClickId) = (true, command.Id);
                while (WaitingForClick) yield return null;
            }
            else Start(command, isSkipped: false);
        }
        while (m_running.Exists(static routine => routine.IsRunning)) yield return null;
        m_playRoutine = null;
        End();
    }

    void End()
    {
        // The next play may begin in the answer.
        var completed = m_completed;
        m_completed = null;
        completed?.Invoke();
    }

    void Start(Command command, bool isSkipped)
    {
        switch (command.Keyword)
        {
            case "code": Raise(command.Id); break;
            case "fx" when !isSkipped: PlayEffect(command); break;
            case "fadein" or "fadeout": Run(command.Target!.Fade, isSkipped ? 0 : command.Time, command.Easing, command.Target!.FadeTo(command.Keyword == "fadein" ? 1 : 0)); break;
            case var word when command.Target is { } target && IsTransform(word): Run(target.Move, isSkipped ? 0 : command.Time, command.Easing, target.MoveTo(command)); break;
        }
    }

    /// <summary>A new motion takes the place of the one that moves the same part.</summary>
    void Run(Channel channel, float seconds, Easing.Function easing, Action<float> show)
    {
        StopRoutine(channel.Routine);
        channel.Show = show;
        channel.Routine = StartRoutine(Motions.Run(seconds, show, easing));
        if (channel.Routine != null) m_running.Add(channel.Routine);
    }

    void Raise(string? id)
    {
        var hook = id?.ToUpperInvariant() switch { "A" => CodeHookA, "B" => CodeHookB, "C" => CodeHookC, _ => null };
        hook?.Invoke();
    }

    static void PlayEffect(Command command)
    {
        if (command.Over != null) command.Target!.Rect.Position = command.Over.Rect.Position;
        var effect = command.Target!.Rect.Object.Get<ParticleSystem>()!;
        effect.Stop();
        effect.Clear();
        effect.Play();
    }

    /// <summary>What moves a part in one way.</summary>
    sealed class Channel
    {
        public Routine? Routine;
        public Action<float>? Show;

        public void Land()
        {
            Show?.Invoke(1);
            Show = null;
        }
    }

    /// <summary>A part that the script names, and how it was before the script changed it.</summary>
    sealed class Target(RectTransform rect)
    {
        Vector2? m_position;
        Vector3? m_scale;
        Quaternion? m_rotation;
        float m_alpha;
        CanvasGroup? m_group;

        public RectTransform Rect => rect;
        public Channel Move { get; } = new();
        public Channel Fade { get; } = new();

        /// <summary>What is faded in first is not to be seen before.</summary>
        public void ReadyFade(bool isIn)
        {
            if (m_group != null) return;
            m_group = rect.Object.GetOrAdd<CanvasGroup>();
            m_alpha = isIn ? 0 : m_group.Alpha;
        }

        public Action<float> FadeTo(float alpha)
        {
            var from = m_group!.Alpha;
            return part => m_group.Alpha = from + (alpha - from) * part;
        }

        public Action<float> MoveTo(Command command)
        {
            var (position, scale, rotation) = (rect.AnchoredPosition, rect.LocalScale, rect.LocalRotation);
            if (command.Position != null) m_position ??= position;
            if (command.Size != null) m_scale ??= scale;
            if (command.Angle != null) m_rotation ??= rotation;
            return part =>
            {
                if (command.Position is { } place) rect.AnchoredPosition = position + (place - position) * part;
                if (command.Size is { } size) rect.LocalScale = scale + (size - scale) * part;
                if (command.Angle is { } angle) rect.LocalRotation = Quaternion.Lerp(rotation, angle, Math.Clamp(part, 0, 1));
            };
        }

        public void Land()
        {
            Move.Land();
            Fade.Land();
        }

        public void Rewind()
        {
            (Move.Show, Fade.Show) = (null, null);
            if (m_position is { } position) rect.AnchoredPosition = position;
            if (m_scale is { } scale) rect.LocalScale = scale;
            if (m_rotation is { } rotation) rect.LocalRotation = rotation;
            (m_position, m_scale, m_rotation) = (null, null, null);
            m_group?.Alpha = m_alpha;
            if (rect.Object.Get<ParticleSystem>() is not { } effect) return;
            effect.Stop();
            effect.Clear();
        }
    }
}
