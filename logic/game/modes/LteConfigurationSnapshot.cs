using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class LteConfigurationSnapshot
{
    [Key(0)] public long Timestamp { get; set; }
    [Key(1)] public ConquestInstanceTemplateV2? CurrentConquest { get; set; }
    [Key(2)] public ConquestInstanceTemplateV2 NextConquest { get; set; }
    [Key(3)] public StrongholdInstanceTemplateV2? CurrentStronghold { get; set; }
    [Key(4)] public StrongholdInstanceTemplateV2 NextStronghold { get; set; }
    [Key(5)] public RumbleInstanceTemplate? CurrentRumble { get; set; }
    [Key(6)] public RumbleInstanceTemplate NextRumble { get; set; }
    [Key(9)] public CarnivalInstanceTemplate? CurrentCarnival { get; set; }
    [Key(10)] public CarnivalInstanceTemplate NextCarnival { get; set; }
    [Key(11)] public CollectLteInstanceTemplate? CurrentCollectLte { get; set; }
    [Key(12)] public CollectLteInstanceTemplate NextCollectLte { get; set; }
    [Key(13)] public SurvivalInstanceTemplate? CurrentSurvival { get; set; }
    [Key(14)] public SurvivalInstanceTemplate NextSurvival { get; set; }
    [Key(15)] public BadlandsInstanceTemplate? CurrentBadlands { get; set; }
    [Key(16)] public BadlandsInstanceTemplate NextBadlands { get; set; }
}
