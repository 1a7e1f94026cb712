using MessagePack;

namespace GameLogic;

/// <summary>
/// Rolls what one random perk may be reforged into: itself and two others. The choices stay until one of them is taken, so
/// that nobody can roll for free until he likes them.
/// </summary>
[UnionKey(114)]
[MessagePackObject]
public class CmdRollReforgePerkChoices : ClientInitiatedPlayerCommand
{
    [Key(6)] public BlacksmithEventType EventType { get; set; }
    [Key(7)] public int ItemSlotIdx { get; set; } = -1;
    [Key(8)] public int ItemInstanceIdx { get; set; } = -1;
    [Key(9)] public int RandomPerkIndex { get; set; }

    public const int ChoiceCount = 3;

    public override bool ExpectAck => true;

    ItemInstance Item => HeroItems.GetInstance(ItemSlotIdx, ItemInstanceIdx);

    /// <summary>The player must be able to pay, but pays only when he takes a choice.</summary>
    protected override void Validate()
    {
        if (HeroItems.FindFault(ItemSlotIdx, ItemInstanceIdx) is { } fault) Refuse(fault);
        if (!Item.CanReforge(Dc)) Refuse("Cannot Reforge");
        if (Item.TryGetRandomPerk(RandomPerkIndex) == null) Refuse($"Invalid RandomPerkIndex: {RandomPerkIndex}");

        ValidatePlayerHasEnoughResources(Dc.Items.GetPrimaryForgeCost(ForgeFunction.Reforge, Item, Player, Dc));
        ValidatePlayerHasEnoughResources(Dc.Items.GetSecondaryForgeCost(ForgeFunction.Reforge, Item, Player, Dc, -1));
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        var ii = Item;
        var current = ii.RandomPerks.Instances[RandomPerkIndex];
        var store = ii.DictCachedReforgePerkChoices ??= [];
        if (store.TryGetValue(current.Type, out var known) && !known.Exists(perk => perk.Type != current.Type && ii.RandomPerks.HasPerk(perk.Type))) return null;

        // A perk that can still grow may be offered again, stronger.
        List<PerkInstance> taken = [.. ii.RandomPerks.Instances];
        if (!current.IsBaseModifierMaxedOut(ii, Dc)) taken.Remove(current);
        var first = RollChoice(ii, current, taken);
        taken.Add(first);
        store[current.Type] = [current, first, RollChoice(ii, current, taken)];
        return null;
    }

    /// <summary>An item that has all exclusive perks of its type is offered an ordinary one.</summary>
    PerkInstance RollChoice(ItemInstance ii, PerkInstance current, List<PerkInstance> taken)
    {
        var exclusive = MathUtil.Proc0100(Dc.Reforge.ExclusivePerkChance, m_random) ? Dc.Reforge.RollNewPerkInstanceReforge(Dc, ii, current, taken, m_random) : null;
        return exclusive ?? ConfigPerks.RollNewRandomPerkInstanceReforge(ii, current, taken, Dc, m_random);
    }
}
