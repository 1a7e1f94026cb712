/*
 * Replaces the owner's rats with a new pack. ExecuteRoutine clears the old ones once and then
 * calls Summon at even intervals. When a pet casts, the rats belong to its owner, but the pet
 * still gives their team, rotation and damage bonus. The config object is the Source of each rat,
 * and MakePlace finds the old ones by it on the next cast.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Summons;

namespace GameLogic;

/// <summary>Rats for the caster, or for the owner of the pet that casts. They take the place of the last ones.</summary>
[Skill(SkillType.SummonRats)]
public static class SummonRatsSkill
{
    const string RatPetId = "Pet013";
    const float BuffDuration = 10000;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.SummonRats>(SkillType.SummonRats, c);
        var owner = c.IsPet ? c.OwningCharacter : c;
        Stand(c);
        var count = c.Has(PerkType.PackLeader) ? c.Strength(PerkType.PackLeader) : 1;
        // With a limit of 1 all the earlier rats go. It stands before the loop, since inside it
        // each new rat would drive out the one before.
        MakePlace(owner, config.SummonCharacterId, config, limit: 1);
        for (var i = 0; i < count; i++)
        {
            // The pack shares SummonTime: 2 seconds and 4 rats make a wait of 0.5 before each.
            yield return TimeUtil.WaitForFixedSeconds(config.SummonTime / count);
            Summon(c, owner, config, i);
        }
        yield return TimeUtil.WaitForFixedSeconds(config.PostWaitTime);
    }

    static void Summon(Character c, Character owner, ConfigSkills.SummonRats config, int index)
    {
        // Looked up again for each rat, so the pack can spread over several enemies as threats
        // change.
        var victim = CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: false, exclusiveTarget: true, withinRadius: config.SharedData.TargetingRange);
        var wanted = victim?.Position ?? Ahead(c, config.DefaultSummonDistance);
        var rat = CmdSpawnCharacter.ExecuteStatic(Support(c, config.SummonCharacterId, CurrentRoom.CalculateNearestEmptySpot(wanted, wanted - c.Position), c.PhysicsBody.Tm.Rotation) with
        {
            OwningCharacter = owner, IsDecoy = true, PackNumber = c.PackNumber, OrderNumberWithinPack = index + 1, Source = config,
            CosmeticNumber = c.CharacterId == RatPetId ? c.PetInstance?.ActiveCosmeticNumber : null,
        });
        // Only a caster with a PetInstance passes on a damage bonus, and a hero's rats go without
        // this buff.
        if (c.PetInstance is { } pet)
            Binder.BuffSystem.StartBuff(rat, new()
            {
                BaseStat1 = BaseStatType.WeaponDamage, Modifier = pet.GetBaseDamageBonusModifierPct(App.Binder.DynamicConfig), DurationSeconds = BuffDuration,
            });
    }
}
