namespace View;

/// <summary>The machine and the speed of the game.</summary>
static class DebugCheats
{
    [Cheat("Debug", "Restart")]
    static void Restart() => App.Binder.AppContext.HardReset();

    [Cheat("Debug", "Speed in percent", Choices = [10, 50, 100, 200, 500])]
    static void SetSpeed(int percent) => GameLogic.Binder.TimeSystem.SpeedCheat(Math.Clamp(percent, 1, 1000) / 100f);

    [Cheat("Debug", "Device quality")]
    static void SimulateQuality(DeviceQualityType quality) => Cheat.Tell(ConsoleCommands.SimulateQuality(quality));

    [Cheat("Debug", "Language", ChoicesFrom = nameof(Languages))]
    static void SetLanguage(string code)
    {
        if (!LocaSystem.GetTranslatedLanguages().Contains(code)) return;

        LocaSystem.Choose(code);
        App.Binder.AppContext.HardReset();
    }

    static IEnumerable<(string, string)> Languages() => LocaSystem.GetTranslatedLanguages().Select(code => (ConfigLoca.LanguageNames[code], code));

    static bool IsTurbo() => PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevTurboMode);

    /// <summary>Each floor begins with enough for its boss.</summary>
    [Cheat("Debug", "Turbo mode", StateFrom = nameof(IsTurbo))]
    static void ToggleTurboMode()
    {
        Toggle(PlayerPreferencesBoolKey.DevTurboMode);
        if (GameLogic.Binder.GameState.Player.ActiveDungeonSynced != null) RewardCheats.Execute(new CmdCheatGainDungeonPoints { Amount = App.Binder.DynamicConfig.Balance.DefaultDungeonPointRequirement });
    }

    static bool SkipsTutorials() => PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevSkipTutorials);

    [Cheat("Debug", "Skip tutorials", StateFrom = nameof(SkipsTutorials))]
    static void ToggleTutorials()
    {
        Toggle(PlayerPreferencesBoolKey.DevSkipTutorials);
        App.Binder.AppContext.HardReset();
    }

    static bool IsMuted() => !PlayerPreferences.GetBool(PlayerPreferencesBoolKey.SoundsEnabled);

    [Cheat("Debug", "Mute", StateFrom = nameof(IsMuted))]
    static void ToggleAudio()
    {
        Toggle(PlayerPreferencesBoolKey.SoundsEnabled);
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.MusicEnabled, !IsMuted());
    }

    static bool HasKeysForTexts() => PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevDebugLoca);

    [Cheat("Debug", "Keys of texts", StateFrom = nameof(HasKeysForTexts))]
    static void ToggleKeysOfTexts()
    {
        Toggle(PlayerPreferencesBoolKey.DevDebugLoca);
        App.Binder.AppContext.HardReset();
    }

    static bool HasCombatLog() => PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevConsoleCombatLog);

    /// <summary>Tells each hit in the terminal, with all that made it stronger or weaker.</summary>
    [Cheat("Debug", "Combat log", StateFrom = nameof(HasCombatLog))]
    static void ToggleCombatLog() => Toggle(PlayerPreferencesBoolKey.DevConsoleCombatLog);

    static void Toggle(PlayerPreferencesBoolKey key) => PlayerPreferences.SetBool(key, !PlayerPreferences.GetBool(key));

    [Cheat("Debug", "Information")]
    static void ShowInformation() => CheatInfoToolTip.Open();

    [Cheat("Debug", "Crash")]
    static void Crash() => Environment.FailFast("A developer asked for this crash.");

    [Cheat("Debug", "Throw an exception")]
    static void Throw() => throw new AccessViolationException("Test Access Violation Thrown");

    [Cheat("Debug", "Messages", Question = "How many letters?", Choices = [1, 5, 20])]
    static void WriteMessages(int count) => RewardCheats.Execute(new CmdCheatGenerateDeveloperMessages { Amount = count });

    [Cheat("Debug", "New shop goods")]
    static void RefreshVendor() => RewardCheats.Execute(new CmdCheatRefreshVendor());
}
