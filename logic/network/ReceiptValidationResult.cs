/*
 * Takes slots 0 and 1, so derived results number theirs from 2.
 */
using MessagePack;

namespace Network;

public abstract class ReceiptValidationResult : UnionBase
{
    [Key(0)] public string StoreProductId { get; set; }
    [Key(1)] public string QuorvProductId { get; set; }
}
