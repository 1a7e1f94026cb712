/*
 * Serialises a log setting override and an optional tournament number by position.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class PartialServerControlledStateRefreshedMsg
{
    [Key(0)] public LogSettingOverride LogSettingOverride { get; set; }
    [Key(1)] public int? CachedUnjoinableTournamentNumber { get; set; }
}
