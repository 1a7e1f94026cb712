namespace View;

/// <summary>Stands on a board above the ranks that win the same, and shows what that is.</summary>
public sealed class LeaderboardTierCell : Component
{
    const float RewardSize = 124;

    Image m_ribbon;
    Text m_title;
    CellGrid<RewardCell> m_rewards;

    /// <param name="chest">The chest that this event pays with; without one it is the chest that the tier names.</param>
    public void Initialize(IReadOnlyList<LeaderboardTier> tiers, int tier, ChestType chest = ChestType.NONE)
    {
        var ranks = tiers.RankRange(tier);
        m_ribbon.Sprite = Skins.Sign(tier == 0 ? Tone.Legendary : Tone.Epic);
        m_title.Value = (ranks.Min == ranks.Max ? Loca.TournamentTierRank(ranks.Min) : Loca.TournamentTierRankRange(ranks.Min, ranks.Max)).ToUpperLoca();
        m_rewards.Show(tiers[tier].Rewards.Select(reward => reward is RewardBlueprintChest && chest != ChestType.NONE ? new RewardBlueprintChest { ChestType = chest } : reward), static (cell, reward) =>
        {
            cell.InitializeWithPrize(reward);
            cell.Text.Value = cell.Text.Value.Replace("+", "");
            if (reward is RewardBlueprintChest { ChestType: var type }) cell.SetClickCallback(_ => ChestInfoPopupContent.Open(type));
        });
    }

    internal static LeaderboardTierCell Make() => Ui.Part<LeaderboardTierCell>(cell =>
    [
        Ui.Column(10,
            Ui.Plate(cell.m_title = Ui.Label().Heavy()).Padding(48, 6).With(plate => cell.m_ribbon = plate.Object.Get<Image>()!),
            cell.m_rewards = Ui.Cells(6, RewardSize, Ui.Reward)).Padding(0, 18).Wide(),
    ]).Wide();
}
