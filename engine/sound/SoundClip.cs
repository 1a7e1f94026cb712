namespace Engine;

/// <summary>A recorded or computed sound: numbers from -1 to 1, left and right in turn where it has two channels.</summary>
public sealed class SoundClip(string name, float[] samples, int channels = 1, int rate = Mixer.Rate)
{
    public string Name => name;
    public float[] Samples => samples;
    public int Channels => channels;
    public int Rate => rate;
    public int Frames => samples.Length / channels;
    public float Length => (float)Frames / rate;
}
