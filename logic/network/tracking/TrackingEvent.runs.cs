/*
 * Builds the events of a hero's runs: a floor entered, a floor left and a knockdown. The public
 * methods start an event and pass it through shared steps that add the place, the power
 * difference, the equipment and the modifiers, so that the same fact has the same key in the
 * events that report it. Nodes of rumble and survival add their own pairs, read from the player's
 * current rumble or survival. The steps change the event they are called on and return it.
 */
namespace App;

// How the player's hero fares.
partial class TrackingEvent
{
    /// <summary>
    /// Fixes which item types are reported and under which name. ItemType.Chest goes out as
    /// "armor", so the names cannot be made from the enum.
    /// </summary>
    static readonly (ItemType Type, string Name)[] s_itemNames =
        [(ItemType.Weapon, "weapon"), (ItemType.Bracers, "bracers"), (ItemType.Helmet, "helmet"), (ItemType.Cloak, "cloak"), (ItemType.Chest, "armor"), (ItemType.Legs, "legs")];

    /// <param name="fightType">"minion", "elite" or "champion".</param>
    public static TrackingEvent CreateKnockdownEvent(
        string udi, int heroPower, int dungeonPower, string fightType, string killerName, DungeonNode node, int floor, HashSet<DungeonModifierType>? modifiers, Player player) =>
        Now("knockdown",
            ("udi", udi), ("powerdelta", Text(heroPower - dungeonPower)), ("fight_type", fightType), ("killer_name", killerName)).WithPlace(node, floor)
            .With(("conquest_difficulty", DifficultyOf(player))).WithModifiers(modifiers);

    /// <param name="offered">Who offered to come along, where somebody does.</param>
    /// <param name="chestsDiscarded">Those that waited where the player was before.</param>
    public static TrackingEvent CreateEnterFloorEvent(ActiveDungeonSynced run, DynamicConfiguration dc, NodeCompanionData? offered, Player player, int chestsDiscarded)
    {
        var evt = Now("floor_entered", ("udi", run.Udi), ("companion", Text(run.Node.IsCompanionNode())), ("completions", Text(run.Node.CompletionCount))).WithPlace(run.Node, run.Floor);
        // Zero stands for no current survival, so the key is present for each run on such a node.
        if (run.Node is SurvivalDungeonNode) evt.With(("survival_id", Text(player.Survivals.CurrentSurvival?.SurvivalNumber ?? 0)));
        // On entering, the rival is the current opponent; on leaving, CreateExitFloorEvent takes
        // the previous one. Outside rumbles WithPower does not look at this argument.
        evt.WithPower(run.Node, dc, player, player.Rumbles.CurrentRumble?.CurrentOpponent?.Rival).WithModifiers(run.EnabledDungeonModifiers);
        // Matches only a run with exactly one companion whose id is not the empty Guid. The choice
        // is then his place among those offered, counted from 0, or -1 if he was not one of them.
        if (offered != null && run.Node.IsCompanionNode() && run.CompanionPlayerIds is [var companion] && companion != Guid.Empty)
            evt.With(("companion_choice", offered.Companions.FindIndex(known => known.Id == companion)));
        return evt.With(("chests_discarded", chestsDiscarded));
    }

    /// <summary>
    /// Uses the same udi pair as the event of entering, so the two can be matched. The fame gained
    /// is reported only for rumbles.
    /// </summary>
    public static TrackingEvent CreateExitFloorEvent(ActiveDungeonSynced run, DynamicConfiguration dc, Player player, int fameGained)
    {
        var (node, hero) = (run.Node, player.Characters.ActiveCharacter);
        var evt = Now("floor_exited", ("udi", run.Udi), ("companion", Text(node.IsCompanionNode())), ("completion", CompletionOf(run, dc, player).ToString("N2"))).WithPlace(node, run.Floor);
        if (node is SurvivalDungeonNode)
            evt.With(("survival_id", Text(player.Survivals.CurrentSurvival?.SurvivalNumber ?? 0)), ("damage_dealt", node.BossSurvivalDungeonParameters.DamageDealt), ("waves_completed", node.BossSurvivalDungeonParameters.NumWavesCompleted));

        // Both are null outside a rumble, which switches off the rumble pairs below without asking
        // for the node type again.
        var (rumble, opponent) = node is RumbleDungeonNode ? (player.Rumbles.CurrentRumble, player.Rumbles.CurrentRumble?.PreviousOpponent) : (null, null);
        evt.WithPower(node, dc, player, opponent?.Rival);
        if (rumble != null) evt.With(("rumble_fame_earned", Text(fameGained)));
        // Needs both the rival's hero and his pets. An opponent can only come from a rumble, so
        // rumble is not null here. The gain is taken off first to compare the fame from before the
        // run: 1200 now, 30 gained and 1100 for the opponent give a delta of 70.
        if (opponent?.Rival is { CharacterInstance: { } other, Pets: { } pets })
            evt.With(("rumble_famedelta", Text(rumble!.Fame - fameGained - opponent.Fame))).WithEquipment("opponent_", other, pets);
        // The empty prefix keeps the hero's own keys plain, weapon_equipped beside
        // opponent_weapon_equipped. Loadouts are counted from 1 in the event.
        return evt.WithEquipment("", hero, player.Pets).With(
            ("loadout", hero.Loadouts.GetIndexForEquippedInstance() + 1), ("node_power", Text(node.GetPower(player))), ("item_max_drop_power", Text(node.GetItemMaxDropPower(player))),
            ("conquest_difficulty", DifficultyOf(player)), ("duration_seconds", Text(run.ActivePlaytimeSeconds))).WithModifiers(run.EnabledDungeonModifiers);
    }

    /// <summary>How much stronger the hero is than the place, or than his opponent.</summary>
    TrackingEvent WithPower(DungeonNode node, DynamicConfiguration dc, Player player, PlayerCompanionData? opponent)
    {
        var hero = player.Characters.ActiveCharacter;
        // Outside rumbles the hero is measured against the node, and the opponent is not used.
        if (node is not RumbleDungeonNode) return With(("powerdelta", Text(hero.GetPower(-1) - node.GetPower(player))));

        // Hero and opponent are both measured under the cap of this node, so that the difference
        // compares like with like. A capped 500 against 450 gives 50, and a stronger opponent
        // gives a negative number.
        var power = hero.GetPower(node.GetPowerCap(dc));
        return With(("rumble_id", Text(player.Rumbles.CurrentRumble?.RumbleNumber ?? 0)), ("rumble_capped_hero_power", Text(power)),
            ("powerdelta", opponent?.CharacterInstance is { } other ? Text(power - other.GetPower(node.GetPowerCap(dc))) : null));
    }

    TrackingEvent WithEquipment(string whose, CharacterInstance hero, PetInventory pets)
    {
        // Goes through the fixed table, so the item keys come in the same order for hero and
        // opponent.
        foreach (var (type, name) in s_itemNames) With(($"{whose}{name}_equipped", IdOf(hero.ItemInventory.GetEquippedItemOfType(type))));
        // Three slots each for skills and talents, 0 to 2 inside and 1 to 3 in the keys. An empty
        // slot gives a null value.
        for (var slot = 0; slot < 3; slot++)
            With(($"{whose}skill{slot + 1}_equipped", hero.Skills.GetEquippedInstance(slot)?.GetTrackingString()), ($"{whose}talent{slot + 1}_equipped", hero.Talents.GetEquippedInstance(slot)?.GetTrackingString()));
        return With(($"{whose}pet_equipped", pets.GetEquippedInstance(0)?.GetTrackingName()));
    }

    /// <summary>
    /// The share of the run that was done, from 0 to 1. The order of the tests matters: giving up
    /// comes before everything, and the farm share before victory, so a farm run that was won still
    /// reports what was collected.
    /// </summary>
    static double CompletionOf(ActiveDungeonSynced run, DynamicConfiguration dc, Player player)
    {
        // A run given up counts as one half, however far the player came.
        if (run.PlayerForfeited) return 0.5;
        // Collected 30 of a pool of 120 gives 0.25. The cast keeps this from being a whole-number
        // division, and the clamp holds it at 1 when more was collected than the pool is reckoned
        // to hold.
        if (run.Node.FarmDungeonParameters is { } farm && run.Node.Kind is FarmRun)
            return Math.Clamp((double)farm.ResourcesCollected / farm.GetResourcePoolSize(dc, run.Node.GetPower(player), run.DungeonStartTimestamp), 0, 1);
        if (run.WasVictory) return 1;
        // Three waves of four give 0.75; without the cast it would be 0. A lost run without waves
        // counts as nothing done.
        return run.Node.Kind.HasWaves ? (double)run.GetNumEncountersCompleted() / run.Node.Kind.NumWaves : 0;
    }

    /// <summary>
    /// The dungeon is the number of the campaign act, and its key is sent for campaign nodes only.
    /// The value is worked out for other nodes as well, which is why it falls back to 0 instead of
    /// failing.
    /// </summary>
    TrackingEvent WithPlace(DungeonNode node, int floor) => With(
        ("gameplay_mode", ModeOf(node)), ("node_type", TypeOf(node)), (If(node is CampaignDungeonNode, "dungeon"), Text((node as CampaignDungeonNode)?.Template.Act.ActId.Number ?? 0)),
        ("node", Text(node.NodeNumber)), ("floor", Text(floor)));

    TrackingEvent WithModifiers(HashSet<DungeonModifierType>? modifiers)
    {
        // No set is treated as an empty one, so dungeon_modifiers is then an empty array. This
        // replaces only the local reference and leaves the run alone.
        modifiers ??= [];
        return With((If(modifiers.Contains(DungeonModifierType.Badlands), "elemental_flow"), FlowOf(modifiers)), ("dungeon_modifiers", modifiers.Select(static modifier => $"{modifier}").ToArray()));
    }

    /// <summary>
    /// With several vortexes the first in this order is reported: fire, then frost, then void.
    /// </summary>
    static string FlowOf(HashSet<DungeonModifierType> modifiers) =>
        modifiers.Contains(DungeonModifierType.FireVortex) ? "fire" : modifiers.Contains(DungeonModifierType.FrostVortex) ? "frost" : modifiers.Contains(DungeonModifierType.VoidVortex) ? "void" : "none";

    /// <summary>
    /// Tells of the player's current conquest, whatever node he is on, and is null when he has
    /// none.
    /// </summary>
    static string? DifficultyOf(Player player) => player.Conquests.CurrentConquest is { } conquest ? Text(conquest.Difficulty) : null;

    /// <summary>
    /// Goes by the node's own type value, while TypeOf goes by its class. A type that is not listed
    /// counts as "farm", so a new mode needs a line here to be seen apart.
    /// </summary>
    static string? ModeOf(DungeonNode node) => node.GetNodeType() switch
    {
        DungeonNodeType.Default => "default",
        DungeonNodeType.Survival => "survival",
        DungeonNodeType.TowerSurvival => "towersurvival",
        DungeonNodeType.BossSurvival => "boss_survival",
        _ => "farm",
    };

    /// <summary>
    /// A class that is not listed gives null instead of a default. The first match wins, so a class
    /// derived from one of these would have to stand before it.
    /// </summary>
    static string? TypeOf(DungeonNode node) => node switch
    {
        CampaignDungeonNode => "campaign",
        EventDungeonNode => "event",
        DebugDungeonNode => "debug",
        TutorialDungeonNode => "tutorial",
        BadlandsDungeonNode => "badlands",
        TournamentDungeonNode => "tournament",
        ConquestNode => "conquest",
        StrongholdDungeonNode => "stronghold",
        RumbleDungeonNode => "rumble",
        ChallengeDungeonNode => "challenge",
        SurvivalDungeonNode => "boss_survival",
        _ => null,
    };
}
