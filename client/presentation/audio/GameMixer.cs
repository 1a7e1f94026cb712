namespace View;

/// <summary>The groups that all sounds of the game belong to, and the moods of the whole mix.</summary>
public static class GameMixer
{
    public static readonly MixerGroup
        Music = Mixer.Main.Group("Music"), Ambience = Mixer.Main.Group("Ambience"), Effects = Mixer.Main.Group("Effects"), Interface = Mixer.Main.Group("Interface"),
        Crowd = Mixer.Main.Group("Crowd", Effects), Fanfares = Mixer.Main.Group("Fanfares", Interface);

    static GameMixer()
    {
        (Effects.Echo, Ambience.Echo) = (0.8f, 0.2f);
        // What the hero does is heard through everything else.
        Crowd.GiveWayTo(Effects, 6);
        Ambience.GiveWayTo(Effects, 6);
        Ambience.GiveWayTo(Music, 10);
        Music.GiveWayTo(Effects, 4);
        Music.GiveWayTo(Fanfares, 8);
        var silent = new MixerLevel(0);
        Mixer.Main.Add(new("Startup", ("Effects", silent), ("Ambience", silent)));
        Mixer.Main.Add(new("Gameplay", ("Music", new(0.75f))));
        Mixer.Main.Add(new("Menu", ("Effects", new(0.25f, 0.7f)), ("Ambience", new(0.6f))));
        Mixer.Main.Add(new("KnockedDown", ("Effects", new(0.4f, 0.85f)), ("Ambience", new(0.4f, 0.85f)), ("Music", new(0.5f, 0.8f))));
        Mixer.Main.Add(new("Muted", ("Effects", silent), ("Ambience", silent), ("Music", silent), ("Interface", silent)));
    }

    /// <summary>Null for none.</summary>
    public static MixerSnapshot? FindMood(AudioMixerSnapshotType type) => Mixer.Main.FindSnapshot(type.ToString());
}
