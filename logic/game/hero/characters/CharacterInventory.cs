/*
 * Keeps the player's heroes in one list and finds the first boost, skill or talent of a type among
 * them. The three lookups differ only in the inventory they ask; First does the search.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The player's heroes. The first one plays.</summary>
[MessagePackObject]
public class CharacterInventory
{
    [Key(0)] public List<CharacterInstance> Instances { get; set; } = [];

    public CharacterInstance ActiveCharacter => Instances[0];

    public BoostInstance? GetFirstBoostInstanceOfType(BoostType type) => First(type, BoostType.NONE, hero => hero.Boosts?.GetFirstInstanceOfType(type));
    public SkillInstance? GetFirstSkillInstanceOfType(SkillType type) => First(type, SkillType.NONE, hero => hero.Skills?.GetFirstInstanceOfType(type));
    public TalentInstance? GetFirstTalentInstanceOfType(TalentType type) => First(type, TalentType.NONE, hero => hero.Talents?.GetFirstInstanceOfType(type));

    /// <summary>
    /// NONE gives null without a search. Heroes are asked in list order, and one whose inventory is
    /// null is passed over.
    /// </summary>
    T First<TType, T>(TType type, TType none, Func<CharacterInstance, T> find) where T : class =>
        type.Equals(none) ? null : Instances.Select(find).FirstOrDefault(found => found != null);
}
