using MessagePack;

namespace App;

/// <summary>The collectible event has no shared settings yet.</summary>
[MessagePackObject]
public class ConfigCollectLteGlobalDynamic;
