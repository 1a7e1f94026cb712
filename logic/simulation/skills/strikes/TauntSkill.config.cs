/*
 * Holds the settings of the Taunt skill for camera shake, pull and fuel gain. MessagePack keys
 * them by property name, so a renamed property no longer matches data stored under the old one.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(133)] public Taunt TauntDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Taunt : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float CameraShakeDecay { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float PullDuration { get; set; }
        public float PullForce { get; set; }
        public float PullRadius { get; set; }
        public float PullTargetDistance { get; set; }
        public int FuelGainMax { get; set; }
        public int FuelGainPerEnemyPackStrength { get; set; }
    }
}
