using Binder = GameLogic.Binder;

namespace Bench;

/// <summary>Where the timed modes fight. For the beginning of their names each number stands for a place, and for a hero whom it suits.</summary>
static class EventPlaces
{
    const int LeastPower = 50, Powers = 260;
    const long Weeks = 52, WeekSeconds = 7 * 86_400;

    /// <summary>What was open before ends first.</summary>
    const float SecondsToOpen = 4;

    /// <summary>The last place of a tournament that everybody may enter.</summary>
    const int BeforeMintItems = 8;

    /// <summary>Of somebody who has won some duels.</summary>
    const int Fame = 300;

    static readonly Dictionary<string, Func<Player, IEnumerable<DungeonNode>>> s_places = new()
    {
        ["Tour_N"] = static player => Enumerable.Range(1, BeforeMintItems).Select(player.Tournaments.CurrentTournamentInstance!.GetNode),
        ["B_N"] = static player => Enumerable.Range(1, 120).Select(player.Badlands.CurrentBadlandsInstance!.GetNode),
        ["Stro_N"] = static player => Enumerable.Range(1, 200).Select(player.Strongholds.CurrentStronghold!.GetNode),
        ["Conq_N"] = static player => player.Conquests.CurrentConquest!.Nodes,
        ["Survivor_N"] = static player => player.Survivals.CurrentSurvival!.Nodes,
        ["Rumb_N"] = static player => player.Rumbles.CurrentRumble!.Nodes,
    };

    /// <summary>Null for a word that is none of theirs.</summary>
    public static (DungeonFloorInstance Floor, int Power)? Find(Player player, string word, uint number)
    {
        if (!s_places.TryGetValue(word, out var places)) return null;

        var power = player.GetHeroStats().HighestHeroPower = (int)(LeastPower + number * 7919 % Powers);
        // Each week has rules of its own.
        App.Binder.Time.SyncTime((App.Binder.Time.ServerSynchronizedTime + number % Weeks * WeekSeconds) * 1000);
        for (var left = SecondsToOpen; left > 0; left -= Time.DefaultFixedStep) Host.Step(Time.DefaultFixedStep);
        player.Survivals.CurrentSurvival!.BossIndex = (int)(number % ConfigSurvival.BossList.Count);
        var open = places(player).ToList();
        var isLadder = open[0] is BadlandsDungeonNode or StrongholdDungeonNode;
        var node = isLadder ? open.MinBy(place => Math.Abs(place.GetPower(player) - power))! : open[(int)(number % open.Count)];
        return (node.FloorInstances[(int)(number / open.Count % node.FloorInstances.Count)], isLadder ? node.GetPower(player) : power);
    }

    /// <summary>For the hero as he is now.</summary>
    public static void FindRival(Player player, RumbleDungeonNode duel)
    {
        player.GetHeroStats().HighestHeroPower = player.Characters.ActiveCharacter.GetPower(-1);
        duel.RumbleInstance.Fame = Fame;
        Binder.PlayerCommandProcessor.Execute(OfflineServer.FindRumbleOpponent(player, duel.RumbleInstance));
    }
}
