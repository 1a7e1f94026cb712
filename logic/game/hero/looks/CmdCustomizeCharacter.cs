/*
 * Carries the complete new looks of the hero, not single changes.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(73)]
[MessagePackObject]
public class CmdCustomizeCharacter : ClientInitiatedPlayerCommand
{
    [Key(6)] public CharacterCustomizationData NewCustomizationData { get; set; }
}
