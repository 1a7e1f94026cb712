/*
 * Holds the choices of one forge request as plain serialised data, without any logic here; its own
 * keys begin at 6, as in the other player commands.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class CmdForgeItem : ClientInitiatedPlayerCommand
{
    [Key(6)] public ForgeFunction ForgeFunction { get; set; }
    [Key(7)] public int ItemSlotIdx { get; set; }
    [Key(8)] public int ItemInstanceIdx { get; set; }
    [Key(9)] public List<int> ParametersInt { get; set; }
    [Key(10)] public string TutorialId { get; set; }
    [Key(11)] public List<PerkInstance> PerkChoices { get; set; }
    [Key(12)] public int PerkChosenIdx { get; set; }
}
