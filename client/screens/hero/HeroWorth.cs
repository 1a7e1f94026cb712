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

    /// <summary>The figure by which items of its kind are compared; of a weapon, what it does in a second.</summary>
    public static double StatOf(ItemTemplate item, int power) =>
        item.Type == ItemType.Weapon ? item.GetWeaponDps(Dc, power) : item.GetSignatureStatValueWithPower(Dc, power);

    /// <summary>Above 0 for an item whose figure is better than that of the one worn in its place, and where none is worn.</summary>
    public static int Compare(ItemInventory hero, ItemTemplate item, int power) =>
        hero.GetEquippedItemOfType(item.Type) is { } worn ? StatOf(item, power).CompareTo(StatOf(worn.Template, worn.GetEffectivePower(-1))) : 1;

    /// <summary>Whether the hero would be stronger with the item than with what he wears in its place: its perks count, too.</summary>
    public static bool IsBetter(CharacterInstance hero, ItemInstance item)
    {
        foreach (var slot in hero.ItemInventory.ItemSlots)
            if (slot.CompatibleItemType == item.Template.Type) return IsBetter(hero, slot, item);
        return false;
    }

    /// <summary>Whether something stronger lies in the bag.</summary>
    public static bool HasBetter(CharacterInstance hero, ItemType type)
    {
        foreach (var slot in hero.ItemInventory.ItemSlots)
        {
            if (slot.CompatibleItemType != type) continue;
            foreach (var item in hero.ItemInventory.ItemInstances)
                if (item.Template.Type == slot.CompatibleItemType && IsBetter(hero, slot, item)) return true;
        }
        return false;
    }

    static bool IsBetter(CharacterInstance hero, ItemSlot slot, ItemInstance item)
    {
        if (slot.ItemInstance == item || item.IsDisabled(Dc)) return false;
        if (slot.ItemInstance is not { } worn) return true;

        // To try it on takes longer than to look at it.
        var (power, wornPower, stat) = (item.GetEffectivePower(-1), worn.GetEffectivePower(-1), item.GetSignatureStat());
        if (StatOf(item.Template, power) < StatOf(worn.Template, wornPower)) return false;

        // The figures of beginners are small, and often the same where the power is not.
        var (now, then) = (Of(hero).Of(stat), With(hero, item).Of(stat));
        return then > now || then == now && power > wornPower;
    }

    double Of(BaseStatType stat) => stat switch
    {
        BaseStatType.WeaponDamage => WeaponDamage,
        BaseStatType.SkillDamage => SkillDamage,
        _ => Health,
    };
}
