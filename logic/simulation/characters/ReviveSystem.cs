using Engine;

namespace GameLogic;

static partial class Binder
{
    public static ReviveSystem ReviveSystem { get; set; }
}

/// <summary>Brings companions back to life.</summary>
public sealed class ReviveSystem : Component
{
    /// <summary>Whether one of its perks gets a companion back on its feet at once, and which.</summary>
    public bool CanInstantReviveCharacter(Character character, out PerkType fromPerk)
    {
        fromPerk = PerkType.NONE;
        return false;
    }
}
