using MessagePack;

namespace Network;

/// <summary>A hero in a few words, for readers who have no tables of the game: only ids, levels and numbers travel.</summary>
[MessagePackObject]
public class PlayerMetadata
{
    public PlayerMetadata() { }
    public PlayerMetadata(CharacterInstance hero, PetInstance? pet) => Create(hero.GetPower(-1), hero.ItemInventory, pet, hero.Skills, hero.Talents);
    public PlayerMetadata(PlayerInspectData seen) => Create(seen.VisualPower, seen.ItemInventory, seen.Pets?.GetEquippedInstance(0), seen.Skills, seen.Talents);

    [Key(0)] public int HeroPower { get; set; }
    [Key(1)] public InventoryInfo InventoryInfo { get; set; }
    [Key(2)] public SkillSelectionInfo Skills { get; set; }
    [Key(3)] public List<TalentInfo> Talents { get; set; }
    [Key(4)] public PetInfo PetInfo { get; set; }
    [Key(5)] public int Level { get; set; }

    public void Create(int power, ItemInventory items, PetInstance? pet, SkillInventory? skills, TalentInventory? talents)
    {
        (HeroPower, InventoryInfo, PetInfo, Skills) = (power, new(items), new(pet), new(skills));
        Talents = [.. (talents?.Instances ?? []).Where(static talent => talent.IsEquipped()).Select(static talent => new TalentInfo(talent))];
    }

    /// <summary>Adds names and pictures, in the player's language.</summary>
    public void Inject(StaticConfiguration sc)
    {
        InventoryInfo.Inject(sc);
        PetInfo.Inject(sc);
        Skills.Inject();
        foreach (var talent in Talents) talent.Inject();
    }
}
