/*
 * Settings for the AutoDash and AutoDashArctic skills, which read their dash force and drag from
 * here when they run. MessagePack stores the properties under their names and the two slots under
 * 95 and 96, so renaming or renumbering breaks data already written.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(95)] public AutoDash AutoDashDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class AutoDash : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public MinMax DistanceWindow { get; set; }
        public float MovementForce { get; set; }
        public float DragPerSecond { get; set; }
    }

    [Key(96)] public AutoDashArctic AutoDashArcticDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class AutoDashArctic : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public MinMax DistanceWindow { get; set; }
        public float MovementForce { get; set; }
        public float DragPerSecond { get; set; }
        public float VisualCastDistance { get; set; }
    }
}
