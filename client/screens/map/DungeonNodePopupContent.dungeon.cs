/*
 * Fills the dungeon tab from the node, its mode and, in the campaign, its template.
 * ReconstructTabDungeon calls one method for each section. ShowBonus is also called from OnFrame,
 * so it must work on what ShowLoot has already laid out. The click handlers at the end explain the
 * loot or open an item.
 */
namespace View;

/// <summary>The first tab: what one does there, how hard it is, what can be found and who lives there.</summary>
partial class DungeonNodePopupContent
{
    int NodePower => Node.GetPower(Player);

    void ReconstructTabDungeon()
    {
        (m_descriptionTitle.Value, m_description.Value) = Look.Describe(Node);
        m_descriptionTitle.Value = m_descriptionTitle.Value.ToUpperLoca();
        ShowRequirements();
        ShowDifficulty();
        ShowChipBonus();
        ShowLoot();
        // Has to follow ShowLoot, because it writes amounts into the cells made there.
        ShowBonus();
        ShowFeaturedEnemy();
        ShowEnemies();
    }

    void ShowDifficulty()
    {
        var difficulty = PlaceDifficulty.Of(Node);
        m_power.Colored(difficulty.Color).Value = $"{difficulty.Recommended}";
        m_difficulty.Value = difficulty.Name.ToUpperLoca();
        m_difficulty.Colored(difficulty.IsVeryHard ? Color.Hex("F85B2E") : Color.Hex("F6C235"));
        m_difficulty.Object.ActiveSelf = m_difficulty.Value != "";
        // Without a template the comparison with null is false, so the stars are hidden and the
        // template is there when they are filled.
        m_starsToEarn.Object.ActiveSelf = StaticConfiguration.STARS_ENABLED && Template?.GetAvailableStarCount() > 0;
        // The stars drawn are as many as the difficulty of the act, not those still to be had.
        if (m_starsToEarn.Object.ActiveSelf) m_stars.Refresh(Template!.Act.ActId.Difficulty);
    }

    void ShowLoot()
    {
        // A prize told by the mode goes before the featured items: it fills a single cell with its
        // resource, and the items are then not shown.
        var (prize, items) = (Look.DescribeLoot(Node), Template?.FeaturedItems ?? []);
        m_lootTitle.Value = (prize?.Title ?? (items.Count > 0 ? Loca.DungeonLootFeaturedTitle : Loca.DungeonLootNoFeaturedTitle)).ToUpperLoca();
        if (prize is { Type: var resource }) m_loot.Show([resource], (cell, type) => cell.InitializeWithResource(type));
        else m_loot.Show(items, (cell, item) =>
        {
            cell.InitializeWithItem(item, clicked: OnFeaturedLootCellClicked);
            cell.Payload = item;
        });
        m_loot.Object.ActiveSelf = m_loot.Cells.Any();
    }

    /// <summary>It changes while one looks at it, and with it what the place holds.</summary>
    void ShowBonus()
    {
        // Noted even if there is no bonus, or OnFrame would come here every frame.
        m_previousClockRefreshTimestamp = Time.RealNow;
        var bonus = Look.GetBonus(Node);
        m_subtitle.Object.ActiveSelf = bonus?.Percent > 0;
        // Without a bonus the cells keep their text. With one of 0 percent the subtitle is hidden,
        // but the amounts are still written.
        if (bonus is not var (percent, secondsLeft)) return;

        m_subtitle.Value = $"{Loca.TournamentChipBonus($"+{percent}%")} - {MenuHelpers.TimeLeft(secondsLeft)}".ToUpperLoca();
        foreach (var cell in m_loot.Cells)
            cell.Text.Value = StringHelpers.MinimizeBigValue(Node.FarmDungeonParameters.GetResourcePoolSize(Dc, NodePower, App.Binder.Time.ServerSynchronizedTime));
    }

    void ShowEnemies()
    {
        var (families, pool) = (new List<CharacterFamily>(), new List<KeyValuePair<CharacterFamily, int>>());
        // Floors count from 1, and the last one is included.
        for (var floor = 1; floor <= Node.GetFloorCount(); floor++) Node.GetEnemyFamilyPool(floor, pool);
        // A family that comes up several times is shown once, in the order of its first
        // appearance.
        foreach (var (family, _) in pool)
            if (!families.Contains(family)) families.Add(family);
        // Two or four families stand in twos, others in threes: four make 2 + 2 instead of 3 + 1,
        // five make 3 + 2.
        m_enemies.Object.Get<GridLayout>()!.LineLength = families.Count is 2 or 4 ? 2 : 3;
        m_enemies.Show(families, (cell, family) =>
        {
            var look = ConfigUi.CHARACTER_FAMILY_VISUAL_CONFIGS[family];
            (cell.Icon!.Sprite, cell.Text!.Value) = (Sprites.Find(look.Sprite), look.NameLoca);
            cell.Text.Sized(34, width: 215);
        });
    }

    void OnFeaturedLootInfoClicked()
    {
        // If the mode describes no loot of its own, the general words for featured loot are used.
        var (_, title, text) = Look.DescribeLoot(Node) ?? (default, Loca.DungeonLootFeaturedTitle, Loca.DungeonLootFeaturedDescription);
        InfoTooltip.Open(m_lootTitle.Rect, title, text);
    }

    /// <summary>
    /// Relies on the payload that ShowLoot puts into item cells; resource cells get neither payload
    /// nor this handler. Outside of the campaign the power passed is 0.
    /// </summary>
    void OnFeaturedLootCellClicked(RewardCell cell) => ItemPopupContent.Open(new()
    {
        Mode = ItemPopupContent.Mode.Inspect, ItemId = (string)cell.Payload!, ItemInventory = Hero.ItemInventory,
        OverridePower = Template?.Act.PowerRange.Max ?? 0,
    });
}
