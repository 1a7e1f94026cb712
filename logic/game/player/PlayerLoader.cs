using System.Collections.Concurrent;
using Engine;

namespace GameLogic;

/// <summary>
/// Keeps the last known player on this device. The save before the last one is kept too, one that makes no sense is put
/// aside under another name, and one that cannot be read just now is left alone: whatever happens to a file, no progress is
/// thrown away.
/// </summary>
public static class PlayerLoader
{
    public const int OnlineSlot = 17;
    public const string FixedSaveFolder = "FixedSaveFiles";
    const string PutAside = ".unreadable-";

    static readonly ConcurrentDictionary<int, byte[]> s_newest = [];
    static Task s_writing = Task.CompletedTask;

    /// <summary>Slots whose save could not be read. Nothing is written over it before the next start.</summary>
    static readonly HashSet<int> s_withheld = [];
    static string s_notice;

    /// <summary>Who plays on a server has a life of his own there.</summary>
    public static int CurrentSlot => ServerSelection.OfflineSelected ? 0 : OnlineSlot;

    static string FileOf(int slot) => ConfigApp.LocalPlayerProfileFile(slot);
    static string PreviousOf(int slot) => FileOf(slot) + ".previous";

    /// <summary>Whether this run's progress is not kept, because the slot holds a save that could not be read.</summary>
    public static bool IsWithheld(int slot) => s_withheld.Contains(slot);

    /// <summary>The last save could not be written, and the one in the file is older than the game.</summary>
    public static bool IsFailing { get; private set; }

    /// <summary>What the player should be told about his save, once: an older one is in use, none could be read, or saving fails.</summary>
    public static string? TakeNotice() => Interlocked.Exchange(ref s_notice, null);

    public static PlayerState? LoadExisting(int slot)
    {
        FinishSaving();
        s_withheld.Remove(slot);
        s_notice = null;
        var last = SaveFile.Read(FileOf(slot));
        if (last.State != null) return last.State;

        var previous = SaveFile.Read(PreviousOf(slot));
        // A later version would have written both, and so would a game with another key.
        var isOfAnotherKey = last.Fault == SaveFault.NoKey && previous.State != null;
        if (previous.State != null && last.Fault is SaveFault.Misfit or SaveFault.NoKey) last = last with { Fault = SaveFault.Damage };
        foreach (var (file, save) in new[] { (FileOf(slot), last), (PreviousOf(slot), previous) })
            if (save.Fault == SaveFault.Damage) SetAside(file);

        var worst = last.Fault > previous.Fault ? last.Fault : previous.Fault;
        if (worst > SaveFault.Damage) s_withheld.Add(slot);
        if (worst != SaveFault.None) s_notice = worst switch
        {
            SaveFault.Misfit => Loca.SaveOfAnotherVersion,
            SaveFault.OutOfReach => Loca.SaveOutOfReach,
            SaveFault.NoKey => Loca.SaveWithoutKey(Files.Folder),
            _ when isOfAnotherKey => Loca.SaveOfAnotherKey(Files.Folder),
            _ => previous.State != null ? Loca.SaveRestoredFromCopy : Loca.SaveUnreadable,
        };
        return previous.State;
    }

    public static PlayerState LoadExistingOrCreateNew(int slot) => LoadExisting(slot) ?? CreateNew();

    /// <summary>Who has never played without a server goes on from where he is on it. His life there stays as it is.</summary>
    public static PlayerState LoadOffline() =>
        Files.Exists(FileOf(0)) || Files.Exists(PreviousOf(0)) ? LoadExistingOrCreateNew(0) : LoadExisting(OnlineSlot) ?? LoadExistingOrCreateNew(0);

    /// <summary>To take a player down for the first time takes ten times as long as ever after. Done aside while the game starts, it holds up no frame.</summary>
    public static void RehearseSaving(PlayerState state) => MsgPackUtils.Serialize(state);

    public static PlayerState CreateNew()
    {
        var player = PlayerFactory.CreateNew(App.Binder.StaticConfig, DynamicConfiguration.CreateDefault(), App.Binder.RealtimeConfig, App.Binder.Time.ServerSynchronizedTime);
        player.Id = Game.NewId();
        return new(player, null);
    }

    /// <summary>A life that comes with the game, for developers: "Veteran" is content/FixedSaveFiles/Veteran.json.</summary>
    public static PlayerState LoadFixedSave(string name) => JsonUtils.Deserialize<PlayerState>(File.ReadAllText(ContentFile.PathOf($"{FixedSaveFolder}/{name}.json")));

    /// <summary>Finds the account even in a save that no longer reads as a player, and in one that was put aside for that.</summary>
    public static bool LoadUsernameAndPassword(out Guid playerId, out string password, int slot)
    {
        var putAside = Files.NamesIn("").Where(name => name.StartsWith(FileOf(slot) + PutAside)).OrderDescending();
        foreach (var file in putAside.Prepend(PreviousOf(slot)).Prepend(FileOf(slot)))
            if (SaveFile.TryReadAccount(file, out playerId, out password)) return true;

        (playerId, password) = (default, "");
        return false;
    }

    public static void SerializePlayerToPersistentStorage(PlayerState state, int slot)
    {
        BeginSaving(state, slot);
        FinishSaving();
    }

    /// <summary>
    /// Takes the player down as he is now, which no frame feels. The rest is done aside, one save after the other, and one that
    /// has become old while it waited is left out.
    /// </summary>
    public static void BeginSaving(PlayerState state, int slot)
    {
        if (IsWithheld(slot)) return;

        var taken = s_newest[slot] = MsgPackUtils.Serialize(state);
        s_writing = s_writing.ContinueWith(_ =>
        {
            if (s_newest[slot] == taken) Write(taken, slot);
        }, TaskScheduler.Default);
    }

    /// <summary>Returns when the last save is on the disk, or has failed.</summary>
    public static void FinishSaving() => s_writing.Wait();

    static void Write(byte[] taken, int slot)
    {
        try
        {
            SaveFile.Write(FileOf(slot), MsgPackUtils.Deserialize<PlayerState>(taken), PreviousOf(slot));
            IsFailing = false;
        }
        catch (Exception fault)
        {
            if (IsFailing) return;

            Log.Exception(fault, "Failed to save player into persistent storage.");
            s_notice = Loca.SaveFailed(Files.Folder);
            IsFailing = true;
        }
    }

    /// <summary>Nothing of the life in this slot is left on the device.</summary>
    public static void Wipe(int slot)
    {
        FinishSaving();
        foreach (var file in Files.NamesIn("").Where(name => name.StartsWith(FileOf(slot))).ToList()) Files.Delete(file);
    }

    /// <summary>For the version that knows what this one had to drop.</summary>
    public static void KeepAsItIs(int slot) => SaveFile.KeepAsItIs(FileOf(slot));

    static void SetAside(string file)
    {
        try { Files.Rename(file, $"{file}{PutAside}{DateTime.UtcNow:yyyyMMdd-HHmmss}"); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Log.Exception(fault, $"{file} cannot be put aside"); }
    }
}
