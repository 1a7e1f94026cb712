using MessagePack;

namespace App;

[MessagePackObject]
public class LocaField
{
    [Key(0)] public string PrimaryLocaKey { get; set; }
    [Key(1)] public List<LocaParam> Params { get; set; }
}
