using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class ShadowLeash
    {
        public SharedData SharedData { get; set; }
    }
}
