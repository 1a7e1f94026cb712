using Engine;

namespace GameLogic;

static partial class Binder
{
    public static DeathSystem DeathSystem { get; set; }
}

/// <summary>Kills whom damage has brought to an end, and takes the bodies away when their time has come.</summary>
public sealed class DeathSystem : Component
{
    public bool AllQueuedCharactersDestroyed() => true;
    public void KillCharacter(Character target, Character killer, bool critted, bool instantDestruction, DamageSource fromSource) { }
    public void KillCharacters(bool instantDestruction) { }
    public void KillHeroCharacters(bool instantDestruction) { }
    public void KillNonHeroCharacters(bool includeSupportsAndPets, bool instantDestruction) { }

    /// <param name="source">Only those that it brought into the fight; null is all.</param>
    public void KillPetCharacters(bool instantDestruction, Character owner, object source = null) { }

    /// <param name="source">Only those that it brought into the fight; null is all.</param>
    public void KillSupportCharacters(bool instantDestruction, Character owner, object source = null) { }
}
