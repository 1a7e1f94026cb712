/*
 * Names by CardId the shop card that the player buys.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(37)]
[MessagePackObject]
public class CmdPurchaseFixedShopCard : ClientInitiatedPlayerCommand
{
    [Key(6)] public string CardId { get; set; }
}
