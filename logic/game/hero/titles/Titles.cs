using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Titles
{
    [Key(0)] public Dictionary<short, TitleInstance> Instances { get; set; } = [];
    [Key(1)] public TitleInfo? EquippedTitle { get; set; }
}
