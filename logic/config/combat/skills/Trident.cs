using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Trident
    {
        public SharedData SharedData { get; set; }
        public float MovementForce { get; set; }
    }
}
