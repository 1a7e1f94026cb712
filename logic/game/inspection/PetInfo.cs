using MessagePack;

namespace Network;

[MessagePackObject]
public class PetInfo
{
    [Key(0)] public string Id { get; set; }
    [Key(1)] public int Level { get; set; }
}
