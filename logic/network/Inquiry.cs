using Engine;

namespace Network;

/// <summary>
/// A question to the server. Whoever waits for the answer looks in each frame: it is asked again when its connection has broken, and
/// over when the server answers, refuses or stays silent.
/// </summary>
public sealed class Inquiry
{
    const float PatienceSeconds = 15;

    public enum Result { None = 0, Answered = 1, Failed = 2 }

    readonly IQueltBinaryMessage m_question;
    readonly Func<bool> m_isAnswered;
    readonly Guid m_linkId;
    int m_connection;
    double m_end;

    /// <param name="linkId">By which the server names the question when it refuses it; most have none.</param>
    public Inquiry(IQueltBinaryMessage question, Func<bool> isAnswered, Guid linkId = default)
    {
        (m_question, m_isAnswered, m_linkId) = (question, isAnswered, linkId);
        Ask();
    }

    public Result Look()
    {
        if (m_isAnswered()) return Result.Answered;
        if (Binder.MessageInterface.Refused.ContainsKey(m_linkId) || Time.RealNowExact > m_end) return Result.Failed;
        if (Binder.PersistentConnection.OpenedCount != m_connection) Ask();
        return Result.None;
    }

    void Ask()
    {
        Binder.MessageInterface.Refused.Remove(m_linkId);
        (m_connection, m_end) = (Binder.PersistentConnection.OpenedCount, Time.RealNowExact + PatienceSeconds);
        Binder.MessageInterface.SendMessage(m_question);
    }
}
