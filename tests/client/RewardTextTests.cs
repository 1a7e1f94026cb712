/// <summary>
/// Checks the titles, descriptions, bars and power labels that MenuHelpers works out for reward
/// cards, without opening a screen. Because xunit builds a new instance for each test, the field
/// starts a game each time, and the skill levels written by hand belong to that test's player.
/// Amounts reach the helper either directly or inside a reward blueprint.
/// </summary>
public sealed class RewardTextTests
{
    readonly Player m_player = Game.Start();

    [Theory]
    [InlineData(ShopCardConfigResourceType.Coin, 1, "1 coin", "1 coin")]
    [InlineData(ShopCardConfigResourceType.Coin, 12500, "12 500 coins", "12 500 coins")]
    [InlineData(ShopCardConfigResourceType.ShardFire, 20, "20 Shards", "20 fire shards")]
    [InlineData(ShopCardConfigResourceType.ShardFire, 1, "1 Shard", "1 fire shard")]
    [InlineData(ShopCardConfigResourceType.ShardAll, 20, "80 shards", "20 of each shard")]
    public void A_card_says_how_much_it_gives(ShopCardConfigResourceType type, long amount, string title, string description) =>
        Assert.Equal((title, description), MenuHelpers.GetTitleAndDescriptionForResource(type, amount));

    [Fact]
    public void Cards_for_something_maxed_say_so_and_those_for_something_locked_are_new()
    {
        var skill = m_player.Characters.ActiveCharacter.Skills.Instances[0];
        var more = new RewardBlueprintFixedSkill { SkillType = skill.SkillType, Amount = 20 };
        (skill.Level, skill.Duplicates) = (2, 5);
        // Level 2 with 5 duplicates lies between two levels, so the bar must be neither empty nor
        // full, while the title takes its "+20" from the blueprint.
        var visuals = MenuHelpers.GetVendorVisuals(more);
        Assert.InRange(visuals.ProgressBarValue!.Value, 0.01f, 0.99f);
        Assert.EndsWith("+20", visuals.TitleShort);

        skill.Level = skill.GetMaxLevel();
        Assert.Equal((1f, "MAX"), (MenuHelpers.GetVendorVisuals(more).ProgressBarValue, MenuHelpers.GetVendorVisuals(more).ProgressBarText));
        Assert.False(MenuHelpers.GetVendorVisuals(new RewardBlueprintFixedSkill { SkillType = skill.SkillType, Amount = 1 }).IsNew);
        // The blueprint stays the same; level 0 alone makes the card new and clears the text of
        // its bar.
        skill.Level = 0;
        Assert.Equal((true, ""), (MenuHelpers.GetVendorVisuals(more).IsNew, MenuHelpers.GetVendorVisuals(more).ProgressBarText));
    }

    /// <summary>Near the greatest power there is, an item cannot be as much better as usual.</summary>
    [Fact]
    public void A_mystery_item_promises_no_more_power_than_there_is()
    {
        var item = new RewardBlueprintRandomItem { FixedItemType = ItemType.Weapon, BasePowerUpgrade = 10 };
        Assert.Equal("+10", MenuHelpers.GetRewardBlueprintPowerTexts(item).Label);
        // A cap of 8 is below the upgrade of 10, so the label turns from the relative "+10" into
        // the plain power "8".
        item.OverrideItemMaxDropPower = 8;
        var (label, tooltip) = MenuHelpers.GetRewardBlueprintPowerTexts(item);
        Assert.Equal("8", label);
        Assert.Contains("8 power", tooltip);
        // Without an upgrade both texts are empty, although the cap of 8 is still set.
        item.BasePowerUpgrade = null;
        Assert.Equal(("", ""), MenuHelpers.GetRewardBlueprintPowerTexts(item));
    }
}
