namespace View;

/// <summary>The three figures by which a player compares what his hero could wear.</summary>
public readonly record struct HeroWorth(double WeaponDamage, double SkillDamage, double Health)
{
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static Player Player => GameLogic.Binder.GameState.Player;

    public static HeroWorth Of(CharacterInstance hero) =>
        new(hero.CalculateVisualWeaponDamage(Dc), hero.CalculateVisualSkillDamage(Dc), hero.CalculateVisualHealth(Dc, Player.Pets));

    /// <summary>What the hero would be worth with this item on, tried on by a copy of him.</summary>
    public static HeroWorth With(CharacterInstance hero, ItemInstance item)
    {
        var worn = new ItemInventory(hero.ItemInventory, onlyEquipped: true);
        if (worn.GetFirstSlotForItemType(item.Template.Type) is not { } slot) return Of(hero);

        slot.ItemInstance = new(item);
        var copy = new CharacterInstance
        {
            CharacterId = hero.CharacterId, HeroStats = hero.HeroStats, ItemInventory = worn, Skills = hero.Skills, Talents = hero.Talents, Boosts = hero.Boosts,
            PreferredItemSkillTypes = hero.PreferredItemSkillTypes,
        };
        copy.Inject(App.Binder.StaticConfig, Dc);
        if (!Dc.KillSwitches.AncientStackingEnabled) worn.CheckEquippedAncientPerks();
        return Of(copy);
    }

    /// <summary>Above 0 when the item is stronger than what the hero wears in its place.</summary>
    public static int Compare(CharacterInstance hero, ItemInstance item)
    {
        var worn = hero.ItemInventory.GetEquippedItemOfType(item.Template.Type);
        return worn == item ? 0 : worn == null ? 1 : item.GetSignatureStatValue(Dc, -1).CompareTo(worn.GetSignatureStatValue(Dc, -1));
    }

    /// <summary>Whether something stronger lies in the bag.</summary>
    public static bool HasBetter(CharacterInstance hero, ItemType type = ItemType.UNSPECIFIED) => hero.ItemInventory.ItemInstances.Exists(item =>
        (type == ItemType.UNSPECIFIED || item.Template.Type == type) && hero.ItemInventory.HasCompatibleSlotForItemType(item.Template.Type) && !item.IsDisabled(Dc) && Compare(hero, item) > 0);
}
