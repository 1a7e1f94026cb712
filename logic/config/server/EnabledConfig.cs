using MessagePack;

namespace App;

[MessagePackObject]
public class EnabledConfig
{
    [Key(0)] public bool Enabled { get; set; }
}
