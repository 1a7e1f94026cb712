/*
 * Fills a popup that explains the stronghold from the current stronghold and the guild's
 * milestones. OnPreShow sets the parts that vary, while the fixed texts come from Layout, which
 * also fills the fields that OnPreShow uses.
 */
namespace View;

/// <summary>What the stronghold is about, what it can bring, and which towers defend it this week.</summary>
public sealed class StrongholdInfoPopupContent : MenuContent
{
    CellGrid<RewardCell> m_rewards;
    IconWithText m_weeklyDungeonModifier;
    Text m_description;

    public static void Open() => OpenPopup<StrongholdInfoPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        m_description.Object.ActiveSelf = !ServerSelection.OfflineSelected;
        // One modifier is shown, the first in the list; without a stronghold it is NONE.
        m_weeklyDungeonModifier.Show(Player.Strongholds.CurrentStronghold?.GlobalDungeonModifiers.FirstOrDefault() ?? DungeonModifierType.NONE, isNamedInFull: true);
        var milestones = GameLogic.Binder.GameState.ClientsideGuildState.GetStrongholdMilestones();
        // Rewards are summed over the milestones, so the grid shows what they bring together and
        // not which milestone brings what.
        m_rewards.Show(RewardBlueprintFixedResource.SumUp(milestones.Select(static milestone => milestone.RewardBlueprint)), static (cell, reward) =>
        {
            cell.InitializeWithPrize(reward);
            // The prize text is taken back from the cell after it is set, to drop the plus sign:
            // "+500" becomes "500".
            cell.Text.Value = cell.Text.Value.Replace("+", "");
        });
    }

    [Template("Assets/Menu/StrongholdInfoPopupContent")]
    static SceneObject Layout() => Ui.Screen<StrongholdInfoPopupContent>(screen =>
    [
        Ui.Popup(Loca.StrongholdTitle, screen.Close,
            screen.m_description = Ui.Label(Loca.StrongholdInfoDescription).Wrapped().Aligned(Align.Center),
            Ui.Well(Ui.Label(Loca.StrongholdInfoSubtitle).Golden(), screen.m_rewards = Ui.Cells(5, 160, Ui.Reward)).Wide(),
            Ui.Column(12,
                screen.m_weeklyDungeonModifier = Ui.Fact(null, "", ""),
                Ui.Fact("map_node_stronghold_fortified", StrongholdTexts.Defence, StrongholdTexts.DefenceDescription),
                Ui.Fact(ConfigUi.GetResourceTypeVisualConfig(ResourceType.TowerCore).Icon.SpriteId, Loca.StrongholdInfoTowerAbilitiesTitle, StrongholdTexts.TowerAbilities)).Wide()),
    ]);
}
