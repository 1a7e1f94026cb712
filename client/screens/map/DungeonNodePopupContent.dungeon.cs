namespace View;

/// <summary>The first tab: what one does there, how hard it is, what can be found and who lives there.</summary>
partial class DungeonNodePopupContent
{
    int NodePower => Node.GetPower(Player);

    void ReconstructTabDungeon()
    {
        (m_descriptionTitle.Value, m_description.Value) = Describe();
        m_descriptionTitle.Value = m_descriptionTitle.Value.ToUpperLoca();
        m_subtitle.Object.ActiveSelf = false;
        ShowRequirements();
        ShowDifficulty();
        ShowChipBonus();
        ShowLoot();
        if (Node.IsFarmNode) RefreshFarmNodeClock();
        ShowFeaturedEnemy();
        ShowEnemies();
    }

    (string Title, string Text) Describe()
    {
        if (Node.IsFarmNode)
        {
            var resource = StringHelpers.ColoredText(ConfigUi.GetResourceTypeVisualConfig(Node.FarmDungeonParameters.ResourceType).NamePluralLoca);
            return (Node.GetNodeType() == DungeonNodeType.FarmCoins ? Loca.FarmCoinTitle : Loca.FarmShardTitle, Loca.FarmNodeDescription(resource));
        }
        if (Node.IsSurvivalNode) return (Loca.SurvivalTitle, Loca.SurvivalNodeDescription(CountWaves(ConfigGameplayModes.Survival.NumEncounters)));
        return DescribeMode();
    }

    void ShowDifficulty()
    {
        var difficulty = PlaceDifficulty.Of(Node);
        m_power.Colored(difficulty.Color).Value = $"{difficulty.Recommended}";
        m_difficulty.Value = difficulty.Name.ToUpperLoca();
        m_difficulty.Colored(difficulty.IsVeryHard ? Color.Hex("F85B2E") : Color.Hex("F6C235"));
        m_difficulty.Object.ActiveSelf = m_difficulty.Value != "";
    }

    void ShowLoot()
    {
        var items = Node is CampaignDungeonNode { Template.FeaturedItems: { } featured } && !Node.IsFarmNode ? featured : [];
        m_lootTitle.Value = (Node.IsFarmNode ? Loca.DungeonLootFarmTitle : Node.IsConquestNode ? Loca.DungeonLootFeaturedResourceTitle : items.Count > 0 ? Loca.DungeonLootFeaturedTitle : Loca.DungeonLootNoFeaturedTitle).ToUpperLoca();
        if (Node.IsFarmNode) m_loot.Show([Node.FarmDungeonParameters.ResourceType], (cell, type) => cell.InitializeWithResource(type));
        else if (Node.IsConquestNode) m_loot.Show([ResourceType.EpicMark], (cell, type) => cell.InitializeWithResource(type));
        else m_loot.Show(items, (cell, item) =>
        {
            cell.InitializeWithItem(item, clicked: OnFeaturedLootCellClicked);
            cell.Payload = item;
        });
        m_loot.Object.ActiveSelf = m_loot.Cells.Any();
    }

    /// <summary>What a farm pays changes with its bonus, while one looks at it.</summary>
    void RefreshFarmNodeClock()
    {
        m_previousClockRefreshTimestamp = Time.RealNow;
        var (percent, secondsLeft) = FarmBonus.Of(Node);
        m_subtitle.Object.ActiveSelf = percent > 0;
        if (percent > 0) m_subtitle.Value = $"{Loca.TournamentChipBonus($"+{percent}%")} - {MenuHelpers.TimeLeft(secondsLeft)}".ToUpperLoca();
        foreach (var cell in m_loot.Cells) cell.Text.Value = StringHelpers.MinimizeBigValue(Node.FarmDungeonParameters.GetResourcePoolSize(Dc, NodePower, App.Binder.Time.ServerSynchronizedTime));
    }

    void ShowEnemies()
    {
        var (families, pool) = (new List<CharacterFamily>(), new List<KeyValuePair<CharacterFamily, int>>());
        for (var floor = 1; floor <= Node.GetFloorCount(); floor++) Node.GetEnemyFamilyPool(floor, pool);
        foreach (var (family, _) in pool)
            if (!families.Contains(family)) families.Add(family);
        m_enemies.Show(families, (cell, family) =>
        {
            var look = ConfigUi.CHARACTER_FAMILY_VISUAL_CONFIGS[family];
            (cell.Icon!.Sprite, cell.Text!.Value) = (Sprites.Find(look.Sprite), look.NameLoca);
            cell.Text.Sized(34, width: 215);
        });
    }

    void OnFeaturedLootInfoClicked()
    {
        var (title, text) = Node.IsFarmNode ? (Loca.DungeonLootFarmTitle, Loca.DungeonLootFarmDescription)
            : Node.IsConquestNode && !Node.IsAnyFeaturedItemExclusive() ? (Loca.DungeonLootFeaturedResourceTitle, Loca.DungeonLootFeaturedResourceDescription)
            : (Loca.DungeonLootFeaturedTitle, Loca.DungeonLootFeaturedDescription);
        InfoTooltip.Open(m_lootTitle.Rect, title, text);
    }

    void OnFeaturedLootCellClicked(RewardCell cell) => ItemPopupContent.Open(new()
    {
        Mode = ItemPopupContent.Mode.Inspect, ItemId = (string)cell.Payload!, ItemInventory = Hero.ItemInventory,
        OverridePower = Node is CampaignDungeonNode node ? node.Template.Act.PowerRange.Max : 0,
    });
}
