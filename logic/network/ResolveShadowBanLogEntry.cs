/*
 * Forms union case 1 of the log entries; the base holds slot 0.
 */
using MessagePack;

namespace App;

[UnionKey(1)]
[MessagePackObject]
public class ResolveShadowBanLogEntry : ShadowBanLogEntry
{
    [Key(1)] public ShadowBanResolution Resolution { get; set; }
}
