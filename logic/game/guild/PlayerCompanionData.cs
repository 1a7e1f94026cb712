/*
 * Describes a player's hero as a companion, with its character, pets and guild. The guild's name
 * travels beside its id, so showing it needs no lookup.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PlayerCompanionData
{
    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string HeroName { get; set; }
    [Key(2)] public string GuildName { get; set; }
    [Key(3)] public CharacterInstance CharacterInstance { get; set; }
    [Key(4)] public bool Exhausted { get; set; }
    [Key(5)] public Guid GuildId { get; set; }
    [Key(6)] public PlayerInspectData InspectData { get; set; }
    [Key(7)] public CompanionType CompanionType { get; set; }
    [Key(8)] public PetInventory Pets { get; set; }
}
