/*
 * Carries an item rarity and a mint flag as a MessagePack command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(98)]
[MessagePackObject]
public class CmdToggleItemAutoSell : ClientInitiatedPlayerCommand
{
    [Key(6)] public ItemRarity Rarity { get; set; }
    [Key(7)] public bool Mint { get; set; }
}
