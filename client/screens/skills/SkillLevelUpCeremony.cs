namespace View;

/// <summary>A skill has risen, or is new.</summary>
public sealed class SkillLevelUpCeremony : CardCeremony
{
    public static void Open(SkillInstance skill) => OpenCeremony<SkillLevelUpCeremony>(skill);

    protected override void OnPreShow(object? parameter)
    {
        var skill = (SkillInstance)parameter!;
        Show(skill.Level, skill.GetSprite(), skill.GetName(), MenuHelpers.GetFormattedSkillDescription(skill.SkillType, skill));
    }

    [Template("Assets/Menu/SkillLevelUpCeremony")]
    static SceneObject Layout() => Layout<SkillLevelUpCeremony>();
}
