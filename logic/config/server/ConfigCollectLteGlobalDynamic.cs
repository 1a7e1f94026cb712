using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigCollectLteGlobalDynamic;
