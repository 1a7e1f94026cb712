/*
 * Sends a talent as type and level only; Inject finds its template again by type and takes the
 * description from the config of the template's perk.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class TalentInfo : ShownInfo
{
    public TalentInfo() { }
    public TalentInfo(TalentInstance talent) => (Type, Level, Name) = (talent.TalentType, talent.Level, ConfigLoca.LookupDefaultEnglish(talent.Template.Name));

    [Key(0)] public TalentType Type { get; set; }
    [Key(1)] public int Level { get; set; }

    public void Inject()
    {
        var talent = ConfigTalents.GetTalentTemplate(Type);
        Show(talent.NameLoca, talent.Sprite, talent.PerkInstance.GetConfig().Description2Loca);
    }
}
