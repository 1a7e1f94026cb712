/*
 * Changes the hero's looks and keeps track of the cosmetics that the player has unlocked and
 * inspected. Gender and customization belong to the hero, and both announce the same event, so a
 * listener has to expect either change. Unlocked and inspected cosmetics are two independent sets
 * of the player, and their commands announce nothing.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(40)]
[MessagePackObject]
public class CmdChangeGender : ClientInitiatedPlayerCommand
{
    [Key(6)] public bool IsFemale { get; set; }

    protected override object InternalMutate()
    {
        Hero.IsFemale = IsFemale;
        Announce(Binder.EventBus.CharacterCustomized);
        return null;
    }
}

[UnionKey(73)]
[MessagePackObject]
public class CmdCustomizeCharacter : ClientInitiatedPlayerCommand
{
    [Key(6)] public CharacterCustomizationData NewCustomizationData { get; set; }

    protected override void Validate()
    {
        // A null would otherwise reach the copy constructor and throw there.
        if (NewCustomizationData == null) Refuse("No looks chosen");
    }

    /// <summary>The hero gets a copy: the screen may go on editing its own.</summary>
    protected override object InternalMutate()
    {
        Hero.CustomizationData = new(NewCustomizationData);
        // Reports the command's own data, which equals the copy that the hero has just received.
        Track(() => TrackingEvent.CreateCharacterCustomizationEvent(Hero.IsFemale, Player.Name, Player.RenameCount, NewCustomizationData));
        Announce(Binder.EventBus.CharacterCustomized);
        return null;
    }
}

[UnionKey(100)]
[MessagePackObject]
public class CmdUnlockHeroCosmetic : ClientInitiatedPlayerCommand
{
    [Key(6)] public HeroCosmeticId HeroCosmeticId { get; set; }
    [Key(7)] public string Source { get; set; }

    protected override void Validate()
    {
        // The set would ignore a second unlock by itself, but the receipt would be tracked twice.
        if (Player.HeroCosmetics.IsHeroCosmeticUnlocked(HeroCosmeticId)) Refuse($"Accessory already unlocked: {HeroCosmeticId}");
    }

    protected override object InternalMutate()
    {
        Player.HeroCosmetics.UnlockedHeroCosmetics.Add(HeroCosmeticId);
        Track(() => TrackingEvent.CreateReceiveHeroCosmetic(Source, ConfigHeroCosmetics.GetHeroCosmetic(HeroCosmeticId)));
        return null;
    }
}

[UnionKey(101)]
[MessagePackObject]
public class CmdInspectHeroCosmetic : ClientInitiatedPlayerCommand
{
    [Key(6)] public HeroCosmeticId HeroCosmeticId { get; set; }

    protected override void Validate()
    {
        if (Player.HeroCosmetics.IsHeroCosmeticInspected(HeroCosmeticId)) Refuse($"HeroCosmetic already inspected: {HeroCosmeticId}");
    }

    protected override object InternalMutate()
    {
        // From here on HasUninspectedHeroCosmetics passes over this cosmetic.
        Player.HeroCosmetics.InspectedHeroCosmetics.Add(HeroCosmeticId);
        return null;
    }
}
