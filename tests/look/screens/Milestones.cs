/*
 * Supplies a milestone ladder, or the skill roadmap in its place, and a choice between two loot
 * rewards, with callbacks that do nothing, so that a click on these screens gives nothing.
 */
namespace Look;

static class MilestoneSamples
{
    /// <summary>"./look Assets/Menu/MilestoneRewardPopupContent 35" shows it for who has come that far; "skills" shows which skill comes with which level.</summary>
    [Sample(MenuContentType.MilestoneRewardPopupContent)]
    static object Ladder()
    {
        if (Gallery.Word == "skills") return SkillMenuContent.GetRoadmap();

        // Progress is 18 unless the word is a number. The ladder reads it through a lambda, while
        // its other test, requirement < 10, is fixed and does not follow the word.
        var value = int.TryParse(Gallery.Word, out var number) ? number : 18;
        return new MilestoneRewardPopupContent.InputParameters(Loca.RumbleCaches, new(App.Binder.DynamicConfig.Rumble.GetMilestoneRewards(), () => value, static requirement => requirement < 10, static wins => Loca.RumbleMilestoneRequirementTitle(wins))
        {
            Icon = new("Menu", "sprite_rumble_trophy"), Claim = static _ => { },
        }, static wins => Loca.RumbleMilestoneProgressTitle(wins), App.Binder.Time.ServerSynchronizedTime + 100_000);
    }

    [Sample(MenuContentType.LootCeremonyChoice)]
    static object Choice() => new LootCeremonyChoice.InputParameters(
        [new RewardBlueprintFixedItem { ItemId = "Weapon032" }, new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 20 }], static _ => null);
}
