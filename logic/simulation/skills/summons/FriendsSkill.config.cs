/*
 * Tells FriendsSkill how long its friends stay, in three variants picked by who casts.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(39)] public Friends FriendsDefault, FriendsBoss, FriendsCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Friends : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float Lifetime { get; set; }
    }
}
