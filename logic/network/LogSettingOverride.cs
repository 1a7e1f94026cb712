/*
 * Sets another minimum log level for one log channel, with an end timestamp beside it.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class LogSettingOverride
{
    [Key(0)] public ClientLogChannel ChannelOverride { get; set; }
    [Key(1)] public ClientLogLevel MinimumLogLevelOverride { get; set; }
    [Key(2)] public long EndTimestamp { get; set; }
}
