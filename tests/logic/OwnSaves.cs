using Engine;

/// <summary>Tests that lose and damage saves do so in a folder of their own, with a key of its own, and leave no memory of it.</summary>
public abstract class OwnSaves : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("torvane").FullName;

    protected OwnSaves()
    {
        Files.Folder = m_folder;
        Forget();
    }

    public void Dispose()
    {
        Directory.Delete(m_folder, recursive: true);
        Forget();
    }

    static void Forget()
    {
        AesEncryptor.Reload();
        PlayerLoader.LoadExisting(0);
        PlayerLoader.TakeNotice();
    }
}
