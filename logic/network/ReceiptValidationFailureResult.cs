/*
 * Forms union case 0, adding an error after the base's two slots.
 */
using MessagePack;

namespace Network;

[UnionKey(0)]
[MessagePackObject]
public class ReceiptValidationFailureResult : ReceiptValidationResult
{
    [Key(2)] public UserFacingError Error { get; set; }
}
