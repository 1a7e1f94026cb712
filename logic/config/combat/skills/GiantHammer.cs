using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class GiantHammer
    {
        public SharedData SharedData { get; set; }
    }
}
