/*
 * Checks the mixer by rendering into a buffer and looking at the samples. The constructor gives
 * the shared source a clip of 500 samples at 0.5, and Listen renders the next stretch and tells
 * where sound begins and ends. Mixer.Main is shared between tests, so Dispose takes back the
 * snapshots and the listener. Rendering moves sounds on, while blending and playing without a
 * device go by Host.Step.
 */
using Engine;

public class SoundTests : IDisposable
{
    readonly SoundSource m_source = new SceneObject("Source").Add<SoundSource>();
    /// <summary>
    /// Left and right alternate, so this holds 1000 frames.
    /// </summary>
    readonly float[] m_heard = new float[2000];

    public SoundTests() => m_source.Clip = new("Steady", [.. Enumerable.Repeat(0.5f, 500)]);

    public void Dispose()
    {
        Mixer.Main.Blend([], [], 0);
        Mixer.Main.Listener = null;
        Host.Step(1);
    }

    (int First, int Last) Listen()
    {
        Mixer.Main.Render(m_heard);
        // Halving turns sample indices into frames. Silence gives (0, 0), as -1 / 2 is 0.
        return (Array.FindIndex(m_heard, n => n != 0) / 2, Array.FindLastIndex(m_heard, n => n != 0) / 2);
    }

    /// <summary>
    /// At 48000 frames a second 0.005 seconds are 240 frames, so the sound lasts from 240 to 739.
    /// Double pitch halves 500 frames to 250.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 499)]
    [InlineData(2, 0, 0, 249)]
    [InlineData(1, 0.005f, 240, 739)]
    public void Pitch_and_delay_say_when_a_sound_is_heard(float pitch, float delay, int first, int last)
    {
        m_source.Pitch = pitch;
        m_source.Play(delay);
        Assert.True(m_source.IsPlaying);
        Assert.Equal((first, last), Listen());
        Assert.False(m_source.IsPlaying);
    }

    [Fact]
    public void A_sound_that_is_still_in_the_making_is_heard_once_it_is_there()
    {
        m_source.Clip = new("Late");
        m_source.Play();
        Listen();
        Assert.DoesNotContain(m_heard, n => n != 0);
        Assert.True(m_source.IsPlaying);
        m_source.Clip.Deliver([0.5f, 0.5f, 0.5f]);
        // It begins when the samples arrive; the stretch rendered before costs it nothing.
        Assert.Equal((0, 2), Listen());
        Assert.False(m_source.IsPlaying);
    }

    [Fact]
    public void A_stopped_loop_fades_within_a_moment_and_without_a_click()
    {
        m_source.Loops = true;
        m_source.Play();
        Assert.Equal((0, 999), Listen());
        m_source.Stop();
        // It counts as stopped at once, though its voice still fades in the next stretch.
        Assert.False(m_source.IsPlaying);
        Listen();
        // Two samples on is the next frame of the same channel. Steps below 0.01 mean that the
        // fall from 0.5 takes more than 50 frames.
        Assert.True(m_heard.Zip(m_heard.Skip(2)).All(pair => MathF.Abs(pair.First - pair.Second) < 0.01f));
        Assert.Equal((0, 0), Listen());
        Assert.Equal(0, Mixer.Main.VoiceCount);
    }

    [Fact]
    public void What_stands_on_the_right_is_louder_there_and_quieter_from_afar()
    {
        Mixer.Main.Listener = new SceneObject("Ears").Transform;
        m_source.IsInWorld = true;
        m_source.Transform.Position = new(3, 0, 3);
        m_source.Play();
        Listen();
        var (left, right) = (m_heard[0], m_heard[1]);
        Assert.True(right > left * 1.3f);
        // The same direction, ten times as far. The first sound has ended within its stretch, so
        // it does not mix in.
        m_source.Transform.Position = new(30, 0, 30);
        m_source.Play();
        Listen();
        Assert.True(m_heard[1] < right * 0.3f);
    }

    [Fact]
    public void Snapshots_blend_on_while_the_world_stands_still()
    {
        m_source.Group = Mixer.Main.Group("Tested");
        var silence = new MixerSnapshot("Silence", ("Tested", new(0)), ("Late", new(0)));
        Mixer.Main.Blend([silence], [1], 1);
        Time.Scale = 0.001f;
        for (var i = 0; i < 5; i++) Host.Step(0.1f);
        // Five steps of 0.1 are half of the blend's one second; had it followed Time.Scale, the
        // volume would still be near 1.
        Assert.Equal(0.5f, m_source.Group.Level.Volume, 2);
        Mixer.Main.Blend([silence, new("Full")], [1, 3], 0);
        // Weights 1 and 3 give silence a quarter: 0 * 0.25 + 1 * 0.75. "Full" names no group,
        // which counts as full volume.
        Assert.Equal(0.75f, m_source.Group.Level.Volume, 2);
        // This group is first asked for after the blend and must still take its level from it.
        Assert.Equal(0.75f, Mixer.Main.Group("Late").Level.Volume, 2);
    }

    [Fact]
    public void A_part_follows_its_whole_and_gives_way_while_another_sounds()
    {
        var whole = Mixer.Main.Group("Whole");
        m_source.Group = Mixer.Main.Group("Part", whole);
        m_source.Group.GiveWayTo(Mixer.Main.Group("First"), 6);
        m_source.Loops = true;
        m_source.Play();
        Listen();
        Assert.Equal(0.5f, m_heard[^1], 2);

        var first = new SceneObject("First").Add<SoundSource>();
        (first.Clip, first.Group, first.Volume) = (m_source.Clip, Mixer.Main.Group("First"), 0.5f);
        first.Play();
        Listen();
        // "First" plays 500 of the 1000 frames, so the last sample is the part alone, lowered by 6
        // decibels to about half.
        Assert.Equal(0.25f, m_heard[^1], 2);
        // 48 stretches of 1000 frames are one second, time enough to come back up.
        for (var i = 0; i < 48; i++) Listen();
        Assert.Equal(0.5f, m_heard[^1], 2);

        whole.Volume = 0;
        Listen();
        // A new volume is reached gliding within one stretch: the first sample is still the old
        // one, the last is silent.
        Assert.Equal(0.5f, m_heard[0], 2);
        Assert.Equal(0, m_heard[^1]);
    }

    [Fact]
    public void A_room_answers_and_falls_silent_again()
    {
        m_source.Group = Mixer.Main.Group("Echoing");
        m_source.Group.Echo = 1;
        Mixer.Main.SetFloat("ReverbDecay", 0.2f);
        Mixer.Main.SetFloat("ReverbRoom", -1000);
        m_source.Play();
        for (var i = 0; i < 5; i++) Listen();
        // The fifth stretch begins 4000 frames in, long after the sound itself has ended, so only
        // the echo is left.
        Assert.InRange(m_heard.Max(), 0.001f, 0.3f);
        for (var i = 0; i < 30; i++) Listen();
        // Comes before the assertion so that it also happens when that fails; m_heard is already
        // filled.
        Mixer.Main.SetFloat("ReverbRoom", -10000);
        Assert.InRange(m_heard.Max(), 0, 0.00001f);
    }

    [Fact]
    public void Without_a_device_sounds_still_end()
    {
        m_source.Play(0.2f);
        Host.Step(0.1f);
        Assert.True(m_source.IsPlaying);
        // The delay of 0.2 and 500 frames, about 0.01, end at 0.21 seconds: after the first step
        // it still plays, at 0.22 it is over, without any rendering.
        Host.Step(0.12f);
        Assert.False(m_source.IsPlaying);
    }
}
