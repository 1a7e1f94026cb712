using Engine;

namespace GameLogic;

static partial class Binder
{
    public static GameplaySystem GameplaySystem { get; set; }
}

/// <summary>The rules of a run that belong to no other system: resources that come back, and what perks do when something happens.</summary>
public sealed partial class GameplaySystem : Component
{
    /// <summary>The end of the blink is seen on the character.</summary>
    public void BlinkCharacter(Character character, Vector3 targetWorldPt, float waitBefore = 0, bool useSpinAnimation = false) { }
    public bool IsPerkOnCooldown(Character character, PerkType perk) => GetPerkCooldownTimeRemaining(character, perk) > 0;
    public float GetPerkCooldownTimeRemaining(Character character, PerkType perk) => 0;
    public void ActivateCooldownForPerk(Character character, PerkType perk, float cooldownSeconds) { }
    public void OffsetCooldownForPerk(Character character, PerkType perk, float seconds) { }
    public void EndPerkCooldownTimers(Character character) { }

    protected override void OnFixedStep()
    {
        if (Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.ACTION, ActiveRoom: { PlayerCharacter: { } hero } room }) NoteLastIsland(room, hero);
    }

    /// <summary>Once the hero has been at the end of the floor, the way leads on.</summary>
    static void NoteLastIsland(Room room, Character hero)
    {
        if (room.Islands.Count < 2 || room.GetClosestIsland(hero.Position) == room.Islands[^1]) room.LastIslandReached = true;
    }
}
