/*
 * Closes a challenge duel with the opponent, a prize if there is one, and a rematch for a player
 * who has lost. ShowResult chooses the buttons and their words. A free rematch starts the fight at
 * once, while a paid one goes through TryPay first and then takes the same way. The continue
 * button celebrates an unclaimed prize or else does what the base ceremony does.
 */
namespace View;

/// <summary>How a challenge ended. A duel for a prize gives it here, and whoever has lost can fight again.</summary>
public sealed class ChallengeEndCeremony : DuelEndCeremony
{
    PrettyButton m_rematchFree, m_rematchPaid, m_continue;

    static PlayerChallenge Challenge => Player.PlayerChallenge;
    static bool IsFriendly => Challenge.DuelType == PlayerChallenge.ChallengeType.Friendly;
    static Reward? Prize => Player.Rewards.GetFirstUnclaimedReward(RewardSourceType.ChallengeCombat);

    public static Routine? Open(ActiveDungeon run) => OpenCeremony<ChallengeEndCeremony>(run);

    protected override void ShowPlayers(DuelPanel players) => players.Initialize(Challenge.CurrentOpponent);

    protected override void ShowResult(bool hasWon)
    {
        // Never more than one rematch button is visible: the free one after a lost friendly or
        // otherwise free duel, the paid one after any other loss, and none after a win.
        var isFree = IsFriendly || ChallengePopupContent.IsFree;
        m_rematchFree.Object.ActiveSelf = !hasWon && isFree;
        m_rematchPaid.Object.ActiveSelf = !hasWon && !isFree;
        // When the day's fights are used up, the paid button stays visible but cannot be pressed.
        m_rematchPaid.Interactable = !ChallengePopupContent.IsOverForToday;
        m_rematchPaid.ShowPrice(ResourceType.Gem, ChallengePopupContent.Price);
        m_continue.Word = Prize == null ? Loca.UiPromptContinue : Loca.UiPromptClaim;
    }

    protected override void OnContinueClicked()
    {
        // The prize is looked up again at the click, not remembered from ShowResult.
        if (Prize is { } prize) AnnouncementSystem.Celebrate(new(prize), closeTop: true);
        else base.OnContinueClicked();
    }

    void OnRematchClicked() => FightAgain(Challenge.Node);

    void OnRematchPaidButtonClicked()
    {
        // If the payment does not go through, no fight starts and the ceremony stays open.
        if (ChallengePopupContent.TryPay()) OnRematchClicked();
    }

    [Template("Assets/Menu/ChallengeEndCeremony")]
    static SceneObject Layout() => Ui.Screen<ChallengeEndCeremony>(screen => screen.Parts(
        Ui.Row(24,
            (screen.m_rematchFree = Ui.Button(Loca.UiPromptRematch, screen.OnRematchClicked, Tone.Green)).Size(440, 170),
            (screen.m_rematchPaid = Ui.PriceButton(Loca.UiPromptRematch, "", "icon_resource_gem_green", screen.OnRematchPaidButtonClicked)).Size(440, 170),
            (screen.m_continue = Ui.Button(Loca.UiPromptContinue, screen.OnContinueClicked, Tone.Gold).OnEnter()).Size(480, 170))));
}
