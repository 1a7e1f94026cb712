namespace View;

/// <summary>Turns while the server is asked. When no answer comes it says so, and a click asks again.</summary>
public sealed class AnswerWait : Component
{
    readonly List<Inquiry> m_open = [];
    Func<Inquiry?>[] m_questions = [];
    Action? m_answered;
    Image? m_spinner;
    LinearLayout? m_failure;

    /// <param name="answered">Called at once when nothing has to be waited for.</param>
    /// <param name="questions">Each gives null for what is known already.</param>
    public void Begin(Action answered, params Func<Inquiry?>[] questions)
    {
        (m_answered, m_questions) = (answered, questions);
        Ask();
    }

    public void End()
    {
        m_open.Clear();
        Object.ActiveSelf = false;
    }

    void Ask()
    {
        m_open.Clear();
        m_open.AddRange(m_questions.Select(static ask => ask()).OfType<Inquiry>());
        Show(hasFailed: false);
        if (m_open.Count == 0) Finish();
    }

    protected override void OnFrame()
    {
        if (m_open.Count == 0) return;

        var hasFailed = false;
        for (var i = m_open.Count - 1; i >= 0; i--)
        {
            var result = m_open[i].Look();
            hasFailed |= result == Inquiry.Result.Failed;
            if (result == Inquiry.Result.Answered) m_open.RemoveAt(i);
        }
        if (m_open.Count == 0) Finish();
        else if (hasFailed)
        {
            m_open.Clear();
            Show(hasFailed: true);
        }
    }

    void Finish()
    {
        Object.ActiveSelf = false;
        m_answered?.Invoke();
    }

    void Show(bool hasFailed)
    {
        Object.ActiveSelf = true;
        m_spinner?.Object.ActiveSelf = !hasFailed;
        m_failure?.Object.ActiveSelf = hasFailed;
    }

    internal static AnswerWait Make() => Ui.Part<AnswerWait>(wait =>
    [
        Ui.Column(0, wait.m_spinner = Ui.Spinner(160), wait.m_failure = Ui.Column(30,
            Ui.Story(Loca.UiStatusGenericTimeout).Wrapped(760).Aligned(Align.Center),
            Ui.Button(Loca.UiPromptRetry, wait.Ask).OnEnter()).Gather(Align.Center)).Gather(Align.Center),
    ]);

    internal static AnswerWait MakeSilent() => Ui.Part<AnswerWait>(static _ => []);
}

public static partial class Ui
{
    /// <summary>Stands where an answer of the server will be shown.</summary>
    public static AnswerWait AnswerWait() => View.AnswerWait.Make();

    /// <summary>The same for what is only a detail: nothing turns, and a missing answer is no matter.</summary>
    public static AnswerWait SilentWait() => View.AnswerWait.MakeSilent();
}
