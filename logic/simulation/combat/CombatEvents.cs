/*
 * Declares the signals by which combat tells its listeners what has happened. For one hit on a
 * character the order is fixed by CmdDealDamageToCharacter: first the shield's loss, then the
 * health's if any gets through, and last the hit as a whole.
 */
namespace GameLogic;

/// <summary>Attacks, and what they do.</summary>
partial class EventBus
{
    /// <summary>
    /// Raised for evaded hits too, so look at Immune, Dodged, Blocked and IgnoredFrom before taking
    /// it for a wound. Modifiers is null by then.
    /// </summary>
    public partial void CharacterDealtDamage(Hit hit);
    /// <summary>
    /// Raised before CurrentHp falls, and only if damage gets past the shield. The amount is not
    /// limited to the health that is left.
    /// </summary>
    public partial void CharacterHpDamageTaken(Character target, double amount);
    /// <summary>
    /// The part that the shield took, which is 0 when there was no shield or the hit was evaded.
    /// </summary>
    public partial void CharacterSpDamageTaken(Character target, double amount);

    public partial void CharacterMeleeAttackStarted(Character sourceCharacter, Character targetCharacter, bool crit, SkillType fromSkill);
    public partial void CharacterMeleeAttackContact(Character character, Vector3 contactWorldPt, bool critted);
    public partial void CharacterMeleeAttackEnded(Character sourceCharacter, Character targetCharacter, Vector3 contactWorldPt, int killCount);
    public partial void CharacterRangedAttackStarted(Character sourceCharacter, Vector3 targetWorldPt, bool crit);
    public partial void CharacterRangedAttackEnded(Character sourceCharacter, Vector3 targetWorldPt);
    public partial void CharacterBeamAttackStarted(Character character);
    public partial void CharacterBeamAttackEnded(Character character);
    public partial void CharacterAttackStopped(Character character);

    public partial void ProjectileSpawned(Projectile projectile);
    public partial void ProjectileCollided(Projectile projectile, Vector3 worldPos, int contactCounter);
    public partial void ProjectilePreDestroy(Projectile projectile);
    public partial void BeamSpawned(Beam beam);
    public partial void BeamCollided(Beam beam, Vector3 worldPos);
    public partial void BeamPreDestroy(Beam beam);
    public partial void AreaEffectSpawned(AreaEffect areaEffect);
    public partial void AreaEffectPreDestroy(AreaEffect areaEffect);

    /// <param name="payload">What else is worth telling; each perk has its own.</param>
    public partial void SpecialPerkProcced(Character character, PerkType perkType, Vector3 worldPos, object payload);
    public partial void SpecialDungeonModifierProcced(Character character, DungeonModifierType type, Vector3 worldPos, object payload);
}
