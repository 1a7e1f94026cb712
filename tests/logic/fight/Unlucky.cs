/// <summary>Only what is certain happens.</summary>
public sealed class Unlucky : IRandom
{
    public uint GetSeed() => 0;
    public int Range(int min, int max) => max - 1;
    public float Range(float min, float max) => (min + max) / 2;
}
