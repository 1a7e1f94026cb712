/*
 * Takes slot 0 for the start, so derived entries number from 1.
 */
using MessagePack;

namespace App;

public abstract class ShadowBanLogEntry : UnionBase
{
    [Key(0)] public long StartTimestamp { get; set; }
}
