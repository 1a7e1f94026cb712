/*
 * Keeps up the sounds that go on by themselves and the mood of the mix. Callers only state what
 * they want: a target for music or ambience, seconds for a loop, a flag or a count for a beam.
 * Once a frame PlayBeds and PlayLoops compare these wishes with what is playing, and start, fade
 * or stop sources accordingly. Game states, the menu, advertisements and pauses change the wishes
 * and blend the mixer from one snapshot to another.
 */
using static App.PlayerPreferencesBoolKey;
using static View.AudioSourceType;

namespace View;

public enum AudioMixerSnapshotType { UNSPECIFIED, Startup, Gameplay, Menu, KnockedDown, Muted }

// What goes on and on: music, the air of a place, and skills that last.
partial class AudioSystem
{
    /// <summary>
    /// The fades are in seconds. LoopSpeed is the share of the remaining gap in volume that a loop
    /// closes per second, and Silence the volume below which a fading loop is stopped.
    /// </summary>
    const float FADE_DURATION_NORMAL = 0.6f, FADE_DURATION_AGGRESSIVE = 0.3f, LoopSpeed = 4, Silence = 0.01f;

    /// <summary>One thing that sounds until another takes its place.</summary>
    sealed class Bed(float fade)
    {
        /// <summary>
        /// Where each piece goes on when it comes back, in the unit of SoundClip.Entries; written
        /// when another piece takes its place.
        /// </summary>
        readonly Dictionary<AudioSourceType, float> m_entries = [];
        /// <summary>
        /// m_old is fading out and is null when nothing is; m_new fades in and then stays.
        /// </summary>
        PoolableAudioSource? m_old, m_new;
        /// <summary>
        /// Seconds left of the fade; at 0 or below the bed is at rest and may begin something new.
        /// </summary>
        float m_time;

        /// <summary>
        /// May be set at any time, even during a fade; only the value found when the fade is over
        /// counts.
        /// </summary>
        public AudioSourceType Target { get; set; }
        public AudioSourceType Active { get; private set; }

        /// <summary>
        /// Has to run every frame. With a fade of 0.6 and 0.45 seconds left, share is 0.25: the old
        /// piece is at three quarters of its volume, the new one at a quarter.
        /// </summary>
        public void Follow(AudioSystem system, bool isOn)
        {
            // Switched off, the bed fades to nothing but keeps its Target, so the piece returns
            // when the setting does.
            var target = isOn ? Target : UNSPECIFIED;
            // A running fade is finished first. Begin overwrites m_old, and a source dropped there
            // halfway would never be stopped.
            if (m_time <= 0 && target != Active) Begin(system, target);
            if (m_time <= 0) return;

            m_time -= Time.RealStep;
            var share = Math.Clamp(1 - m_time / fade, 0, 1);
            if (m_old?.AudioSource is { } old) old.Volume = m_old.OrigVolume * (1 - share);
            if (m_new?.AudioSource is { } now) now.Volume = m_new.OrigVolume * share;
            if (m_time > 0) return;

            // Stopping is enough: the sweep in OnFrame gives the source back to its pool.
            m_old?.AudioSource?.Stop();
            m_old = null;
        }

        /// <summary>
        /// Active takes the new target even when Take finds no source, so a missing one is not
        /// asked for again every frame.
        /// </summary>
        void Begin(AudioSystem system, AudioSourceType target)
        {
            // Must come before the swap, while Active and m_new still belong to the piece that
            // leaves.
            if (m_new?.AudioSource is { Clip: { } piece } last) m_entries[Active] = NextEntry(piece, last.Place);
            (m_old, m_new, Active) = (m_new, target == UNSPECIFIED ? null : system.Take(target), target);
            if (m_new?.AudioSource is { } next)
            {
                // 0, the beginning, for a piece that has not been interrupted yet.
                next.StartsAt = m_entries.GetValueOrDefault(target);
                next.Play();
            }
            // Nothing needs to fade before the first one.
            m_time = m_old == null ? float.Epsilon : fade;
        }

        /// <summary>A piece that comes back goes on, so that all of it is heard in time.</summary>
        static float NextEntry(SoundClip piece, float place)
        {
            // Relies on Entries being in ascending order. With entries at 0, 30 and 60, a piece
            // left at 42 comes back at 60, and one left at 70 starts over at 0.
            foreach (var entry in piece.Entries)
                if (entry > place) return entry;
            return 0;
        }
    }

    readonly Bed m_music = new(FADE_DURATION_NORMAL), m_ambience = new(FADE_DURATION_AGGRESSIVE);
    /// <summary>
    /// Seconds that each lasting loop still has to sound; Last raises them and Lasts counts them
    /// down.
    /// </summary>
    readonly Dictionary<AudioSourceType, float> m_lasting = [];
    /// <summary>
    /// While the game is away, m_snapshotPriorToPause also takes the moods asked for meanwhile.
    /// </summary>
    AudioMixerSnapshotType m_activeSnapshot, m_snapshotPriorToPause;
    AudioSourceType m_previousMusic, m_previousAmbience;
    bool m_isAway, m_isMenuOpen, m_fireBreathActive, m_fireBeamActive, m_lifedrainActive;
    /// <summary>
    /// Counts rather than flags, since the loop has to go on until the last of several beams is
    /// gone.
    /// </summary>
    int m_enemyFireBeamCount, m_enemyIceBeamCount, m_enemyVoidBeamCount;

    /// <summary>
    /// These pass PlaySfx even when sounds are switched off.
    /// </summary>
    static bool IsAmbience(AudioSourceType type) => type is Ambience_Dungeon or Ambience_Cloudy or Ambience_Menu;

    public void PlayMusic(AudioSourceType music) => m_music.Target = music;
    public void StopMusic() => m_music.Target = UNSPECIFIED;
    public void PlayAmbience(AudioSourceType ambience) => m_ambience.Target = ambience;
    public void StopAmbience() => m_ambience.Target = UNSPECIFIED;
    public AudioSourceType GetTargetMusic() => m_music.Target;

    void PlayBeds()
    {
        m_music.Follow(this, IsOn(MusicEnabled));
        // Ambience belongs to both settings and stops only when both are off.
        m_ambience.Follow(this, IsOn(MusicEnabled) || IsOn(SoundsEnabled));
    }

    /// <summary>Changes the mood of the whole mix; the echo is that of the place.</summary>
    public void TransitionToSnapshot(AudioMixerSnapshotType target, float duration)
    {
        // Away, the mix stays muted; the wish is kept and OnPause carries it out on return.
        if (m_isAway)
        {
            m_snapshotPriorToPause = target;
            return;
        }
        if (target == m_activeSnapshot || GameMixer.FindMood(target) is not { } snapshot) return;

        Mixer.Main.Blend([snapshot], [1], duration);
        m_activeSnapshot = target;
        if (target == AudioMixerSnapshotType.Menu)
        {
            Mixer.Main.SetFloat("ReverbRoom", -1014);
            return;
        }
        // Without a dungeon this is false and the narrower echo applies.
        var isWide = GameLogic.Binder.GameState.ActiveDungeon?.Theme is DungeonThemeType.Jungle or DungeonThemeType.WinterCastle;
        Mixer.Main.SetFloat("ReverbRoom", isWide ? -2500 : -1800);
        Mixer.Main.SetFloat("ReverbDecay", isWide ? 6 : 1.8f);
    }

    void OnGameStateInitialized() => TransitionToSnapshot(AudioMixerSnapshotType.Startup, 0);

    void OnGameplayStateChanged(GameplayState previousState, GameplayState currentState)
    {
        var dungeon = GameLogic.Binder.GameState.ActiveDungeon;
        // Runs on each change of state; setting the same target again does not restart the piece.
        if (currentState is GameplayState.UNDETERMINED or GameplayState.ENDED) EnterOverworld();
        else PlayAmbience(dungeon?.Theme == DungeonThemeType.Jungle ? Ambience_Cloudy : Ambience_Dungeon);
        switch (currentState)
        {
            case GameplayState.START_CEREMONY_STEP1:
                // A menu that is open keeps its mood while the run starts behind it.
                if (m_activeSnapshot != AudioMixerSnapshotType.Menu) TransitionToSnapshot(AudioMixerSnapshotType.Gameplay, FADE_DURATION_NORMAL);
                PlayMusic(Music_Gameplay);
                break;
            case GameplayState.ACTION: HearFight(); break;
            case GameplayState.BOSS_ENCOUNTER_START:
                StopMusic();
                // With music off a plain sound stands in for the jingle, so the boss is still
                // announced.
                PlaySfx(IsOn(MusicEnabled) ? Music_JingleBoss : SfxUi_RewardSummary);
                break;
            case GameplayState.BOSS_ENCOUNTER_FIGHT:
                HearFight();
                PlayMusic(Music_Boss);
                break;
            case GameplayState.BOSS_ENCOUNTER_END: PlayMusic(Music_Gameplay); break;
            case GameplayState.ROOM_COMPLETION: EndRoom(dungeon?.ActiveRoom?.EndCondition); break;
            case GameplayState.END_CEREMONY:
                // The music plays on after a defeat that changed the mood, and through a cloud
                // transition.
                if (m_activeSnapshot != AudioMixerSnapshotType.KnockedDown && dungeon?.ActiveRoom?.EndCondition != RoomEndCondition.CloudTransition) StopMusic();
                StopAllLoopedSfx();
                break;
        }
    }

    /// <summary>Between two runs.</summary>
    void EnterOverworld()
    {
        if (GameLogic.Binder.GameState.PlayerInOverworld)
        {
            PlayAmbience(Ambience_Menu);
            PlayMusic(Music_Menu);
        }
        StopAllLoopedSfx();
    }

    void HearFight()
    {
        // With the menu open nothing changes here; OnNavHudHidden goes over to the Gameplay mood
        // later.
        if (!m_isMenuOpen) TransitionToSnapshot(AudioMixerSnapshotType.Gameplay, FADE_DURATION_AGGRESSIVE);
    }

    void EndRoom(RoomEndCondition? how)
    {
        if (how == RoomEndCondition.Defeat && !m_isMenuOpen) TransitionToSnapshot(AudioMixerSnapshotType.KnockedDown, FADE_DURATION_AGGRESSIVE);
        if (how == RoomEndCondition.Victory)
        {
            PlayVictory();
            StopMusic();
        }
        StopAllLoopedSfx();
    }

    /// <summary>The banner of a ceremony unrolls, and what it is about comes down on it.</summary>
    public void PlayCeremony()
    {
        PlaySfx(SfxUi_RewardBanner);
        PlaySfx(SfxUi_RewardSlamBig, 0.4f);
    }

    public void PlayVictory() => PlaySfx(IsOn(MusicEnabled) ? Music_JingleVictory : SfxUi_NotificationGreat);

    void OnNavHudShown()
    {
        // Only the first call opens the book audibly; repeated calls while the menu is open just
        // ask for the mood again.
        if (!m_isMenuOpen)
        {
            PlaySfxGrp(AudioGroupType.SfxGrpUi_BookOpen);
            if (GameLogic.Binder.GameState.PlayerInOverworld) EnterOverworld();
        }
        m_isMenuOpen = true;
        TransitionToSnapshot(AudioMixerSnapshotType.Menu, FADE_DURATION_AGGRESSIVE);
    }

    void OnNavHudHidden()
    {
        if (m_isMenuOpen) PlaySfxGrp(AudioGroupType.SfxGrpUi_BookClose);
        m_isMenuOpen = false;
        TransitionToSnapshot(AudioMixerSnapshotType.Gameplay, FADE_DURATION_AGGRESSIVE);
    }

    /// <summary>Tooltips pop up; advertisements bring their own sound.</summary>
    void OnMenuChangeStarted(MenuType source, MenuType target)
    {
        if (target == MenuType.TooltipMenu) PlaySfx(SfxUi_Popup);
        // Both targets are emptied for the length of the advertisement; what was active is noted
        // first and set again when it closes.
        if (target == MenuType.FullscreenAdMenu)
        {
            (m_previousMusic, m_previousAmbience) = (m_music.Active, m_ambience.Active);
            StopMusic();
            StopAmbience();
        }
        else if (source == MenuType.FullscreenAdMenu) (m_music.Target, m_ambience.Target) = (m_previousMusic, m_previousAmbience);
    }

    /// <summary>Of a game that was put away nothing is heard, whatever goes on in it.</summary>
    protected override void OnPause(bool paused)
    {
        // The order matters: Muted has to be set before m_isAway, and m_isAway cleared before the
        // way back, because TransitionToSnapshot only takes notes while away.
        if (paused)
        {
            m_snapshotPriorToPause = m_activeSnapshot;
            TransitionToSnapshot(AudioMixerSnapshotType.Muted, 0);
        }
        m_isAway = paused;
        if (!paused) TransitionToSnapshot(m_snapshotPriorToPause, FADE_DURATION_AGGRESSIVE);
    }

    /// <summary>A skill that lasts is heard for so long.</summary>
    void Last(AudioSourceType loop, float seconds) => m_lasting[loop] = MathF.Max(m_lasting.GetValueOrDefault(loop), seconds);

    /// <summary>
    /// Asking also uses up time, so call it just once a frame for each loop, or the loop ends too
    /// early.
    /// </summary>
    bool Lasts(AudioSourceType loop)
    {
        if (m_lasting.GetValueOrDefault(loop) is not (> 0 and var left)) return false;

        m_lasting[loop] = left - Time.Step;
        return true;
    }

    /// <summary>
    /// Removes the reasons, not the sources; PlayLoops then lets the loops fade out.
    /// </summary>
    void StopAllLoopedSfx()
    {
        m_lasting.Clear();
        m_fireBreathActive = m_fireBeamActive = m_lifedrainActive = false;
        m_enemyFireBeamCount = m_enemyIceBeamCount = m_enemyVoidBeamCount = 0;
    }

    /// <summary>
    /// Each loop is visited every frame, also with 0, since that is what fades it out and stops it.
    /// </summary>
    void PlayLoops()
    {
        const float Storm = 0.4f, Beam = 0.125f;
        UpdateLoopedSfx(SfxGameplay_SkillFrostTornadoLoop, Lasts(SfxGameplay_SkillFrostTornadoLoop) ? Storm : 0);
        UpdateLoopedSfx(SfxGameplay_SkillVoidBaneLoop, Lasts(SfxGameplay_SkillVoidBaneLoop) ? Storm : 0);
        UpdateLoopedSfx(SfxGameplay_SkillFireBreathLoop, m_fireBreathActive ? Beam : 0);
        UpdateLoopedSfx(SfxGameplay_SkillFireBeamLoop, m_fireBeamActive ? Beam : 0);
        UpdateLoopedSfx(SfxGameplay_SkillVoidLifedrainLoop, m_lifedrainActive ? Beam : 0);
        UpdateLoopedSfx(SfxGameplay_EnemyFireBeamLoop, m_enemyFireBeamCount > 0 ? Beam : 0);
        UpdateLoopedSfx(SfxGameplay_EnemyIceBeamLoop, m_enemyIceBeamCount > 0 ? Beam : 0);
        UpdateLoopedSfx(SfxGameplay_EnemyVoidBeamLoop, m_enemyVoidBeamCount > 0 ? Beam : 0);
    }

    void UpdateLoopedSfx(AudioSourceType loop, float targetVolume)
    {
        if (!IsOn(SoundsEnabled)) targetVolume = 0;
        var source = GetFirstPlayingAudioSource(loop);
        // A source is taken only when none is playing and one is wanted; it starts at 0 and rises
        // from there.
        if (source == null && targetVolume > 0 && (source = Take(loop)) != null && source.AudioSource != null)
        {
            source.AudioSource.Volume = 0;
            source.AudioSource.Play();
        }
        if (source?.AudioSource is not { } sound) return;

        // Closes part of the gap each frame: at 60 frames a second about 6.7 percent. A loop at
        // 0.4 thus falls below Silence after 54 frames, some 0.9 seconds; without that limit it
        // would only creep towards 0.
        sound.Volume += (targetVolume - sound.Volume) * Math.Clamp(LoopSpeed * Time.RealStep, 0, 1);
        if (targetVolume <= 0 && sound.Volume < Silence) sound.Stop();
    }
}
