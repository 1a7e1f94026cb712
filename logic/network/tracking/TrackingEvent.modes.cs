/*
 * Builds the tracking events of the timed modes: tournaments, strongholds, rumbles, boss
 * survivals, carnivals, collect LTEs and the weekly conquest. The public methods here are thin:
 * they hand a mode, an action and the number of the running event to Open or Act, which start the
 * event through Now, and then hang more pairs on it through With. With changes the event and also
 * returns it, so calls are chained in some places and stand alone in others. The texts used as
 * mode, action and key are the output itself, so changing one changes what is reported.
 */
namespace App;

// What happens in the timed modes.
partial class TrackingEvent
{
    /// <summary>
    /// Puts the action in first and the values of the particular event after it. The bounty, title,
    /// guild and cosmetic events are built on it too, so a change here reaches beyond the timed
    /// modes.
    /// </summary>
    static TrackingEvent Act(string name, string action, params ReadOnlySpan<(string? Key, object? Value)> values) => Now(name, ("action", action)).With(values);

    /// <summary>An event of a mode opens, or the player joins it.</summary>
    static TrackingEvent Open(string mode, string action, string idKey, int number) => Act(mode, action, (idKey, Text(number)));

    public static TrackingEvent CreateTournamentStarted(int number) => Open("tournament", "started", "tournament_id", number);

    /// <summary>
    /// Hands over the player count and the configuration, so this event can carry joined_players,
    /// the ruleset and the power bracket. CreateTournamentFinished gives the metadata alone and
    /// goes out without them.
    /// </summary>
    public static TrackingEvent CreateTournamentJoined(int playerCount, TournamentBucketMetadata metadata, ConfigTournamentGlobalDynamic configuration) =>
        Act("tournament", "joined").AddTournamentMetadata(metadata, playerCount, configuration);

    public static TrackingEvent CreateTournamentFinished(TournamentBucketMetadata metadata, int finalRank, int highestNode, int perkRerolls) => Act("tournament", "finished",
        ("rank", Text(finalRank)), ("highest_node", Text(highestNode)), ("perk_rerolls", Text(perkRerolls))).AddTournamentMetadata(metadata);

    /// <summary>
    /// Serves both joining and finishing. The optional arguments decide which pairs are added, and
    /// a missing one leaves its pairs out instead of failing.
    /// </summary>
    TrackingEvent AddTournamentMetadata(TournamentBucketMetadata metadata, int? playerCount = null, ConfigTournamentGlobalDynamic? configuration = null)
    {
        // The result is dropped here, which works because With changes this very event.
        With(("bucket_id", metadata.Id), ("tournament_id", Text(metadata.TournamentNumber)));
        // One pattern covers two cases: no configuration at all, and a configuration without power
        // brackets. Either way the ruleset is left out together with the bracket.
        if (configuration?.PowerBracketConfigurations is { } brackets)
        {
            // Brackets count from 1 and the list from 0, so bracket 3 takes its minimum power from
            // brackets[2]. The ruleset is the first dungeon modifier alone, so the ruleset of this
            // tournament must have at least one.
            With(("ruleset", $"{configuration.GetRuleset(metadata.TournamentNumber).DungeonModifiers[0]}"), ("pl_bracket_minpower", Text(brackets[metadata.Bracket - 1].MinPower)));
            if (brackets.Count > metadata.Bracket + 1) With(("pl_bracket_maxpower", Text(brackets[metadata.Bracket].MinPower - 1)));
        }
        // The pair is built before its key is judged, so Text needs a number even when there is no
        // count. The zero only fills that place.
        return With((If(playerCount != null, "joined_players"), Text(playerCount ?? 0)));
    }

    public static TrackingEvent CreateStrongholdStarted(int number) => Open("stronghold", "started", "stronghold_id", number);
    public static TrackingEvent CreateStrongholdJoined(int number) => Open("stronghold", "joined", "stronghold_id", number);

    /// <param name="spent">What the player has paid for the towers.</param>
    /// <param name="guild">Null when nothing is known of his guild.</param>
    public static TrackingEvent CreateStrongholdFinished(
        int number, int standing, int highestNode, int upgrades, long spent, StrongholdTrackingData? guild, DynamicConfiguration dc, StrongholdResolveResult result)
    {
        // The first version of the mode was paid in epic marks, later ones in tower cores. The
        // flag picks the key for the spending and, further down, whether the extra guild values
        // are sent.
        var isFirstVersion = ConfigStronghold.GetStrongholdVersionNumber(number) == 1;
        // A standing of -1 goes out as "none", any other as its number. The amount spent has one
        // key or the other, never both.
        var evt = Act("stronghold", "finished", ("stronghold_id", Text(number)), ("rank", standing == -1 ? "none" : Text(standing)), ("highest_node_player", Text(highestNode)),
            ("result_rewards_player", $"{result}"), ("tower_upgrades_player", Text(upgrades)), (isFirstVersion ? "epic_marks_spend_player" : "tower_cores_spend_player", Text(spent)));
        // Without guild data the event is complete with the player's own values, and no guild key
        // is sent.
        if (guild == null) return evt;

        // Missing counts are taken as an empty list, so the sums below come to zero instead of
        // failing.
        var towers = guild.TowerUpgradeCounts ?? [];
        evt.With(("tower_upgrades_guild", Text(towers.Sum())), ("number_tower_perks", Text(guild.TowerPerksGuild)), ("highest_node_guild", Text(guild.HighestNodeGuild)));
        // Each tower count is turned into its price by adding up the first so many upgrade costs.
        // With costs 10, 20, 30 and counts 2 and 1, the guild has spent (10 + 20) + 10 = 40. The
        // amounts are widened to long before they are added, so a large guild does not overflow an
        // int.
        return isFirstVersion ? evt : evt.With(
            ("tower_cores_spend_guild", Text(towers.Sum(count => dc.Stronghold.TowerUpgradeCosts.Take(count).Sum(static cost => (long)cost.Amount)))),
            ("nodes_completed_guild", Text(guild.NodesCompletedGuild)), ("highest_milestone_reached_guild", Text(guild.HighestMilestoneReachedGuild)));
    }

    /// <summary>
    /// Shared by the three modes with milestones, so that their events differ only in the mode and
    /// in the key that holds the number.
    /// </summary>
    static TrackingEvent CreateMilestoneRewardClaimed(string mode, string idKey, int number, int milestone, string reward) =>
        Act(mode, "milestone_reward_claimed", (idKey, Text(number)), ("milestone_number", Text(milestone)), ("milestone_reward", reward));

    public static TrackingEvent CreateStrongholdMilestoneRewardClaimed(int number, int milestone, string reward) =>
        CreateMilestoneRewardClaimed("stronghold", "stronghold_id", number, milestone, reward);

    public static TrackingEvent CreateRumbleMilestoneRewardClaimed(int number, int milestone, string reward) =>
        CreateMilestoneRewardClaimed("rumble", "rumble_id", number, milestone, reward);

    /// <summary>
    /// The id key is survival_id, not boss_survival_id, as in the other boss survival events. The
    /// two must agree if the events are to be joined on it.
    /// </summary>
    public static TrackingEvent CreateBossSurvivalMilestoneRewardClaimed(int number, int milestone, string reward) =>
        CreateMilestoneRewardClaimed("boss_survival", "survival_id", number, milestone, reward);

    public static TrackingEvent CreateRumbleStarted(int number) => Open("rumble", "started", "rumble_id", number);
    public static TrackingEvent CreateRumbleJoined(int number) => Open("rumble", "joined", "rumble_id", number);
    /// <summary>
    /// The standing is sent as the plain number; the "none" of CreateStrongholdFinished has no
    /// counterpart here.
    /// </summary>
    public static TrackingEvent CreateRumbleFinished(int number, int standing) => Open("rumble", "finished", "rumble_id", number).With(("position", Text(standing)));
    /// <summary>
    /// The count is reported just as the caller gives it, so the caller decides whether the first
    /// rematch is 0 or 1. The same goes for the rerolls, entries and revives below.
    /// </summary>
    public static TrackingEvent CreateRumbleRematch(int number, int count) => Open("rumble", "rematch", "rumble_id", number).With(("rematch_nr", Text(count)));
    public static TrackingEvent CreateRumbleReroll(int number, int count) => Open("rumble", "reroll", "rumble_id", number).With(("reroll_nr", Text(count)));

    public static TrackingEvent CreateBossSurvivalStarted(int number) => Open("boss_survival", "started", "survival_id", number);
    public static TrackingEvent CreateBossSurvivalFinished(int number, int standing) => Open("boss_survival", "finished", "survival_id", number).With(("position", Text(standing)));
    public static TrackingEvent CreateBossSurvivalPayEntry(int number, int count) => Open("boss_survival", "purchase_entry", "survival_id", number).With(("entry_count", Text(count)));
    public static TrackingEvent CreateBossSurvivalPayRevive(int number, int count, string udi) => CreateRevive("purchase_revive", number, count, udi);
    public static TrackingEvent CreateBossSurvivalAdRevive(int number, int count, string udi) => CreateRevive("ad_revive", number, count, udi);

    /// <summary>
    /// Revives that are bought and those that are earned by an ad share these pairs, and the action
    /// alone tells them apart.
    /// </summary>
    static TrackingEvent CreateRevive(string action, int number, int count, string udi) =>
        Open("boss_survival", action, "survival_id", number).With(("revive_count", Text(count)), ("udi", udi));

    /// <summary>
    /// Carnival actions repeat the mode in their name, "carnival_started" where a rumble has just
    /// "started". A query over several modes has to allow for that.
    /// </summary>
    public static TrackingEvent CreateCarnivalStarted(int number, int tier) => Open("carnival", "carnival_started", "carnival_id", number).With(("player_tier", Text(tier)));

    /// <summary>
    /// The pass is reported as "yes" or "no", not through Text as the kicked flag of a guild event
    /// is.
    /// </summary>
    public static TrackingEvent CreateCarnivalFinished(int number, int tasksFinished, bool passBought) =>
        Open("carnival", "carnival_finished", "carnival_id", number).With(("tasks_finished", Text(tasksFinished)), ("reward_pass_bought", passBought ? "yes" : "no"));

    /// <param name="action">"task_gem_claimed", "task_free_claimed" or "task_pass_claimed".</param>
    public static TrackingEvent CreateCarnivalTask(string action, CarnivalTaskInstance task, RewardBlueprint? reward, StaticConfiguration sc) =>
        Open("carnival", action, "carnival_id", task.CarnivalInstance.CarnivalNumber).With(
            ("task_id", $"{task.Template.Type}"), ("task_objective", Text(task.Requirement)), ("task_objective_type", task.Template.GetObjectiveType()),
            ("task_reward_type", reward?.GetTrackingRewardType(sc)), ("task_reward_amount", reward?.TrackingAmount), ("tasks_finished", Text(task.CarnivalInstance.Tasks.Count(static one => one.Completed))));

    /// <summary>
    /// The value is made from the action's own name, so renaming a member of that type changes what
    /// is reported.
    /// </summary>
    public static TrackingEvent CreateCarnivalPopupEvent(CanivalPopupAction action, int number) =>
        Open("carnival", "carnival_popup", "carnival_id", number).With(("popup_action", Lower(action)));

    public static TrackingEvent CreateCollectLteStarted(int number) => Open("collectlte", "collectlte_started", "collectlte_id", number);

    /// <summary>
    /// These two keys are in camel case, unlike their neighbours. They are part of the output and
    /// have to stay as they are spelled.
    /// </summary>
    public static TrackingEvent CreateCollectLteFinished(int number, long unusedItemA, long unusedItemB) =>
        Open("collectlte", "collectlte_finished", "collectlte_id", number).With(("unusedItemA", Text(unusedItemA)), ("unusedItemB", Text(unusedItemB)));

    /// <summary>
    /// The number goes under conquest_weekly_id and the milestone under the same milestone_number
    /// key that claimed rewards use.
    /// </summary>
    public static TrackingEvent CreateConquestWeeklyMilestoneReached(int number, int milestone) =>
        Open("conquest", "weekly_milestone_reached", "conquest_weekly_id", number).With(("milestone_number", Text(milestone)));
}
