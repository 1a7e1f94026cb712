/*
 * Forms union case 1, adding a reward command and a transaction id after the base's two slots.
 */
using MessagePack;

namespace Network;

[UnionKey(1)]
[MessagePackObject]
public class ReceiptValidationSuccessResult : ReceiptValidationResult
{
    [Key(2)] public ServerInitiatedPlayerCommand RewardCommand { get; set; }
    [Key(3)] public string TransactionId { get; set; }
}
