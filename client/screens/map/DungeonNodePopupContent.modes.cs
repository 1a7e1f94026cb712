namespace View;

/// <summary>What timed modes ask of those who enter, and what they tell of their places.</summary>
partial class DungeonNodePopupContent
{
    static readonly Color s_refused = Color.Hex("FF8A70"), s_granted = Color.Hex("8DF06A");

    bool MayEnter => Node.GetEntranceRefusal(Player, Dc) == null;

    (string Title, string Text) DescribeMode() => Node switch
    {
        StrongholdDungeonNode => (Loca.StrongholdTitle, Loca.StrongholdNodeDescription(CountWaves(ConfigGameplayModes.TowerSurvival.NumEncounters))),
        BadlandsDungeonNode => (Loca.BadlandsTitle, Loca.BadlandsNodeDescription),
        TournamentDungeonNode => (Loca.TournamentTitle, Loca.TournamentNodeDescription),
        _ => (Loca.CampaignTitle, Loca.CampaignNodeDescription(StringHelpers.ColoredText(Loca.DungeonFloorCount(Node.GetFloorCount())))),
    };

    static string CountWaves(int waves) => StringHelpers.ColoredText(Loca.DungeonWaveCount(waves));

    /// <summary>The power or the mint items without which nobody is let in.</summary>
    void ShowRequirements()
    {
        var (required, delta) = Node switch
        {
            TournamentDungeonNode => (Dc.KillSwitches.HeroPowerRequiredTournamentEnabled, Dc.Balance.GetTournamentDelta(NodePower)),
            StrongholdDungeonNode => (Dc.KillSwitches.HeroPowerRequiredStrongholdEnabled, Dc.Balance.GetStrongholdDelta(NodePower)),
            BadlandsDungeonNode => (Dc.KillSwitches.HeroPowerRequiredBadlandsEnabled, Dc.Balance.GetBadlandsDelta(NodePower)),
            _ => (false, 0L),
        };
        var items = Node is TournamentDungeonNode tournament ? tournament.GetEntranceItemEquipRequirement() : 0;
        var isTooWeak = required && Hero.GetPower(-1) < NodePower - delta;
        m_requirementsBanner.Object.ActiveSelf = isTooWeak || items > 0;
        if (isTooWeak) m_requirements.Colored(s_refused).Value = Loca.NodeDeltaRestriction((int)(NodePower - delta)).ToUpperLoca();
        else if (items > 0) m_requirements.Colored(Hero.ItemInventory.CountEquippedMintItems(Dc) < items ? s_refused : s_granted).Value = Loca.TournamentItemsRequired(items).ToUpperLoca();
    }

    void ShowChipBonus()
    {
        var bonus = Node is TournamentDungeonNode ? Node.GetScoreMultiplierPct() - 100 : 0;
        m_chipBonus.Object.ActiveSelf = bonus > 0;
        if (bonus > 0) m_chipBonus.Value = Loca.TournamentChipBonus($"{bonus}%").ToUpperLoca();
    }

    /// <summary>What the champion of an uncharted place can do.</summary>
    void ShowFeaturedEnemy()
    {
        var powers = Node is BadlandsDungeonNode badlands && badlands.IsUncharted() && Node.GetBossEncounter(1) is { } boss ? DescribeChampion(badlands, boss.CharacterId) : "";
        m_featuredEnemy.Object.ActiveSelf = powers != "";
        m_featuredEnemyText.Value = powers;
    }

    static string DescribeChampion(BadlandsDungeonNode node, string characterId)
    {
        var (perks, skills, element) = (new List<PerkInstance>(), new List<SkillInstance>(), App.Binder.StaticConfig.CharacterDatabase.GetEntry(characterId).Element);
        // Those that the place has for its own come first.
        foreach (var type in node.GetActiveDungeonModifiers().Skip(node.DungeonModifiers.Count))
        {
            var modifier = ConfigDungeonModifiers.GetDungeonModifierConfig(type);
            modifier.GetDynamicPerksForMonster(node.GetHash(0), isChampion: true, element, perks);
            modifier.GetDynamicSkillsForMonster(isChampion: true, skills);
        }
        return string.Join("\n", perks.Select(perk => ConfigPerks.GetPerkConfig(perk.Type).DescriptionLoca).Concat(skills.Select(skill => ConfigSkills.GetDefaultSharedData(skill.SkillType)!.DescriptionLoca)));
    }

    void OnRequirementsBannerClicked()
    {
        if (Node is TournamentDungeonNode)
            InfoTooltip.Open(m_requirements.Rect, Loca.TournamentInfoTournamentItemsTitle2, $"{Loca.TournamentInfoTournamentItemsDescription}\n\n{Loca.TournamentInfoTournamentItemsDescription3}");
    }

    void OnBossTauntClicked()
    {
        if (Node is CampaignDungeonNode { Template.OverrideBossCharacterId: { Length: > 0 } boss })
            InfoTooltip.Open(m_bossTaunt.Rect, Loca.CharacterKingBoss, Loca.CharacterKingBossDescription(App.Binder.StaticConfig.CharacterDatabase.GetEntry(boss).NameLoca));
    }
}
