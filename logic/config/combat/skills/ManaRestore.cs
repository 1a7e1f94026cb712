using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class ManaRestore
    {
        public SharedData SharedData { get; set; }
        public int ManaGainPct { get; set; }
        public float TargetManaPctThreshold { get; set; }
    }
}
