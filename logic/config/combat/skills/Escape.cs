using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Escape
    {
        public SharedData SharedData { get; set; }
    }
}
