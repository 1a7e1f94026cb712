using GameLogic;

namespace View;

/// <summary>The machine and the speed of the game.</summary>
static class DebugCheats
{
    [Cheat("Debug", "Restart")]
    static void Restart() => App.Binder.AppContext.HardReset();

    [Cheat("Debug", "Speed in percent", Choices = [10, 50, 100, 200, 500])]
    static void SetSpeed(int percent) => GameLogic.Binder.TimeSystem.SpeedCheat(Math.Clamp(percent, 1, 1000) / 100f);

    [Cheat("Debug", "Device quality", Choices = ["Low", "Med", "High"])]
    static void SimulateQuality(string name)
    {
        if (Enum.TryParse<DeviceQualityType>(name, true, out var quality)) ConsoleCommands.SimulateQuality(quality);
    }

    [Cheat("Debug", "Turbo mode on / off")]
    static void ToggleTurboMode() =>
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.DevTurboMode, !PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevTurboMode));

    [Cheat("Debug", "Throw an exception")]
    static void Throw() => throw new AccessViolationException("Test Access Violation Thrown");

    [Cheat("Debug", "Messages", Question = "How many letters?", Choices = [1, 5, 20])]
    static void WriteMessages(int count) => RewardCheats.Execute(new CmdCheatGenerateDeveloperMessages { Amount = count });

    [Cheat("Debug", "New goods in the shop")]
    static void RefreshVendor() => RewardCheats.Execute(new CmdCheatRefreshVendor());
}
