/*
 * Carries the look and the item limits of one difficulty through MessagePack, where the integer
 * keys fix each property's place in the data.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CampaignDifficultyConfig
{
    [Key(0)] public string Name { get; set; }
    [Key(1)] public SpriteAtlasEntry IconSprite { get; set; }
    [Key(2)] public SpriteAtlasEntry BannerSprite { get; set; }
    [Key(3)] public ColorInt Color { get; set; }
    [Key(4)] public int BossItemRewardCount { get; set; }
    [Key(5)] public int ItemDropPowerMax { get; set; }
}
