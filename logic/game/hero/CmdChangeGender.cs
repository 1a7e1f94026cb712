/*
 * Sets the gender as a value, not as a toggle.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(40)]
[MessagePackObject]
public class CmdChangeGender : ClientInitiatedPlayerCommand
{
    [Key(6)] public bool IsFemale { get; set; }
}
