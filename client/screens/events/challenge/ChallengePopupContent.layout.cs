/*
 * Builds the popup's widgets and keeps them in the fields that OnPreShow and Refresh fill, so the
 * layout has to be built before either runs. Both combat buttons call CombatChallenge, which
 * decides by itself whether to charge.
 */
namespace View;

partial class ChallengePopupContent
{
    public PrettyButton FriendlyButton, CombatButtonFree, CombatButtonPaid;
    PrettyButton m_info;
    Text m_matchesRemaining;
    DuelPanel m_players;
    DuelStage m_stage;

    /// <summary>
    /// The paid button starts with an empty price, and the message as a blank label; Refresh writes
    /// both, since they depend on the player's state.
    /// </summary>
    [Template("Assets/Menu/ChallengePopupContent")]
    static SceneObject Layout() => Ui.Screen<ChallengePopupContent>(screen =>
    [
        Ui.Popup(Loca.ChallengeDuelContentTitle, screen.Close,
            Ui.Story(Loca.ChallengeDuelContentSubtitle).Wrapped().Aligned(Align.Left),
            screen.m_players = DuelPanel.Make(),
            Ui.Stack((screen.m_stage = DuelStage.Make(1100)).At(Align.Center, 0, 110), (screen.m_info = Ui.IconButton("icon_mini_info", screen.OnShowInfo, size: 110)).At(Align.UpperRight, 0, 10)).Size(936, 640),
            Ui.Row(24,
                (screen.FriendlyButton = Ui.Button(Loca.ChallengeDuelContentFriendly, screen.FriendlyChallenge)).Size(456, 160),
                (screen.CombatButtonFree = Ui.Button(Loca.ChallengeDuelContentCombat, screen.CombatChallenge, Tone.Gold)).Size(456, 160),
                (screen.CombatButtonPaid = Ui.PriceButton(Loca.ChallengeDuelContentCombat, "", "icon_resource_gem_green", screen.CombatChallenge)).Size(456, 160)),
            screen.m_matchesRemaining = Ui.Label().Golden()),
    ]);
}
