using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigChallengeDynamic
{
    [Key(1)] public LootTable<RewardBlueprint> CombatDropTable { get; set; }
}
