using Engine;

namespace Network;

/// <summary>
/// A question to the server. Whoever waits for the answer looks in each frame: it is asked again when its connection has broken, and
/// over when the server answers, refuses or stays silent.
/// </summary>
public sealed class Inquiry
{
    const float PatienceSeconds = 15;

    /// <summary>On a line that breaks again and again the player must not wait for ever.</summary>
    const int MostRepeats = 3;

    public enum Result { None = 0, Answered = 1, Failed = 2 }

    readonly Action m_ask;
    readonly Func<bool> m_isAnswered;
    readonly Guid m_linkId;
    int m_connection, m_repeats;
    double m_end;

    /// <param name="linkId">By which the server names the question when it refuses it; most have none.</param>
    public Inquiry(IQueltBinaryMessage question, Func<bool> isAnswered, Guid linkId = default) : this(() => Binder.MessageInterface.SendMessage(question), isAnswered, linkId) { }

    public Inquiry(Action ask, Func<bool> isAnswered, Guid linkId = default)
    {
        (m_ask, m_isAnswered, m_linkId) = (ask, isAnswered, linkId);
        Ask();
    }

    /// <summary>For what must not be done twice: it is over when its connection breaks, for nobody knows then whether it was done.</summary>
    public bool IsAskedOnce { get; init; }

    /// <summary>Why the server refuses it; null when it never said so.</summary>
    public UserFacingError? Error => Binder.MessageInterface.Refused.TryGetValue(m_linkId, out var error) ? error : null;

    public Result Look()
    {
        if (m_isAnswered()) return Result.Answered;
        if (Error != null || Time.RealNowExact > m_end) return Result.Failed;
        if (Binder.PersistentConnection.OpenedCount == m_connection) return Result.None;
        if (IsAskedOnce || m_repeats++ == MostRepeats) return Result.Failed;

        Ask();
        return Result.None;
    }

    void Ask()
    {
        Binder.MessageInterface.Refused.Remove(m_linkId);
        (m_connection, m_end) = (Binder.PersistentConnection.OpenedCount, Time.RealNowExact + PatienceSeconds);
        m_ask();
    }
}
