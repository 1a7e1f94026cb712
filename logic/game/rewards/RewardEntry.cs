/*
 * Describes one thing that a reward gives: a category, an Id whose meaning depends on that
 * category, and an amount. IsKnown checks the Id against the matching database or enum, and
 * UnknownContent uses the answer to drop entries from saved games. The GetIdAs methods turn the Id
 * into an enum value, and the caller must pick the one that fits Category.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class RewardEntry : INamesContent
{
    public RewardEntry() { }

    /// <summary>Copies all but the premium mark.</summary>
    public RewardEntry(RewardEntry another)
    {
        (Category, Id, Amount, FixedPower) = (another.Category, another.Id, another.Amount, another.FixedPower);
        (Consumed, Disabled, SourceForTracking) = (another.Consumed, another.Disabled, another.SourceForTracking);
    }

    [Key(0)] public RewardCategory Category { get; set; }
    [Key(1)] public string Id { get; set; }
    /// <summary>
    /// An entry made without an amount counts as one piece.
    /// </summary>
    [Key(2)] public long Amount { get; set; } = 1;
    [Key(3)] public int? FixedPower { get; set; }
    [Key(4)] public bool Consumed { get; set; }
    [Key(5)] public bool Disabled { get; set; }
    [Key(6)] public bool IsPremium { get; set; }
    [Key(7)] public string SourceForTracking { get; set; }

    /// <summary>
    /// UNSPECIFIED is the one named category that reaches the last arm, and it counts as known
    /// whatever its Id. A category number without a name, such as 11, does not.
    /// </summary>
    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => Category switch
    {
        RewardCategory.Item => sc.ItemDatabase.HasEntry(Id),
        RewardCategory.Pet => sc.CharacterDatabase.HasEntry(Id),
        RewardCategory.Resource => Names<ResourceType>(),
        RewardCategory.Skill => Names<SkillType>(),
        RewardCategory.Talent => Names<TalentType>(),
        RewardCategory.Boost => Names<BoostType>(),
        RewardCategory.HeroCosmetic => Names<HeroCosmeticId>(),
        RewardCategory.ItemCosmetic => sc.ItemDatabase.GetCosmetic(Id) != null,
        RewardCategory.PetCosmetic => sc.CharacterDatabase.GetCosmetic(Id) != null,
        RewardCategory.TowerAbility => Names<TowerAbilityType>(),
        _ => Enum.IsDefined(Category),
    };

    /// <summary>
    /// TryParse also accepts digits that belong to no member, such as "9999", so IsDefined must
    /// confirm the value. A null Id gives false.
    /// </summary>
    bool Names<T>() where T : struct, Enum => Enum.TryParse(Id, out T value) && Enum.IsDefined(value);

    /// <summary>
    /// Parse throws when the Id is not a name or number that it can read, so check the category
    /// first. The same holds for the other GetIdAs methods.
    /// </summary>
    public ResourceType GetIdAsResourceType() => Enum.Parse<ResourceType>(Id);
    /// <summary>
    /// The category is tested first, so an item's Id is not parsed as a resource and the answer is
    /// simply false.
    /// </summary>
    public bool IsResourceCategoryOfType(ResourceType type) => Category == RewardCategory.Resource && GetIdAsResourceType() == type;
    public SkillType GetIdAsSkillType() => Enum.Parse<SkillType>(Id);
    public TalentType GetIdAsTalentType() => Enum.Parse<TalentType>(Id);
    public BoostType GetIdAsBoostType() => Enum.Parse<BoostType>(Id);
    public HeroCosmeticId GetIdAsHeroCosmeticId() => Enum.Parse<HeroCosmeticId>(Id);
    public TowerAbilityType GetIdAsTowerAbilityType() => Enum.Parse<TowerAbilityType>(Id);
}
