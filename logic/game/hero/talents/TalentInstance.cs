/*
 * Keeps the state of one talent card and turns it into stat modifiers. While equipped, the card
 * offers its template's perk to the base class as its only member, and otherwise none. The
 * overrides take the base result and add the bonus for the card's level. Inject has to run after
 * loading or copying, because the bonus, name and sprite are read from Template.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The hero's card of one talent. It counts while it stands in a slot or something else, such as an item, lends it.</summary>
[MessagePackObject]
public class TalentInstance : Card, IBuffInfoProvider, INamesContent
{
    public TalentInstance() { }

    public TalentInstance(TalentType talentType, int level = 0)
    {
        TalentType = talentType;
        Level = level;
    }

    /// <summary>
    /// Leaves Template null, so a copy needs its own Inject.
    /// </summary>
    public TalentInstance(TalentInstance another)
    {
        TalentType = another.TalentType;
        Level = another.Level;
        Inspected = another.Inspected;
        EquippedSlotIdx = another.EquippedSlotIdx;
        ExternalEquipSourceId = another.ExternalEquipSourceId;
        Duplicates = another.Duplicates;
    }

    [Key(0)] public TalentType TalentType { get; set; }
    [Key(1)] public override int Level { get; set; }
    [Key(2)] public override bool Inspected { get; set; }

    /// <summary>-1 for none.</summary>
    [Key(3)] public int EquippedSlotIdx { get; set; } = -1;
    /// <summary>
    /// Null or empty means that nothing lends the card.
    /// </summary>
    [Key(4)] public string ExternalEquipSourceId { get; set; }
    [Key(5)] public override int Duplicates { get; set; }

    /// <summary>
    /// Stays null after Inject if the table has no such talent.
    /// </summary>
    public TalentTemplate Template { get; private set; }

    /// <summary>
    /// Asks the table and not Template, so it can be called before Inject.
    /// </summary>
    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigTalents.GetTalentTemplate(TalentType) != null;
    public void Inject(DynamicConfiguration dc) => Template = ConfigTalents.GetTalentTemplate(TalentType);

    public override int GetMaxLevel() => ConfigTalents.MaxLevel;
    protected override int DuplicatesForNextLevel(ConfigBalance balance) => balance.DuplicatesRequiredForTalentLevelUp(Level);
    protected override int DuplicatesForMaxLevel(ConfigBalance balance) => balance.DuplicatesRequiredForTalentMaxLevel(Level);

    public bool IsEquipped() => IsEquippedByNonExternalSource() || IsEquippedByExternalSource();
    /// <summary>
    /// Slot 0 is a real slot, hence the test against -1.
    /// </summary>
    public bool IsEquippedByNonExternalSource() => EquippedSlotIdx != -1;
    public bool IsEquippedByExternalSource() => !string.IsNullOrEmpty(ExternalEquipSourceId);
    /// <summary>
    /// A lent card stays quiet, whatever the base class would say.
    /// </summary>
    public override bool ShouldNotify(DynamicConfiguration dc) => !IsEquippedByExternalSource() && base.ShouldNotify(dc);

    public int GetBonusModifier() => Template.GetBonusModifier(Level);
    public string GetTrackingString() => TrackingString(ConfigTalents.GetTalentTemplate(TalentType).Name);
    public SpriteAtlasEntry GetSprite() => Template.Sprite;
    public string GetName() => Template.NameLoca;

    /// <summary>
    /// With a count of 0, an unequipped card has no perk to offer.
    /// </summary>
    protected override int MemberCount => IsEquipped() ? 1 : 0;
    protected override ICharacterStatModifier Member(int index) => Template.PerkInstance;

    /// <summary>The level makes the perk stronger wherever it has a strength.</summary>
    int WithBonus(int modifier) => modifier == 0 ? 0 : modifier + GetBonusModifier();

    /// <summary>
    /// A 0 from the base means the perk does not touch this stat, and it stays 0. With a bonus of
    /// 3, 5 becomes 8 but 0 stays 0.
    /// </summary>
    public override int GetBaseStatModifier(BaseStatType baseStat) => WithBonus(base.GetBaseStatModifier(baseStat));
    public override int GetElementalDamageModifier(DynamicConfiguration dc, ElementType element) => WithBonus(base.GetElementalDamageModifier(dc, element));
    public override int GetElementalDamageReductionPct(ElementType element) => WithBonus(base.GetElementalDamageReductionPct(element));
    public override int GetSkillCooldownModifier(SkillType skillType) => WithBonus(base.GetSkillCooldownModifier(skillType));
    public override int GetGenericModifierForPerkType(PerkType perkType) => WithBonus(base.GetGenericModifierForPerkType(perkType));

    public override void GetPerkSources(PerkType perkType, List<PerkSource> outPerkSources)
    {
        // The list may already hold entries of other sources, which must not get this card's
        // bonus. If it had 2 entries and the base adds 1, only index 2 is rewritten.
        var first = outPerkSources.Count;
        base.GetPerkSources(perkType, outPerkSources);
        for (var i = first; i < outPerkSources.Count; i++)
            outPerkSources[i] = outPerkSources[i] with { TalentInstance = this, PerkTotalModifier = outPerkSources[i].PerkTotalModifier + GetBonusModifier() };
    }
}
