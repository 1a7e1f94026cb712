/// <summary>
/// Checks the texts that describe perks and skills: how a placeholder is replaced by a coloured
/// number, how a set's text depends on the pieces worn, and that no placeholder is left over. The
/// expected strings hold the colour tags, and their letter case is ignored in the comparison.
/// </summary>
public class PerkTextTests
{
    const string Color = "<color=#FFCA10FF>", End = "</color>";

    /// <summary>
    /// The placeholder decides the form: 25 in $ModifierSec$ counts tenths and gives 2.5, while 3
    /// before "th" becomes 3rd and swallows the "th". With hidden set, the number goes together
    /// with the blank after it.
    /// </summary>
    [Theory]
    [InlineData("$ModifierPct$ faster", 5, true, false, Color + "+5%" + End + " faster")]
    [InlineData("$ModifierPct$ faster", 0, true, false, Color + "+0%" + End + " faster")]
    [InlineData("$ModifierInt$ faster", -5, false, false, Color + "-5" + End + " faster")]
    [InlineData("Every $ModifierInt$th attack", 3, false, false, "Every " + Color + "3rd" + End + " attack")]
    [InlineData("For $ModifierSec$ seconds", 25, false, false, "For " + Color + "2.5" + End + " seconds")]
    [InlineData("$ModifierPct$ faster", 5, true, true, "faster")]
    [InlineData("Deals $FireDamagePct$", 30, false, false, "Deals <color=#FF9400FF>30% fire damage" + End)]
    [InlineData("Nothing to fill", 5, true, false, "Nothing to fill")]
    public void Numbers_stand_where_the_text_wants_them(string text, int modifier, bool prefix, bool hidden, string expected) =>
        Assert.Equal(expected, MenuHelpers.GetFormattedPerkString(PerkType.SetRegal, text, modifier, 0, prefix, colors: true, hidden), ignoreCase: true);

    [Fact]
    public void A_set_is_grey_until_it_gives_something()
    {
        Assert.StartsWith("<color=#A8BBEFFF>", MenuHelpers.GetFormattedItemPerkDescription(PerkType.SetBoreal, 0, activeSetPieces: 0));
        // The piece count comes from the configuration, so the test holds when the requirement is
        // changed.
        var pieces = ConfigPerks.GetSetPerkDuplicateRequirement(PerkType.SetBoreal, 1);
        var strength = ConfigPerks.GetSetPerkModifier(PerkType.SetBoreal, pieces);
        var text = MenuHelpers.GetFormattedItemPerkDescription(PerkType.SetBoreal, 0, pieces);
        Assert.Contains($"{strength}%", text);
        Assert.Contains($"{strength / 2}%", text);
    }

    /// <summary>No perk, skill or pet leaves a place empty that somebody should have filled.</summary>
    [Fact]
    public void Every_text_can_be_read()
    {
        var texts = ConfigPerks.AllPerks.Select(type => MenuHelpers.GetFormattedItemPerkDescription(type, 10, activeSetPieces: 5))
            .Concat(Enum.GetValues<SkillType>().Where(type => ConfigSkills.Instance.DefaultSharedData.GetValueOrDefault(type)?.DescriptionLoca != null).Select(type => MenuHelpers.GetFormattedSkillDescription(type, null)));
        // A null text is caught as well: its Contains yields null, which is not false.
        Assert.Empty(texts.Where(text => text?.Contains('$') != false));
    }
}
