using MessagePack;

namespace App;

[MessagePackObject]
public class StepHashSetInt
{
    [Key(0)] public List<KeyValuePair<int, int>> Points { get; set; } = [];
}
