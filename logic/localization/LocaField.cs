using MessagePack;

namespace App;

/// <summary>A text that records carry: its key and up to three placeholder values.</summary>
[MessagePackObject]
public class LocaField
{
    [Key(0)] public string PrimaryLocaKey { get; set; }
    [Key(1)] public List<LocaParam> Params { get; set; }
}

[MessagePackObject]
public class LocaParam
{
    [Key(0)] public string Key { get; set; }
    [Key(1)] public string Value { get; set; }
    [Key(2)] public bool IsLocaKey { get; set; }
}
