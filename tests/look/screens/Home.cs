using View;
using Binder = View.Binder;

namespace Look;

/// <summary>The real game, from its first picture on. The data folder decides whose it is.</summary>
[Hall("Interface")]
static class Home
{
    /// <summary>"./look game" is in the first fight, "./look game prize" has won its first floor, "./look game won" the dungeon,
    /// "./look game leave" asks before it ends, "./look game taught" and "taught-fight" show a newcomer the way.</summary>
    [Exhibit("game")]
    static float Show()
    {
        TutorialSystem.IsWanted = Gallery.Word is "taught" or "taught-fight";
        TitleScene.Build();
        TitleScene.Arrival.Wait();
        Splash.Show().Begin();
        if (Gallery.Word == "start") return 0.4f;

        Wait(() => !Splash.Instance.IsVisible);
        if (Gallery.Word == null) return 6;
        if (Gallery.Word is "taught" or "taught-fight") return Teach(isFighting: Gallery.Word == "taught-fight");

        if (Gallery.Word is "won" or "prize")
        {
            GameLogic.Binder.GameLogicContext.Object.Get<HeadlessPlayer>()!.Enabled = true;
            if (Gallery.Word == "prize") Wait(() => GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.END_CEREMONY, ActiveRoom.EndCondition: RoomEndCondition.Victory });
            else Wait(IsHome);
            return 1.5f;
        }

        DungeonHud.OnForfeitButtonClicked();
        return 0.6f;
    }

    static float Teach(bool isFighting)
    {
        Wait(() => Binder.MenuSystem.GetTopmostActiveMenuContentType() == MenuContentType.HeroNamingPopupContent && !Binder.MenuSystem.InTransition);
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRenamePlayer { NewName = "Torvald" });
        Binder.MenuSystem.ReturnToPreviousMenu();
        Wait(() => Binder.MenuSystem.GetTopmostActiveMenuType() == MenuType.SpeechBubble);
        if (!isFighting) return 0.5f;

        Wait(() => !Binder.MenuSystem.InTransition);
        Binder.MenuSystem.ReturnToPreviousMenu();
        Wait(() => Binder.TutorialSystem.Target is SkillHudButton);
        return 0.5f;
    }

    /// <summary>Calls each boss, and does not wait for what is celebrated on the way.</summary>
    static bool IsHome()
    {
        var (menus, run) = (Binder.MenuSystem, GameLogic.Binder.GameState.ActiveDungeon);
        if (!menus.InTransition && menus.GetTopmostActiveMenuType() == MenuType.CeremonyMenu) menus.ReturnToPreviousMenu();
        else if (run is { CurrentGameplayState: GameplayState.ACTION } && run.CanChallengeBoss() && !FirstLesson.IsIn(run)) GameLogic.Binder.EncounterSystem.ChallengeBoss();
        return run == null && Binder.NavHud.IsUndisturbed;
    }

    static void Wait(Func<bool> isDone)
    {
        for (; !isDone(); Thread.Sleep(1)) Window.StepUnseen(1f / 60);
    }
}
