/// <summary>
/// Checks the skill tables of ConfigSkills: the damage multiplier for a level, the rows of single
/// casters and the level at which an upgrade perk is unlocked.
/// </summary>
public class SkillTableTests
{
    /// <summary>From level 10 on each level counts twice.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 1)]
    [InlineData(9, 1.8)]
    [InlineData(10, 2)]
    [InlineData(16, 3.2)]
    public void Damage_grows_with_the_level(int level, double multiplier) =>
        Assert.Equal(multiplier, new ConfigSkills.SharedData { DamageMultiplierBonusPerLevelUp = 0.1 }.GetDamageMultiplier(level), 12);

    [Fact]
    public void Each_caster_has_a_copy_that_differs_only_where_its_row_says_so()
    {
        var skills = ConfigSkills.Instance;

        Assert.Same(skills.FileballWhirlDefault.SharedData, ConfigSkills.GetDefaultSharedData(SkillType.FireballWhirl));
        // The minion's row changes the cooldown and the damage multiplier of Leap; the next check
        // shows that duration and name are still those of the default row.
        Assert.Equal((0f, 10f, 1.5), (skills.LeapDefault.SharedData.Cooldown, skills.LeapMinion.SharedData.Cooldown, skills.LeapMinion.SharedData.DamageMultiplier));
        Assert.Equal((skills.LeapDefault.LeapDuration, "SkillLeapName"), (skills.LeapMinion.LeapDuration, skills.LeapMinion.SharedData.Name));
        // This is 1.4 as a float, widened to a double. The comparison is exact, so a plain 1.4
        // would fail.
        Assert.Equal(1.399999976158142, skills.DarkboltDefault.SharedData.DamageMultiplier);
    }

    [Fact]
    public void An_upgrade_unlocks_at_its_level()
    {
        var tornado = ConfigSkills.GetDefaultSharedData(SkillType.Tornado);

        // The perk is found only from its own level: 16 gives null and 17 gives the tornado
        // upgrade. Leap has none at 17, which also gives null.
        Assert.Null(tornado.GetUpgradePerkUnlockedAtLevel(16));
        Assert.Equal(PerkType.SkillUpgradeTornadoExtraCount, tornado.GetUpgradePerkUnlockedAtLevel(17).Type);
        Assert.Null(ConfigSkills.GetDefaultSharedData(SkillType.Leap).GetUpgradePerkUnlockedAtLevel(17));
    }
}
