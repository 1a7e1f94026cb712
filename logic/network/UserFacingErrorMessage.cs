/*
 * Tells the player of an error, linked to a request by LinkId; MessageInterface also makes some
 * itself.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class UserFacingErrorMessage
{
    [Key(0)] public Guid LinkId { get; set; }
    [Key(1)] public UserFacingError Error { get; set; }
    [Key(2)] public bool SharedOnlineFeaturesDisabled { get; set; }
    [Key(3)] public bool RequiresRestart { get; set; }
}
