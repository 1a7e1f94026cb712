/*
 * Holds the shared data of Promote, whose TargetingRange limits the search for a minion.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(214)] public Promote PromoteDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Promote : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
