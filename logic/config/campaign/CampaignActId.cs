using MessagePack;

namespace App;

[MessagePackObject]
public struct CampaignActId
{
    [Key(0)] public int Number;
    [Key(1)] public int Difficulty;
}
