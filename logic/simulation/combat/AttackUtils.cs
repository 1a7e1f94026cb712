namespace GameLogic;

/// <summary>What attacks, projectiles and skills have in common: damage, critical hits, pushes.</summary>
public static class AttackUtils
{
    public static double CalculateAttackDamage(ActiveDungeon ad, Character sourceCharacter, AttackType attackType, bool critted, Character targetCharacter) => 0;
    public static bool ProcAttackCrit(Character sourceCharacter, bool forceCrit) => forceCrit;

    /// <summary>What a target cannot do against the attack, and the perk to which that is due.</summary>
    public static (bool Dodgeable, bool Resistable, PerkType PiercePerk) ProcAttackPiercing(Character sourceCharacter) => (true, true, PerkType.NONE);
    public static bool ShouldForceAttackCrit(ActiveDungeon ad, Character sourceCharacter) => false;
    public static bool TryRecoil(Character c, Vector3 targetWorldPt) => false;
    public static bool TryStagger(int baseChance, Character sourceCharacter, Character targetCharacter, ActiveDungeon activeDungeon) => false;

    /// <summary>The force that was used; 0 is none.</summary>
    public static float TryKnockback(
        bool critted, bool staggered, Character sourceCharacter, Character targetCharacter, Vector3 originWorldPt, ActiveDungeon ad, bool skipFollowup) => 0;

    /// <summary>Away from a point; less than 0 pulls.</summary>
    public static void TryPush(Character targetCharacter, Vector3 originWorldPt, float force, ActiveDungeon ad) { }
    public static void TryPushWithDirection(Character targetCharacter, Vector3 direction, float force, ActiveDungeon ad) { }
    public static void TryPush(Toy targetToy, Vector3 originWorldPt, float force) { }
}
