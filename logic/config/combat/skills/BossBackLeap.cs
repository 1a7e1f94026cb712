using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class BossBackLeap
    {
        public SharedData SharedData { get; set; }
    }
}
