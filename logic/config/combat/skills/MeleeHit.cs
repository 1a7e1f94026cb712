using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class MeleeHit
    {
        public SharedData SharedData { get; set; }
        public float RangeActivate { get; set; }
    }
}
