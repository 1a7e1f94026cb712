/*
 * Settings of the LeapBackflipBombs skill, with nothing to set beyond SharedData.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class LeapBackflipBombs : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
