namespace Network;

static partial class Binder
{
    public static ClientTrackingSystem ClientTrackingSystem { get; set; }
}

/// <summary>Tells the server what happened in the game, numbered within one session.</summary>
public sealed class ClientTrackingSystem
{
    string m_sessionId;
    int m_sessionSequenceCounter;

    public void Initialize(string sessionId) => (m_sessionId, m_sessionSequenceCounter) = (sessionId, 0);

    public void SendEvent(TrackingEvent evt) =>
        Binder.PersistentConnection.EnqueueMessage(new ClientTrackingEventMessage { Event = evt, EventSequenceNumber = ++m_sessionSequenceCounter, SessionId = m_sessionId });
}
