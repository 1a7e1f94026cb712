/*
 * Names by PromoId the promotion whose code is to go.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(26)]
[MessagePackObject]
public class SiCmdRemovePromoCode : ServerInitiatedPlayerCommand
{
    [Key(8)] public string PromoId { get; set; }
}
