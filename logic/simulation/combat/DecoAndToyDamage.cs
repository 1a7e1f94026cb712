namespace GameLogic;

public static class CmdDealDamageToDeco
{
    public static void ExecuteStatic(Character sourceCharacter, DungeonDeco targetDeco, double baseAmount, bool critted, DamageSource fromSource) { }
}

public static class CmdDealDamageToDecos
{
    public static void ExecuteStatic(Character sourceCharacter, Vector3 position, float radius, double baseAmount, bool critted, DamageSource fromSource) { }
}

public static class CmdDealDamageToToy
{
    public static void ExecuteStatic(Character sourceCharacter, Toy targetToy, double baseAmount, bool critted, DamageSource fromSource) { }
}

public static class CmdDealDamageToToys
{
    public static void ExecuteStatic(Character sourceCharacter, Vector3 position, float radius, double baseAmount, bool critted, DamageSource fromSource) { }
}

/// <summary>Away from a point, all toys around it.</summary>
public static class CmdPushToys
{
    public static void ExecuteStatic(Vector3 position, float radius, float pushForce, CmdPushToy.InteractionMode mode) { }
}
