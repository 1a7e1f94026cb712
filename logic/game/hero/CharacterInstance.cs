/*
 * Holds the state of one character, while its fixed traits stay in the shared CharacterTemplate.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CharacterInstance
{
    /// <summary>
    /// Key into CharacterDatabase, where GetEntry throws for an id it doesn't hold.
    /// </summary>
    [Key(0)] public string CharacterId { get; set; }
    [Key(1)] public HeroStats HeroStats { get; set; }
    [Key(2)] public ItemInventory ItemInventory { get; set; }
    [Key(3)] public SkillInventory Skills { get; set; }
    [Key(4)] public TalentInventory Talents { get; set; }
    /// <summary>
    /// The one collection set from the start; the inventories beside it are null until assigned.
    /// </summary>
    [Key(5)] public HashSet<SkillType> PreferredItemSkillTypes { get; set; } = [];
    [Key(6)] public bool IsFemale { get; set; }
    [Key(7)] public BoostInventory Boosts { get; set; }
    [Key(8)] public CharacterCustomizationData CustomizationData { get; set; }
    [Key(9)] public CharacterLoadoutInventory Loadouts { get; set; }
}
