namespace View;

/// <summary>Shows how a duel ended: both heroes, the winner in the light, and the way to the next one.</summary>
public abstract class DuelEndCeremony : CeremonyContent
{
    DuelPanel m_players;
    DuelStage m_stage;
    LinearLayout m_victory, m_defeat;
    StackLayout m_light;

    protected sealed override string Script => nameof(DuelEndCeremony);

    protected override void OnPreShow(object? parameter)
    {
        var dungeon = (ActiveDungeon)parameter!;
        var hasWon = dungeon.ActiveDungeonSynced.WasVictory;
        m_stage.Show(dungeon.PlayerCharacter.CharacterInstance, dungeon.RivalHero.CharacterInstance, hasWon);
        (m_victory.Object.ActiveSelf, m_defeat.Object.ActiveSelf) = (hasWon, !hasWon);
        m_light.At(hasWon ? Align.Left : Align.Right, -280);
        ShowPlayers(m_players);
        ShowResult(hasWon);
    }

    protected abstract void ShowPlayers(DuelPanel players);
    protected abstract void ShowResult(bool hasWon);

    public override void Refresh() => m_stage.Enter();

    /// <summary>Who has lost may want to think: beside the buttons nothing closes it.</summary>
    public override bool OnBackgroundOverlayClicked()
    {
        Animator.Finish();
        return true;
    }

    /// <summary>The same rival, at once.</summary>
    protected static void FightAgain(DungeonNode node) => RunShow.StartRun(node);

    /// <param name="result">What stands below the heroes.</param>
    private protected Element[] Parts(params ReadOnlySpan<Element> result) =>
    [
        Ui.Backdrop(Scenery.Arena),
        Ui.Stack(
            m_victory = Ui.Plate(Ui.Title(Loca.UiStatusVictory.ToUpperLoca()).Golden().Sized(110)),
            m_defeat = Ui.Plate(Ui.Title(Loca.UiStatusDefeat.ToUpperLoca()).Sized(110), Tone.Red)).At(Align.Center, 0, 830).Named("Banner"),
        (m_players = DuelPanel.Make()).At(Align.Center, 0, 610).Named("Players"),
        Ui.Stack(
            m_light = Ui.Stack(Ui.Rays(Tone.Gold, 1100, 0.5f), Ui.Glow(Tone.Gold, 900, 0.7f)),
            (m_stage = DuelStage.Make(1400)).At(Align.Center, 0, 60)).Size(1242, 1000).At(Align.Center, 0, 60).Named("Heroes"),
        Ui.Column(40, result).Gather(Align.Center).At(Align.Center, 0, -660).Named("Result"),
    ];
}
