/*
 * A key and its value for MessagePack, with a flag that is false unless set.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class LocaParam
{
    [Key(0)] public string Key { get; set; }
    [Key(1)] public string Value { get; set; }
    [Key(2)] public bool IsLocaKey { get; set; }
}
