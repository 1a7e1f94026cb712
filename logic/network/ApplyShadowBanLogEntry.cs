/*
 * A log entry for an imposed shadow ban, adding its reason to the inherited start time.
 */
using MessagePack;

namespace App;

[UnionKey(0)]
[MessagePackObject]
public class ApplyShadowBanLogEntry : ShadowBanLogEntry
{
    [Key(1)] public ShadowBanReason BanReason { get; set; }
}
