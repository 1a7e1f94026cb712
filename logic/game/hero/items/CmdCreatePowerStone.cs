/*
 * Carries a request to create one power stone, named by its resource type.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(92)]
[MessagePackObject]
public class CmdCreatePowerStone : ClientInitiatedPlayerCommand
{
    [Key(6)] public ResourceType PowerStone { get; set; }
}
