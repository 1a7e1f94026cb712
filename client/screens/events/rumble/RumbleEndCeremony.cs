/*
 * Closes a duel with the fame it has changed and, after a loss, offers the same rival again for
 * gems. The overrides fill the screen from the previous opponent and fame gain kept in the current
 * rumble. The rematch button pays through a command, and the next fight starts when that command
 * has been accepted.
 */
namespace View;

/// <summary>What a duel of the arena has brought. Whoever has lost can have his revenge.</summary>
public sealed class RumbleEndCeremony : DuelEndCeremony
{
    PrettyButton m_rematchButton;
    Text m_fame;

    static RumbleInstance? Rumble => Player.Rumbles.CurrentRumble;

    /// <summary>A rematch takes what another rival costs.</summary>
    static long RematchPrice => App.Binder.DynamicConfig.Balance.RerollPrice;

    public static Routine? Open(ActiveDungeon run) => OpenCeremony<RumbleEndCeremony>(run);

    protected override void ShowPlayers(DuelPanel players)
    {
        if (Rumble is { } rumble) players.Initialize(rumble, rumble.PreviousOpponent);
    }

    protected override void ShowResult(bool hasWon)
    {
        // The sign is written out: 12 gives "+12", -7 gives "-7", and 0 gives "+0", as does a
        // missing rumble.
        m_fame.Value = (Rumble?.PreviousFameGain ?? 0).ToString("+0;-0");
        // A loss alone is not enough: without a previous opponent there is nobody to fight again.
        m_rematchButton.Object.ActiveSelf = !hasWon && Rumble?.PreviousOpponent != null;
        m_rematchButton.ShowPrice(ResourceType.Gem, RematchPrice);
    }

    public override void Refresh()
    {
        base.Refresh();
        m_rematchButton.ShowPrice(ResourceType.Gem, RematchPrice);
    }

    void OnRematchButtonClicked()
    {
        // The gems are checked before the command, so a player who has too few is led to the gems
        // menu and nothing is executed.
        if (!Player.Resources.HasEnoughResources(ResourceType.Gem, RematchPrice)) MenuHelpers.TryOpenOutOfGemsMenu(RematchPrice);
        else if (Rumble is { } rumble && Execute(new CmdRematchRumbleOpponent())) FightAgain(rumble.GetNode(1));
    }

    [Template("Assets/Menu/RumbleEndCeremony")]
    static SceneObject Layout() => Ui.Screen<RumbleEndCeremony>(screen => screen.Parts(
        Ui.Row(20, Ui.Icon("sprite_rumble_trophy", 130), Ui.Heading(Loca.RumbleFame), screen.m_fame = Ui.Title().Golden()).Gather(Align.Center),
        Ui.Row(24,
            (screen.m_rematchButton = Ui.PriceButton(Loca.UiPromptRematch, "", "icon_resource_gem_green", screen.OnRematchButtonClicked)).Size(440, 170),
            Ui.Button(Loca.UiPromptContinue, screen.OnContinueClicked, Tone.Gold).OnEnter().Size(480, 170))));
}
