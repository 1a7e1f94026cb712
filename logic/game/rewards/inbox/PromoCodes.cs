using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PromoCodes
{
    [Key(0)] public List<PromoCode> PromosList { get; set; } = [];
}
