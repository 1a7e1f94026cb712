using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class DashSupports
    {
        public SharedData SharedData { get; set; }
        public MinMax DelayBetweenActivations { get; set; }
    }
}
