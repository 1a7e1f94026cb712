/*
 * Celebrates a talent's new level on the shared ceremony stage, without a figure beside the
 * picture. OnPreShow turns the talent's perk into the description.
 */
namespace View;

/// <summary>A talent has risen, or is new.</summary>
public sealed class TalentLevelUpCeremony : CardCeremony
{
    public static void Open(TalentInstance talent) => OpenCeremony<TalentLevelUpCeremony>(talent);

    protected override void OnPreShow(object? parameter)
    {
        var talent = (TalentInstance)parameter!;
        var perk = talent.Template.PerkInstance;
        var config = perk.GetConfig();
        // The perk's own modifier and the talent's bonus are added first, so both texts tell the
        // full effect.
        var modifier = perk.Modifier + talent.GetBonusModifier();
        var first = MenuHelpers.GetFormattedPerkDescription(perk.Type, modifier, config.DurationSeconds, config.Threshold, 0, colors: false);
        var second = MenuHelpers.GetFormattedPerkDescription2(perk.Type, modifier, config.DurationSeconds, config.Threshold, 0, colors: false);
        // Trim removes the blank lines when one of the two texts is empty.
        Show(talent.Level, talent.GetSprite(), talent.GetName(), $"{first}\n\n{second}".Trim());
    }

    [Template("Assets/Menu/TalentLevelUpCeremony")]
    static SceneObject Layout() => Layout<TalentLevelUpCeremony>();
}
