/*
 * Sums up an equipped pet by id and level; Inject adds its name and picture from the character
 * table.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class PetInfo : ShownInfo
{
    public PetInfo() { }

    /// <param name="pet">One that stays at home is not told of.</param>
    public PetInfo(PetInstance? pet)
    {
        // Covers null as well, and leaves Id null.
        if (pet?.IsEquipped() != true) return;

        (Id, Level, Name) = (pet.CharacterId, pet.Level, ConfigLoca.LookupDefaultEnglish(pet.Template.Name));
    }

    [Key(0)] public string Id { get; set; }
    [Key(1)] public int Level { get; set; }

    public void Inject(StaticConfiguration sc)
    {
        var pet = sc.CharacterDatabase.FindEntry(Id);
        Show(pet?.NameLoca, pet?.Sprite);
    }
}
