#nullable enable
using App;
using GameLogic;

/// <summary>What somebody makes of the game.</summary>
public enum Manner
{
    /// <summary>Casts when he can, and wears what the green arrow shows.</summary>
    Plain,

    /// <summary>Also looks at rarity, sets and elements, and takes the skills that he knows best.</summary>
    Sensible,

    /// <summary>Steers as well, and leaves what is marked.</summary>
    Skilful,
}

/// <summary>
/// A life as people lead it: three games a day, floor after floor of the campaign, an event or two in the evening, and between
/// the fights the shop and the forge. Where he has lost he tries again the next time.
/// </summary>
public sealed partial class Life
{
    /// <param name="IsEvent">It was no floor of the campaign.</param>
    public readonly record struct Floor(
        int Day, DateTime Time, string Name, bool IsNew, bool IsEvent, bool IsWon, int HeroPower, int FloorPower, int Deaths, string Killers, string Won);

    /// <summary>As fights on average are: how long they take, and what another try costs.</summary>
    const int SecondsOnFloor = 60, SecondsForFall = 20;

    /// <summary>In a hundred floors as strong as he is, how many he falls in, by his manner; and what each missing point of power adds.</summary>
    static readonly int[] s_falls = [20, 20, 9], s_fallsByPoint = [3, 1, 1];
    const int FewestFalls = 2, MostFalls = 90;

    /// <summary>Of a hundred floors where he falls, so many cost him more than one try, and so many he gives up.</summary>
    const int FallsAgain = 55, GivesUp = 37;

    /// <summary>Some floors are harder than others: so often in a hundred, by his manner, who returns finds it as hard as the last time. Who looks closer returns in other clothes.</summary>
    static readonly int[] s_staysHard = [60, 45, 45];

    /// <summary>In points of power, by his manner: who looks closer heeds the map, and would lose more time by daring than he wins.</summary>
    static readonly int[] s_mostCourage = [int.MaxValue, 8, 5];

    /// <summary>Until the next floor begins: what is shown around a fight, and what he does with his chest.</summary>
    const int SecondsBetween = 20;
    const int MostDeaths = 3;

    /// <summary>Farms are dull, but who looks closer knows that nothing pays like them.</summary>
    int MostFarms => LooksCloser ? 12 : 4;
    int MostCourage => s_mostCourage[(int)Manner];

    /// <summary>Nobody goes to bed without having tried: in the evening of a day that brought nothing new he asks no map.</summary>
    bool IsImpatient => !m_gotOn && m_isEvening;

    /// <summary>With so few keys left he tries the next floor again.</summary>
    const int LastKeys = 3;

    /// <summary>In seconds. Whoever can neither win nor fall gives up.</summary>
    const float LongestFight = 900;

    static readonly (int Hour, int Minutes)[] s_games = [(8, 15), (13, 10), (19, 40)];

    readonly Player m_player;
    readonly Random m_luck;
    readonly List<string> m_won = [], m_killers = [];
    readonly DateTime m_birthday = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>How strong he was where he gave up, since he sat down to play.</summary>
    readonly Dictionary<DungeonNode, int> m_powerOfDefeats = [];

    /// <summary>How often he has given up there in his life.</summary>
    readonly Dictionary<DungeonNode, int> m_defeats = [];

    /// <summary>What he drew on each floor that was guessed.</summary>
    readonly Dictionary<(DungeonNode Node, int Floor), int> m_lastLuck = [];
    DateTime m_now;
    int m_day, m_farmsToday;
    bool m_isEvening;

    /// <summary>Today he has won a new floor.</summary>
    bool m_gotOn;

    /// <summary>The next floor is what he comes for: on each visit he tries it once, even where he has often lost.</summary>
    bool m_hasTried;

    /// <summary>How many missing points of power do not keep him from a new floor.</summary>
    int m_courage = 3;

    /// <param name="number">Each number is another life, the same every time.</param>
    public Life(int number = 1, Manner manner = Manner.Plain)
    {
        Game.Repeat(number, m_birthday);
        Manner = manner;
        m_luck = new(number);
        m_player = Game.Start();
        GameLogic.Binder.EventBus.OnRewardConsumed += (_, reward) => m_won.AddRange(reward.Contents.Where(entry => entry.Category != RewardCategory.Resource).Select(entry => entry.Id));
        GameLogic.Binder.EventBus.OnCharacterKilled += (fallen, killer, _, with) =>
        {
            if (fallen.IsMainHero && killer != null) m_killers.Add($"{killer.CharacterId}{(with.SkillType == SkillType.NONE ? "" : $" with {with.SkillType}")}");
        };
    }

    public Manner Manner { get; }

    /// <summary>From this day on each floor is really fought, which takes half a second. Before it the powers of hero and floor decide at once, and luck.</summary>
    public int FightsFrom { get; init; } = Never;
    public const int Never = int.MaxValue;

    /// <summary>He comes back to the game, and has not opened yet what came meanwhile.</summary>
    public event Action Woke = static () => { };

    /// <summary>A fight begins: whoever steers his hero may take over.</summary>
    public event Action<TransitionSystem> FightBegan = static _ => { };

    /// <summary>He stands before this new floor, dressed for it.</summary>
    public event Action<DungeonNode, int> Arrived = static (_, _) => { };

    public Player Player => m_player;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    CharacterInstance Hero => m_player.Characters.ActiveCharacter;
    int Power => Hero.GetPower(-1);
    IEnumerable<CampaignDungeonNode> Places => m_player.CampaignV2.Acts.SelectMany(static act => act.Nodes);
    long Keys => m_player.Resources.GetResourceAmount(ResourceType.Key);

    public IEnumerable<Floor> Live(int days)
    {
        for (var day = 0; day < days; day++)
        {
            (m_day, m_farmsToday, m_gotOn) = (day + 1, 0, false);
            for (var game = 0; game < s_games.Length; game++)
            {
                m_isEvening = game == s_games.Length - 1;
                Sleep(m_birthday.AddDays(day).AddHours(s_games[game].Hour));
                m_powerOfDefeats.Clear();
                m_hasTried = false;
                LookAround();
                var end = m_now.AddMinutes(s_games[game].Minutes);
                if (m_isEvening)
                    foreach (var place in ChooseEvents(day))
                        if (place.GetEntranceRefusal(m_player, Dc) == null) yield return Play(place, place.GetHighestAccessibleFloor(), isEvent: true);
                while (m_now < end && ChooseFloor() is var (node, floor)) yield return Play(node, floor);
            }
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
        if (next.IsCompleted && FindGate() is { } gate) (next, floor) = (gate, gate.GetHighestAccessibleFloor());
        var isOpen = !next.IsCompleted && CanEnter(next) && !HasGivenUp(next);
        var hasTime = !m_hasTried || Keys <= LastKeys;
        if (isOpen && (DaresTo(next) || (hasTime && (IsImpatient || Missing(next) <= MostCourage))))
        {
            m_hasTried = true;
            return (next, floor);
        }

        // Side ways first, then where there are coins, then the strongest place that he can still win again.
        var open = Places.Where(node => !node.IsLocked() && !HasGivenUp(node)).ToList();
        if (open.Find(node => !node.IsCompleted && node != next && CanEnter(node) && DaresTo(node)) is { } side) return (side, side.GetHighestAccessibleFloor());
        if (m_farmsToday < MostFarms && open.FindLast(node => node is { IsFarmNode: true, Prize: ResourceType.Coin } && CanEnter(node)) is { } farm)
        {
            m_farmsToday++;
            return (farm, farm.GetFloorCount());
        }
        return open.FindLast(static node => node is { IsDefaultNode: true, IsCompleted: true }) is { } old ? (old, old.GetFloorCount()) : isOpen ? (next, floor) : null;
    }

    /// <summary>Here and there the main path leads over side ways.</summary>
    CampaignDungeonNode? FindGate() => Places.FirstOrDefault(static node => !node.IsLocked() && !node.IsCompleted && LeadsOn(node.Template));

    static bool LeadsOn(CampaignNodeTemplate node) => node.ChildNodes.Exists(static child => child.IsPrimaryNode || LeadsOn(child));

    bool CanEnter(DungeonNode node) => !node.Closed || node.GetOpeningCost() <= Keys;

    /// <summary>The map tells how strong one should be.</summary>
    bool DaresTo(DungeonNode node) => Missing(node) <= m_courage;

    int Missing(DungeonNode node) => node.GetPower(m_player) - Power;

    /// <summary>Who wins easily dares more the next time; who gave up, less. Who looks closer is the more careful of the two.</summary>
    void Learn(int missing, int deaths)
    {
        if (deaths == 0 && missing >= m_courage && m_courage < MostCourage) m_courage++;
        if (deaths >= MostDeaths) m_courage = Math.Max(Math.Min(m_courage, missing) - (LooksCloser ? 2 : 1), 0);
    }

    /// <summary>Who has given up somewhere comes back stronger, or another time.</summary>
    bool HasGivenUp(DungeonNode node) => m_powerOfDefeats.TryGetValue(node, out var lost) && Power <= lost;

    Floor Play(DungeonNode node, int floor, bool isEvent = false)
    {
        m_won.Clear();
        m_killers.Clear();
        var (udi, isNew, start) = (Udi.Create(node, floor), !isEvent && !node.IsCompleted, m_now);
        if (!isNew && !isEvent && node.AllFloorsCompleted()) Do(new CmdResetNode { Udi = udi });
        Prepare(node);
        if (isNew) Arrived(node, floor);
        var power = Power;
        var deaths = Face(node, floor);
        if (isNew) Learn(node.GetPower(m_player) - power, deaths);
        m_gotOn |= isNew && deaths < MostDeaths;
        Pass(SecondsBetween);
        OpenRewards();
        Improve();
        return new(m_day, start, udi, isNew, isEvent, deaths < MostDeaths, power, node.GetPower(m_player), deaths, string.Join(", ", m_killers), string.Join(", ", m_won));
    }

    /// <summary>How often he falls there, and where that is too often, he remembers it.</summary>
    int Face(DungeonNode node, int floor)
    {
        var deaths = m_day >= FightsFrom ? Fight(node, floor) : Pretend(node, floor);
        if (deaths < MostDeaths) return deaths;

        m_powerOfDefeats[node] = Power;
        m_defeats[node] = m_defeats.GetValueOrDefault(node) + 1;
        return MostDeaths;
    }

    int Fight(DungeonNode node, int floor)
    {
        var transitions = Game.Play(node, floor, Network.NetworkUtils.FindCompanion(node));
        (transitions.PlaysAllFloors, transitions.Patience) = (false, MostDeaths);
        FightBegan(transitions);
        var (start, isLeft) = (Engine.Time.Now, false);
        while (GameLogic.Binder.GameState.ActiveDungeon != null)
        {
            Engine.Host.Step(Engine.Time.DefaultFixedStep);
            if (isLeft || Engine.Time.Now - start < LongestFight) continue;
            isLeft = true;
            transitions.EnqueueDungeonEnd();
        }
        Pass(Engine.Time.Now - start);
        return transitions.FloorsWon > 0 ? transitions.Defeats : MostDeaths;
    }

    int Pretend(DungeonNode node, int floor)
    {
        var (udi, deaths) = (Udi.Create(node, floor), node.IsFarmNode ? 0 : Guess(node, floor));
        Do(new CmdEnterDungeon { Udi = udi });
        if (node.IsFarmNode) Gather(node.Kind, m_player.ActiveDungeonSynced);
        Pass(SecondsOnFloor + deaths * SecondsForFall);
        if (node.IsDefaultNode) Do(new CmdChallengeBoss { Udi = udi });
        Do(new CmdExitDungeon { WasVictory = deaths < MostDeaths, ActivePlaytimeSeconds = SecondsOnFloor });
        return deaths;
    }

    /// <summary>All that a farm holds: elsewhere what monsters drop is no more than points.</summary>
    void Gather(RunKind farm, ActiveDungeonSynced run)
    {
        while (!farm.IsExhausted(run, m_player, Dc))
        {
            if (run.CurrentDungeonFrame is not { } frame || frame.EncounterIndex >= frame.Encounters.Count - 1)
            {
                if (!Try(new CmdRefreshDungeonFrame()).IsOk) Pass(1);
                continue;
            }
            Do(new CmdStartSyncedEncounter());
            var pool = frame.EncounterLootPools[frame.EncounterIndex];
            foreach (var (isElite, dropsPerId) in new[] { (false, pool.MinionLootDropsPerId), (true, pool.EliteLootDropsPerId) })
                foreach (var (id, drops) in dropsPerId)
                    while (drops.Count > 0)
                        Do(new CmdClaimEncounterLoot
                        {
                            FrameNumber = frame.SequenceNumber, EncounterNumber = frame.EncounterIndex, MonsterCharacterId = App.MonsterCharacterId.IdToNumber(id),
                            EnemyType = CharacterType.Minion, WasElitePack = isElite,
                        });
        }
    }

    /// <summary>How often he falls where he has so many points less than the floor asks for.</summary>
    int Guess(DungeonNode node, int floor)
    {
        var falls = Math.Clamp(s_falls[(int)Manner] + Missing(node) * s_fallsByPoint[(int)Manner], FewestFalls, MostFalls);
        var luck = m_luck.Next(100);
        if (m_lastLuck.TryGetValue((node, floor), out var last) && m_luck.Next(100) < s_staysHard[(int)Manner]) luck = last;
        m_lastLuck[(node, floor)] = luck;
        return luck >= falls ? 0 : luck * 100 >= falls * FallsAgain ? 1 : luck * 100 >= falls * GivesUp ? 2 : MostDeaths;
    }

    void Pass(float seconds)
    {
        m_now = m_now.AddSeconds(seconds);
        App.Binder.Time.SyncTime(new DateTimeOffset(m_now).ToUnixTimeMilliseconds());
    }

    static PlayerCommandProcessor.ExecuteResult Try(BasePlayerCommand command) => GameLogic.Binder.PlayerCommandProcessor.Execute(command, customValidationHandling: true);

    static void Do(BasePlayerCommand command)
    {
        var result = Try(command);
        if (!result.IsOk) throw new InvalidOperationException($"{command.GetType().Name}: {result.Exception?.Message}");
    }
}
