/*
 * Plays numbered floors one after another without waiting for real time, and measures the speed of
 * a crowded fight and of a floor's first frames. Tell sets the static switches, then calls Play
 * for each number, which picks a floor, dresses the hero through Equip, listens to the event bus
 * and steps the host until the run is over. What Play returns becomes a line of the table and part
 * of the sums at the end, while the wounds of all floors gather in s_dangers. Melee and SeenMelee
 * share Begin, which sets up a fight that never thins out.
 */
using System.Diagnostics;
using Binder = GameLogic.Binder;

namespace Bench;

/// <summary>
/// ./bench fights [COUNT or FIRST..LAST] [WORD] [weaker=5] [idle | sensible | skilful] plays so many floors, each with the hero whom a plain player has there, and tells
/// how they went. With a word it plays those whose name has it, with "Survivor_N" or the like those of a timed mode. Each number stands for
/// the same floor every time. "weaker=5" takes five points from him. His player presses the buttons whenever he can; an "idle" one
/// never, a "skilful" one steers as well.
/// </summary>
static class FloorFights
{
    /// <summary>Nobody stays on a floor that long.</summary>
    const float TooLong = 600;

    /// <summary>What two of the best stones make of an item that cannot rise. No hero is stronger on the floors above.</summary>
    static int BestPower => App.Binder.DynamicConfig.Items.MaximumNormalItemsPower
        + 2 * App.Binder.DynamicConfig.Resources.GetResourceTypeConfig(ResourceType.PowerStone8).PowerBoost;

    /// <param name="BossSeconds">From the first blow that struck the boss to his death; 0 when he lives.</param>
    /// <param name="BossFalls">How often the hero fell after he had met the boss.</param>
    record Result(string Floor, string Place, string Families, uint Seed, int Power, int HeroPower, float Seconds, string Boss, float BossSeconds, int BossFalls, int Defeats, bool IsWon, int Skills, float LeastHealth);

    /// <summary>What a hero suffered from each kind of attack, in lives, and how often it felled him.</summary>
    static readonly Dictionary<string, (double Lives, int Falls)> s_dangers = [];

    /// <summary>
    /// Given to Game.Repeat before each floor, so that a number does not depend on the day on which
    /// the bench runs. The timed modes count their weeks from the game's clock.
    /// </summary>
    static readonly DateTimeOffset s_day = new(2030, 1, 1, 8, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Equip takes it off the power of each item that the hero wears, not off his power as a whole.
    /// </summary>
    static int s_weaker;
    /// <summary>
    /// Tell sets them before the first floor. Idle and skilful decide who presses the buttons,
    /// sensible and skilful whose equipment the hero gets.
    /// </summary>
    static bool s_isIdle, s_isSensible, s_isSkilful;

    /// <summary>
    /// The answer is 0 only when no floor hung and no error was logged. Lost floors do not spoil
    /// it.
    /// </summary>
    public static int Tell(string numbers, string[] words)
    {
        (s_isIdle, s_isSensible, s_isSkilful) = (words.Contains("idle"), words.Contains("sensible"), words.Contains("skilful"));
        s_weaker = CommandLine.NumberOf(words, "weaker=", otherwise: 0);
        // The first word that is no manner of play and has no equals sign names the floors:
        // "weaker=5 T_ idle" looks for T_.
        var word = words.FirstOrDefault(w => w is not ("idle" or "sensible" or "skilful") && !w.Contains('=')) ?? "";
        var (watch, results, faults) = (Stopwatch.StartNew(), new List<Result>(), new Dictionary<string, (int Times, int First)>());
        Log.Written += entry =>
        {
            if (entry.Kind is not (LogKind.Error or LogKind.Exception)) return;
            var fault = entry.Kind == LogKind.Exception ? $"{entry.Text}\n{entry.StackTrace}" : entry.Text;
            // While a floor is played, the count of results is its place in the range, from 0.
            // With 20..40 and three floors done, a new fault gets 3, and is told below with seed
            // 20 + 3 = 23. Later ones of the same text only raise the number of times.
            var (times, earliest) = faults.GetValueOrDefault(fault, (0, results.Count));
            faults[fault] = (times + 1, earliest);
        };
        var ends = numbers.Split("..");
        var (first, last) = ends.Length > 1 ? (int.Parse(ends[0]), int.Parse(ends[1])) : (1, int.Parse(numbers));
        Console.WriteLine($"{"floor",-16}{"place",-30}{"seed",6}{"power",7}{"hero",6}{"seconds",9}{"defeats",9}{"to boss",9}{"skills",8}{"health",8}{"boss",6}");
        for (var number = first; number <= last; number++)
        {
            // A word that fits no floor ends the whole command here, before anything is summed up.
            if (Play((uint)number, word) is not { } result) return CommandLine.Refuse(word);
            results.Add(result);
            var end = result.Seconds >= TooLong ? "  HANGS" : result.IsWon ? "" : "  lost";
            Console.WriteLine($"{result.Floor,-16}{result.Place,-30}{result.Seed,6}{result.Power,7}{result.HeroPower,6}{result.Seconds,9:0}{result.Defeats,9}{result.BossFalls,9}{result.Skills,8}{result.LeastHealth,8:P0}{result.BossSeconds,6:0} {result.Boss} of {result.Families}{end}");
        }
        foreach (var (fault, (times, earliest)) in faults.OrderByDescending(fault => fault.Value.Times))
            Console.WriteLine($"\n{times} times, first with seed {first + earliest}: {fault}");
        Console.WriteLine();
        // Whole numbers drop the rest, so power 374 falls into the band of 300.
        foreach (var band in results.GroupBy(r => r.Power / 100 * 100).OrderBy(band => band.Key))
            Console.WriteLine($"power {band.Key,3} and more: {Share(band, r => r is { IsWon: true, Defeats: 0 }),3} % won at the first try, {band.Average(r => r.Seconds):0} s, {band.Average(r => r.LeastHealth):P0} of the health at worst");
        Console.WriteLine($"\nFloors: {SpreadOf(results, r => r.Seconds, 10)} s, each for a tenth of them.");
        Console.WriteLine($"Bosses' fights: {SpreadOf(results, r => r.BossSeconds, 10)} s, each for a tenth of them.");
        foreach (var fights in results.Where(r => r.BossSeconds > 0 || r.BossFalls > 0).GroupBy(r => r.Boss).OrderBy(fights => fights.Key, StringComparer.Ordinal))
            Console.WriteLine($"{fights.Key,-28}{fights.Count(),4} met, {Share(fights, r => r.BossFalls == 0),3} % beaten at the first try, in {SpreadOf(fights, r => r.BossSeconds, 4)} s");
        var suffered = s_dangers.Values.Sum(danger => danger.Lives);
        foreach (var (what, (lives, falls)) in s_dangers.OrderByDescending(danger => danger.Value.Falls).ThenByDescending(danger => danger.Value.Lives).Take(12))
            Console.WriteLine($"{what,-50}{falls,4} falls{lives / suffered,7:P0} of all wounds");
        var (hanging, played) = (results.Count(r => r.Seconds >= TooLong), results.Sum(r => r.Seconds));
        Console.WriteLine($"\n{results.Count} floors: {Share(results, r => r is { IsWon: true, Defeats: 0 })} % won at the first try, {hanging} hang, {faults.Count} kinds of faults."
            + $" {played / results.Count:0} s each.");
        // Beside the story, which is the same every time.
        Console.Error.WriteLine($"{played / watch.Elapsed.TotalSeconds:0} times as fast as played.");
        return hanging + faults.Count == 0 ? 0 : 1;
    }

    /// <summary>
    /// Rounds down, so two of three are 66. It needs at least one result, since their number
    /// divides.
    /// </summary>
    static int Share(IEnumerable<Result> results, Func<Result, bool> which) => results.Count(which) * 100 / results.Count();

    /// <summary>The shortest fight, those that part the rest into so many equal shares, and the longest.</summary>
    static string SpreadOf(IEnumerable<Result> fights, Func<Result, float> secondsOf, int parts)
    {
        // Zeros are left out, as they stand for bosses that lived and would pass for the shortest
        // fights.
        var sorted = fights.Select(secondsOf).Where(seconds => seconds > 0).Order().ToList();
        // Takes the times at equal steps through the sorted list, rounded down to a place in it.
        // Six times in 4 parts give the places 0, 1, 2, 3 and 5, so the shortest and the longest
        // are there in any case.
        return sorted.Count == 0 ? "no" : string.Join(", ", Enumerable.Range(0, parts + 1).Select(part => $"{sorted[part * (sorted.Count - 1) / parts]:0}"));
    }

    /// <summary>Null when no floor has that word in its name.</summary>
    static Result? Play(uint number, string word)
    {
        // Chance and clock are set before the game starts, so that the start itself is repeated,
        // too.
        Game.Repeat((int)number, s_day);
        var player = Game.Start();
        Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials { SkipFromTutorialId = ConfigTutorials.AllTutorials[0] });
        // EventPlaces answers null for a word that names no timed mode, and only then is the word
        // looked for among the other floors.
        if ((EventPlaces.Find(player, word, number) ?? ChooseFloor(player, word, number)) is not var (chosen, power)) return null;

        var node = chosen.Node;
        node.Locked = false;
        // Floors count from 1: for the third one the first two are marked as done, as they would
        // be for a player who got there.
        foreach (var before in node.FloorInstances.Take(chosen.Floor - 1)) before.Completed = true;
        // In a tutorial the hero keeps what a new player wears, and the power of the floor is
        // shown as his.
        var heroPower = node is TutorialDungeonNode ? power : Equip(player, power, number);
        // Only after Equip, because the rival is chosen by the power that the hero has at that
        // moment.
        if (node is RumbleDungeonNode duel) EventPlaces.FindRival(player, duel);

        var skills = 0;
        Binder.EventBus.OnSkillActivated += (character, _, _, _) => skills += character.IsMainHero ? 1 : 0;
        // A firstBlow of 0 means that the boss has not been struck in this attempt.
        var (boss, firstBlow, bossSeconds, bossFalls) = (node.GetBossEncounter(chosen.Floor)?.CharacterId ?? "", 0f, 0f, 0);
        Binder.EventBus.OnCharacterDealtDamage += hit =>
        {
            // Measured in lives, so that weak and strong heroes can be added up: 30 points from a
            // hero who has 120 are 0.25. The other branch starts the clock of the boss, and leaves
            // out champions struck before his encounter and during that of a wild boss.
            if (hit.Target.IsMainHero && hit.Source != null) Remember(hit.Source, hit.From, hit.Amount / hit.Target.GetMaxHp(), 0);
            else if (firstBlow == 0 && hit.Target.IsChampion && Binder.GameState.ActiveDungeon.ActiveRoom is { BossEncounterTriggered: true, WildBossEncounterTriggered: false })
                firstBlow = Time.FixedNow;
        };
        Binder.EventBus.OnCharacterKilled += (fallen, killer, _, with) =>
        {
            if (fallen.IsMainHero)
            {
                // Nobody kills him when the run ends.
                if (killer != null) Remember(killer, with, 0, 1);
                if (killer != null && firstBlow > 0) bossFalls++;
                // The next attempt starts the clock anew. Struck at 40, hero fallen at 55, struck
                // again at 70 and dead at 95 makes 25 seconds and one fall.
                firstBlow = 0;
            }
            else if (fallen.IsChampion && firstBlow > 0) bossSeconds = Time.FixedNow - firstBlow;
        };
        // Has to be set before Game.Play, which loads the room.
        CmdLoadRoom.DungeonGeneratorRandomSeed = number;
        var transitions = Game.Play(node, chosen.Floor);
        (transitions.PlaysAllFloors, transitions.Patience) = (false, 3);
        // Read now, since the run is gone from the game's state once it has ended.
        var room = Binder.GameState.ActiveDungeon.ActiveRoom;
        var (place, families) = ($"{node.GetTheme()} {room.DungeonLayout}", new List<KeyValuePair<CharacterFamily, int>>());
        node.GetEnemyFamilyPool(chosen.Floor, families);
        // The plain and the sensible leave HeadlessPlayer on. An idle hero gets nobody in its
        // place, a skilful one SkilfulPlayer.
        if (s_isIdle || s_isSkilful) transitions.Object.Get<HeadlessPlayer>()!.Enabled = false;
        if (s_isSkilful) transitions.Object.GetOrAdd<SkilfulPlayer>();
        var (start, leastHealth) = (Time.Now, 1f);
        // Counts the game's time, which moves only with the steps below. A run that is still there
        // after TooLong is left standing, and Tell knows it by its seconds.
        while (Binder.GameState.ActiveDungeon is { } run && Time.Now - start < TooLong)
        {
            if (run.PlayerCharacter is { } hero) leastHealth = MathF.Min(leastHealth, (float)hero.CurrentHpNormalized);
            Host.Step(Time.DefaultFixedStep);
        }
        if (Binder.GameState.ActiveDungeon is { ActiveRoom: not null } stuck) Describe(stuck);
        return new(Udi.Create(node, chosen.Floor), place, string.Join(" ", families.Select(static family => family.Key).Distinct()), number, power, heroPower, Time.Now - start, boss, bossSeconds, bossFalls, transitions.Defeats, transitions.FloorsWon > 0, skills, leastHealth);
    }

    static (DungeonFloorInstance Floor, int Power)? ChooseFloor(Player player, string word, uint number)
    {
        // Farm and companion nodes are left out. Tutorials take part only when the word begins
        // with T_, so that they do not turn up among floors of the campaign.
        var floors = player.CampaignV2.Acts.SelectMany(act => act.Nodes)
            .Where(node => !node.IsFarmNode && !node.IsCompanionNode())
            .Concat<DungeonNode>(word.StartsWith("T_") ? player.Tutorials.TutorialNodes : [])
            .SelectMany(node => node.FloorInstances).Where(floor => Udi.Create(floor.Node, floor.Floor).Contains(word)).ToList();
        if (floors.Count == 0) return null;

        // The factor sets neighbouring numbers apart: among 100 floors the numbers 1, 2 and 3 take
        // the places 19, 38 and 57. A change to the list of floors changes which one a number
        // stands for.
        var chosen = floors[(int)(number * 7919 % floors.Count)];
        return (chosen, chosen.Node.GetPower(player));
    }

    static void Remember(Character by, DamageSource with, double lives, int falls)
    {
        // The first that fits names the attack, so a skill that shoots counts as the skill and not
        // as a shot.
        var danger = $"{by.CharacterId} {(with.SkillType != SkillType.NONE ? with.SkillType : with.Buff ? "affliction" : with.Projectile ? "shot" : "blow")}";
        var (before, fallsBefore) = s_dangers.GetValueOrDefault(danger);
        s_dangers[danger] = (before + lives, fallsBefore + falls);
    }

    /// <summary>
    /// Tells why a run may hang: its state, then everyone in the room with health, target and
    /// speed. The caller has made sure that there is an active room.
    /// </summary>
    static void Describe(ActiveDungeon run)
    {
        Console.WriteLine($"{run.CurrentGameplayState}, {run.ActiveEncounter?.Encounter.Id} in step {run.EncounterStep}, island {run.ActiveRoom.GetIslandIndex(run.ActiveRoom.GetClosestIsland(run.PlayerCharacter.Position)!)}:");
        foreach (var c in run.ActiveRoom.ActiveCharacters)
            Console.WriteLine($"   {(c.IsDead ? "dead" : "")} {c.RuntimeId} {c} at {c.Position:0.0}, {c.CurrentHpNormalized:0.00} of its health, after {c.TargetCharacter?.RuntimeId} {c.ManualTargetPos:0.0}, at {c.Velocity.Length():0.0} m/s {(c.ExternallyControlled ? "moved by something" : "")} {string.Join(" ", c.SkillRoutines.Keys)}");
        Surroundings.Tell(run.PlayerCharacter);
    }

    /// <summary>He is the one whom such a player has there.</summary>
    static int Equip(Player player, int power, uint number)
    {
        // The power asked for is capped at what items can reach, or no model could match the
        // highest floors. Skilful goes before sensible when both are given, and an idle hero
        // without either gets the equipment of a plain one.
        var (hero, model) = (player.Characters.ActiveCharacter, Heroes.Find(s_isSkilful ? Manner.Skilful : s_isSensible ? Manner.Sensible : Manner.Plain, Math.Min(power, BestPower), number));
        var known = model.CharacterInstance;
        foreach (var slot in hero.ItemInventory.ItemSlots)
        {
            slot.ItemInstance = known.ItemInventory.GetEquippedItemOfType(slot.CompatibleItemType);
            // Where the model wears nothing the slot stays empty, and there is nothing to weaken.
            slot.ItemInstance?.Power -= s_weaker;
        }
        // Every skill and talent is set, also those that the model lacks, so that nothing of the
        // new player's own is left to count.
        foreach (var skill in hero.Skills.Instances)
            (skill.Level, skill.Equipped) = known.Skills.GetFirstInstanceOfType(skill.SkillType) is { } own ? (own.Level, true) : (0, false);
        foreach (var talent in hero.Talents.Instances)
            (talent.Level, talent.EquippedSlotIdx) = known.Talents.GetFirstInstanceOfType(talent.TalentType) is { } own ? (own.Level, own.EquippedSlotIdx) : (0, -1);
        // Pets that the model has, too, go first, or they would be in the list twice.
        player.Pets.Instances.RemoveAll(pet => model.Pets.GetFirstInstanceWithId(pet.CharacterId) != null);
        player.Pets.Instances.AddRange(model.Pets.Instances);
        // Worked out after all changes, so it shows what weaker= has cost him.
        return hero.GetPower(-1);
    }

    [Measure("A second of a fight of 80, on a floor of the campaign", Unit.Milliseconds, atMost: 20, MayAllocate = true)]
    static Action Melee() => Begin(Game.Start(), steps: 33, Time.DefaultFixedStep);

    /// <summary>Without the graphics driver, as all pictures here.</summary>
    [Measure("The same second, seen and heard in 60 frames", Unit.Milliseconds, atMost: 60, MayAllocate = true)]
    static Action SeenMelee()
    {
        OpenWindow();
        var player = Game.Start();
        ViewContext.Start();
        var second = Begin(player, steps: 60, 1 / 60f);
        // The runtime needs a while until it has translated all that takes part at its best.
        for (var i = 0; i < 20; i++) second();
        return second;
    }

    /// <summary>The longest frame of three floors from the moment in which each stands until half a second later.</summary>
    [Measure("The first frames of a floor, after another one", Unit.Milliseconds, atMost: 50)]
    static double FirstFrames()
    {
        OpenWindow();
        var player = Game.Start();
        ViewContext.Start();
        // The first floor is played and its time dropped: it pays for what is loaded only once,
        // and gives the next one a floor to come after.
        FirstFrames(player.CampaignV2.GetNode("C_D1_A1_N1")!);
        return new[] { "C_D1_A1_N2", "C_D1_A2_N1", "C_D1_A3_N1" }.Max(id => FirstFrames(player.CampaignV2.GetNode(id)!));
    }

    static double FirstFrames(DungeonNode node)
    {
        // The last run has to be gone before the next begins, so that its end is not timed with
        // the new floor.
        if (Binder.GameState.ActiveDungeon is { } last) Binder.CommandProcessor.Execute(new CmdEndGameplay(last));
        while (Binder.GameState.ActiveDungeon != null) Host.Step(1 / 60f);
        node.Locked = false;
        Game.Enter(node);
        var longest = 0.0;
        for (var frames = 0; frames < 30;)
        {
            var watch = Stopwatch.StartNew();
            Host.Step(1 / 60f);
            // Frames before the floor stands are neither timed nor counted. The 30 that count make
            // half a second at 60 a second.
            if (Binder.GameState.ActiveDungeon is not { CurrentGameplayState: not GameplayState.UNDETERMINED }) continue;

            longest = Math.Max(longest, watch.Elapsed.TotalMilliseconds);
            frames++;
        }
        return longest;
    }

    static void OpenWindow()
    {
        // Before Window.Open, as the driver reads it only when it starts.
        SDL.SDL3.SDL_setenv_unsafe("GALLIUM_NOOP", "1", 1);
        if (!Window.IsOpen) Window.Open("Bench", 540, 960, offscreen: true);
    }

    /// <summary>Nobody dies, so that each second is as full as the first.</summary>
    static Action Begin(Player player, int steps, float length)
    {
        // Paused before the floor begins, so that its own encounters add nobody to the summoned
        // ones.
        Binder.EncounterSystem.EncountersPaused = true;
        Game.Play(player.CampaignV2.GetNode("C_D1_A1_N1")!);
        var room = Binder.GameState.ActiveDungeon.ActiveRoom;
        foreach (var id in (string[])["Zombie001", "GobboFire001", "Bat001", "Spider001"])
            Binder.CharacterSpawningSystem.SummonMinionPackAroundWorldPt(
                room, room.PlayerCharacter.Position, 20, new() { MaxDistance = 8, DistanceStep = 1 }, CharacterFamily.UNSPECIFIED, id);
        Action second = () =>
        {
            for (var step = 0; step < steps; step++)
            {
                // Given again before each step, so that no blow within a step can use it up.
                foreach (var character in room.ActiveCharacters) character.CurrentHp = 1e12;
                Host.Step(length);
            }
        };
        second();
        // The second above gives the summoned time to appear. Four packs of 20 and the hero make
        // 81; with any other number the measurement would be of another fight, so it stops here.
        return room.CountCharactersAlive() == 81 ? second : throw new InvalidOperationException($"Only {room.CountCharactersAlive()} fight.");
    }
}
