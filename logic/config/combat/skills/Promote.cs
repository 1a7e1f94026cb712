using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Promote
    {
        public SharedData SharedData { get; set; }
    }
}
