/*
 * Shows an effect where a blow or shot takes place. Melee contact and damage handlers choose the
 * effect, colour and size by who strikes and with what, then go through PlayBlow, which keeps the
 * effect away from the striker and turns it. Two weapons add an effect of their own, played
 * straight at the contact point.
 */
using static GameLogic.EffectType;

namespace View;

// Where a blow lands.
partial class EffectSystem
{
    const float NearestBlow = 1.1f, CriticalSize = 1.9f;

    /// <summary>The player never loses sight of his hero.</summary>
    const float SizeOnHero = 0.6f;

    static readonly object s_critical = Hue.Gold.Deep;

    void OnCharacterMeleeAttackContact(Character source, Vector3 contactWorldPos, bool critted)
    {
        if (source.CharacterId == "Support006") PlayBlow(source, contactWorldPos, OnTentacleHit);
        if (source.IsPet) PlayBlow(source, contactWorldPos, OnPetHit, source.GetElement() == ElementType.NONE ? null : ColorOf(source.GetElement()));
        if (!source.IsHero) return;

        // A critical blow shows both: the large golden effect and the ordinary one after it.
        if (critted) PlayBlow(source, contactWorldPos, OnWeaponHit, s_critical, CriticalSize);
        PlayBlow(source, contactWorldPos, OnWeaponHit);
        switch (source.CharacterInstance.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon)?.Template.Id)
        {
            case "Weapon021": PlayEffectStatic(contactWorldPos, ForgingHammer_Hit); break;
            case "Weapon022": PlayEffectStatic(contactWorldPos, WhaleKnocker_Hit); break;
        }
    }

    /// <summary>Never on who strikes, however near they stand.</summary>
    void PlayBlow(Character source, Vector3 at, EffectType type, object? color = null, float size = 1)
    {
        var way = at - source.Position;
        var distance = way.Length();
        // A contact at 0.5 is moved out along the same line to 1.1 from the striker. Below 0.1 the
        // way is too short to give a direction, and at zero the division would yield NaN, so the
        // facing is used.
        if (distance < NearestBlow) at = source.Position + (distance < 0.1f ? source.Facing : way / distance) * NearestBlow;
        TurnAs(source, PlayEffectStatic(at + Vector3.UnitY * Raised, type, startSizeMultiplier: size, dynamicParams: color));
    }

    void OnCharacterRangedAttackStarted(Character source, Vector3 targetWorldPt, bool crit)
    {
        // Only for a hero with no weapon equipped: the effect then follows the off-hand socket, if
        // the view has one.
        if (!source.IsHero || source.CharacterInstance.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon) != null) return;

        if (ViewOf(source)?.AccessorySockets?.GetValueOrDefault(AccessorySocketType.WeaponOffhand) is { } hand) PlayEffectFollow(hand, Projectile_Orb_Birth, 0.4f);
    }

    void OnCharacterDealtDamage(Hit hit)
    {
        var (source, target, skill) = (hit.Source, hit.Target, hit.From.SkillType);
        if (source != null)
        {
            // These skills take their colour from the striker's element and land at the hit
            // position, smaller when the main hero is struck; CleaveStrike lands at the target's
            // own position, without a colour.
            if (skill is SkillType.BatDash or SkillType.CravenCleave or SkillType.CravenDash or SkillType.ZombieDash)
                PlayBlow(source, hit.Position, OnWeaponHit, ColorOf(source.GetElement()), target.IsMainHero ? SizeOnHero : 1);
            else if (skill == SkillType.CleaveStrike) PlayBlow(source, target.Position, OnWeaponHit);
        }
        if (target.Has(PerkType.SetBoreal)) RefreshCharacterAuraEffects(target);
    }
}
