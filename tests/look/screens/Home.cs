using View;
using Binder = View.Binder;

namespace Look;

/// <summary>The real game, from its first picture on. The data folder decides whose it is.</summary>
[Hall("Interface")]
static class Home
{
    /// <summary>"./look game run" is in the first fight, "./look game won" behind it, "./look game richer" at home again.
    /// "./look game taught" and "taught-fight" show a newcomer the way.</summary>
    [Exhibit("game")]
    static float Show()
    {
        TutorialSystem.IsWanted = Gallery.Word is "taught" or "taught-fight";
        TitleScene.Build();
        TitleScene.Arrival.Wait();
        Splash.Show().Begin();
        if (Gallery.Word == "start") return 0.4f;

        Wait(() => !Splash.Instance.IsVisible);
        if (Gallery.Word == null) return 1;
        if (Gallery.Word is "taught" or "taught-fight") return Teach(isFighting: Gallery.Word == "taught-fight");

        Input.Press(Keys.Enter);
        Wait(() => GameLogic.Binder.GameState.ActiveDungeon?.CurrentGameplayState == GameplayState.ACTION);
        if (Gallery.Word == "run") return 6;

        if (Gallery.Word is "won" or "richer")
        {
            GameLogic.Binder.GameLogicContext.Object.Get<RunDirector>()!.IsPlayed = false;
            Wait(() => GameLogic.Binder.GameState.ActiveDungeon == null && !Binder.ScreenTransitionEffect.Opaque);
            if (Gallery.Word == "richer") Input.Press(Keys.Enter);
            return 1.5f;
        }

        Binder.HomeScreen.AskToLeaveRun();
        Wait(() => !Binder.MenuSystem.InTransition);
        if (Gallery.Word == "leave") return 0.3f;

        Input.Press(Keys.Enter);
        Wait(() => GameLogic.Binder.GameState.ActiveDungeon == null);
        return 1.5f;
    }

    static float Teach(bool isFighting)
    {
        Wait(() => Binder.MenuSystem.GetTopmostActiveMenuContentType() == MenuContentType.HeroNamingPopupContent && !Binder.MenuSystem.InTransition);
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRenamePlayer { NewName = "Torvald" });
        Binder.MenuSystem.ReturnToPreviousMenu();
        Wait(() => Binder.TutorialSystem.Target != null);
        if (!isFighting) return 0.5f;

        Input.Press(Keys.Enter);
        Wait(() => Binder.MenuSystem.GetTopmostActiveMenuType() == MenuType.SpeechBubble && !Binder.MenuSystem.InTransition);
        Binder.MenuSystem.ReturnToPreviousMenu();
        Wait(() => Binder.TutorialSystem.Target is SkillHudButton);
        return 0.5f;
    }

    static void Wait(Func<bool> isDone)
    {
        for (; !isDone(); Thread.Sleep(1)) Window.StepUnseen(1f / 60);
    }
}
