using App;
using GameLogic;

/// <summary>
/// A life as most people lead it: a few games a day and none at night, floor after floor of the campaign. He puts on what is
/// stronger, improves what he wears, and comes back for old chests when the next floor is too hard.
/// </summary>
public sealed class PlainPlayer
{
    /// <param name="Game">Which of the day's games it was, from 1.</param>
    public readonly record struct Floor(int Day, int Game, DateTime Time, string Name, bool IsNew, bool IsWon, int HeroPower, int FloorPower, int Deaths, string Killers, string Won);

    const int SecondsOnFloor = 90;
    const int MostDeaths = 3;

    /// <summary>In seconds. Whoever can neither win nor fall gives up.</summary>
    const float LongestFight = 900;

    public static int GamesADay => s_games.Length;

    static readonly (int Hour, int Minutes)[] s_games = [(8, 15), (13, 10), (19, 40)];

    readonly Player m_player = Game.Start();
    readonly Dictionary<DungeonNode, int> m_powerOfDefeats = [];
    readonly List<string> m_won = [], m_killers = [];
    readonly DateTime m_birthday = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    DateTime m_now;

    public PlainPlayer()
    {
        GameLogic.Binder.EventBus.OnRewardConsumed += (_, reward) => m_won.AddRange(reward.Contents.Where(entry => entry.Category != RewardCategory.Resource).Select(entry => entry.Id));
        GameLogic.Binder.EventBus.OnCharacterKilled += (fallen, killer, _, with) =>
        {
            if (fallen.IsMainHero && killer != null) m_killers.Add($"{killer.CharacterId}{(with.SkillType == SkillType.NONE ? "" : $" with {with.SkillType}")}");
        };
    }

    /// <summary>Each floor is really fought, which takes half a second. Otherwise the powers of hero and floor decide at once.</summary>
    public bool Fights { get; init; }

    /// <summary>He comes back to the game, and has not opened yet what came meanwhile.</summary>
    public event Action Woke = static () => { };

    public Player Player => m_player;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    CharacterInstance Hero => m_player.Characters.ActiveCharacter;
    long Keys => m_player.Resources.GetResourceAmount(ResourceType.Key);

    public IEnumerable<Floor> Live(int days)
    {
        for (var day = 0; day < days; day++)
            for (var game = 0; game < s_games.Length; game++)
            {
                Sleep(m_birthday.AddDays(day).AddHours(s_games[game].Hour));
                for (var end = m_now.AddMinutes(s_games[game].Minutes); m_now < end && ChooseFloor() is var (node, floor);)
                    yield return Play(node, floor) with { Day = day + 1, Game = game + 1 };
            }
    }

    /// <summary>Time passes, and with it keys grow back and events come and go.</summary>
    void Sleep(DateTime until)
    {
        m_now = until;
        App.Binder.Time.SyncTime(new DateTimeOffset(until).ToUnixTimeMilliseconds());
        for (var frame = 0; frame < 60; frame++) Engine.Host.Step(1 / 30f);
        Woke();
    }

    /// <summary>Without keys there is nothing to win but the next floor, and that can wait until there are some.</summary>
    (DungeonNode Node, int Floor)? ChooseFloor()
    {
        if (m_player.Tutorials.TutorialNodes[0] is { IsCompleted: false } first) return (first, first.GetHighestAccessibleFloor());
        if (Keys == 0) return null;

        var next = m_player.CampaignV2.GetNextRecommendedCampaignNode(m_player, out var floor);
        if (!next.IsCompleted && FallsAt(next) < MostDeaths) return (next, floor);

        // Side ways first, then the strongest place that he can still win again.
        var open = m_player.CampaignV2.Acts.SelectMany(act => act.Nodes).Where(node => !node.IsLocked() && FallsAt(node) < MostDeaths).ToList();
        if (open.Find(node => !node.IsCompleted && (!node.Closed || node.GetOpeningCost() <= Keys)) is { } side) return (side, side.GetHighestAccessibleFloor());
        return open.FindLast(node => node.IsDefaultNode) is { } old ? (old, old.GetFloorCount()) : null;
    }

    /// <summary>How often the hero falls on the way to the boss. Who has given up somewhere comes back stronger.</summary>
    int FallsAt(DungeonNode node)
    {
        var (hero, floor) = (Hero.GetPower(-1), node.GetPower(m_player));
        return !Fights ? Math.Max(floor - hero, 0) * 100 / Math.Max(floor, 20) / 4 : m_powerOfDefeats.TryGetValue(node, out var lost) && hero <= lost ? MostDeaths : 0;
    }

    /// <summary>He also plays elsewhere, such as in an event, if it lets him in.</summary>
    public bool Visit(DungeonNode node)
    {
        var udi = Udi.Create(node, node.GetHighestAccessibleFloor());
        if (!GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdEnterDungeon { Udi = udi }, customValidationHandling: true).IsOk) return false;

        var wins = FallsAt(node) < MostDeaths;
        Leave(udi, wins);
        OpenRewards();
        return wins;
    }

    Floor Play(DungeonNode node, int floor)
    {
        m_won.Clear();
        m_killers.Clear();
        var (udi, isNew, start, power) = (Udi.Create(node, floor), !node.IsCompleted, m_now, Hero.GetPower(-1));
        if (!isNew && node.AllFloorsCompleted()) Do(new CmdResetNode { Udi = udi });
        var deaths = Fights ? Fight(node, floor) : Pretend(node, udi);
        OpenRewards();
        Improve();
        return new(0, 0, start, udi, isNew, deaths < MostDeaths, power, node.GetPower(m_player), deaths, string.Join(", ", m_killers), string.Join(", ", m_won));
    }

    int Fight(DungeonNode node, int floor)
    {
        var transitions = Game.Play(node, floor, Network.NetworkUtils.FindCompanion(node));
        (transitions.PlaysAllFloors, transitions.Patience) = (false, MostDeaths);
        var (start, isLeft) = (Engine.Time.Now, false);
        while (GameLogic.Binder.GameState.ActiveDungeon != null)
        {
            Engine.Host.Step(Engine.Time.DefaultFixedStep);
            if (isLeft || Engine.Time.Now - start < LongestFight) continue;
            isLeft = true;
            transitions.EnqueueDungeonEnd();
        }
        Pass(Engine.Time.Now - start);
        if (transitions.FloorsWon > 0) return transitions.Defeats;
        m_powerOfDefeats[node] = Hero.GetPower(-1);
        return MostDeaths;
    }

    int Pretend(DungeonNode node, string udi)
    {
        var deaths = FallsAt(node);
        for (var run = 0; run <= deaths; run++)
        {
            Do(new CmdEnterDungeon { Udi = udi });
            Leave(udi, run == deaths, challenges: !node.IsFarmNode);
        }
        return deaths;
    }

    void Leave(string udi, bool wins, bool challenges = false)
    {
        Pass(SecondsOnFloor);
        if (challenges) Do(new CmdChallengeBoss { Udi = udi });
        Do(new CmdExitDungeon { WasVictory = wins, ActivePlaytimeSeconds = SecondsOnFloor });
    }

    void Pass(float seconds)
    {
        m_now = m_now.AddSeconds(seconds);
        App.Binder.Time.SyncTime(new DateTimeOffset(m_now).ToUnixTimeMilliseconds());
    }

    void OpenRewards()
    {
        foreach (var bounty in m_player.Bounties.Instances.ToList()) GameLogic.Binder.BountySystem.TryComplete(bounty);
        while (m_player.Rewards.UnclaimedRewards.Count > 0) Do(new CmdConsumeReward { IdxUnclaimedRewards = 0 });
        while (m_player.CanRankUp(Dc.Balance))
        {
            Do(new CmdRankUpPlayer());
            m_won.Add($"rank {m_player.Rank}");
        }
        m_won.AddRange(ModeUnlocks.UnlockDue().Select(mode => mode.GetType().Name));
    }

    void Improve()
    {
        HeadlessPlayer.PutOnTheBest(Hero);
        HeadlessPlayer.UseCards(m_player);
        var items = Hero.ItemInventory;
        foreach (var slot in items.ItemSlots)
            while (items.HasExceededInventorySizeLimitForItemType(Dc, slot.CompatibleItemType)
                && items.ItemInstances.Where(item => item.Template.Type == slot.CompatibleItemType).MinBy(item => item.Power) is { } worst)
                Do(new CmdSellItem { ItemInstanceIdx = items.ItemInstances.IndexOf(worst) });
        HeadlessPlayer.Empower(m_player);
    }

    static void Do(BasePlayerCommand command)
    {
        var result = GameLogic.Binder.PlayerCommandProcessor.Execute(command, customValidationHandling: true);
        if (!result.IsOk) throw new InvalidOperationException($"{command.GetType().Name}: {result.Exception?.Message}");
    }
}
