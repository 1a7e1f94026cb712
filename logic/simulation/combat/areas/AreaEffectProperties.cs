namespace GameLogic;

public partial class AreaEffect
{
    /// <summary>How one area effect is placed.</summary>
    public struct AreaEffectProperties
    {
        public float MaxLifetime;

        /// <summary>Zone that the AI avoids; none at 0.</summary>
        public float DangerZoneRadius;
        public SkillType FromSkill;

        /// <summary>Parameters of the kind's own.</summary>
        public object CustomProperties;
    }
}
