namespace View;

/// <summary>Makes art aside, so that no frame is late when a thing shows itself for the first time.</summary>
static class Preparations
{
    /// <summary>Milliseconds between two things nobody waits for: the player's first steps need the processor more.</summary>
    const int Pause = 60;

    /// <summary>All that the game reads before it can begin.</summary>
    public static async Task ReadTables()
    {
        try { await App.Tables.WarmUp().ConfigureAwait(false); }
        catch (Exception fault) { Log.Exception(fault, "A table cannot be read"); }
        App.Binder.StaticConfig ??= StaticConfiguration.CreateDefault();
    }

    public static async Task MakeArt()
    {
        Font.Prepare();
        Gear.Prepare();
        Figures.Prepare(CharacterAsset.Vuvuzi);
        Sounds.Prepare();
        foreach (var asset in Enum.GetValues<CharacterAsset>()) await InPeace(() => Figures.Prepare(asset)).ConfigureAwait(false);
        foreach (var name in Gear.Names) await InPeace(() => Gear.Prepare(name)).ConfigureAwait(false);
    }

    static async Task InPeace(Action make)
    {
        await Task.Delay(Pause).ConfigureAwait(false);
        try { make(); }
        catch (Exception fault) { Log.Exception(fault); }
    }
}
