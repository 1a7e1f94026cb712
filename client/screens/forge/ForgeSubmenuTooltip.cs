/*
 * Offers the smith's services in a small tooltip and says why one is closed. OnPreShow works out
 * afresh at each opening which buttons can be pressed and which captions explain a closed one.
 * Refine and Reforge lead to the item popup with the function already set, the stones to a popup
 * of their own.
 */
namespace View;

/// <summary>The ways to the smith: what he can make of the hero's things, and of his stones.</summary>
public sealed class ForgeSubmenuTooltip : MenuContent
{
    Text m_condition, m_stoneCondition;

    public PrettyButton RefineButton { get; private set; }
    public PrettyButton ReforgeButton { get; private set; }
    public PrettyButton PowerStonesButton { get; private set; }

    public static void Open(RectTransform beside) => OpenTooltip<ForgeSubmenuTooltip>(beside, dims: true);

    /// <summary>Who has not been in the Conquest has no marks to refine with; who has never seen a stone cannot craft one.</summary>
    protected override void OnPreShow(object? parameter)
    {
        // The caption below appears exactly when this button is closed.
        RefineButton.Interactable = Player.Conquests.Unlocked;
        m_condition.Object.ActiveSelf = !RefineButton.Interactable;
        // Counts on an entry for the Conquest among the event looks; without one, the next line
        // would fail, even for players who have unlocked it and see no caption.
        var conquest = Array.Find(EventLook.All, static mode => mode.Mode == Player.Conquests)!;
        m_condition.Value = Loca.UiStatusLabelled(conquest.Title, conquest.Explain());
        // Switched off by configuration, the stones' button vanishes altogether; switched on, it
        // stays in sight and is merely closed until the hero has met a stone.
        PowerStonesButton.Object.ActiveSelf = App.Binder.DynamicConfig.KillSwitches.PowerStonesEnabled;
        PowerStonesButton.Interactable = Player.GetHeroStats().EncounteredPowerStones.Count > 0;
        // Needs both: a button in sight and closed. With no stone met the caption shows, with one
        // it goes, and with the switch off there is nothing to explain.
        m_stoneCondition.Object.ActiveSelf = PowerStonesButton.Object.ActiveSelf && !PowerStonesButton.Interactable;
        m_stoneCondition.Value = WhereStonesAre();
    }

    static string WhereStonesAre()
    {
        // Until the campaign node that unlocks stones is completed, the text tells how to get
        // there; afterwards it tells where stones come from.
        var place = App.Binder.DynamicConfig.Tutorials.PowerStoneUnlockUdi;
        return Player.CampaignV2.HasCompletedNode(place) ? Loca.PowerStonesSource : EventLook.DescribeUnlocking(place);
    }

    /// <summary>
    /// Shows the active character's things, with the wanted function chosen beforehand.
    /// </summary>
    static void GoToTheSmith(ForgeFunction function) => ItemPopupContent.Open(new() { ForgeFunction = function, ItemInventory = Player.Characters.ActiveCharacter.ItemInventory });

    [Template("Assets/Menu/ForgeSubmenuTooltip")]
    static SceneObject Layout() => Ui.Tooltip<ForgeSubmenuTooltip>(screen =>
    [
        Ui.Label(Loca.BlacksmithTitle.ToUpperLoca()),
        screen.RefineButton = Ui.Button(Loca.UiPromptRefine, () => GoToTheSmith(ForgeFunction.Refine)).Wide(),
        screen.m_condition = Ui.Caption().Wrapped(480).Aligned(Align.Center),
        screen.ReforgeButton = Ui.Button(Loca.UiPromptReforge, () => GoToTheSmith(ForgeFunction.Reforge)).Wide(),
        screen.PowerStonesButton = Ui.Button(Loca.PowerStones, PowerStoneCreationPopupContent.Open).Wide(),
        screen.m_stoneCondition = Ui.Caption().Wrapped(480).Aligned(Align.Center),
    ]);
}
