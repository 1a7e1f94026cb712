/*
 * Shows one skill and lets the player equip or level it. The input parameters decide which
 * instance is shown and what may be done: in the default mode the buttons can appear, in the other
 * two they stay hidden. Reconstruct derives the whole popup from the parameters and the hero's
 * present state, so it runs again after a change. Equipping sends its commands and closes, while
 * levelling up opens the ceremony and rebuilds the popup behind it.
 */
namespace View;

/// <summary>One skill: what it costs and does at its level, and what the player can do with it.</summary>
public sealed partial class SkillPopupContent : MenuContent
{
    InputParameters m_inputParams;

    /// <summary>Among the hero's skills; among what can be won; another player's.</summary>
    public enum Mode { Default, View, Inspect }

    /// <param name="ItemInstance">What lends the skill, if an item does.</param>
    /// <param name="SkillInstance">That of another player who is looked at.</param>
    public sealed record InputParameters(SkillType SkillType, Mode Mode = Mode.Default, ItemInstance? ItemInstance = null, bool QuickSwitch = false, SkillInstance? SkillInstance = null);

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static CharacterInstance Hero => Player.Characters.ActiveCharacter;
    /// <summary>
    /// Looked up afresh on each use; null when the hero has no such skill.
    /// </summary>
    SkillInstance? Own => Hero.Skills.Instances.Find(skill => skill.SkillType == m_inputParams.SkillType);
    ConfigSkills.SharedData Data => ConfigSkills.GetDefaultSharedData(m_inputParams.SkillType)!;

    public static void Open(InputParameters what) => OpenPopup<SkillPopupContent>(what, what.Mode == Mode.Default ? null : PassingPopupMenu);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        // Opening the popup counts as having seen the skill, but not when an item lends it, as the
        // command means the hero's own.
        if (m_inputParams.ItemInstance == null && Own is { Inspected: false } skill && skill.IsUnlocked())
            Execute(new CmdInspectSkill { SkillInstanceIdx = Hero.Skills.Instances.IndexOf(skill) });
        Reconstruct();
    }

    public override void Reconstruct()
    {
        var isForeign = m_inputParams.Mode == Mode.Inspect;
        var isLent = m_inputParams.ItemInstance != null;
        // Another player's skill comes first, then the lent one, then the hero's own. Null means a
        // skill he doesn't have, which gets an empty cell and mastery level 0.
        var shown = m_inputParams.SkillInstance ?? m_inputParams.ItemInstance?.Template.SkillInstance ?? Own;
        // Compares with what fills the slot now, so an own skill hidden behind a lent one does not
        // count as used.
        var isUsed = shown != null && !isForeign && Hero.GetEquippedSkillInstance(Data.Slot, out _) == shown;
        m_title.Value = Data.NameLoca.ToUpperLoca();
        if (shown != null) m_cell.Initialize(shown, isForeign: isForeign || isLent, isUsed: isUsed);
        else m_cell.InitializeEmpty();

        var isAtHand = m_inputParams.Mode == Mode.Default;
        var canLevelUp = isAtHand && !isLent && Own?.CanLevelUp(Dc, Player) == true;
        // The gain tells what the next level adds: at level 3 it is asked for level 4. Levelling
        // needs an own skill, so shown is not null here.
        var gain = canLevelUp ? MenuHelpers.Gain(Data, shown!.Level + 1) : "";
        m_cost.Value = GetCost();
        m_cost.Object.ActiveSelf = m_cost.Value != "";
        m_description.Value = MenuHelpers.GetFormattedSkillDescription(m_inputParams.SkillType, shown, bonusText: gain);
        ShowMastery(shown?.Level ?? 0);

        var isUsable = isAtHand && shown?.IsUnlocked() == true;
        EquipButton.Object.ActiveSelf = isUsable;
        EquipButton.Interactable = !isUsed;
        // A lent skill can be equipped but not raised, so it gets no level button.
        LevelUpButton.Object.ActiveSelf = isUsable && !isLent;
        LevelUpButton.Interactable = canLevelUp;
        LevelUpButton.Word = shown?.IsAtMaxLevel() == true ? Loca.UiStatusMaxLevel : Loca.UiPromptLevelUp;
        // The note tells how to get the skill, and is left out once it is unlocked or when it
        // belongs to someone else.
        m_note.Value = isForeign || shown?.IsUnlocked() == true ? "" : GetUnlockText().ToUpperLoca();
        m_note.Object.ActiveSelf = m_note.Value != "";
        m_luckyCharm.Show(WishType.Skill, $"{m_inputParams.SkillType}", Own, Loca.SkillLuckyCharmDescription2, Loca.SkillLuckyCharmDescription1);
    }

    /// <summary>What a skill gives besides at a high level.</summary>
    void ShowMastery(int level)
    {
        var mastery = StaticConfiguration.SKILL_MASTERY_FEATURE_ENABLED ? Data.GetMasteryUpgrade() : null;
        m_mastery.Object.ActiveSelf = mastery != null;
        if (mastery == null) return;

        var (text, opensAt) = (MenuHelpers.GetFormattedPerkDescription(mastery.Type, mastery.Modifier, useColors: false), Data.GetMasteryUpgradeLevel());
        // If it opens at level 5, level 4 shows the dimmed text with the level it needs, and level
        // 5 the text alone in green.
        m_mastery.Value = level >= opensAt ? text : $"{text}\n{Loca.UiUnlocksAtLevel(Loca.UiStatusLevelNumber(opensAt))}";
        m_mastery.Colored(level >= opensAt ? TextColor.Green : TextColor.Dim);
    }

    /// <summary>
    /// The first kind of cost that applies wins: mana, mana per second, cooldown, fuel, souls.
    /// Values below 1 are passed over in the first three, and an empty result hides the line.
    /// </summary>
    string GetCost()
    {
        var type = m_inputParams.SkillType;
        if (Hero.GetSkillManaCost(type) is >= 1 and var mana) return Loca.UiStatusLabelled(Loca.SkillActivationManaTitleLong, $"{mana}");
        if (Hero.GetSkillManaCostPerSecond(type) is >= 1 and var perSecond) return Loca.UiStatusLabelled(Loca.SkillActivationManaTitleLong, Loca.UnitSecondsShortPer(perSecond));
        if (Data.Cooldown >= 1) return Loca.UiStatusLabelled(Loca.SkillActivationCooldownTitle, Loca.UnitSecondsShort((long)Data.Cooldown));
        if (Data.ShowFuelMeterOnButton) return Loca.UiStatusLabelled(Loca.SkillActivationFuelTitle, $"{Data.FuelMin}");
        return Data.ShowSoulsMeterOnButton ? Loca.UiStatusLabelled(Loca.SkillActivationSoulsTitle, $"{Data.SoulsCost}") : "";
    }

    /// <summary>
    /// A rank of 0 or more means the skill comes with that level; a negative one means it is won
    /// from card packs.
    /// </summary>
    string GetUnlockText() => ConfigPlayer.GetAdjustedUnlockRankForSkill(m_inputParams.SkillType, Player, Dc) is >= 0 and var rank
        ? Loca.UiUnlocksAtLevel(Loca.UiStatusLevelNumber(rank))
        : Loca.UiUnlockFromCardPacks;

    void OnInfo()
    {
        var type = m_inputParams.SkillType;
        // Goes through the kinds in the same order as GetCost, with souls for whatever is left.
        var (title, text) = Hero.GetSkillManaCost(type) > 0 || Hero.GetSkillManaCostPerSecond(type) > 0 ? (Loca.SkillActivationManaTitle, Loca.SkillActivationManaDescription)
            : Data.Cooldown >= 1 ? (Loca.SkillActivationCooldownTitle, Loca.SkillActivationCooldownDescription)
            : Data.ShowFuelMeterOnButton ? (Loca.SkillActivationFuelTitle, Loca.SkillActivationFuelDescription)
            : (Loca.SkillActivationSoulsTitle, Loca.SkillActivationSoulsDescription);
        InfoTooltip.Open(m_cost.Rect, title, text);
    }

    void OnEquip()
    {
        var type = m_inputParams.SkillType;
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_SkillEquip);
        // A lent skill needs this one command, whatever the hero has equipped himself.
        if (m_inputParams.ItemInstance != null) Execute(new CmdEquipItemSkill { SkillType = type, NewEquippedState = true });
        else
        {
            // What an item lends counts before the hero's own until he is told otherwise.
            var used = Hero.GetEquippedSkillInstance(Data.Slot, out var lender);
            // Lender is set only when a lent skill fills the slot, so there is one to switch off
            // here.
            if (!string.IsNullOrEmpty(lender)) Execute(new CmdEquipItemSkill { SkillType = used!.SkillType, NewEquippedState = false });
            // If the own skill was equipped all along behind the lent one, switching that off was
            // enough and nothing more is sent.
            if (Own is { Equipped: false }) Execute(new CmdEquipSkill { SkillType = type, QuickSwitch = m_inputParams.QuickSwitch });
        }
        Close();
    }

    void OnLevelUp()
    {
        // A refused command leaves the popup as it is, without a ceremony.
        if (!Execute(new CmdLevelUpSkill { SkillType = m_inputParams.SkillType })) return;
        // Looked up after the command has run, so the ceremony gets the level just reached.
        SkillLevelUpCeremony.Open(Own!);
        Reconstruct();
    }
}
