using Binder = View.Binder;

namespace Look;

/// <summary>The real game, from its first picture on. The data folder decides whose it is.</summary>
[Hall("Interface")]
static class Home
{
    /// <summary>"./look game" is in the first fight, "./look game prize" has won its first floor, "./look game won" the dungeon,
    /// "./look game leave" asks before it ends, "./look game taught" greets a newcomer, "taught-fight" shows him his first skill, and
    /// "./look game taught --lesson T060E" whatever lesson has that name in the end.</summary>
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
        if (Gallery.Word is "taught" or "taught-fight") return Teach(Gallery.Option("lesson", Gallery.Word == "taught" ? "T002A" : "T002D"));

        if (Gallery.Word is "won" or "prize")
        {
            GameLogic.Binder.GameLogicContext.Object.Get<HeadlessPlayer>()!.Enabled = true;
            Wait(() => Gallery.Word == "prize" && GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.END_CEREMONY, ActiveRoom.EndCondition: RoomEndCondition.Victory } || IsHome());
            return 1.5f;
        }

        DungeonHud.OnForfeitButtonClicked();
        return 0.6f;
    }

    static float Teach(string lesson)
    {
        Wait(() => Binder.MenuSystem.GetTopmostActiveMenuContentType() == MenuContentType.HeroNamingPopupContent && !Binder.MenuSystem.InTransition);
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRenamePlayer { NewName = "Torvald" });
        Binder.MenuSystem.ReturnToPreviousMenu();
        Wait(() => Learns(lesson));
        return 0.5f;
    }

    /// <summary>Does what the hand shows, and reads nothing, until the lesson is there.</summary>
    static bool Learns(string lesson)
    {
        var (menus, teacher) = (Binder.MenuSystem, Binder.TutorialSystem);
        var isSpeaking = menus.GetTopmostActiveMenuType() == MenuType.SpeechBubble;
        if (teacher.ActiveFtueTutorialId == lesson && (isSpeaking || teacher.Target != null)) return true;
        if (menus.InTransition) return false;

        GameLogic.Binder.GameLogicContext.Object.Get<HeadlessPlayer>()!.Enabled = GameLogic.Binder.GameState.Player.Tutorials.HasCompletedTutorial("T003B");
        if (teacher.Target != null) Press((RectTransform)teacher.Target.Transform);
        else if (isSpeaking) menus.ReturnToPreviousMenu();
        else IsHome();
        return false;
    }

    static void Press(RectTransform target)
    {
        Input.MovePointer(Canvas.Of(target)!.ToScreen(target.Middle));
        Input.PressPointer();
        Window.StepUnseen(1f / 60);
        Input.ReleasePointer();
    }

    /// <summary>Calls each boss, and does not wait for what is celebrated on the way.</summary>
    static bool IsHome()
    {
        var (menus, run) = (Binder.MenuSystem, GameLogic.Binder.GameState.ActiveDungeon);
        if (!menus.InTransition && menus.GetTopmostActiveMenuType() == MenuType.CeremonyMenu) menus.ReturnToPreviousMenu();
        else if (run is { CurrentGameplayState: GameplayState.ACTION } && run.CanChallengeBoss()) GameLogic.Binder.EncounterSystem.ChallengeBoss();
        return run == null && Binder.NavHud.IsUndisturbed;
    }

    static void Wait(Func<bool> isDone)
    {
        for (; !isDone(); Thread.Sleep(1)) Window.StepUnseen(1f / 60);
    }
}
