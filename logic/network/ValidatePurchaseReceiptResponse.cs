/*
 * Returns receipt validation results as a list, so one answer can hold several.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ValidatePurchaseReceiptResponse
{
    [Key(0)] public List<ReceiptValidationResult> ReceiptValidationResults { get; set; }
}
