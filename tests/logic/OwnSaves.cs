using Engine;

/// <summary>Tests that lose and damage saves do so in a folder of their own, with a key of its own, and leave no memory of it.</summary>
public abstract class OwnSaves : IDisposable
{
    readonly string m_oldFolder = Files.Folder;

    protected OwnSaves()
    {
        Files.Folder = Directory.CreateTempSubdirectory("torvane").FullName;
        Forget();
    }

    public void Dispose()
    {
        Directory.Delete(Files.Folder, recursive: true);
        Forget();
        Files.Folder = m_oldFolder;
        AesEncryptor.Reload();
    }

    static void Forget()
    {
        AesEncryptor.Reload();
        PlayerLoader.LoadExisting(0);
        PlayerLoader.TakeNotice();
    }
}
