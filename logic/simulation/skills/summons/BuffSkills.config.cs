/*
 * Holds the numbers for four skills that strengthen allies or the caster, or mark an enemy.
 * BlastBuff and Mark have one set each, while Hype and Rage have several, chosen by the kind of
 * caster.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    /// <summary>
    /// More than numbers: BlastBuffSkill uses this very object to recognise its own buffs.
    /// </summary>
    [Key(68)] public BlastBuff BlastBuffDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class BlastBuff : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float BuffDurationSeconds { get; set; }
        public int BuffModifier { get; set; }
    }

    /// <summary>
    /// HypeDefault is also the source of each Hype buff, whichever set gives the strength and
    /// duration.
    /// </summary>
    [Key(69)] public Hype HypeDefault, HypeMinion, HypeBoss, HypeCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Hype : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float WaitDuration { get; set; }
        public float BuffDurationSeconds { get; set; }
        public int BuffModifier { get; set; }
    }

    /// <summary>
    /// There is no set for minions; RageSkill gives them the default.
    /// </summary>
    [Key(119)] public Rage RageDefault, RageBoss, RageCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Rage : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float CastDelay { get; set; }
        public float PostCastDelay { get; set; }
        public float AnimationDuration { get; set; }
        public float KnockbackForce { get; set; }
        public float Radius { get; set; }
        public float BuffDuration { get; set; }
        public int BonusModifierWeaponDamage { get; set; }
        public int BonusModifierSkillDamage { get; set; }
        public int BonusModifierSkillCooldowns { get; set; }
        /// <summary>
        /// Comes on top of the basic bonus: 20 and 10 raise weapon damage by 30.
        /// </summary>
        public int UpgradedBonusModifierWeaponDamage { get; set; }
        public int UpgradedBonusModifierAttacksPerSecond { get; set; }
        public int UpgradedBonusModifierMaxHp { get; set; }
    }

    [Key(209)] public Mark MarkDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Mark : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float MaxRange { get; set; }
    }
}
