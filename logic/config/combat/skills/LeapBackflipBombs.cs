using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class LeapBackflipBombs
    {
        public SharedData SharedData { get; set; }
    }
}
