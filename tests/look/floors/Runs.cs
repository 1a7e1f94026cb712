namespace Look;

/// <summary>
/// A run as it is played, by nobody's hand: ./look run --node C_D1_A1_N2 --after 12
/// The hero is as strong as the place asks. With --strip, eight pictures follow each other by --step seconds.
/// With --heard 20, so many seconds from there on are taken down: --shot FILE.wav writes them.
/// He wears the --gear Regal, holds the --weapon Weapon008 and takes the --pet Pet001 along. With --boss it goes on until the boss has come; with --boss comes only until he is announced, with --boss dies until he falls.
/// With --crowd 3 it waits until so many monsters are around him, and with --cast Roar he casts it; with --by Monster the nearest of them does, with
/// --by ZombieChampion005 one that comes for it. --spare Vanish is for skills that nobody in the game has, and --mind FollowLeader gives monsters a state that none has.
/// With --prize a chest is given to him there. The weather turns --into MoodBadlandsFrost. Another --camera Behind follows him, with --grey as when he has fallen, and with --understudies some figures move in other ways than the game's own.
/// </summary>
[Hall("The game")]
static class Runs
{
    const float Frame = 1 / 60f;

    [Exhibit("run")]
    static float Show()
    {
        Begin(Gallery.Option("node", "C_D1_A1_N1"));
        Pass(Gallery.Option("after", 8f));
        if (Gallery.Options.TryGetValue("boss", out var until))
            Meet(until == "dies", until == "comes" ? static () => GameLogic.Binder.GameState.ActiveDungeon.ActiveRoom is { BossEncounterTriggered: true } : null);
        if (Gallery.Options.ContainsKey("crowd")) Gather(Gallery.Option("crowd", 3));
        if (Gallery.Options.ContainsKey("cast")) Cast(Gallery.Choice("cast", SkillType.NONE), Gallery.Option("by", "Hero"));
        if (Gallery.Options.TryGetValue("spare", out var spare)) Spares.Cast(spare, Hero, Around(12).FirstOrDefault());
        if (Gallery.Options.ContainsKey("mind")) Spares.Think(Gallery.Choice("mind", AiStateType.Patrol), Around(float.MaxValue));
        View.Binder.RoomView!.RoomCamera.Mode = Gallery.Choice("camera", ConfigCamera.CAMERA_MODE);
        if (Gallery.Options.ContainsKey("into"))
            View.Binder.RoomView.RoomCamera.ChangeMood(GameLogic.Binder.DungeonMoodResources.GetMood(Gallery.Choice("into", DungeonMoodType.MoodBadlands)), Gallery.Option("over", 0.5f));
        if (Gallery.Options.ContainsKey("grey")) View.Binder.RoomView.RoomCamera.Grayscale.Show(0);
        if (Gallery.Options.ContainsKey("understudies"))
            foreach (var view in CharacterView.Shown.ToList()) Understudies.Replace(view);
        if (Gallery.Options.ContainsKey("heard"))
        {
            SoundSheets.AwaitAll();
            Mixer.Main.Recording = [];
            Pass(Gallery.Option("heard", 10f));
        }
        if (Gallery.Options.ContainsKey("prize")) Give();
        if (!Gallery.Options.ContainsKey("strip")) return 0.1f;

        const int Pictures = 8;
        var pictures = new List<Texture>();
        for (var i = 0; i < Pictures; i++)
        {
            var picture = new RenderTexture(Screen.Width / 4, Screen.Height / 2);
            var cameras = View.Binder.RoomView!.RoomCamera.Object.GetAllInChildren<Camera>();
            foreach (var camera in cameras) camera.Target = picture;
            Host.Step(Frame);
            foreach (var camera in cameras) camera.Target = null;
            pictures.Add(picture);
            for (var time = 0f; time < Gallery.Option("step", 0.15f); time += Frame) Window.StepUnseen(Frame);
        }
        var sheet = new SceneObject("Sheet").Add<ContactSheet>();
        (sheet.Pictures, sheet.Columns, sheet.Rows) = (pictures, 4, 2);
        return 0.05f;
    }

    static void Give()
    {
        var reward = new Reward { Chest = ChestType.Silver, CurrentState = RewardState.Unlocked, Contents = [new() { Category = RewardCategory.Item, Id = "Weapon032" }] };
        GameLogic.Binder.GameState.Player.Rewards.UnclaimedRewards.Add(reward);
        View.Binder.MenuSystem.TransitionToMenu(MenuType.CeremonyMenu, MenuContentType.LootCeremony, new CeremonyMenu.InputParameters { CeremonyPayload = new LootCeremony.InputParameters(reward) });
    }

    internal static Player Begin(string nodeId)
    {
        var player = App.Game.Start();
        ViewContext.Start();
        var node = player.CampaignV2.GetNode(nodeId) ?? throw new MisunderstoodException($"There is no node \"{nodeId}\"; C_D1_A1_N2 is the second of the first act.");
        node.Locked = false;
        foreach (var before in node.FloorInstances.Take(Gallery.Option("floor", 1) - 1)) before.Completed = true;
        player.Characters.ActiveCharacter.Wear(power: Gallery.Option("power", 60));
        if (Gallery.Options.ContainsKey("gear"))
            foreach (var item in App.Binder.StaticConfig.ItemDatabase.GetItems(Gallery.Choice("gear", default(ItemCollectionType)))!.DistinctBy(item => item.Type)) Equip(player, item.Type, item.Id);
        if (Gallery.Options.TryGetValue("weapon", out var id)) Equip(player, ItemType.Weapon, id);
        if (Gallery.Options.TryGetValue("pet", out var pet) && player.Pets.GetFirstInstanceWithId(pet) is { } companion) (companion.Level, companion.EquippedSlotIdx) = (1, 0);
        if (Gallery.Options.ContainsKey("cast"))
            foreach (var skill in player.Characters.ActiveCharacter.Skills.Instances) skill.Equipped = false;
        App.Game.Play(node, Gallery.Option("floor", 1));
        return player;
    }

    static void Equip(Player player, ItemType type, string id)
    {
        var item = new ItemInstance(id, Gallery.Option("power", 60));
        item.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        player.Characters.ActiveCharacter.ItemInventory.GetFirstSlotForItemType(type).ItemInstance = item;
    }

    /// <summary>Counts from the moment in which the fight begins.</summary>
    internal static void Pass(float seconds)
    {
        for (var i = 0; i < 3600 && GameLogic.Binder.GameState.ActiveDungeon?.CurrentGameplayState != GameplayState.ACTION; i++) Window.StepUnseen(Frame);
        var time = 0f;
        Await(() => (time += Frame) > seconds);
    }

    /// <summary>No hero falls meanwhile: nobody is there to raise him.</summary>
    internal static void Await(Func<bool> moment)
    {
        while (!moment())
        {
            foreach (var one in GameLogic.Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveCharacters ?? [])
                if (one is { IsHero: true, IsDead: false }) one.CurrentHp = Endless(one);
            Window.StepUnseen(Frame);
        }
    }

    /// <summary>More than any blow takes, also where he is too weak to be.</summary>
    static double Endless(Character hero) => Math.Max(hero.GetMaxHp(), 1e12);

    static Character Hero => GameLogic.Binder.GameState.ActiveDungeon.PlayerCharacter;
    internal static List<Character> Around(float radius) =>
        GameLogic.Binder.GameState.ActiveDungeon.ActiveRoom.GetEnemyCharactersWithinRadiusSortedByDistance(Hero.Position, radius, lineOfSight: false, Hero, []);

    /// <summary>With all the ceremonies that a player sees. The hero cannot lose, and all others fall at the first blow.</summary>
    internal static void Meet(bool isDead, Func<bool>? until = null)
    {
        GameLogic.Binder.GameLogicContext.Object.Get<TransitionSystem>()!.IsPlayed = true;
        for (var i = 0; i < 60000 && GameLogic.Binder.GameState.ActiveDungeon is { } dungeon; i++)
        {
            if (until?.Invoke() == true) return;
            if (dungeon.CurrentGameplayState == GameplayState.ACTION && dungeon.CanChallengeBoss()) GameLogic.Binder.EncounterSystem.ChallengeBoss();
            foreach (var one in dungeon.ActiveRoom?.ActiveCharacters ?? [])
            {
                if (one.IsChampion && one.IsDead == isDead) return;
                if (!one.IsDead) one.CurrentHp = one.IsMainHero ? Endless(one) : 1;
            }
            Window.StepUnseen(Frame);
        }
    }

    internal static void Gather(int count)
    {
        for (var i = 0; i < 7200 && (GameLogic.Binder.GameState.ActiveDungeon is not { ActiveRoom: not null, PlayerCharacter: not null } || Around(4).Count < count); i++) Window.StepUnseen(Frame);
    }

    internal static void Cast(SkillType skill, string by)
    {
        var foe = by is "Hero" or "Monster" ? Around(12).FirstOrDefault() : Call(by);
        var (caster, target) = by == "Hero" || foe == null ? (Hero, foe) : (foe, Hero);
        if (target != null) CmdSetCharacterTarget.ExecuteStatic(caster, target, Vector3.Zero);
        GameLogic.Binder.SkillSystem.ActivateSkill(caster, new() { SkillType = skill });
    }

    static Character Call(string id)
    {
        var template = App.Binder.StaticConfig.CharacterDatabase.GetEntry(id);
        var place = GameLogic.Binder.GameState.ActiveDungeon.ActiveRoom.CalculateNearestEmptySpot(Hero.Position + View.Binder.RoomView!.RoomCamera.Transform.Right * 3);
        return CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterTemplate = template, CharacterType = template.Type, Team = ConfigGameplay.MONSTER_TEAM, SpawnWorldPos = place, SpawnWorldRot = Quaternion.Identity,
        });
    }
}
