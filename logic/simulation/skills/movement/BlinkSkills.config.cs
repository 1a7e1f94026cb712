/*
 * Settings for the two teleports: Blink has a set for champions and one for others, BlinkVanish
 * has one default and three for snakes.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(82)] public Blink BlinkDefault, BlinkBoss;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Blink : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float DefaultMovementDistance { get; set; }
        public float PostExecuteWaitTime { get; set; }
    }

    [Key(85)] public BlinkVanish BlinkVanishDefault, BlinkVanishSnakeKing, BlinkVanishSnakeBoss, BlinkVanishSnake;

    [MessagePackObject(keyAsPropertyName: true)]
    public class BlinkVanish : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float DefaultMovementDistance { get; set; }
        public float PostExecuteWaitTime { get; set; }
        /// <summary>
        /// A time is drawn from this range for each use, and a draw of zero or less skips the
        /// unseen phase.
        /// </summary>
        public MinMax VanishTime { get; set; }
    }
}
