using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigRemoteAssets
{
    [Key(0)] public string CarnivalThumbnailKey { get; set; } = "";
    [Key(1)] public string TournamentThumbnailKey { get; set; } = "";
    [Key(2)] public string ConquestThumbnailKey { get; set; } = "";
}
