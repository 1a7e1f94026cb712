namespace View;

/// <summary>How the game looks and sounds on this machine: in force at once, and again after each start.</summary>
public static class DesktopSettings
{
    const int UsualFrameRate = 60;

    /// <summary>The display draws no more than it can.</summary>
    public static readonly List<int> FrameRates = [30, UsualFrameRate, 120, 240];

    /// <summary>From 0 to 1, in steps of a twentieth.</summary>
    public static float MusicVolume
    {
        get => Volume(nameof(MusicVolume));
        set => SetVolume(nameof(MusicVolume), value);
    }

    public static float SoundsVolume
    {
        get => Volume(nameof(SoundsVolume));
        set => SetVolume(nameof(SoundsVolume), value);
    }

    public static bool IsFullScreen
    {
        get => SettingsStore.Number("FullScreen") != 0;
        set
        {
            SettingsStore.Set("FullScreen", value ? 1 : 0);
            Window.IsFullScreen = value;
        }
    }

    public static int FrameRate
    {
        get => SettingsStore.Number(nameof(FrameRate)) is var stored && FrameRates.Contains(stored) ? stored : UsualFrameRate;
        set
        {
            SettingsStore.Set(nameof(FrameRate), value);
            Window.FrameRate = FrameRate;
        }
    }

    public static void Apply()
    {
        (Window.IsFullScreen, Window.FrameRate) = (IsFullScreen, FrameRate);
        ApplyVolumes();
    }

    static float Volume(string name) => Math.Clamp(SettingsStore.Number(name, 100), 0, 100) / 100f;

    static void SetVolume(string name, float volume)
    {
        SettingsStore.Set(name, (int)MathF.Round(volume * 20) * 5);
        ApplyVolumes();
    }

    static void ApplyVolumes()
    {
        GameMixer.Music.Volume = Loudness(MusicVolume);
        GameMixer.Ambience.Volume = GameMixer.Effects.Volume = GameMixer.Interface.Volume = Loudness(SoundsVolume);
    }

    /// <summary>The ear takes a quarter of the power for half of the sound.</summary>
    static float Loudness(float volume) => volume * volume;
}
