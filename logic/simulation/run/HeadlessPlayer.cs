using Engine;

namespace GameLogic;

/// <summary>
/// A plain player: in a fight he presses the buttons of his skills, one after another, whenever one is ready and an enemy is
/// near; after it he opens his chests and puts on what is stronger.
/// </summary>
public sealed class HeadlessPlayer : Component
{
    /// <summary>In seconds: how quickly a player looks for the next button, and how long he holds one.</summary>
    const float Attention = 0.5f, LongestHold = 2;
    const float Reach = 6;
    const int Crowd = 3;

    float m_timer, m_heldFor;

    protected override void OnFixedStep()
    {
        if (Binder.GameState.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION, PlayerCharacter: { IsDead: false } hero } dungeon) return;

        m_heldFor = hero.IsExecutingChannelingSkill ? m_heldFor + Time.FixedStep : 0;
        if (m_heldFor > LongestHold) CmdStopChannelingSkills.ExecuteStatic(hero);
        m_timer -= Time.FixedStep;
        if (m_timer > 0 || !CanPress(hero)) return;

        m_timer = Attention;
        if (!IsWorthSkill(dungeon.ActiveRoom, hero)) return;
        for (var slot = 0; slot < ConfigSkills.Instance.MaxSkillSlotsCount; slot++)
        {
            if (hero.CharacterInstance.Skills.GetEquippedInstance(slot) is not { } skill || !IsReady(hero, skill.SkillType, dungeon)) continue;

            hero.SkillQueuer.QueueSkillActivation(skill.SkillType);
            return;
        }
    }

    /// <summary>Whoever strikes with a beam lets go of it for a skill.</summary>
    public static bool CanPress(Character hero) => !hero.IsBlinking && !hero.Silenced.IsActive && !hero.Stunned.IsActive
        && (hero.IsExecutingCancellableSkill || !hero.IsExecutingSkill() && !hero.ExternallyControlled);

    /// <summary>Some could cast without mana, and would pay with their health.</summary>
    public static bool IsReady(Character hero, SkillType skill, ActiveDungeon dungeon) =>
        hero.IsSkillUsable(skill, dungeon) && hero.CurrentMana >= hero.GetSkillManaCost(skill);

    /// <summary>Weapons do for a few.</summary>
    static bool IsWorthSkill(Room room, Character hero)
    {
        var near = ListPool<Character>.Get();
        room.GetEnemyCharactersWithinRadius(hero.Position, Reach, lineOfSight: false, hero, near);
        var isWorth = near.Count >= Crowd;
        foreach (var enemy in near) isWorth |= enemy.IsChampion || enemy.IsElite || enemy.IsHero;
        ListPool<Character>.Return(near);
        return isWorth;
    }

    /// <summary>Locked chests wait for a key.</summary>
    public static void TakeRewards(Player player)
    {
        var unclaimed = player.Rewards.UnclaimedRewards;
        for (var i = unclaimed.Count - 1; i >= 0; i--)
            if (!unclaimed[i].IsLocked) Execute(new CmdConsumeReward { IdxUnclaimedRewards = i });
        while (player.CanRankUp(App.Binder.DynamicConfig.Balance)) Execute(new CmdRankUpPlayer());
        UseFreeSkills(player.Characters.ActiveCharacter);
    }

    public static void PutOnTheBest(CharacterInstance hero)
    {
        var items = hero.ItemInventory;
        foreach (var slot in items.ItemSlots)
        {
            var best = items.ItemInstances.Where(item => item.Template.Type == slot.CompatibleItemType).MaxBy(item => item.GetEffectivePower(-1));
            if (best?.GetEffectivePower(-1) > (slot.ItemInstance?.GetEffectivePower(-1) ?? 0)) Execute(new CmdEquipItem { ItemInstanceIdx = items.ItemInstances.IndexOf(best) });
        }
        UseFreeSkills(hero);
    }

    public static void UseFreeSkills(CharacterInstance hero)
    {
        foreach (var skill in hero.Skills.Instances)
            if (skill.IsUnlocked() && !hero.Skills.IsSlotOccupied(skill.GetSlot())) Execute(new CmdEquipSkill { SkillType = skill.SkillType });
    }

    /// <summary>Cards rise as soon as they can, and none is left out while there is a place for it.</summary>
    public static void UseCards(Player player)
    {
        var (hero, dc) = (player.Characters.ActiveCharacter, App.Binder.DynamicConfig);
        foreach (var skill in hero.Skills.Instances.Where(skill => skill.CanLevelUp(dc, player))) Execute(new CmdLevelUpSkill { SkillType = skill.SkillType });
        foreach (var talent in hero.Talents.Instances.Where(talent => talent.CanLevelUp(dc, player))) Execute(new CmdLevelUpTalent { TalentType = talent.TalentType });
        foreach (var pet in player.Pets.Instances.Where(pet => pet.CanLevelUp(dc, player))) Execute(new CmdLevelUpPet { PetCharacterId = pet.CharacterId });

        for (var slot = 0; slot < hero.Talents.CountUnlockedTalentSlots(player); slot++)
            if (!hero.Talents.Instances.Exists(talent => talent.EquippedSlotIdx == slot)
                && hero.Talents.Instances.Find(talent => talent.IsUnlocked() && talent.EquippedSlotIdx < 0) is { } talent)
                Execute(new CmdEquipTalent { TalentType = talent.TalentType, NewEquippedSlotIdx = slot });
        for (var slot = 0; slot < player.Pets.CountSlots(); slot++)
            if (!player.Pets.Instances.Exists(pet => pet.EquippedSlotIdx == slot) && player.Pets.Instances.Find(pet => pet.IsUnlocked() && !pet.IsEquipped()) is { } pet)
                Execute(new CmdEquipPet { PetCharacterId = pet.CharacterId, NewEquippedSlotIdx = slot });
    }

    /// <summary>Improves what he wears, the weakest first, as far as the purse reaches.</summary>
    public static void Empower(Player player)
    {
        while (FindItemToEmpower(player) is { } weakest)
            Execute(new CmdForgeItem { ForgeFunction = ForgeFunction.Empower, ItemSlotIdx = player.Characters.ActiveCharacter.ItemInventory.ItemSlots.IndexOf(weakest) });
    }

    public static ItemSlot? FindItemToEmpower(Player player) => player.Characters.ActiveCharacter.ItemInventory.ItemSlots
        .Where(slot => slot.ItemInstance?.CanEmpower(player, App.Binder.DynamicConfig, ignoreCost: false) == true).MinBy(slot => slot.ItemInstance.Power);

    static void Execute(BasePlayerCommand command) => Binder.PlayerCommandProcessor.Execute(command);
}
