using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class FreezeCleave
    {
        public SharedData SharedData { get; set; }
    }
}
