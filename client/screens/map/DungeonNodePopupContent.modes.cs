namespace View;

/// <summary>What timed modes ask of those who enter, and what they tell of their places.</summary>
partial class DungeonNodePopupContent
{
    static readonly Color s_refused = Color.Hex("FF8A70"), s_granted = Color.Hex("8DF06A");

    bool MayEnter => Node.GetEntranceRefusal(Player, Dc) == null;

    /// <summary>The power or the mint items without which nobody is let in.</summary>
    void ShowRequirements()
    {
        var (power, items) = (Node.GetRequiredPower(Player, Dc), Node.GetEntranceItemEquipRequirement());
        var isTooWeak = Hero.GetPower(-1) < power;
        m_requirementsBanner.Object.ActiveSelf = isTooWeak || items > 0;
        if (isTooWeak) m_requirements.Colored(s_refused).Value = Loca.NodeDeltaRestriction((int)power!).ToUpperLoca();
        else if (items > 0) m_requirements.Colored(Hero.ItemInventory.CountEquippedMintItems(Dc) < items ? s_refused : s_granted).Value = Loca.TournamentItemsRequired(items).ToUpperLoca();
    }

    void ShowChipBonus()
    {
        var bonus = Node.GetScoreMultiplierPct() - 100;
        m_chipBonus.Object.ActiveSelf = bonus > 0;
        if (bonus > 0) m_chipBonus.Value = Loca.TournamentChipBonus($"{bonus}%").ToUpperLoca();
    }

    /// <summary>What the champion of an uncharted place can do.</summary>
    void ShowFeaturedEnemy()
    {
        var powers = Look.DescribeChampion(Node);
        m_featuredEnemy.Object.ActiveSelf = powers != "";
        m_featuredEnemyText.Value = powers;
    }

    void OnRequirementsBannerClicked() => Look.ExplainRequirements(m_requirements.Rect);

    void OnBossTauntClicked()
    {
        if (Template is { OverrideBossCharacterId: { Length: > 0 } boss })
            InfoTooltip.Open(m_bossTaunt.Rect, Loca.CharacterKingBoss, Loca.CharacterKingBossDescription(App.Binder.StaticConfig.CharacterDatabase.GetEntry(boss).NameLoca));
    }
}
