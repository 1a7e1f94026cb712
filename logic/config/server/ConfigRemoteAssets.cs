using MessagePack;

namespace App;

/// <summary>Pictures by which the server dresses the events on the world map; empty keeps the built-in ones.</summary>
[MessagePackObject]
public class ConfigRemoteAssets
{
    [Key(0)] public string CarnivalThumbnailKey { get; set; } = "";
    [Key(1)] public string TournamentThumbnailKey { get; set; } = "";
    [Key(2)] public string ConquestThumbnailKey { get; set; } = "";
}
