/*
 * Turns requests for sounds into pooled audio sources. The ways to play a single sound or a group
 * end in PlaySfx, which checks the settings and the limit, has Take fetch a source and starts it;
 * beds and loops call Take themselves. Whatever was taken is listed in m_playing until OnFrame
 * finds it silent and returns it. Persistent sounds have a pool that outlasts a run, the others
 * one that is made when a run loads and destroyed when it ends.
 */
namespace View;

static partial class Binder
{
    public static AudioSystem? AudioSystem { get; set; }
}

/// <summary>
/// Plays all sounds of the game. Screens ask for them by name; what happens in a fight it hears itself. Where too many would
/// sound at once, the new one is left out.
/// </summary>
public sealed partial class AudioSystem : Component
{
    /// <summary>
    /// The first limits sources of one type; the other two are sizes for the pool of a run.
    /// </summary>
    const int MAX_SAME_AUDIO_SOURCE_PLAYING_SIMULTANEOUSLY = 24, TakesOfRun = 2, ShotsAtOnce = 8;

    /// <summary>What is left at 0 stays as the sound's own table has it.</summary>
    public readonly record struct PlaybackParameters
    {
        /// <summary>Seconds; drawn between both, like pitch.</summary>
        public float DelayMin { get; init; }
        /// <summary>
        /// Decides whether there is a delay at all: at 0 the sound starts at once, whatever
        /// DelayMin says.
        /// </summary>
        public float DelayMax { get; init; }
        public float PitchMin { get; init; }
        /// <summary>
        /// Pitch is changed only if both ends are above 0.
        /// </summary>
        public float PitchMax { get; init; }

        /// <summary>A factor on the sound's own volume.</summary>
        public float VolumeMultiplier { get; init; }

        /// <summary>In place of the sound's own volume, where there is no factor.</summary>
        public float VolumeMin { get; init; }
        public float VolumeMax { get; init; }

        /// <summary>From where it is heard, if it is a sound of the world.</summary>
        public Vector3 FixedWorldPt { get; init; }

        public static PlaybackParameters After(float delay) => new() { DelayMin = delay, DelayMax = delay };
        public static PlaybackParameters Pitched(float low, float high) => new() { PitchMin = low, PitchMax = high };
    }

    /// <summary>A click is never quite the same.</summary>
    static readonly PlaybackParameters s_click = PlaybackParameters.Pitched(0.97f, 1.03f);

    /// <summary>
    /// Newest last, which Answer relies on to find its click. A stopped source stays listed until
    /// the next sweep.
    /// </summary>
    readonly List<PoolableAudioSource> m_playing = new(32);
    /// <summary>
    /// Set only while the action of a click runs, so that a sound played by it can cut the click
    /// short.
    /// </summary>
    PoolableAudioSource? m_click;
    TypedObjectPool<PoolableAudioSource, AudioSourceType>? m_runPool;

    static bool IsOn(PlayerPreferencesBoolKey setting) => PlayerPreferences.GetBool(setting);
    static bool IsPersistent(AudioSourceType type) => ConfigObjectPools.PERSISTENT_AUDIO_SOURCES.ContainsKey(type);
    /// <summary>
    /// Take and Return both choose by this, so a source goes back to the kind of pool it came from.
    /// </summary>
    TypedObjectPool<PoolableAudioSource, AudioSourceType>? PoolOf(AudioSourceType type) => IsPersistent(type) ? Binder.PersistentAudioSourcePool : m_runPool;

    [ViewService(ViewStep.Sounds)]
    static void Make(Transform parent) => Binder.AudioSystem = new SceneObject(nameof(AudioSystem), parent).Add<AudioSystem>();

    public int CountAudioSourcesPlaying(AudioSourceType type)
    {
        var count = 0;
        foreach (var source in m_playing)
            if (source.AudioSourceType == type) count++;
        return count;
    }

    /// <summary>
    /// Adds up all takes of the group; 0 for a group without takes.
    /// </summary>
    public int CountAudioGroupsPlaying(AudioGroupType type)
    {
        var count = 0;
        if (AudioGroup.Of(type) is { } group)
            foreach (var take in group.Takes) count += CountAudioSourcesPlaying(take);
        return count;
    }

    public PoolableAudioSource? GetFirstPlayingAudioSource(AudioSourceType type)
    {
        foreach (var source in m_playing)
            if (source.AudioSourceType == type) return source;
        return null;
    }

    public void PlaySfx(AudioSourceType type, float delay = 0) => PlaySfx(type, PlaybackParameters.After(delay));

    public void PlaySfx(AudioSourceType type, PlaybackParameters how)
    {
        if (!IsOn(PlayerPreferencesBoolKey.SoundsEnabled) && !IsAmbience(type)) return;
        // Only a sound that starts at once replaces the click; a delayed one would leave a gap.
        if (m_click != null && how.DelayMax <= 0) GiveWay();
        if (CountAudioSourcesPlaying(type) >= MAX_SAME_AUDIO_SOURCE_PLAYING_SIMULTANEOUSLY || Take(type) is not { AudioSource: { } sound } source) return;

        // Pooled sources are used again, so the place is set each time. The zero vector means "no
        // place in the world" and puts the source at its parent.
        if (how.FixedWorldPt == default) source.Transform.LocalPosition = default;
        else source.Transform.Position = how.FixedWorldPt;
        if (how is { PitchMin: > 0, PitchMax: > 0 }) sound.Pitch = Chance.Range(how.PitchMin, how.PitchMax);
        // The factor goes before the range: 0.5 on a sound whose own volume is 0.8 gives 0.4, and
        // VolumeMin and VolumeMax are ignored.
        if (how.VolumeMultiplier > 0) sound.Volume = how.VolumeMultiplier * source.OrigVolume;
        else if (how is { VolumeMin: > 0, VolumeMax: > 0 }) sound.Volume = Chance.Range(how.VolumeMin, how.VolumeMax);
        sound.Play(how.DelayMax > 0 ? Chance.Range(how.DelayMin, how.DelayMax) : 0);
    }

    /// <summary>Sounds at once when something is clicked, unless what the click sets off has a sound of its own.</summary>
    public void Answer(AudioSourceType sound, Action click)
    {
        if (sound != AudioSourceType.UNSPECIFIED)
        {
            PlaySfx(sound, s_click);
            // PlaySfx may have played nothing, with sounds off or the limit reached; then the last
            // source is some other one and must not be cut.
            m_click = m_playing is [.., var last] && last.AudioSourceType == sound ? last : null;
        }
        // Cleared even if the action throws, or a later sound would cut off a click it has nothing
        // to do with.
        try { click(); }
        finally { m_click = null; }
    }

    void GiveWay()
    {
        m_click!.AudioSource?.Stop();
        m_click = null;
    }

    public void PlaySfxGrp(AudioGroupType type, float delay = 0) => PlaySfxGrp(type, PlaybackParameters.After(delay));

    public void PlaySfxGrp(AudioGroupType type, PlaybackParameters how)
    {
        // The take is drawn before PlaySfx checks anything, so the round moves on even if nothing
        // is heard.
        if (AudioGroup.Of(type) is { } group) PlaySfx(group.GetNextAst(), how);
    }

    public void PlaySfxGrpLimitPolyphony(AudioGroupType type, int maxPlaying) => PlaySfxGrpLimitPolyphony(type, default, maxPlaying);

    public void PlaySfxGrpLimitPolyphony(AudioGroupType type, PlaybackParameters how, int maxPlaying)
    {
        // The limit holds for all takes together: with a maximum of 2, takes 01 and 03 playing
        // keep take 02 out.
        if (CountAudioGroupsPlaying(type) < maxPlaying) PlaySfxGrp(type, how);
    }

    public void PlaySfxIfNotAlreadyPlaying(AudioSourceType type, PlaybackParameters how = default)
    {
        if (CountAudioSourcesPlaying(type) == 0) PlaySfx(type, how);
    }

    public void PlayItemEquipSfx(ItemType type, ItemSubType subType)
    {
        var sound = type switch
        {
            ItemType.Weapon => subType is ItemSubType.RangedStaff or ItemSubType.Fists or ItemSubType.Blunt
                ? AudioSourceType.SfxUi_ItemEquip_Weapon_Wood : AudioSourceType.SfxUi_ItemEquip_Weapon_Metal,
            ItemType.Helmet => AudioSourceType.SfxUi_ItemEquip_Helmet_Leather,
            ItemType.Chest => AudioSourceType.SfxUi_ItemEquip_Armor_Metal,
            ItemType.Bracers or ItemType.Legs or ItemType.Cloak => AudioSourceType.SfxUi_ItemEquip_Armor_Leather,
            _ => AudioSourceType.UNSPECIFIED,
        };
        if (sound != AudioSourceType.UNSPECIFIED) PlaySfx(sound);
    }

    public void StopAudioSources(AudioSourceType type)
    {
        // Only stops and removes nothing, so the list may be walked here; OnFrame returns the
        // sources.
        foreach (var source in m_playing)
            if (source.AudioSourceType == type) source.AudioSource?.Stop();
    }

    public void StopAudioGroup(AudioGroupType type)
    {
        if (AudioGroup.Of(type) is not { } group) return;
        foreach (var take in group.Takes) StopAudioSources(take);
    }

    /// <summary>Null outside a run for what only runs need.</summary>
    PoolableAudioSource? Take(AudioSourceType type)
    {
        if (PoolOf(type)?.GetObject(type) is not { } source) return null;

        source.Object.ActiveSelf = true;
        m_playing.Add(source);
        return source;
    }

    /// <summary>
    /// Removing shifts everything behind this place, which is why the callers walk the list from
    /// its end.
    /// </summary>
    void Return(int place)
    {
        var source = m_playing[place];
        m_playing.RemoveAt(place);
        PoolOf(source.AudioSourceType)?.ReturnObject(source, source.AudioSourceType);
    }

    protected override void OnFrame()
    {
        // A source whose AudioSource is gone counts as finished too. Sweeping first keeps beds and
        // loops from finding sources that have ended.
        for (var i = m_playing.Count - 1; i >= 0; i--)
            if (m_playing[i].AudioSource is not { IsPlaying: true }) Return(i);
        PlayBeds();
        PlayLoops();
    }

    void OnGameplayLoadingStarted(ActiveDungeon dungeon)
    {
        // A seamless transition keeps the pool and what plays from it.
        if (dungeon.SeamlessTransition || m_runPool != null) return;

        var shots = new Dictionary<AudioSourceType, int>();
        // Only the shots of expected foes are listed, with 8 each; a sound shared by several foes
        // is still listed once.
        foreach (var foe in ExpectedFoes.Of(dungeon))
            foreach (var sound in foe.Shot?.PreloadedAudioEffects ?? []) shots[sound] = ShotsAtOnce;
        m_runPool = new(new PoolableAudioSourceProvider(App.Binder.DynamicObjectRootTm), TakesOfRun, shots, ObjectPoolExpansionMethod.DOUBLE);
        if (ConfigDevice.DeviceQuality != DeviceQualityType.High) return;

        // The first shot is heard in time.
        foreach (var sound in shots.Keys) m_runPool.Prewarm(sound);
    }

    void OnGameplayEnded(ActiveDungeon dungeon)
    {
        if (dungeon.SeamlessTransition) return;

        // Has to happen before the pool is destroyed and m_runPool is null, as Return would then
        // find no pool for these.
        for (var i = m_playing.Count - 1; i >= 0; i--)
            if (!IsPersistent(m_playing[i].AudioSourceType)) Return(i);
        m_runPool?.Destroy();
        m_runPool = null;
        // It ended behind the map.
        if (m_isMenuOpen) EnterOverworld();
    }
}
