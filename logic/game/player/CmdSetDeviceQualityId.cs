/*
 * Carries a device's quality setting as text, under a key of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(127)]
[MessagePackObject]
public class CmdSetDeviceQualityId : ClientInitiatedPlayerCommand
{
    [Key(6)] public string DeviceQualityId { get; set; }
}
