/*
 * Checks that settings survive a reload, a damaged file and an unreadable one, that a folder can
 * be claimed by one game only, and that file names cannot lead outside it.
 */
using Engine;

public class SettingsTests
{
    [Fact]
    public void Settings_outlive_the_game_and_a_damaged_file()
    {
        // An umlaut and quotes, which need encoding and escaping on their way through the file.
        SettingsStore.Set("name", "Ä \"b\"");
        SettingsStore.Set("count", 7);
        SettingsStore.Reload();
        Assert.Equal(("Ä \"b\"", 7, ""), (SettingsStore.Text("name"), SettingsStore.Number("count"), SettingsStore.Text("other")));

        // Cut off, empty, the wrong kind of root, the wrong kind of value, and zero bytes. Each
        // must give empty settings, one fault and an untouched copy beside.
        foreach (var damaged in new[] { "{ \"name\": ", "", "[]", "{ \"name\": 5 }", "\0\0\0\0" })
        {
            Files.Write("settings.json", System.Text.Encoding.UTF8.GetBytes(damaged));
            SettingsStore.Reload();
            Assert.False(SettingsStore.Has("name"));
            Assert.Contains("settings.json.damaged", Assert.Single(Faults.Take()));
            Assert.Equal(damaged, System.Text.Encoding.UTF8.GetString(Files.Read("settings.json.damaged")!));
        }
    }

    [Fact]
    public void Settings_that_cannot_be_read_just_now_are_left_alone()
    {
        SettingsStore.Set("name", "kept");
        string file = Path.Combine(Files.Folder, "settings.json"), away = file + ".away";
        File.Move(file, away);
        // A directory of that name makes reading fail although something is there, unlike a file
        // that is missing.
        Directory.CreateDirectory(file);
        SettingsStore.Reload();

        SettingsStore.Set("name", "for now");
        Assert.Equal("for now", SettingsStore.Text("name"));
        Assert.Single(Faults.Take());
        Directory.Delete(file);
        SettingsStore.Save();
        // After a failed read nothing is written, even once the way is free, since that could
        // replace good settings.
        Assert.False(File.Exists(file));

        File.Move(away, file);
        SettingsStore.Reload();
        Assert.Equal("kept", SettingsStore.Text("name"));
    }

    [Fact]
    public void Only_one_game_runs_on_a_folder()
    {
        // An exclusively opened file plays the other game.
        using (new FileStream(Path.Combine(Files.Folder, "running"), FileMode.Create, FileAccess.ReadWrite, FileShare.None)) Assert.False(FolderClaim.TryTake());
        Assert.True(FolderClaim.TryTake());
        FolderClaim.Release();
    }

    [Theory]
    [InlineData("../outside")]
    [InlineData("/etc/outside")]
    public void File_names_do_not_lead_out_of_the_folder(string name) =>
        Assert.Throws<UnauthorizedAccessException>(() => Files.Write(name, "x"u8));
}
