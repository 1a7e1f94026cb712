namespace App;

partial class ConfigGameplay
{
    const float EliteVisualScale = 1.25f;

    public static int GetOpposingTeam(int team) => team == HERO_TEAM ? MONSTER_TEAM : HERO_TEAM;

    /// <summary>How large a character is drawn. Champions grow when they change their form.</summary>
    public static float GetCharacterVisualScale(ActiveDungeon ad, Character character)
    {
        if (!character.IsChampion) return character.IsElite ? EliteVisualScale : 1;
        if (character.ActiveForm < 1) return character.Template.VisualScale;

        return character.Template.VisualScale * (ad?.Node.Kind.SecondFormScale ?? CHAMPION_FORM2_VIEW_SCALE_MULTIPLIER);
    }

    /// <summary>How often one character can lay the same condition on another.</summary>
    public static int GetCharacterCondtionBuffStackSizeMax(CharacterConditionType condition, Character sourceCharacter, Character targetCharacter) => condition switch
    {
        CharacterConditionType.Burning when sourceCharacter is { IsHero: true } hero && hero.GetPerkInstanceCount(PerkType.BurningStack) > 0 =>
            hero.GetGenericModifierForPerkType(PerkType.BurningStack),
        CharacterConditionType.Burning or CharacterConditionType.Frozen or CharacterConditionType.Poisoned or CharacterConditionType.Bleeding => 3,
        CharacterConditionType.Confusion or CharacterConditionType.Panicked or CharacterConditionType.Stun => 1,
        CharacterConditionType.Silenced or CharacterConditionType.Invulnerable => 1,
        CharacterConditionType.Slowed => 20,
        _ => 4,
    };

    /// <summary>Where a shot begins. While the shooter still turns, the point goes ahead to where the target is.</summary>
    public static Vector3 GetProjectileSpawnpoint(ActiveDungeon ad, Character sourceCharacter, Vector3 targetWorldPt)
    {
        var markers = sourceCharacter.ShootingMarkers;
        var muzzle = (sourceCharacter.ShootWithRightHand ? null : markers?.AlternateProjectile) ?? markers?.Projectile ?? new(0, 1.5f, 0.75f);

        var body = sourceCharacter.PhysicsBody.Tm;
        var toTarget = (targetWorldPt - body.Position) with { Y = 0 };
        var direction = toTarget.Length() > 1e-5f ? Vector3.Normalize(toTarget) : Vector3.Zero;
        var fromBody = muzzle * GetCharacterVisualScale(ad, sourceCharacter) - Vector3.UnitZ;
        return body.Position + direction + body.Direction(fromBody * body.WorldScale);
    }

    /// <summary>The height of a beam's start, and how far it lies before the character.</summary>
    public static Vector2 GetBeamSpawnHeightAndDistance(ActiveDungeon ad, Character c)
    {
        var muzzle = c.ShootingMarkers?.Beam ?? new(0, 1, 0.5f);
        return new Vector2(muzzle.Y, muzzle.Z) * GetCharacterVisualScale(ad, c);
    }
}
