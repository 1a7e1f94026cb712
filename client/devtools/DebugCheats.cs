using GameLogic;

namespace View;

/// <summary>The machine, the saves and the speed of the game.</summary>
static class DebugCheats
{
    const int Slots = 16;

    /// <summary>Slot 0 is the life that goes on; the others keep moments of it.</summary>
    [Cheat("Debug", "Save to slot", ChoicesFrom = nameof(AllSlots))]
    static void Save(int slot)
    {
        if (slot is > 0 and <= Slots) PlayerLoader.SerializePlayerToPersistentStorage(GameLogic.Binder.GameState.PlayerState, slot);
    }

    [Cheat("Debug", "Load slot", ChoicesFrom = nameof(FilledSlots))]
    static void Load(int slot)
    {
        if (slot is > 0 and <= Slots && PlayerLoader.LoadExisting(slot) is { } state) App.Binder.AppContext.HardReset(state);
    }

    static IEnumerable<string> AllSlots() => Enumerable.Range(1, Slots).Select(slot => $"{slot}");
    static IEnumerable<string> FilledSlots() => AllSlots().Where(slot => Files.NamesIn("").Contains(ConfigApp.LocalPlayerProfileFile(int.Parse(slot))));

    [Cheat("Debug", "Restart")]
    static void Restart() => App.Binder.AppContext.HardReset();

    [Cheat("Debug", "Speed in percent", Choices = [10, 50, 100, 200, 500])]
    static void SetSpeed(int percent) => GameLogic.Binder.TimeSystem.SpeedCheat(Math.Clamp(percent, 1, 1000) / 100f);

    [Cheat("Debug", "Messages", Question = "How many letters?", Choices = [1, 5, 20])]
    static void WriteMessages(int count) => RewardCheats.Execute(new CmdCheatGenerateDeveloperMessages { Amount = count });

    [Cheat("Debug", "New goods in the shop")]
    static void RefreshVendor() => RewardCheats.Execute(new CmdCheatRefreshVendor());
}
