/*
 * Sends a skill as type and level only; after receipt Inject must look the type up in ConfigSkills
 * to fill in name, icon and description, which have no keys.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class SkillInfo : ShownInfo
{
    public SkillInfo() { }
    public SkillInfo(SkillInstance skill) =>
        (Type, Level, Name) = (skill.SkillType, skill.Level, ConfigLoca.LookupDefaultEnglish(ConfigSkills.Instance.DefaultSharedData[skill.SkillType].Name));

    [Key(0)] public SkillType Type { get; set; }
    [Key(1)] public int Level { get; set; }

    public void Inject()
    {
        var skill = ConfigSkills.Instance.DefaultSharedData[Type];
        Show(skill.NameLoca, skill.Icon, skill.DescriptionLoca);
    }
}
