/*
 * Damages decos and toys, which have health but none of a character's defences. The single
 * commands check their target, lower its health through the shared AfterDamage and act once it is
 * used up: a deco is hidden and reported broken, a toy is triggered. The area commands collect
 * what lies within a radius into a pooled list and run the single command on each.
 */
using Engine;

namespace GameLogic;

public static class CmdDealDamageToDeco
{
    public static void ExecuteStatic(Character sourceCharacter, DungeonDeco targetDeco, double baseAmount, bool critted, DamageSource fromSource)
    {
        // NaN is not caught by the comparison with 0; AfterDamage deals with it by leaving the
        // health as it was, apart from rounding.
        if (!targetDeco.Exists() || targetDeco.IsBroken || baseAmount <= 0 || sourceCharacter is { IsDead: true }) return;

        // Math.Round takes halves to the even number: 10 less 3.5 is 6.5 and becomes 6. A loss of
        // 0.4 from 10 rounds back to 10.
        targetDeco.CurrentHp = AfterDamage(targetDeco.CurrentHp, baseAmount);
        // Asked again after the loss. A deco already broken returned above, so later hits do not
        // report it again.
        if (!targetDeco.IsBroken) return;

        targetDeco.Object.ActiveSelf = false;
        Binder.EventBus.DecoBroke(targetDeco, sourceCharacter, critted, fromSource);
    }

    /// <summary>Whole, and never less than 0.</summary>
    internal static double AfterDamage(double hp, double amount) => Math.Max(Math.Round(double.IsNaN(amount) ? hp : hp - amount), 0);
}

public static class CmdDealDamageToDecos
{
    public static void ExecuteStatic(Character sourceCharacter, Vector3 position, float radius, double baseAmount, bool critted, DamageSource fromSource)
    {
        var decos = ListPool<DungeonDeco>.Get();
        Binder.GameState.ActiveDungeon.ActiveRoom.GetDecosWithinRadius(position, radius, decos);
        foreach (var deco in decos) CmdDealDamageToDeco.ExecuteStatic(sourceCharacter, deco, baseAmount, critted, fromSource);
        // The list goes back only after the loop, its last use.
        ListPool<DungeonDeco>.Return(decos);
    }
}

/// <summary>A toy that is worn down is set off, as if its attacker had walked into it.</summary>
public static class CmdDealDamageToToy
{
    public static void ExecuteStatic(Character sourceCharacter, Toy targetToy, double baseAmount, bool critted, DamageSource fromSource)
    {
        // One on an island that is out of sight sleeps.
        if (!targetToy.Exists() || !targetToy.Active || !targetToy.Object.ActiveInHierarchy || !targetToy.Config.TakesDamage) return;
        if (baseAmount <= 0 || sourceCharacter is { IsDead: true }) return;

        targetToy.CurrentHp = CmdDealDamageToDeco.AfterDamage(targetToy.CurrentHp, baseAmount);
        // The toy is not switched off here; what happens to it is left to the contact.
        if (targetToy.CurrentHp <= 0) targetToy.PhysicsBody.TriggerContact(sourceCharacter, fromSource.SkillType);
    }
}

public static class CmdDealDamageToToys
{
    public static void ExecuteStatic(Character sourceCharacter, Vector3 position, float radius, double baseAmount, bool critted, DamageSource fromSource)
    {
        var toys = ListPool<Toy>.Get();
        Binder.GameState.ActiveDungeon.ActiveRoom.GetToysWithinRadius(position, radius, toys);
        foreach (var toy in toys) CmdDealDamageToToy.ExecuteStatic(sourceCharacter, toy, baseAmount, critted: false, fromSource);
        ListPool<Toy>.Return(toys);
    }
}
