/// <summary>The game as it starts on the desktop, with a save of its own.</summary>
static class RealGame
{
    /// <summary>Three bombs at once strike down whom each alone only wounds.</summary>
    const int Sturdiness = 10;

    /// <summary>What a boss keeps of his health from one moment to the next: some eat faster than a beginner can strike.</summary>
    const double Weariness = 0.8;

    /// <summary>A newcomer's first start, before a small window.</summary>
    public static void Begin()
    {
        Forget();
        Screen.Resize(540, 960);
        Start();
    }

    public static void End()
    {
        Game.Stop();
        Input.Reset();
        Forget();
    }

    public static void Start()
    {
        TitleScene.Build();
        Splash.Show().Begin();
        WaitFor(() => !Splash.Instance.IsVisible);
    }

    public static void Restart()
    {
        Host.TellQuit();
        Game.Stop();
        Start();
    }

    public static void Forget()
    {
        PlayerLoader.Wipe(0);
        PlayerLoader.Wipe(PlayerLoader.OnlineSlot);
    }

    public static void WaitFor(Func<bool> isThere)
    {
        for (var frame = 0; !isThere(); frame++)
        {
            Assert.True(frame < 60_000, $"That never happens. There is: {string.Join(" | ", Person.Reads())}");
            // The game reads its tables aside.
            if (Splash.Instance is { IsVisible: true }) Thread.Sleep(1);
            Host.Step(1 / 30f);
        }
    }

    /// <summary>Plays as a plain player does: he casts, calls each boss, opens what he wins and reads what he is told. Luck never runs out.</summary>
    public static void Fight(Func<bool> until)
    {
        for (var moment = 0; !until(); moment++)
        {
            Assert.True(moment < 3000, $"He comes to no end. There is: {string.Join(" | ", Person.Reads())}");
            if (GameLogic.Binder.GameLogicContext.Object.Get<HeadlessPlayer>() is { } fighter) fighter.Enabled = true;
            if (GameLogic.Binder.GameState.ActiveDungeon?.PlayerCharacter is { IsDead: false } hero) hero.CurrentHp = Sturdiness * hero.GetMaxHp();
            foreach (var boss in GameLogic.Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveCharacters.Where(static other => other.IsChampion) ?? []) boss.CurrentHp *= Weariness;
            if (View.Binder.MenuSystem.GetTopmostActiveMenu() != null) GoOn();
            else if ((Person.Find("CONTINUE") ?? Person.Find("BACK OFF")) is { } again)
            {
                HeadlessPlayer.PutOnTheBest(GameLogic.Binder.GameState.Player.Characters.ActiveCharacter);
                HeadlessPlayer.Empower(GameLogic.Binder.GameState.Player);
                Person.Click(again);
            }
            else if (GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.ACTION } run && run.CanChallengeBoss()) GameLogic.Binder.EncounterSystem.ChallengeBoss();
            Person.Wait(0.3f);
        }
    }

    static void GoOn()
    {
        if (View.Binder.MenuSystem.InTransition) return;
        if ((Person.Find("CONTINUE") ?? Person.Find("Continue") ?? Person.Find("OK")) is { } next) Person.Click(next);
        else Touch(new(270, 300));
    }

    public static void Touch(Vector2 place)
    {
        Input.MovePointer(place);
        Input.PressPointer();
        Host.Step();
        Input.ReleasePointer();
        Host.Step();
    }
}
