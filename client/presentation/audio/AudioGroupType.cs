/*
 * Names groups of interchangeable sounds, and the names themselves are the data. AudioGroup.Of
 * removes "Grp" from a member's name, appends 01, 02 and so on, and collects each AudioSourceType
 * of that name until one is missing. A member renamed without its takes therefore finds none and
 * falls silent without an error, and a gap in the numbering hides the takes behind it.
 */
namespace View;

/// <summary>
/// Sounds that exist in several takes, so that what repeats does not sound the same. The takes of SfxGrpUi_Reroll are the sounds
/// SfxUi_Reroll01, 02 and so on.
/// </summary>
public enum AudioGroupType
{
    /// <summary>
    /// UNSPECIFIED comes first so that it is the default value 0; the reactions to projectiles and
    /// toys use it for "no sound".
    /// </summary>
    UNSPECIFIED, SfxGrpGameplay_SkillFireBlaze, SfxGrpGameplay_SkillFireFlash, SfxGrpGameplay_SkillFireRolling, SfxGrpGameplay_SkillFireSentryShot,
    SfxGrpGameplay_SkillFireTorch, SfxGrpGameplay_SkillFrostBlast, SfxGrpGameplay_SkillFrostFall, SfxGrpGameplay_SkillFrostFallImpact, SfxGrpGameplay_SkillFrostLeap,
    SfxGrpGameplay_SkillFrostLeapImpact, SfxGrpGameplay_SkillFrostStrike, SfxGrpGameplay_SkillFrostStrikeDash, SfxGrpGameplay_SkillFrostWhirl,
    SfxGrpGameplay_SkillVoidDarkboltCast, SfxGrpGameplay_SkillVoidDarkboltImpact, SfxGrpGameplay_SkillVoidDarkboltBombCharge, SfxGrpGameplay_SkillVoidDarkboltBombExplode,
    SfxGrpGameplay_SkillVoidShadowClone, SfxGrpGameplay_SkillVoidShadowTentacleCast, SfxGrpGameplay_SkillVoidShadowTentacleAttack, SfxGrpGameplay_SkillVoidShiftCast,
    SfxGrpGameplay_SkillVoidShiftExplosion, SfxGrpGameplay_SkillVortexTrap, SfxGrpGameplay_SkillCannonStrike, SfxGrpGameplay_SkillPincushion,
    SfxGrpGameplay_HeroAttackFireball, SfxGrpGameplay_HeroAttackCannon, SfxGrpGameplay_HeroAttackGunshot, SfxGrpGameplay_GooNoise, SfxGrpGameplay_GooMultiply,
    SfxGrpGameplay_GooDeath, SfxGrpGameplay_SpiderNoise, SfxGrpGameplay_SpiderWeb, SfxGrpGameplay_SpiderDeath, SfxGrpGameplay_ZombieNoise, SfxGrpGameplay_ZombieDeath,
    SfxGrpGameplay_BatNoise, SfxGrpGameplay_BatDeath, SfxGrpGameplay_BatSpit, SfxGrpGameplay_CravenNoise, SfxGrpGameplay_CravenDeath, SfxGrpGameplay_CravenDash,
    SfxGrpGameplay_FishBite, SfxGrpGameplay_FishDeath, SfxGrpGameplay_FishSnack, SfxGrpGameplay_GobboNoise, SfxGrpGameplay_GobboDeath, SfxGrpGameplay_GobboArrow,
    /// <summary>
    /// The L and R steps are groups of their own, so each foot goes through its takes in its own
    /// order.
    /// </summary>
    SfxGrpGameplay_GobboThrow, SfxGrpGameplay_GobboBomb, SfxGrpGameplay_HeroStepL, SfxGrpGameplay_HeroStepR, SfxGrpGameplay_HeroStepGrassL, SfxGrpGameplay_HeroStepGrassR,
    SfxGrpGameplay_HeroStepIceL, SfxGrpGameplay_HeroStepIceR, SfxGrpGameplay_HeroSwing, SfxGrpGameplay_HeroHitWood, SfxGrpGameplay_HeroHitIce,
    /// <summary>
    /// Names are matched whole: SkillWhirlwind looks for SfxGameplay_SkillWhirlwind01 and
    /// SkillWhirlwind6x for SfxGameplay_SkillWhirlwind6x01, so neither picks up the takes of the
    /// other.
    /// </summary>
    SfxGrpGameplay_HeroHitSword, SfxGrpGameplay_HeroPain, SfxGrpGameplay_SkillWhirlwind, SfxGrpGameplay_SkillWhirlwind6x, SfxGrpGameplay_SkillWhirlwindFreeze,
    SfxGrpGameplay_SkillOmnislashDash, SfxGrpGameplay_SkillOmnislashHit, SfxGrpGameplay_SkillSlamRocky, SfxGrpGameplay_SkillSlamAftershock, SfxGrpGameplay_ResourceCoin,
    SfxGrpGameplay_ResourceShard, SfxGrpGameplay_ResourceDiamond, SfxGrpGameplay_ResourceKey, SfxGrpGameplay_FrenzyTeleport, SfxGrpGameplay_MummyNoise,
    SfxGrpGameplay_MummyDeath, SfxGrpGameplay_PetNarwhalVoice, SfxGrpGameplay_PetEchidnaVoice, SfxGrpGameplay_PetOtterVoice, SfxGrpGameplay_PetBeaverVoice,
    /// <summary>
    /// Take 05 of PetRoosterVoice is also played by its own name when a perk revives someone; that
    /// does not move this group's round on.
    /// </summary>
    SfxGrpGameplay_PetPenguinVoice, SfxGrpGameplay_PetRoosterVoice, SfxGrpGameplay_PetDragonAttack, SfxGrpGameplay_PetFrogVoice, SfxGrpGameplay_PetFrogWhip,
    SfxGrpGameplay_PetCrabVoice, SfxGrpGameplay_PetTreeRustle, SfxGrpGameplay_PetPandaVoice, SfxGrpGameplay_PetRatVoice, SfxGrpGameplay_PetAttackPunch,
    SfxGrpGameplay_PetAttackCoin, SfxGrpGameplay_PetAttackThrow, SfxGrpGameplay_PetAttackHeadbutt, SfxGrpGameplay_PetCatVoice, SfxGrpGameplay_SmashPot,
    SfxGrpGameplay_SmashCrate, SfxGrpGameplay_SmashPumpkin, SfxGrpGameplay_SmashPoison, SfxGrpGameplay_TowerBreak, SfxGrpUi_RewardSlamSmall, SfxGrpUi_ItemRankUp,
    SfxGrpUi_Reroll, SfxGrpUi_ResourceCoin, SfxGrpUi_ResourceShard, SfxGrpUi_ResourceDiamond, SfxGrpUi_ResourceKey, SfxGrpUi_BagOpen, SfxGrpUi_BagClose,
    SfxGrpUi_BookOpen, SfxGrpUi_BookClose, SfxGrpUi_BookTurn, SfxGrpUi_ClockTick, SfxGrpGameplay_SkillImplosion, SfxGrpGameplay_SkillFireTornado, SfxGrpGameplay_SkillRoar,
}
