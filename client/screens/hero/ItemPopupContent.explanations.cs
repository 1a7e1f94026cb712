namespace View;

/// <summary>What a click on the item's details explains.</summary>
partial class ItemPopupContent
{
    /// <summary>Of all that a hero wears, only his weapon deals damage.</summary>
    void OnElementClicked() =>
        InfoTooltip.Open(m_element.TooltipTm, Loca.ElementTitle, Loca.ElementDamageSourceForWeapon(ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[Kind.Element].NameLoca));

    /// <summary>Mint items are plain again when the tournament is over.</summary>
    void OnMintInfoClicked() => InfoTooltip.Open(m_mint.TooltipTm, Loca.TournamentItem, Loca.TournamentItemRevertDescription(MintTimeLeft()));

    static string MintTimeLeft()
    {
        var now = App.Binder.Time.ServerSynchronizedDateTimeUtc;
        var tournament = ConfigTournament.CurrentTournamentNumber(now);
        if (ConfigTournament.GetTournamentState(now) == TournamentState.Ended) tournament++;
        var left = ConfigTournament.GetStateTimestamp(TournamentState.Ended, tournament) - App.Binder.Time.ServerSynchronizedTime;
        return left < 0 ? "-" : MenuHelpers.Duration(left);
    }

    void OnRandomPerkClicked(PerkCell cell)
    {
        if (m_activeItemInstance is not { RandomPerks.Instances: { Count: > 0 } perks }) return;
        PerkTooltip.Open(new(PerkCell.PerkVisualStyle.Default, Loca.ItemPerkRandomTitlePlural, string.Join("\n\n", perks.Select(Explain))), cell.TooltipTm);

        static string Explain(PerkInstance perk)
        {
            var (name, text) = PerkTooltip.Explain(perk);
            return Loca.UiStatusLabelled(name.Golden(), text);
        }
    }
}
