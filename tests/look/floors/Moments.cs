/*
 * Plays a fight with a fixed seed and lays pictures of it out on one sheet, either around an event
 * or for a row of skills. Moment keeps the latest few pictures while a Witness listens to the
 * game's events, and stops dropping them once the event has been seen. Parade casts one skill
 * after another and takes four pictures of each. Both go through Take, which advances the game by
 * way of Step, where health is set before each frame so that the fight neither ends early nor
 * misses the wanted death.
 */
using On = GameLogic.On;

namespace Look;

/// <summary>
/// What leads to an event and what follows it, with all that a player sees at once: ./look moment --on kill --node C_D1_A1_N2 --after 6
/// Three pictures of --step 0.05 seconds lie before it, six after; --near 2 shows the middle of each, twice as large. --seed 3 is another fight.
/// ./look parade casts all that a hero can, amid a crowd: ./look parade Frost what has the word.
/// </summary>
[Hall("The game")]
static class Moments
{
    const float Frame = 1 / 60f;
    /// <summary>
    /// The sheet has nine cells, three of them before the event, which leaves six for it and what
    /// follows. At the default step of 0.05, 400 tries are 20 seconds of the fight.
    /// </summary>
    const int Columns = 3, Rows = 3, Before = 3, OverAll = 20000, MostTries = 400;

    enum Event
    {
        Kill, Blow, Crit, Hurt, Pet, Cast, Warning, Boss, BossDeath, HeroDeath,
        /// <summary>Nobody has been near for a while.</summary>
        Quiet,
    }

    static ActiveDungeon Run => GameLogic.Binder.GameState.ActiveDungeon;

    [Exhibit("moment")]
    static float Moment()
    {
        var wanted = Gallery.Choice("on", Event.Kill);
        // The seed is set before the run begins, so that the start of the run draws from it as
        // well.
        Chance.Repeat(Gallery.Option("seed", 1));
        // Champions wait on the last floor.
        if (wanted is Event.Boss or Event.BossDeath && !Gallery.Options.ContainsKey("floor")) Gallery.Options["floor"] = "3";
        // Begin reads the floor option, so the default for champions has to be in place by now.
        Runs.Begin(Gallery.Option("node", "C_D1_A1_N1"));
        Runs.Pass(Gallery.Option("after", 4f));
        // The keys that lead out of it are shown to newcomers.
        TutorialSystem.IsWanted = wanted == Event.Warning;
        if (wanted == Event.Boss)
        {
            // Meet checks this condition before it challenges the boss itself, so it returns with
            // the challenge still open and the line below makes it.
            Runs.Meet(isDead: false, until: static () => Run.CanChallengeBoss());
            GameLogic.Binder.EncounterSystem.ChallengeBoss();
        }
        if (wanted == Event.BossDeath) Runs.Meet(isDead: false);
        if (wanted == Event.Crit) GameLogic.Binder.BuffSystem.StartBuff(Run.PlayerCharacter, new() { BaseStat1 = BaseStatType.CriticalHitChancePct, Modifier = 100, DurationSeconds = 999 });
        if (wanted == Event.HeroDeath) GameLogic.Binder.GameLogicContext.Object.Get<TransitionSystem>()!.IsPlayed = true;

        // These first pictures are taken without a wanted event, so the hero is kept at full
        // health until the witness is there.
        var pictures = new List<Texture>();
        while (pictures.Count < Before) pictures.Add(Take(Gallery.Option("step", 0.05f)));
        var witness = new SceneObject("Witness").Add(new Witness { Wanted = wanted });
        // Until the event, each new picture pushes out the oldest and three remain. If it comes in
        // the tenth try, that picture stays as the fourth and five more follow, which makes nine.
        for (var (left, tries) = (Columns * Rows - Before, 0); left > 0; tries++)
        {
            if (tries == MostTries) throw new MisunderstoodException($"--on {wanted} did not come within {MostTries} pictures.");
            pictures.Add(Take(Gallery.Option("step", 0.05f), wanted));
            if (witness.HasSeen) left--;
            else if (pictures.Count > Before) pictures.RemoveAt(0);
        }
        return Lay(pictures, Columns, Rows);
    }

    [Exhibit("parade")]
    static float Parade()
    {
        const int Moments = 4, Skills = 4;
        Chance.Repeat(Gallery.Option("seed", 1));
        var player = Runs.Begin(Gallery.Option("node", "C_D1_A1_N1"));
        var all = player.Characters.ActiveCharacter.Skills.Instances;
        // All skills are unequipped, so that only the one cast below is seen.
        foreach (var skill in all) skill.Equipped = false;
        // A word that is a number does not filter; any other must occur in the skill's name with
        // the same upper and lower case.
        var shown = all.Select(skill => skill.SkillType).Where(skill => Gallery.Word == null || int.TryParse(Gallery.Word, out _) || $"{skill}".Contains(Gallery.Word)).ToList();
        // Rounds up: ten skills at four a page give (10 + 3) / 4 = 3 pages.
        Gallery.Pages = (shown.Count + Skills - 1) / Skills;

        var pictures = new List<Texture>();
        var page = shown.Skip((Gallery.Page - 1) * Skills).Take(Skills).ToList();
        foreach (var skill in page)
        {
            Runs.Pass(1);
            Runs.Gather(Gallery.Option("crowd", 4));
            Runs.Cast(skill, "Hero");
            for (var moment = 0; moment < Moments; moment++) pictures.Add(Take(Gallery.Option("step", 0.2f), near: 1.7f));
        }
        Lay(pictures, Moments, Skills);
        // Turns pixels into the units of the labels. On a screen of 1242 by 2208 the unit is 1,
        // and the label of row 1 lies at 2208 / 4 + 8 = 560. Their order is one above the sheet,
        // which would otherwise cover them.
        var unit = MathF.Min(Screen.Width / 1242f, Screen.Height / 2208f);
        Ui.Show(() => [.. page.Select((skill, row) => Ui.Label($"{skill}").At(Align.UpperLeft, 12, row * Screen.Height / Skills / unit + 8))], order: OverAll + 1);
        return 0.05f;
    }

    /// <summary>The whole picture after so many seconds. Until the hero shall fall, he does not.</summary>
    static Texture Take(float after, Event? wanted = null, float near = 1)
    {
        // All frames but the last pass undrawn. For 0.05 seconds that is two here and one by
        // Host.Step; the half frame taken off keeps rounding from adding another.
        for (var time = Frame; time < after - Frame / 2; time += Frame) Step(static seconds => Window.StepUnseen(seconds), wanted);
        Step(static seconds => Host.Step(seconds), wanted);
        return Middle(Window.Capture(), Gallery.Option("near", near));
    }

    static void Step(Action<float> pass, Event? wanted)
    {
        // For HeroDeath the health is held at 1 or less so that the next blow kills; otherwise it
        // is refilled before each frame.
        if (Run?.PlayerCharacter is { IsDead: false } hero) hero.CurrentHp = wanted == Event.HeroDeath ? Math.Min(hero.CurrentHp, 1) : hero.GetMaxHp();
        if (wanted == Event.BossDeath && Run?.ActiveRoom?.ActiveCharacters.Find(one => one is { IsChampion: true, IsDead: false }) is { } boss) boss.CurrentHp = 1;
        pass(Frame);
    }

    static Texture Middle(Texture whole, float near)
    {
        var (width, height) = ((int)(whole.Width / near), (int)(whole.Height / near));
        var (from, to) = (whole.Read(), new byte[width * height * 4]);
        // Copies the centre row by row at four bytes a pixel. From 1200 by 800 with near 2, 600 by
        // 400 are taken, starting at row 200 and column 300. A near below 1 would make these
        // offsets negative.
        for (var row = 0; row < height; row++)
            Array.Copy(from, ((row + (whole.Height - height) / 2) * whole.Width + (whole.Width - width) / 2) * 4, to, row * width * 4, width * 4);
        return new(width, height, to, mipmaps: true);
    }

    static float Lay(List<Texture> pictures, int columns, int rows)
    {
        var sheet = new SceneObject("Sheet").Add<ContactSheet>();
        (sheet.Pictures, sheet.Columns, sheet.Rows, sheet.Order) = (pictures, columns, rows, OverAll);
        return 0.05f;
    }

    /// <summary>Waits for one event.</summary>
    sealed class Witness : Component
    {
        /// <summary>
        /// Given in the initializer, before the component is added, because OnEnable already reads
        /// it.
        /// </summary>
        public Event Wanted;
        public bool HasSeen { get; private set; }

        protected override void OnEnable()
        {
            // HasSeen is only ever joined with "or", so once true it stays true whatever comes
            // later.
            Hear(On.CharacterKilled, (target, killer, critted, from) => HasSeen |= Wanted switch
            {
                Event.Kill => killer is { IsMainHero: true } && !target.IsHero,
                Event.HeroDeath => target.IsMainHero,
                Event.BossDeath => target.IsChampion,
                _ => false,
            });
            // Silent hits and those without damage count for nothing. Blow and Crit exclude each
            // other, and Blow also asks that the hit came from the weapon.
            Hear(On.CharacterDealtDamage, hit => HasSeen |= hit is { Silent: false, Amount: > 0 } && (Wanted switch
            {
                Event.Blow => hit is { Source.IsMainHero: true, Critted: false, From.Weapon: true },
                Event.Crit => hit is { Source.IsMainHero: true, Critted: true },
                Event.Hurt => hit.Target.IsMainHero,
                Event.Pet => hit.Source is { IsPet: true },
                _ => false,
            }));
            if (Wanted == Event.Quiet) StartRoutine(AwaitQuiet());
            Hear(On.CharacterSpawned, one => HasSeen |= Wanted == Event.Boss && one.IsChampion);
            Hear(On.SkillActivated, (caster, skill, buildup, with) => HasSeen |= Wanted == Event.Cast && caster.IsMainHero
                || Wanted == Event.Warning && SkillShow.FindThreat(caster, skill, buildup, with) != null);
        }

        System.Collections.IEnumerator AwaitQuiet()
        {
            // Anyone within 9 sets the count back to zero, so the 1.2 seconds must be free of
            // enemies without a break.
            for (var quiet = 0f; quiet < 1.2f; quiet += Time.Step)
            {
                if (Runs.Around(9).Count > 0) quiet = 0;
                yield return null;
            }
            HasSeen = true;
        }
    }
}
