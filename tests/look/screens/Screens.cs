using Binder = View.Binder;

namespace Look;

/// <summary>
/// Marks a static function that gives a screen what it is opened with: its parameter, or null. It may change the new player
/// as well, and finds him in the game's state.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
sealed class SampleAttribute(MenuContentType screen) : MarkAttribute
{
    public MenuContentType Screen => screen;
}

/// <summary>Opens a screen as the game does: for a new player, in the menu that it belongs to, above others.</summary>
static class Screens
{
    public static float Show(MenuContentType screen)
    {
        var anchor = Begin();
        var sample = Marked.With<SampleAttribute>().FirstOrDefault(sample => sample.Mark.Screen == screen).Function?.Invoke(null, null);
        if (Gallery.Options.ContainsKey("online")) PeopleSamples.GoOnline();
        if (Array.IndexOf(NavHud.Kinds, screen) is >= 0 and var place)
        {
            GameLogic.Binder.GameState.Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
            Binder.NavHud.Show(place, sample);
            return 1.2f;
        }
        if ($"{screen}".EndsWith("MapContent"))
        {
            Binder.NavHud.Show(NavHud.TAB_IDX_MAP, screen);
            return 1.2f;
        }
        var (menu, parameter) = $"{screen}" switch
        {
            var name when name.Contains("Tooltip") || name.Contains("ToolTip") => (MenuType.TooltipMenu, new TooltipMenu.InputParameters { CenterOnTm = anchor, MenuContentParams = sample }),
            var name when name.Contains("Ceremony") => (MenuType.CeremonyMenu, new CeremonyMenu.InputParameters { CeremonyPayload = sample }),
            var name when name.EndsWith("MenuContent") => (MenuType.InstantPopupMenu, sample),
            _ => (MenuType.CustomPopupMenu, sample),
        };
        Binder.MenuSystem.TransitionToMenu(menu, screen, parameter);
        return 1.2f;
    }

    /// <summary>A new player, or with --rich one who has everything, and all services, with something behind to point at.</summary>
    public static RectTransform Begin()
    {
        Network.ServerSelection.SelectedServer = ConfigNetwork.OfflineServerEntry;
        Game.Start();
        ViewContext.Start();
        // Whoever skips the lessons is dressed anew, so that comes before all that he is given to look at.
        if (Gallery.Options.ContainsKey("online")) GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        if (Gallery.Options.ContainsKey("rich")) HaveEverything();
        // Nothing may come over what is looked at.
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.JoinTournamentTimestamp, long.MaxValue / 2);
        Image? anchor = null;
        Ui.Show(() => [Ui.Backdrop(), anchor = Ui.Icon("icon_mini_skully", 160).At(Align.Center, 0, 200)]);
        return anchor!.Rect;
    }

    static void HaveEverything()
    {
        var player = GameLogic.Binder.GameState.Player;
        player.Rank = 9999;
        HeroSamples.Dressed();
        MapSamples.WinAll();
    }
}
