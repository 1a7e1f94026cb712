/*
 * Stores the player's state in numbered files, 1 to 16, and brings one back by a hard reset of the
 * app context. Nothing but the files tells which slots are filled, so Save, Load and Clear share
 * no state in memory.
 */
namespace View;

/// <summary>Moments of a life that developers keep. The lives that go on, with and without a server, are none of these.</summary>
static class SaveSlots
{
    const int Count = 16;

    public static IEnumerable<int> All => Enumerable.Range(1, Count);
    public static IEnumerable<int> Filled => All.Where(slot => Files.NamesIn("").Contains(ConfigApp.LocalPlayerProfileFile(slot)));

    [Cheat("Debug", "Save to slot", Question = "Choose Save Slot", ChoicesFrom = nameof(AllNames))]
    static void Save(int slot)
    {
        if (slot is > 0 and <= Count) PlayerLoader.SerializePlayerToPersistentStorage(GameLogic.Binder.GameState.PlayerState, slot);
    }

    [Cheat("Debug", "Load slot", Question = "Choose Save Slot", ChoicesFrom = nameof(LoadableNames))]
    static void Choose(string save)
    {
        // Fixed names come before numbers; text that is neither does nothing.
        if (ConfigTech.FixedPlayerSaves.Contains(save)) App.Binder.AppContext.HardReset(PlayerLoader.LoadFixedSave(save));
        else if (int.TryParse(save, out var slot)) Load(slot);
    }

    /// <summary>False when nothing is kept there.</summary>
    public static bool Load(int slot)
    {
        // A file that yields no state counts as empty, and the running game isn't reset.
        if (!Filled.Contains(slot) || PlayerLoader.LoadExisting(slot) is not { } state) return false;
        App.Binder.AppContext.HardReset(state);
        return true;
    }

    [Cheat("Debug", "Clear slots")]
    static void Clear()
    {
        // Filled is lazy, so ToList settles the list before the first file goes.
        foreach (var slot in Filled.ToList()) IOUtil.DeleteFileFromPersistentStorage(ConfigApp.LocalPlayerProfileFile(slot));
    }

    static IEnumerable<string> AllNames() => All.Select(slot => $"{slot}");
    static IEnumerable<string> LoadableNames() => [.. Filled.Select(static slot => $"{slot}"), .. ConfigTech.FixedPlayerSaves];
}
