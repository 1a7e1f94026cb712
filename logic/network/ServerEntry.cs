namespace Network;

/// <summary>A server that the game can play on.</summary>
public class ServerEntry
{
    public string Id { get; set; }
    public string Name { get; set; }
    public string Description { get; set; }
    public Uri Uri { get; set; }
    public Uri SocketUri { get; set; }
    public bool RecommendedServer { get; set; }
    public bool UseSSL { get; set; }
}
