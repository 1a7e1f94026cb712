/*
 * Celebrates a skill's new level and then lets the hero show it. OnPreShow resets the picture and
 * fills the words, and OnRest shrinks the picture upwards to make room for the hero's
 * demonstration. Open must get the skill after its level has risen, as the level is read from it.
 */
namespace View;

/// <summary>A skill has risen, or is new.</summary>
public sealed class SkillLevelUpCeremony : CardCeremony
{
    /// <summary>
    /// Where the picture ends up: this far above its place, and at this scale.
    /// </summary>
    const float IconAbove = 525, IconBeside = 0.5f;

    RawImage m_hero;
    SkillType m_skill;

    public static void Open(SkillInstance skill) => OpenCeremony<SkillLevelUpCeremony>(skill);

    protected override void OnPreShow(object? parameter)
    {
        var skill = (SkillInstance)parameter!;
        m_skill = skill.SkillType;
        // Undoes what OnRest did, so that a screen shown again starts with the picture alone,
        // centred and full size.
        m_hero.Object.ActiveSelf = false;
        (m_icon.Rect.AnchoredPosition, m_icon.Transform.LocalScale) = (default, Vector3.One);
        Show(skill.Level, skill.GetSprite(), skill.GetName(), Describe(skill));
    }

    /// <summary>
    /// A perk that opens at exactly this level takes the place of the skill's description.
    /// Otherwise the gain follows in brackets, except at level 1, which has none before it.
    /// </summary>
    static string Describe(SkillInstance skill) => skill.Config.GetUpgradePerkUnlockedAtLevel(skill.Level) is { } mastery
        ? $"{Loca.CeremonyPerkUnlocked.ToUpperLoca().Golden()}\n{MenuHelpers.GetFormattedPerkDescription(mastery.Type, mastery.Modifier, useColors: false)}"
        : MenuHelpers.GetFormattedSkillDescription(skill.SkillType, skill, bonusText: skill.Level > 1 ? $" ({MenuHelpers.Gain(skill.Config, skill.Level).TrimStart()})" : "");

    /// <summary>The picture makes room for the hero, who shows what he has learnt.</summary>
    protected override void OnRest()
    {
        base.OnRest();
        StartRoutine(Motions.Run(0.2f, share =>
        {
            m_icon.Rect.AnchoredPosition = new(0, IconAbove * share);
            // Share runs from 0 to 1: halfway the picture stands at 262.5 with scale 0.75, at the
            // end at 525 with 0.5.
            m_icon.Transform.LocalScale = new(1 - (1 - IconBeside) * share);
        }, Easing.Function.OUT_CUBIC));
        MenuSystem.ResetAndShowOwnHero();
        m_hero.Object.ActiveSelf = true;
        m_hero.Pop();
        if (MenuSystem.CharacterMenuScene.PrimaryCharacter?.Animator is HeroAnimator hero) hero.Demonstrate(m_skill);
    }

    [Template("Assets/Menu/SkillLevelUpCeremony")]
    static SceneObject Layout() => Layout<SkillLevelUpCeremony>(static screen => (screen.m_hero = Ui.Avatar(1060)).At(Align.Center, 0, 120));
}
