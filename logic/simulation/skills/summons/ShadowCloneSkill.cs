/*
 * Spawns a support character that wears the caster's look and gear, and deals void damage around
 * the spot where it appears. ExecuteRoutine makes room under the limit, spawns the clone, stores
 * it in ep, reports the midpoint, strikes, and then holds the clone still through the wait.
 * Cleanup finds the clone in ep.TargetCharacter, so it depends on that assignment.
 * GetCloneCharacter builds only the character's data and spawns nothing.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Summons;

namespace GameLogic;

/// <summary>A shadow of the caster, in copies of its gear, bursts out beside the most dangerous enemy.</summary>
[Skill(SkillType.ShadowClone)]
public static class ShadowCloneSkill
{
    public const string CHARACTER_ID = "Support004";

    /// <summary>
    /// Factor on the skill's damage, so the burst deals half of it.
    /// </summary>
    const double BurstDamage = 0.5;

    /// <summary>
    /// The gear that is copied to the clone. Item types that are not listed here are not carried
    /// over.
    /// </summary>
    static readonly ItemType[] s_worn = [ItemType.Weapon, ItemType.Bracers, ItemType.Helmet, ItemType.Chest, ItemType.Legs, ItemType.Cloak];

    static ConfigSkills.ShadowClone Default => ConfigSkills.Instance.ShadowCloneDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // SkipAnimation also leaves out the wait at the end, so the routine then runs through
        // without a single yield.
        if (!ep.SkipAnimation) Stand(c);
        var victim = CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: false, exclusiveTarget: true, withinRadius: Default.TargetRange);
        var wanted = victim?.Position ?? Ahead(c, Default.DefaultSpawnDistance);
        var spot = CurrentRoom.CalculateNearestEmptySpot(wanted, wanted - c.Position);
        MakePlace(c, CHARACTER_ID, Default, Default.SpawnLimit);
        var clone = Spawn(c, spot);
        (ep.TargetCharacter, ep.TargetWorldPos) = (clone, spot);
        // By now ep must hold the clone and its spot, since it is passed on here and read again by
        // Cleanup.
        TellMidpoint(c, SkillType.ShadowClone, ep);
        HitAround(c, spot);

        if (!ep.SkipAnimation)
            for (var left = Default.WaitAfterSummon; left > 0; left -= Time.FixedStep)
            {
                // Set again in each step, so that the clone stays held even if something else
                // clears the flag during the wait.
                clone.ExternallyControlled = true;
                yield return Wait.FixedStep;
            }
        clone.ExternallyControlled = false;
    }

    /// <summary>Who is struck while he casts must not leave a clone that stands still for ever.</summary>
    public static void Cleanup(Character c, SkillExecutionParameters ep)
    {
        // If the cast ends before the spawn, ep may still hold some other target. Comparing Source
        // with the config lets only characters spawned from this config through.
        if (ep.TargetCharacter is { } clone && clone.Source == Default) clone.ExternallyControlled = false;
    }

    /// <summary>
    /// Source is the config object, by which MakePlace finds earlier clones and Cleanup knows its
    /// own.
    /// </summary>
    static Character Spawn(Character c, Vector3 spot) => CmdSpawnCharacter.ExecuteStatic(new()
    {
        CharacterInstance = GetCloneCharacter(c), SpawnWorldPos = spot, SpawnWorldRot = c.PhysicsBody.Tm.Rotation, CharacterType = CharacterType.Support, Team = c.Team,
        OwningCharacter = c, IsDecoy = true, FromSkill = SkillType.ShadowClone, Source = Default,
    });

    static void HitAround(Character c, Vector3 spot)
    {
        var (damage, source) = (c.GetSkillDamage(SkillType.ShadowClone) * BurstDamage, new DamageSource { ElementType = ElementType.Void, SkillType = SkillType.ShadowClone });
        var enemies = ListPool<Character>.Get();
        CurrentRoom.GetEnemyCharactersWithinRadius(spot, Default.ExplosinRadius, lineOfSight: false, c, enemies);
        foreach (var enemy in enemies) Hit(c, enemy, damage, source);
        ListPool<Character>.Return(enemies);
        // Toys are struck by a command of their own, with the same centre, radius and damage as
        // for the enemies above.
        CmdDealDamageToToys.ExecuteStatic(c, spot, Default.ExplosinRadius, damage, critted: false, source);
    }

    /// <summary>Someone who looks like the hero. His gear is for show: its perks don't count.</summary>
    public static CharacterInstance GetCloneCharacter(Character referenceCharacter)
    {
        // Look and inventory may each be null here, and then they stay null on the clone.
        var original = referenceCharacter.CharacterInstance;
        var clone = new CharacterInstance
        {
            CharacterId = CHARACTER_ID, IsFemale = original.IsFemale,
            CustomizationData = original.CustomizationData is { } look ? new(look) : null,
            ItemInventory = original.ItemInventory is { } items ? new() { ItemSlots = [.. s_worn.Select(type => CopySlot(items, type))] } : null,
        };
        // Comes after the id, look and items are set, so that the character is complete when the
        // configs are injected.
        clone.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        return clone;
    }

    /// <summary>
    /// PerksDisabled is set on a new instance made from the worn item, so the hero's own item keeps
    /// its perks. With nothing worn, the slot is still there but empty.
    /// </summary>
    static ItemSlot CopySlot(ItemInventory items, ItemType type) => new()
    {
        CompatibleItemType = type, ItemInstance = items.GetEquippedItemOfType(type) is { } worn ? new(worn) { PerksDisabled = true } : null,
    };
}
