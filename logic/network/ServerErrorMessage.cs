/*
 * Serialises an error text with two flags, both false unless set.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ServerErrorMessage
{
    [Key(0)] public string ErrorMessage { get; set; }
    [Key(1)] public bool RequiresReboot { get; set; }
    [Key(2)] public bool SharedOnlineFeaturesDisabled { get; set; }
}
