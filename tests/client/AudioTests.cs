using static View.AudioGroupType;

public sealed class AudioTests : IDisposable
{
    const float Frame = 1 / 60f;

    public AudioTests()
    {
        App.Game.Start();
        ViewContext.Start();
    }

    public void Dispose()
    {
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.SoundsEnabled, true);
        App.Game.Stop();
        Host.Reset();
    }

    static AudioSystem Audio => View.Binder.AudioSystem!;

    [Fact]
    public void Each_take_comes_once_in_a_round_and_a_crowd_stays_within_its_limit()
    {
        var group = AudioGroup.Of(SfxGrpGameplay_HeroHitSword)!;
        while (group.GetNextAst() != group.Takes[^1]) { }
        var round = Enumerable.Range(0, group.Takes.Count).Select(_ => group.GetNextAst()).ToHashSet();
        Assert.Equal(13, round.Count);
        var many = Enumerable.Range(0, 500).Select(_ => AudioGroup.Of(SfxGrpGameplay_MummyDeath)!.GetNextAst()).ToList();
        Assert.All(many.Zip(many.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));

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
    }
}
