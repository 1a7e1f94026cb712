/*
 * Declares the events for hero, items, skills, pets, boosts and titles. Commands pass such a
 * method to Announce, as SiCmdChangeGuild does with GuildChanged. Since these partial methods are
 * public, C# demands an implementing part for each, and a new one without it won't compile.
 */
namespace GameLogic;

/// <summary>What became of the hero and of what it carries. Raised once the command that did it is done.</summary>
partial class EventBus
{
    public partial void PlayerRankUpped(bool cheated, int rank);
    public partial void CharacterCustomized();
    /// <summary>
    /// The two loadouts share a type, so swapping previous and current still compiles.
    /// </summary>
    public partial void CharacterLoadoutEquipped(CharacterInstance character, CharacterLoadoutInstance previous, CharacterLoadoutInstance current, bool isNew);
    public partial void CharacterLoadoutRenamed(CharacterInstance character, CharacterLoadoutInstance loadout);

    public partial void ItemCrafted(ItemInstance item);
    public partial void ItemSold(Player player, ItemInstance item, Reward sellReward, object uiSource);
    public partial void ItemForged(Player player, ItemInstance item, ForgeFunction forgeFunction);
    /// <summary>
    /// The new item comes before the one it replaced, the reverse of the loadout event.
    /// </summary>
    public partial void ItemEquipped(CharacterInstance character, ItemInstance item, ItemInstance replaced, bool isFirstEquip);
    public partial void ItemInspected(ItemInstance item);
    public partial void ItemTaggedAsUniversallyFeaturedLoot();
    public partial void ItemCosmeticChanged(CharacterInstance character, ItemInstance item);
    public partial void PowerStoneCreated(ResourceType powerStone);
    public partial void PowerStoneSocketed(ItemInstance item);
    /// <summary>
    /// Names the stone and its slot, while the socketed event gives just the item.
    /// </summary>
    public partial void PowerStoneUnsocketed(ItemInstance item, ResourceType powerStone, int slotIndex);
    /// <summary>
    /// Passes the id alone, so a listener that needs the item must look it up.
    /// </summary>
    public partial void LuckyCharmUsed(string itemId);
    public partial void LuckyCharmReclaimed(string itemId);

    public partial void SkillsChanged(SkillType equipped, SkillType unequipped, bool quickSwitch);
    public partial void SkillLevelUpped(SkillInstance skill);
    public partial void SkillInspected(SkillInstance skill);
    public partial void TalentEquipped(TalentInstance talent);
    public partial void TalentLevelUpped(TalentInstance talent);
    public partial void TalentInspected(TalentInstance talent);
    public partial void PetEquipped(PetInstance pet, bool isFirstEquip);
    public partial void PetLevelUpped(PetInstance pet);
    public partial void PetInspected(PetInstance pet);
    public partial void PetCosmeticChanged(PetInstance pet);

    public partial void BoostStarted(CharacterInstance character, BoostInstance boost);
    public partial void BoostEnded(CharacterInstance character, BoostInstance boost);
    /// <summary>
    /// The title may be null, so listeners must check it.
    /// </summary>
    public partial void TitleEquipped(TitleInfo? title);
    public partial void TitleTierUnlocked(short titleId);
}
