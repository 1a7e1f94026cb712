/*
 * Shows one talent with its perk texts and, in Default mode, lets the player equip it or raise its
 * level. OnPreShow must store the parameters first, since Own and Reconstruct read them;
 * Reconstruct then fills card, texts, buttons and note from the present state, and runs again
 * after a level-up. The buttons act through commands. When no slot is free, OnEquip hands the
 * talent to TalentMenuContent, where the player chooses which one gives way.
 */
namespace View;

/// <summary>One talent: what it does at its level, and what the player can do with it.</summary>
public sealed partial class TalentPopupContent : MenuContent
{
    InputParameters m_inputParams;

    /// <summary>Among the hero's talents, where one can take the place of another; among what can be won; another player's.</summary>
    public enum Mode { Default, View, Inspect }

    /// <param name="TalentInstance">That of another player who is looked at.</param>
    public sealed record InputParameters(TalentType TalentType, Mode Mode = Mode.Default, TalentInstance? TalentInstance = null);

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static TalentInventory Talents => Player.Characters.ActiveCharacter.Talents;
    /// <summary>
    /// Looked up at each access, so it follows what a command has changed; null when the hero has
    /// no such talent. In Inspect mode too this is the player's own one, not the one looked at.
    /// </summary>
    TalentInstance? Own => Talents.GetFirstInstanceOfType(m_inputParams.TalentType);

    public static void Open(InputParameters what) => OpenPopup<TalentPopupContent>(what, what.Mode == Mode.Default ? null : PassingPopupMenu);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        if (Own is { Inspected: false } talent && talent.IsUnlocked()) Execute(new CmdInspectTalent { TalentType = talent.TalentType });
        Reconstruct();
    }

    public override void Reconstruct()
    {
        var template = ConfigTalents.GetTalentTemplate(m_inputParams.TalentType)!;
        var isForeign = m_inputParams.Mode == Mode.Inspect;
        // An instance passed in wins over the player's own. With neither, the card is empty and
        // the texts are those of level 0.
        var shown = m_inputParams.TalentInstance ?? Own;
        m_title.Value = template.NameLoca.ToUpperLoca();
        if (shown != null) m_cell.Initialize(shown, isForeign: isForeign);
        else m_cell.InitializeEmpty();

        // The gain in the text and the level-up button both hang on this value, so a gain is
        // promised only while the button works.
        var canLevelUp = m_inputParams.Mode == Mode.Default && Own?.CanLevelUp(Dc, Player) == true;
        ShowDescription(template, shown?.Level ?? 0, canLevelUp);
        ShowButtons(isForeign, canLevelUp);
        m_luckyCharm.Show(WishType.Talent, $"{m_inputParams.TalentType}", Own, Loca.TalentLuckyCharmDescription2, Loca.TalentLuckyCharmDescription1);
    }

    void ShowDescription(TalentTemplate template, int level, bool canLevelUp)
    {
        var (perk, bonus) = (template.PerkInstance, template.GetBonusModifier(level));
        // GetBonusModifier gives the total for a level, so the gain is a difference: with 12 at
        // this level and 15 at the next, it is 3.
        var gain = canLevelUp ? MenuHelpers.Gain(perk.Type, template.GetBonusModifier(level + 1) - bonus) : "";
        var config = perk.GetConfig();
        // The level's bonus is already added to the modifier and 0 is passed as the bonus, so a
        // threshold in the text does not move with the level.
        m_description.Value = MenuHelpers.GetFormattedPerkDescription(perk.Type, perk.Modifier + bonus, config.DurationSeconds, config.Threshold, 0, colors: true, bonusText: gain);
        var second = MenuHelpers.GetFormattedPerkDescription2(perk.Type, perk.Modifier + bonus, config.DurationSeconds, config.Threshold, 0, colors: true, bonusText: gain);
        m_description2.Value = second ?? "";
        m_description2.Object.ActiveSelf = second != null;
    }

    void ShowButtons(bool isForeign, bool canLevelUp)
    {
        var talent = Own;
        // True only when there is a talent, which the next line relies on.
        var isOwned = m_inputParams.Mode == Mode.Default && talent?.IsUnlocked() == true;
        // A talent lent by an item can be levelled up here, but neither equipped nor taken out.
        EquipButton.Object.ActiveSelf = isOwned && !talent!.IsEquippedByExternalSource();
        EquipButton.Word = talent?.IsEquipped() == true ? Loca.UiPromptUnequip : Loca.UiPromptEquip;
        LevelUpButton.Object.ActiveSelf = isOwned;
        LevelUpButton.Interactable = canLevelUp;
        LevelUpButton.Word = talent?.IsAtMaxLevel() == true ? Loca.UiStatusMaxLevel : Loca.UiPromptLevelUp;

        // The first case that holds wins, so a locked talent points to the card packs even when an
        // item lends it.
        m_note.Value = isForeign || talent == null ? ""
            : talent.IsLocked() ? Loca.UiUnlockFromCardPacks.ToUpperLoca()
            : talent.IsEquippedByExternalSource() ? Lender(talent.ExternalEquipSourceId).ToUpperLoca()
            : "";
        m_note.Object.ActiveSelf = m_note.Value != "";
    }

    static string Lender(string itemId) => App.Binder.StaticConfig.ItemDatabase.FindEntry(itemId) is { } item
        ? Loca.TalentExternalEquipStatusExplicit(item.NameLoca)
        : Loca.TalentExternalEquipStatusPlain;

    void OnEquip()
    {
        var talent = Own!;
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_SkillEquip);
        if (talent.IsEquipped() || Talents.CountFreeTalentSlots(Player) > 0)
        {
            // Slot -1 takes the talent out. That needs no free slot, which is why being equipped
            // is enough to get here.
            Execute(new CmdEquipTalent { TalentType = talent.TalentType, NewEquippedSlotIdx = talent.IsEquipped() ? -1 : Talents.GetFirstFreeTalentSlot() });
            Close();
        }
        // This closes the popup as well.
        else Binder.MenuContentResources.GetSharedResource<TalentMenuContent>().SetDraggedTalent(talent.TalentType);
    }

    void OnLevelUp()
    {
        // A refused command leaves the popup as it was. After a success Own is read again, so the
        // ceremony and the rebuilt texts get the new level.
        if (!Execute(new CmdLevelUpTalent { TalentType = m_inputParams.TalentType })) return;
        TalentLevelUpCeremony.Open(Own!);
        Reconstruct();
    }
}
