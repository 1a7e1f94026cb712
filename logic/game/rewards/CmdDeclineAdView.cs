/*
 * Carries just the placement whose ad view is declined, under union key 57.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(57)]
[MessagePackObject]
public class CmdDeclineAdView : ClientInitiatedPlayerCommand
{
    [Key(6)] public AdPlacement Placement { get; set; }
}
