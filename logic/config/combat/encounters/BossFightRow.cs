/*
 * Turns one row of a table into the script of a boss fight. Place and Group parse the text of
 * their cells, and Build puts the resulting steps in order: boss, pause, centre, minions,
 * repetition, cleanup. Each call of Build makes a new Encounter with new steps, while the row
 * itself stays unchanged.
 */
using static GameLogic.Encounter;

namespace App;

/// <summary>A boss whose minions return until it falls: a row of content/Combat/BossFights.csv.</summary>
class BossFightRow
{
    /// <summary>
    /// The key of the fight in BossEncounterFactory, so two rows may not share it.
    /// </summary>
    public string Id { get; init; }
    [MonsterId] public string Boss { get; init; }

    /// <summary>The boss is a pack of elites instead of a champion.</summary>
    public bool Elites { get; init; }
    public float Wait { get; init; }

    /// <summary>Where minions appear: "boss" or "hero", and how far along the way from there.</summary>
    public Place Centre { get; init; }
    public List<Group> Minions { get; init; }
    public float Interval { get; init; }
    /// <summary>
    /// Turned round in Build: without a value it is false, and the minions drop nothing.
    /// </summary>
    public bool Loot { get; init; }

    /// <summary>
    /// The loop repeats the step before it, so the minions' step must stand directly above. The
    /// centre is set before both and is not moved again by the loop.
    /// </summary>
    public Encounter Build() => new()
    {
        Id = Id,
        DisableMinionDrops = !Loot,
        Steps =
        [
            Elites ? new SummonWildElitePackStep { CharacterId = Boss, SpawnCountMinMax = ConfigEncounters.ELITE_PACK_SIZE }
                : new SummonChampionPackStep { CharacterId = Boss },
            new WaitSecondsStep { WaitDurationSeconds = Wait },
            .. Centre.Steps(),
            new SummonMinionPackStep { SubPacks = Minions.ConvertAll(group => group.Pack()) },
            new LoopPreviousStepWhileEliteCharacterAlive { CharacterId = Boss, LoopIntervalSeconds = Interval },
            new KillAllMonstersStep(),
        ],
    };

    public readonly record struct Place(string From, float Offset)
    {
        /// <summary>
        /// "boss" alone means offset 0, but "hero" needs a number, as in "hero 6". The cut at four
        /// characters works because both words have four letters.
        /// </summary>
        public static Place Parse(string text) => text.Split(' ') switch
        {
            ["boss"] => new("boss", 0),
            ["boss" or "hero", var offset] => new(text[..4], (float)ContentValue.Parse(typeof(float), offset)),
            _ => throw new FormatException(),
        };

        /// <summary>
        /// For a boss with an offset the order matters: the second step starts from the point that
        /// the first one has set.
        /// </summary>
        public IEnumerable<EncounterStep> Steps()
        {
            if (From == "hero") return [new MoveEncounterCenterPointFromHero { DungeonPathOffset = Offset }];
            if (Offset == 0) return [new MoveEncounterCenterPointToBoss()];
            return [new MoveEncounterCenterPointToBoss(), new MoveEncounterCenterPointFromCurrent { DungeonPathOffset = Offset }];
        }
    }

    /// <summary>Some monsters of one kind, or of one family: "Fish001=4..5", "Zombie=2".</summary>
    public readonly record struct Group(string Monster, CharacterFamily Family, MinMaxInt Count)
    {
        /// <summary>
        /// Known monster ids come first: "Fish001=4..5" sets Monster and leaves Family at its
        /// default. Any other name, such as "Zombie", is read as a family and leaves Monster null,
        /// so a misspelt id is tried as a family too.
        /// </summary>
        public static Group Parse(string text)
        {
            if (text.Split('=') is not [var name, var number]) throw new FormatException();

            var count = (MinMaxInt)ContentValue.Parse(typeof(MinMaxInt), number);
            return Monsters.Numbers.ContainsKey(name) ? new(name, default, count)
                : new(null, (CharacterFamily)ContentValue.Parse(typeof(CharacterFamily), name), count);
        }

        public SummonMinionPackStep.SubPack Pack() => new() { CharacterId = Monster, CharacterFamily = Family, SpawnCountMinMax = Count };
    }
}
