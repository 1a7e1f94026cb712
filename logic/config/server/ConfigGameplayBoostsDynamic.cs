using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigGameplayBoostsDynamic
{
    [Key(0)] public int MaxBoosts { get; set; }
    [Key(1)] public int TriggerGameplayBoostChance { get; set; }
    [Key(2)] public List<GameplayBoostTemplate> GameplayBoostTemplates { get; set; }
    [Key(3)] public List<GameplayBoostType> ActiveGameplayBoostPool { get; set; }
}
