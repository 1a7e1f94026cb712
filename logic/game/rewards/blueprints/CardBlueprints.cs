/*
 * Turns recipes for skill, talent and pet cards into rewards with a single entry. The fixed
 * recipes name card and amount outright, the dynamic ones pick between two amounts by what the
 * active hero has unlocked, and the random ones leave the card to chance. The random ones share
 * RewardBlueprintRandomCard, whose Instantiate asks the subclass's Choose for a card and only then
 * rolls the amount. Instantiate does not call IsValid, so whoever offers a recipe has to check it
 * beforehand.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(2)]
[MessagePackObject]
public class RewardBlueprintFixedSkill : RewardBlueprint
{
    [Key(0)] public SkillType SkillType { get; set; }
    [Key(1)] public int Amount { get; set; }

    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigSkills.Instance.DefaultSharedData.ContainsKey(SkillType);
    /// <summary>
    /// IsKnown is asked first, and an amount of 0 or less is refused because it would promise a
    /// card and give none.
    /// </summary>
    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => IsKnown(sc, dc) && Amount > 0;

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        Of(RewardFactory.CreateSkillRewardEntry(SkillType, Amount));
}

[UnionKey(3)]
[MessagePackObject]
public class RewardBlueprintFixedTalent : RewardBlueprint
{
    [Key(0)] public TalentType TalentType { get; set; }
    [Key(1)] public int Amount { get; set; }

    /// <summary>
    /// A talent that this version lacks shows itself by a null template.
    /// </summary>
    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigTalents.GetTalentTemplate(TalentType) != null;
    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => IsKnown(sc, dc) && Amount > 0;

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        Of(RewardFactory.CreateTalentRewardEntry(TalentType, Amount));
}

[UnionKey(14)]
[MessagePackObject]
public class RewardBlueprintFixedPet : RewardBlueprint
{
    [Key(0)] public string PetCharacterId { get; set; }
    [Key(1)] public int Amount { get; set; }

    /// <summary>
    /// The id is a plain string rather than an enum, so the character database decides whether the
    /// pet exists.
    /// </summary>
    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => sc.CharacterDatabase.HasEntry(PetCharacterId);
    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => IsKnown(sc, dc) && Amount > 0;

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        Of(RewardFactory.CreatePetRewardEntry(PetCharacterId, Amount));
}

/// <summary>Enough cards to unlock a skill that the hero lacks, fewer of one that it has.</summary>
[UnionKey(11)]
[MessagePackObject]
public class RewardBlueprintDynamicSkill : RewardBlueprint
{
    [Key(0)] public SkillType SkillType { get; set; }
    /// <summary>
    /// Counts while the active hero lacks the skill. With 10 here and 3 in AmountUnlocked, a hero
    /// without the skill gets 10 cards and one who has it gets 3.
    /// </summary>
    [Key(1)] public long AmountLocked { get; set; }
    [Key(2)] public long AmountUnlocked { get; set; }

    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigSkills.Instance.DefaultSharedData.ContainsKey(SkillType);
    /// <summary>
    /// Both amounts must be positive, because which of them counts is settled only in Instantiate.
    /// </summary>
    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => IsKnown(sc, dc) && AmountLocked > 0 && AmountUnlocked > 0;

    /// <summary>
    /// The active hero is asked at this moment, so the same recipe can give another amount once the
    /// player switches heroes or unlocks the skill. Nothing is drawn from rand.
    /// </summary>
    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        Of(RewardFactory.CreateSkillRewardEntry(SkillType, player.Characters.ActiveCharacter.Skills.IsSkillTypeUnlocked(SkillType) ? AmountUnlocked : AmountLocked));
}

/// <summary>
/// Chooses between its two amounts as RewardBlueprintDynamicSkill does, but by the talents of the
/// active hero.
/// </summary>
[UnionKey(12)]
[MessagePackObject]
public class RewardBlueprintDynamicTalent : RewardBlueprint
{
    [Key(0)] public TalentType TalentType { get; set; }
    [Key(1)] public long AmountLocked { get; set; }
    [Key(2)] public long AmountUnlocked { get; set; }

    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigTalents.GetTalentTemplate(TalentType) != null;
    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => IsKnown(sc, dc) && AmountLocked > 0 && AmountUnlocked > 0;

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        Of(RewardFactory.CreateTalentRewardEntry(TalentType, player.Characters.ActiveCharacter.Talents.IsTalentTypeUnlocked(TalentType) ? AmountUnlocked : AmountLocked));
}

/// <summary>Cards of one kind that chance chooses, as far as wished from what the player owns or lacks.</summary>
public abstract class RewardBlueprintRandomCard : RewardBlueprint
{
    /// <summary>
    /// Keys 0 to 3 are used up here and count for the subclasses too, so a property added to one of
    /// those has to start at 4.
    /// </summary>
    [Key(0)] public MinMaxInt Amount { get; set; }
    [Key(1)] public PreferredCardOwnershipType PreferredPlayerOwnership { get; set; }
    [Key(2)] public ElementType? PreferredElementType { get; set; }
    [Key(3)] public bool PreferredElementTypeIsHardRequirement { get; set; }

    /// <summary>
    /// A range of a single number, such as 5 to 5, is valid. Only a maximum below the minimum is
    /// refused.
    /// </summary>
    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => Amount.Max >= Amount.Min;

    /// <summary>
    /// Passes an empty list, so no card is excluded when the recipe stands alone.
    /// </summary>
    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) => Instantiate(player, dc, rand, []);

    /// <summary>Gives none of the cards that are there already.</summary>
    public Reward Instantiate(Player player, DynamicConfiguration dc, IRandom rand, List<RewardEntry> taken)
    {
        // Without a card the method ends before the amount is rolled. The order matters: rolling
        // the amount first would spend a random number even when nothing is given, and shift the
        // draws that follow.
        if (Choose(player, dc, rand, taken) is not { } entry) return null;

        entry.Amount = Amount.GetRandom(rand);
        return Of(entry);
    }

    /// <summary>
    /// Returns null when there is no card to give. Implementations may set any amount, since
    /// Instantiate overwrites it. The list can hold entries of other categories, which have to be
    /// filtered out before their ids are read.
    /// </summary>
    protected abstract RewardEntry Choose(Player player, DynamicConfiguration dc, IRandom rand, List<RewardEntry> taken);
}

[UnionKey(7)]
[MessagePackObject]
public class RewardBlueprintRandomSkill : RewardBlueprintRandomCard
{
    protected override RewardEntry Choose(Player player, DynamicConfiguration dc, IRandom rand, List<RewardEntry> taken)
    {
        // The category is checked before the id is read, as only the id of a skill entry stands
        // for a skill type.
        var exclude = taken.Where(entry => entry.Category == RewardCategory.Skill).Select(entry => entry.GetIdAsSkillType()).ToHashSet();
        var skill = player.Characters.ActiveCharacter.Skills.GetRandomBalancedSkillType(
            dc, rand, PreferredPlayerOwnership, exclude, PreferredElementType, PreferredElementTypeIsHardRequirement);
        // NONE is how the choice says that no skill fits. It becomes null here, which Instantiate
        // passes on as no reward.
        return skill == SkillType.NONE ? null : RewardFactory.CreateSkillRewardEntry(skill, 1);
    }
}

[UnionKey(8)]
[MessagePackObject]
public class RewardBlueprintRandomTalent : RewardBlueprintRandomCard
{
    protected override RewardEntry Choose(Player player, DynamicConfiguration dc, IRandom rand, List<RewardEntry> taken)
    {
        // Only talents already taken are excluded; a skill in the same list has no influence on
        // this choice.
        var exclude = taken.Where(entry => entry.Category == RewardCategory.Talent).Select(entry => entry.GetIdAsTalentType()).ToHashSet();
        var talent = player.Characters.ActiveCharacter.Talents.GetRandomBalancedTalentType(
            dc, rand, PreferredPlayerOwnership, exclude, PreferredElementType, PreferredElementTypeIsHardRequirement);
        return talent == TalentType.NONE ? null : RewardFactory.CreateTalentRewardEntry(talent, 1);
    }
}

[UnionKey(13)]
[MessagePackObject]
public class RewardBlueprintRandomPet : RewardBlueprintRandomCard
{
    protected override RewardEntry Choose(Player player, DynamicConfiguration dc, IRandom rand, List<RewardEntry> taken)
    {
        // Pets are chosen from the player's own collection, not from the active hero's, and are
        // compared by their string ids.
        var exclude = taken.Where(entry => entry.Category == RewardCategory.Pet).Select(entry => entry.Id).ToHashSet();
        var pet = player.Pets.GetRandomBalancedPet(dc, rand, PreferredPlayerOwnership, exclude, PreferredElementType, PreferredElementTypeIsHardRequirement);
        return pet == null ? null : RewardFactory.CreatePetRewardEntry(pet, 1);
    }

    /// <summary>Other cards, for a player who has all pets.</summary>
    public RewardBlueprint RollSubstitute(IRandom rand)
    {
        // One draw decides evenly between skill and talent. Amount is carried over, while the
        // element preference is not, so the substitute may be of any element.
        RewardBlueprintRandomCard substitute = MathUtil.Proc0100(50, rand) ? new RewardBlueprintRandomSkill() : new RewardBlueprintRandomTalent();
        (substitute.Amount, substitute.PreferredPlayerOwnership) = (Amount, PreferredCardOwnershipType.ShouldOwn);
        // This is still a recipe: the caller has to instantiate it to get a card.
        return substitute;
    }
}
