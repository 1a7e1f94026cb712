/*
 * Collects cheats for the Debug tab, about the program more than the player. Methods are actions;
 * a property with a marked setter is a switch whose getter tells how it stands. Most switches live
 * in PlayerPreferences, and those that are followed by a HardReset take effect through the
 * restart.
 */
namespace View;

/// <summary>The machine and the speed of the game.</summary>
static class DebugCheats
{
    [Cheat("Debug", "Restart")]
    static void Restart() => App.Binder.AppContext.HardReset();

    /// <summary>
    /// The percentage becomes a factor: 250 gives 2.5. Since a value can also be typed, it is held
    /// between 1 and 1000, so 0 gives 0.01 and never stops the game.
    /// </summary>
    [Cheat("Debug", "Speed in percent", Choices = [10, 50, 100, 200, 500])]
    static void SetSpeed(int percent) => GameLogic.Binder.TimeSystem.SpeedCheat(Math.Clamp(percent, 1, 1000) / 100f);

    /// <summary>
    /// Shares the work with the console command; its answer, given when the quality is the present
    /// one, goes to Cheat.Tell.
    /// </summary>
    [Cheat("Debug", "Device quality")]
    static void SimulateQuality(DeviceQualityType quality) => Cheat.Tell(ConsoleCommands.SimulateQuality(quality));

    [Cheat("Debug", "Language", ChoicesFrom = nameof(Languages))]
    static void SetLanguage(string code)
    {
        // The picker also passes on what was typed, so a code without a translation is dropped
        // here.
        if (!LocaSystem.GetTranslatedLanguages().Contains(code)) return;

        LocaSystem.Choose(code);
        App.Binder.AppContext.HardReset();
    }

    /// <summary>
    /// Pairs of what the button shows and the code that SetLanguage gets. Each translated language
    /// needs an entry in LanguageNames, or the indexer throws.
    /// </summary>
    static IEnumerable<(string, string)> Languages() => LocaSystem.GetTranslatedLanguages().Select(code => (ConfigLoca.LanguageNames[code], code));

    /// <summary>Each floor begins with enough for its boss.</summary>
    static bool IsTurbo
    {
        get => PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevTurboMode);

        [Cheat("Debug", "Turbo mode")]
        set
        {
            PlayerPreferences.SetBool(PlayerPreferencesBoolKey.DevTurboMode, value);
            if (GameLogic.Binder.GameState.Player.ActiveDungeonSynced != null)
                RewardCheats.Execute(new CmdCheatGainDungeonPoints { Amount = App.Binder.DynamicConfig.Balance.DefaultDungeonPointRequirement });
        }
    }

    static bool SkipsTutorials
    {
        get => PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevSkipTutorials);
        [Cheat("Debug", "Skip tutorials")] set => RestartWith(PlayerPreferencesBoolKey.DevSkipTutorials, value);
    }

    static bool HasKeysForTexts
    {
        get => PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevDebugLoca);
        [Cheat("Debug", "Keys of texts")] set => RestartWith(PlayerPreferencesBoolKey.DevDebugLoca, value);
    }

    /// <summary>
    /// For switches that need a fresh start. The value has to be stored before the reset, so that
    /// the restarted game reads the new one.
    /// </summary>
    static void RestartWith(PlayerPreferencesBoolKey key, bool value)
    {
        PlayerPreferences.SetBool(key, value);
        App.Binder.AppContext.HardReset();
    }

    internal static bool IsMuted
    {
        // The preference says that sounds are on, so it is turned round here and in the setter.
        // Only sounds are asked: with music off and sounds on this is false.
        get => !PlayerPreferences.GetBool(PlayerPreferencesBoolKey.SoundsEnabled);

        [Cheat("Debug", "Mute")]
        set
        {
            // Both are written together, so unmuting also turns on music that had been off before.
            PlayerPreferences.SetBool(PlayerPreferencesBoolKey.SoundsEnabled, !value);
            PlayerPreferences.SetBool(PlayerPreferencesBoolKey.MusicEnabled, !value);
        }
    }

    /// <summary>Tells each hit in the terminal, with all that made it stronger or weaker.</summary>
    static bool HasCombatLog
    {
        get => PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevConsoleCombatLog);
        [Cheat("Debug", "Combat log")] set => PlayerPreferences.SetBool(PlayerPreferencesBoolKey.DevConsoleCombatLog, value);
    }

    /// <summary>Which way each surface looks: by itself, or in the room.</summary>
    [Cheat("Debug", "Normals as colours", Choices = ["Object", "World", "Off"])]
    static void ShowNormals(string space)
    {
        // Both flags are set at once, so at most one is on. "Off", like any word that is neither
        // "Object" nor "World", clears both.
        if (Binder.RoomView?.RoomCamera.CustomShaderParameters is not { } shown) Cheat.Tell("There is no room.");
        else (shown.DebugObjectSpaceNormals, shown.DebugWorldSpaceNormals) = (space == "Object", space == "World");
    }

    [Cheat("Debug", "Information")]
    static void ShowInformation() => CheatInfoToolTip.Open();

    [Cheat("Debug", "Rating prompt")]
    static void AskForRating() => AppRaterPopupContent.Open();

    /// <summary>
    /// FailFast ends the process at once, without running catch or finally blocks; "Throw an
    /// exception" is for trying the handling of an ordinary exception.
    /// </summary>
    [Cheat("Debug", "Crash")]
    static void Crash() => Environment.FailFast("A developer asked for this crash.");

    [Cheat("Debug", "Throw an exception")]
    static void Throw() => throw new AccessViolationException("Test Access Violation Thrown");

    /// <summary>
    /// The number picked or typed goes into the command as its Amount.
    /// </summary>
    [Cheat("Debug", "Messages", Question = "How many letters?", Choices = [1, 5, 20])]
    static void WriteMessages(int count) => RewardCheats.Execute(new CmdCheatGenerateDeveloperMessages { Amount = count });

    [Cheat("Debug", "New shop goods")]
    static void RefreshVendor() => RewardCheats.Execute(new CmdCheatRefreshVendor());
}
