/*
 * Fills the hero step, which serves two occasions told apart by m_level: a number for a new level,
 * empty for the first weapon. Both set m_rise to lead on by themselves, the level to the chest or
 * contents, the weapon through Cheer to GoOn.
 */
using System.Collections;

namespace View;

/// <summary>The hero himself comes to rejoice: over a new level, and over the first weapon that he has ever found.</summary>
partial class LootCeremony
{
    /// <summary>
    /// Null when there is no character or its animator is of another kind, so callers go on without
    /// him.
    /// </summary>
    HeroAnimator? Hero => MenuSystem.CharacterMenuScene.PrimaryCharacter?.Animator as HeroAnimator;

    void ShowLevel(int level)
    {
        m_level.Value = $"{level}";
        MenuSystem.ResetAndShowOwnHero();
        m_rise = Reward.IsWrappedInsideChest ? ShowChest : Open;
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_PlayerRankUp);
        Begin(m_heroStep);
    }

    /// <summary>
    /// Holds only after the claim, when the weapon is the single item in the inventory. A null item
    /// gives false.
    /// </summary>
    static bool IsFirstWeapon(ItemInstance? item) =>
        item?.Template.Type == ItemType.Weapon && Player.Rank == 1 && Player.Characters.ActiveCharacter.ItemInventory.ItemInstances is [var only] && only == item;

    void ShowHeroWith(ItemInstance weapon)
    {
        var hero = Player.Characters.ActiveCharacter;
        // The weapon is put on in an inventory made for this view; no command equips it.
        var worn = new ItemInventory(hero.ItemInventory, onlyEquipped: true);
        worn.GetFirstSlotForItemType(ItemType.Weapon)!.ItemInstance = new(weapon);
        MenuSystem.ResetAndShowMenuHero(new PlayerInspectData { CharacterId = hero.CharacterId, ItemInventory = worn, IsFemale = hero.IsFemale, CustomizationData = hero.CustomizationData }, silent: true);
        m_level.Value = "";
        m_rise = () => m_rising = StartRoutine(Cheer());
        Begin(m_heroStep);
        Hero?.OnItemEquipped(weapon, isFirstEquip: true);
        Hero?.TryShowEquipAnimation();
    }

    IEnumerator Cheer()
    {
        Hero?.Cheer();
        yield return Wait.RealSeconds(1.2f);
        // If a touch was quicker, Begin has stopped this routine, so no prize is skipped.
        GoOn();
    }

    void LandLevel()
    {
        // For a weapon there is no number that could land.
        if (m_level.Value == "") return;

        m_level.Sparkle(EffectType.UI_StarBurst, 2);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardSlamBig);
    }
}
