/*
 * Shows the hero's skills in three groups, one per slot, with the skills his items lend after his
 * own. Reconstruct fills the groups and marks what is in use. ShowSkills runs beside it and lets
 * the hero demonstrate, while a click on a cell fixes m_touched and opens the skill's popup.
 * Closing clears that choice and marks unlocked skills as inspected. The roadmap is separate and
 * tells which level brings which skill.
 */
using System.Collections;

namespace View;

/// <summary>All skills in three groups, of which the hero uses one each; items lend some more.</summary>
public sealed partial class SkillMenuContent() : CardMenuContent(RewardCategory.Skill)
{
    InputParameters m_inputParams = new();

    /// <summary>What the player has touched, the hero goes on showing.</summary>
    SkillType m_touched;

    /// <param name="QuickSwitch">Opened in the middle of a fight.</param>
    public sealed record InputParameters(bool QuickSwitch = false);

    static CharacterInstance Hero => Player.Characters.ActiveCharacter;

    /// <summary>
    /// An own skill is listed before a lent one, so it is found first if both have this type. Null
    /// when no cell shows it.
    /// </summary>
    public CardCell? GetFirstSkillCellForSkillType(SkillType type) => AllCells.FirstOrDefault(cell => cell.SkillType == type);

    IEnumerable<CardCell> AllCells => m_groups.SelectMany(group => group.Cells);

    public override void Reconstruct()
    {
        for (var slot = 0; slot < m_groups.Length; slot++)
        {
            // Lender is empty when the skill in use is the hero's own, and otherwise tells that an
            // item lends it.
            var used = Hero.GetEquippedSkillInstance(slot, out var lender);
            m_groups[slot].Show(SkillsOf(slot), (cell, one) =>
            {
                // An own skill is in use only if no item's skill takes its slot. A lent one goes
                // by the hero's preferred item skills instead.
                var isUsed = one.Item == null ? string.IsNullOrEmpty(lender) && one.Skill == used : Hero.PreferredItemSkillTypes.Contains(one.Skill.SkillType);
                cell.Initialize(one.Skill, OnSkillCellClick, isForeign: one.Item != null, isUsed);
                // OnSkillCellClick reads the item back from here to tell the popup who lends the
                // skill; null for an own skill.
                cell.Payload = one.Item;
            });
        }
        var (milestone, next) = ConfigPlayer.GetNextSkillUnlockMilestone(Player, App.Binder.DynamicConfig);
        // Only the next skill to come gets its level as a note. This runs after the groups are
        // filled, since it searches their cells.
        if (milestone != null && GetFirstSkillCellForSkillType(next) is { } opening)
            opening.Note = Loca.UiStatusLevelNumber(ConfigPlayer.GetAdjustedUnlockRankForSkill(next, Player, App.Binder.DynamicConfig));
    }

    public static void Open() => OpenScreen<SkillMenuContent>();
    public static void OpenInFight() => OpenScreen<SkillMenuContent>(new InputParameters(QuickSwitch: true));

    protected override void OnPreShow(object? parameter)
    {
        // Opened without a parameter, the screen behaves as outside a fight.
        m_inputParams = parameter as InputParameters ?? new();
        MenuSystem.ResetAndShowOwnHero();
        Reconstruct();
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        SkillsScrollRect.VerticalPosition = 1;
        // The cells exist by now, as OnPreShow has already called Reconstruct.
        AllCells.Deal();
        StartRoutine(ShowSkills());
        yield break;
    }

    /// <summary>On the stage the hero goes through what he uses, one after another, until the player wants to see something else.</summary>
    IEnumerator ShowSkills()
    {
        const float Pause = 2.2f;
        // Without an end: slot goes 0, 1, 2 and back to 0, until the routine is stopped.
        for (var slot = 0; ; slot = (slot + 1) % m_groups.Length)
        {
            yield return Wait.RealSeconds(Pause);
            // A touched skill wins over the turn of the slot. An empty slot gives NONE.
            var shown = m_touched != SkillType.NONE ? m_touched : Hero.GetEquippedSkillInstance(slot, out _)?.SkillType ?? SkillType.NONE;
            // A skill without a filled cell is passed over, and the next turn comes after the
            // usual pause.
            if (GetFirstSkillCellForSkillType(shown) is { Card: not null } cell) Demonstrate(cell);
        }
    }

    void Demonstrate(CardCell cell)
    {
        ShowOnStage(cell);
        (MenuSystem.CharacterMenuScene.PrimaryCharacter?.Animator as HeroAnimator)?.Demonstrate(cell.SkillType);
    }

    protected override void OnCleanup()
    {
        // A new visit starts again with the round of used skills.
        m_touched = SkillType.NONE;
        // Counts by index because the command names the skill by its place in this list. Locked
        // skills stay uninspected, so they can still count as new once they are unlocked.
        for (var i = 0; i < Hero.Skills.Instances.Count; i++)
            if (Hero.Skills.Instances[i] is { Inspected: false } skill && skill.IsUnlocked()) Execute(new CmdInspectSkill { SkillInstanceIdx = i });
    }

    protected override void OnEnable()
    {
        // The base listens for rewards, ranks and charms, so leaving this call out would lose
        // those updates.
        base.OnEnable();
        Hear(QueueReconstruct, On.SkillsChanged, On.SkillInspected, On.SkillLevelUpped);
    }

    /// <summary>The hero's own, and after them what his items lend.</summary>
    static IEnumerable<(SkillInstance Skill, ItemInstance? Item)> SkillsOf(int slot)
    {
        foreach (var skill in Hero.Skills.Instances)
            if (skill.GetSlot() == slot) yield return (skill, null);
        // Places without an item, and items that lend no skill, are skipped.
        foreach (var place in Hero.ItemInventory.ItemSlots)
            if (place.ItemInstance is { Template.SkillInstance: { } lent } item && lent.GetSlot() == slot) yield return (lent, item);
    }

    void OnSkillCellClick(CardCell cell)
    {
        // Set before the popup opens, so the hero keeps showing this skill behind it.
        m_touched = cell.SkillType;
        Demonstrate(cell);
        SkillPopupContent.Open(new(cell.SkillType, ItemInstance: cell.Payload as ItemInstance, QuickSwitch: m_inputParams.QuickSwitch));
    }

    public static void OnRoadmapButtonClicked() => MilestoneRewardPopupContent.Open(GetRoadmap(), MenuType.CustomPopupMenu2);

    /// <summary>Which skill comes with which level. They come by themselves.</summary>
    public static MilestoneRewardPopupContent.InputParameters GetRoadmap()
    {
        var skills = ConfigPlayer.SkillMilestoneRankUpRewards;
        // Progress stops at the first skill still locked, while the title counts all unlocked
        // ones. With the first, second and fourth unlocked, progress is the second's requirement
        // but the count is 3.
        return new(Loca.SkillUnlocksTitle,
            new(skills, () => skills.TakeWhile(HasUnlocked).LastOrDefault()?.Requirement ?? 0, IsUnlocked,
                static level => (IsUnlocked(level) ? Loca.UiStatusUnlocked : Loca.HeroMilestoneRequirementTitle(ComesAt(level))).ToUpperLoca()),
            _ => Loca.SkillsUnlockedCount(skills.Count(HasUnlocked), skills.Count));

        static bool HasUnlocked(MilestoneReward skill) => !ConfigPlayer.IsOpen(skill, Player);
        // Level must be one that has a skill milestone, for the lookup's result is used without a
        // check.
        static bool IsUnlocked(int level) => HasUnlocked(ConfigPlayer.GetFirstMilestoneRewardSkill(level)!);

        // A skill that was missed comes with a later level.
        static int ComesAt(int level) =>
            ConfigPlayer.GetAdjustedUnlockRankForSkill(ConfigPlayer.SkillOf(ConfigPlayer.GetFirstMilestoneRewardSkill(level)!), Player, App.Binder.DynamicConfig);
    }
}
