/*
 * Checks which sounds play, by counting the playing sources and groups of the AudioSystem instead
 * of listening to output. The constructor starts the game and then the view, from which Audio is
 * read. Time passes in steps of a sixtieth of a second, so a sound can be looked for frame by
 * frame. Some tests play sounds directly, others start a real run and gather what it sets off.
 */
using static View.AudioGroupType;

public sealed class AudioTests
{
    const float Frame = 1 / 60f;

    public AudioTests()
    {
        App.Game.Start();
        ViewContext.Start();
    }

    static AudioSystem Audio => View.Binder.AudioSystem!;

    [Fact]
    public void Each_take_comes_once_in_a_round_and_a_crowd_stays_within_its_limit()
    {
        var group = AudioGroup.Of(SfxGrpGameplay_HeroHitSword)!;
        // The group may stand in the middle of a round, so it is drawn from until its last take
        // has come. The draws after that make up one whole round, and the set would shrink if a
        // take came twice.
        while (group.GetNextAst() != group.Takes[^1]) { }
        var round = Enumerable.Range(0, group.Takes.Count).Select(_ => group.GetNextAst()).ToHashSet();
        Assert.Equal(13, round.Count);
        var many = Enumerable.Range(0, 500).Select(_ => AudioGroup.Of(SfxGrpGameplay_MummyDeath)!.GetNextAst()).ToList();
        // Pairs each of the 500 draws with the one after it, so no take may follow itself, not
        // even where one round ends and the next begins.
        Assert.All(many.Zip(many.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));

        // Ten requests with a limit of three leave three coins sounding.
        for (var i = 0; i < 10; i++) Audio.PlaySfxGrpLimitPolyphony(SfxGrpUi_ResourceCoin, 3);
        Assert.Equal(3, Audio.CountAudioGroupsPlaying(SfxGrpUi_ResourceCoin));
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.SoundsEnabled, false);
        Audio.PlaySfx(AudioSourceType.SfxUi_Popup);
        Assert.Equal(0, Audio.CountAudioSourcesPlaying(AudioSourceType.SfxUi_Popup));
    }

    [Fact]
    public void A_run_has_its_music_its_place_and_its_blows_and_takes_them_along()
    {
        var heard = new HashSet<AudioSourceType>();
        // Looks at the sounds after every frame, as a short one could begin and end between two
        // rarer looks. The set goes on growing over both calls.
        void Listen(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                Host.Step(Frame);
                foreach (var sound in Enum.GetValues<AudioSourceType>())
                    if (Audio.CountAudioSourcesPlaying(sound) > 0) heard.Add(sound);
            }
        }
        App.Game.Play(GameLogic.Binder.GameState.Player!.CampaignV2.GetNode("C_D1_A1_N1")!);
        Listen(900);
        Assert.Superset(new HashSet<AudioSourceType> { AudioSourceType.Music_Gameplay, AudioSourceType.Ambience_Dungeon }, heard);
        Assert.Contains(heard, AudioGroup.Of(SfxGrpGameplay_HeroSwing)!.Takes.Contains);
        Assert.Contains(heard, AudioGroup.Of(SfxGrpGameplay_HeroStepL)!.Takes.Contains);
        Assert.Same(Mixer.Main.Listener, View.Binder.RoomView!.Object.GetInChildren<Ears>()!.Transform);

        GameLogic.Binder.CommandProcessor.Execute(new CmdEndGameplay(GameLogic.Binder.GameState.ActiveDungeon!));
        // Another second, in which the run is cleared away. Ending it by command must not sound
        // like the hero's death.
        Listen(60);
        Assert.Null(GameLogic.Binder.GameState.ActiveDungeon);
        Assert.DoesNotContain(AudioSourceType.SfxGameplay_HeroDeath, heard);
    }

    [Fact]
    public void A_woman_runs_without_a_sound()
    {
        GameLogic.Binder.GameState.Player!.Characters.ActiveCharacter.IsFemale = true;
        App.Game.Play(GameLogic.Binder.GameState.Player.CampaignV2.GetNode("C_D1_A1_N1")!);
        var hasRun = false;
        for (var i = 0; i < 900; i++)
        {
            Host.Step(Frame);
            // False as long as there is no dungeon, no room or no hero in it.
            hasRun |= GameLogic.Binder.GameState.ActiveDungeon?.ActiveRoom?.PlayerCharacter is { IsMoving: true };
            Assert.Equal(0, Audio.CountAudioGroupsPlaying(SfxGrpGameplay_HeroStepL));
        }
        // Without this the test would also pass if the hero had never moved.
        Assert.True(hasRun);
    }

    [Fact]
    public void A_piece_that_comes_back_goes_on_at_its_next_section()
    {
        SoundSource Play()
        {
            Audio.PlayMusic(AudioSourceType.Music_Boss);
            Host.Step(Frame);
            return Audio.GetFirstPlayingAudioSource(AudioSourceType.Music_Boss)!.AudioSource!;
        }
        void Pass(float seconds)
        {
            for (var time = 0f; time < seconds; time += Frame) Host.Step(Frame);
        }
        var source = Play();
        // The piece is swapped for one with known entries at 0, 1, 2 and 3, and started again so
        // that the new clip is the one playing.
        source.Clip = new("Piece", new float[Mixer.Rate * 4]) { Entries = [0, 1, 2, 3] };
        source.Play();
        // From 0 the piece plays for 1.5 and returns at 2. From there it gets to 3.5, past the
        // last entry, and begins again at 0. The third time it returns at 2 once more.
        foreach (var entry in new[] { 2, 0, 2 })
        {
            Pass(1.5f);
            Audio.StopMusic();
            Pass(1);
            Assert.Same(source, Play());
            Assert.Equal(entry, source.StartsAt);
        }
    }

    [Fact]
    public void A_click_gives_way_to_the_sound_that_it_sets_off()
    {
        AudioSourceType[] sounds = [AudioSourceType.SfxUi_ButtonGeneric, AudioSourceType.SfxUi_SkillEquip, AudioSourceType.SfxUi_Popup];
        // Runs the click through Answer and expects exactly one of the three sounds a frame later.
        // All are stopped at the end, so that nothing is carried into the next check.
        void Check(AudioSourceType expected, Action click)
        {
            Audio.Answer(AudioSourceType.SfxUi_ButtonGeneric, click);
            Host.Step(Frame);
            Assert.Equal([expected], sounds.Where(sound => Audio.CountAudioSourcesPlaying(sound) > 0));
            foreach (var sound in sounds) Audio.StopAudioSources(sound);
            Host.Step(Frame);
        }
        Check(AudioSourceType.SfxUi_ButtonGeneric, () => { });
        Check(AudioSourceType.SfxUi_SkillEquip, () => Audio.PlaySfx(AudioSourceType.SfxUi_SkillEquip));
        Check(AudioSourceType.SfxUi_Popup, () => InfoTooltip.Open(View.Binder.NavHud.Object.GetInChildren<PrettyButton>(Search.All)!.TooltipTm, "", ""));
    }

    [Fact]
    public void A_game_that_was_put_away_stays_silent_while_it_goes_on()
    {
        Host.TellPaused(true);
        // A change of snapshot with no duration would take effect at once, but must not bring the
        // music back while the game is paused.
        Audio.TransitionToSnapshot(AudioMixerSnapshotType.KnockedDown, 0);
        Assert.Equal(0, GameMixer.Music.Level.Volume);
        Host.TellPaused(false);
        // Half a second is allowed for the music to return.
        for (var i = 0; i < 30; i++) Host.Step(Frame);
        Assert.Equal(0.5f, GameMixer.Music.Level.Volume, 0.01f);
    }
}
