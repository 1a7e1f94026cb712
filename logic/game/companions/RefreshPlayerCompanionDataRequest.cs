using MessagePack;

namespace Network;

[MessagePackObject]
public class RefreshPlayerCompanionDataRequest
{
    [Key(0)] public bool? ForceDebugRefresh { get; set; }
    [Key(1)] public string NodeId { get; set; }
}
