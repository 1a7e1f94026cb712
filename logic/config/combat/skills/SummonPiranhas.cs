using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class SummonPiranhas
    {
        public SharedData SharedData { get; set; }
        public int SummonCount { get; set; }
        public float SummonDistance { get; set; }
    }
}
