namespace View;

/// <summary>How far the floor is, and the button that calls its boss.</summary>
public sealed partial class FloorProgressionRibbon : Component
{
    static ActiveDungeon? Dungeon => GameLogic.Binder.GameState.ActiveDungeon;

    public void ResetAndShow(bool animate) { }

    protected override void OnFrame()
    {
        if (Dungeon is not { ActiveRoom: not null } dungeon) return;

        var progress = (float)dungeon.GetDungeonProgressionNormalized();
        if (!ProgressBar.IsAnimating && ProgressBar.Value != progress) ProgressBar.AnimateTo(progress);
        ChallengeButton.Object.ActiveSelf = dungeon.CurrentGameplayState is GameplayState.WAITING or GameplayState.ACTION && dungeon.CanChallengeBoss();
    }

    void OnChallengeButtonClicked() => GameLogic.Binder.EncounterSystem.ChallengeBoss();
}
