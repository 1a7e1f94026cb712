/// <summary>
/// Compares what the room view shows with what the game logic holds: places, poses, light,
/// occluders and shadows. The tests start a run on the same campaign node, let PassUntil step the
/// host until the run is in action, change something through the logic, and then step a fixed
/// number of frames before looking at the view. The player field is set before the constructor
/// starts the view, so the view finds a running game. Times are frames of a sixtieth of a second,
/// so 60 steps are one second.
/// </summary>
public sealed class RoomViewTests
{
    const float Frame = 1 / 60f;

    readonly Player m_player = App.Game.Start();

    public RoomViewTests() => ViewContext.Start();

    /// <summary>
    /// Read anew from the game state at each use, and null once a run has ended, which is how a
    /// test notices the end.
    /// </summary>
    static ActiveDungeon? Run => GameLogic.Binder.GameState.ActiveDungeon;

    /// <summary>
    /// Looks at the condition before each step and gives up after 5000 steps, about 83 seconds of
    /// game time. The assertion evaluates the condition once more, so it must have no side effects
    /// and must still hold at that moment.
    /// </summary>
    static void PassUntil(Func<bool> condition)
    {
        for (var i = 0; i < 5000 && !condition(); i++) Host.Step(Frame);
        Assert.True(condition());
    }

    [Fact]
    public void Whoever_lives_in_a_run_is_seen_where_he_is_and_nobody_stays_behind()
    {
        var run = App.Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1")!);
        (run.PlaysAllFloors, run.Patience) = (false, 1);
        PassUntil(() => Run is { CurrentGameplayState: GameplayState.ACTION, ActiveRoom: { } room } && room.CountMonstersAlive() > 0);
        for (var i = 0; i < 60; i++) Host.Step(Frame);

        // Kept in a local, because the same view is asked again after the run is gone.
        var room = View.Binder.RoomView!;
        foreach (var character in Run!.ActiveRoom.ActiveCharacters)
        {
            var view = room.GetCharacterViewForCharacter(character)!;
            Assert.Same(character, view.Character);
            // Heights are set to zero on both sides, so only the distance on the ground counts,
            // with 2 units allowed for a view that lags behind. The dead need a view too, but may
            // lie elsewhere.
            if (!character.IsDead) Assert.True(Vector3.Distance(view.Transform.Position with { Y = 0 }, character.Position with { Y = 0 }) < 2, $"{character} is seen elsewhere.");
        }
        Assert.Contains(room.CharacterViews, view => view.Animator is HeroAnimator { Player.IsPlaying: true });

        GameLogic.Binder.DeathSystem.KillCharacter(Run.PlayerCharacter, null, critted: false, instantDestruction: false, default);
        PassUntil(() => Run == null);
        Assert.Empty(room.CharacterViews);
    }

    [Fact]
    public void Who_is_struck_leans_away_from_the_blow_and_stands_as_before()
    {
        // Paused before the run begins, so that encounters do not disturb the scene with one foe
        // that is set up by hand.
        GameLogic.Binder.EncounterSystem.EncountersPaused = true;
        App.Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1")!);
        PassUntil(() => Run is { CurrentGameplayState: GameplayState.ACTION });
        var hero = Run!.PlayerCharacter;
        var template = App.Binder.StaticConfig.CharacterDatabase.GetEntry("Zombie001");
        var foe = CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterTemplate = template, CharacterType = template.Type, Team = ConfigGameplay.MONSTER_TEAM, SpawnWorldRot = Quaternion.Identity,
            SpawnWorldPos = Run.ActiveRoom.CalculateNearestEmptySpot(hero.Position + new Vector3(8, 0, 0)),
        });
        var view = View.Binder.RoomView!.GetCharacterViewForCharacter(foe)!;
        var figure = view.ArmatureTm!;
        // The pose before the first blow. It is compared for equality at the end, so two
        // overlapping blows must leave no drift behind.
        var rest = (figure.LocalPosition, figure.LocalRotation, figure.LocalScale);

        // The second one comes while he still leans.
        for (var blow = 0; blow < 2; blow++)
        {
            view.OnDamaged(new() { Source = hero, Target = foe, Amount = 1 });
            for (var i = 0; i < 4; i++) Host.Step(Frame);
            // A positive dot product means that the figure has moved from the root of its view to
            // the side facing away from the hero.
            Assert.True(Vector3.Dot(figure.Position - view.Transform.Position, foe.Position - hero.Position) > 0);
        }
        for (var i = 0; i < 20; i++) Host.Step(Frame);
        Assert.Equal(rest, (figure.LocalPosition, figure.LocalRotation, figure.LocalScale));
    }

    [Fact]
    public void The_heros_light_goes_with_him_when_he_blinks()
    {
        App.Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1")!);
        PassUntil(() => Run is { CurrentGameplayState: GameplayState.ACTION });
        var (hero, room) = (Run!.PlayerCharacter, View.Binder.RoomView!);
        // The farthest island centre makes the jump long, so that a light left at the old place
        // would be well outside the 6 units allowed below.
        var far = Run.ActiveRoom.Islands.Select(island => island.GetCenterWorldPt()).MaxBy(place => Vector3.Distance(place, hero.Position));
        GameLogic.Binder.CommandProcessor.Execute(new CmdBlinkCharacter(hero, far, waitBefore: 0, useSpinAnimation: false));
        for (var i = 0; i < 20; i++) Host.Step(Frame);

        Assert.InRange(Vector3.Distance(room.RoomCamera.CustomShaderParameters.HeroLightWorldPos, hero.Position), 0, 6);
    }

    [Fact]
    public void What_hides_half_of_the_hero_turns_to_glass_until_he_is_seen()
    {
        GameLogic.Binder.EncounterSystem.EncountersPaused = true;
        App.Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1")!);
        PassUntil(() => Run is { CurrentGameplayState: GameplayState.ACTION });
        var eye = View.Binder.RoomView!.RoomCamera.Transform;
        var pillar = new SceneObject("Pillar");
        pillar.Add<MeshRenderer>().Mesh = new MeshBuilder().Box(new(0, 1.5f, 0), new(0.6f, 3, 0.6f)).Build("Pillar");
        var glass = pillar.Add<CameraOccluder>();
        // The same pillar is used for both places, and in this order: 0.6 to the side it covers
        // part of the hero and must turn to glass, then at 4 it must become opaque again.
        foreach (var (side, isSolid) in new[] { (0.6f, false), (4, true) })
        {
            for (var i = 0; i < 120; i++)
            {
                // Set again before each step because the hero may walk. Going one unit against the
                // camera's flattened forward direction puts the pillar between the eye and the
                // hero.
                pillar.Transform.Position = Run!.PlayerCharacter.Position - Vector3.Normalize(eye.Forward with { Y = 0 }) + eye.Right * side;
                Host.Step(Frame);
            }
            Assert.Equal(isSolid, glass.IsOpaque);
        }
    }

    [Theory]
    [InlineData(SkillType.Frostfall)]
    [InlineData(SkillType.GatheringFall)]
    public void Who_falls_on_his_enemies_has_been_out_of_sight(SkillType fall)
    {
        App.Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1")!);
        PassUntil(() => Run is { CurrentGameplayState: GameplayState.ACTION });
        // No phase has been seen yet. The handler below changes this only for the skill under
        // test, so other skills cannot end the waiting.
        var (hero, phase) = (Run!.PlayerCharacter, -1);
        var view = View.Binder.RoomView!.GetCharacterViewForCharacter(hero)!;
        GameLogic.Binder.EventBus.OnSkillExecutionMidpoint += (_, skill, parameters) => phase = skill == fall ? parameters.Phase : phase;
        // Whatever the hero is doing is stopped first, so that the fall is not held up by another
        // skill.
        CmdInterruptCharacter.ExecuteStatic(hero, stopSkills: true);
        GameLogic.Binder.SkillSystem.ActivateSkill(hero, new() { SkillType = fall });

        // PassUntil looks after whole steps, so the phase must still be the latest one when a step
        // ends.
        PassUntil(() => phase == 2);
        Assert.InRange(view.FootLeftTm!.Position.Y, 8, 100);
        Assert.False(view.Transform.Find("Shadow")!.Object.ActiveSelf);
        PassUntil(() => phase == 4);
        // Four frames let the view catch up with the landing before the foot must be within one
        // unit of the ground and the shadow back.
        for (var i = 0; i < 4; i++) Host.Step(Frame);
        Assert.InRange(view.FootLeftTm.Position.Y, -1, 1);
        Assert.True(view.Transform.Find("Shadow")!.Object.ActiveSelf);
    }

    [Fact]
    public void All_whom_a_skill_lifts_are_seen_in_the_air()
    {
        App.Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1")!);
        // With more than one enemy within 6 units the skill has several to lift; a single one
        // would not show that all are raised.
        PassUntil(() => Run is { CurrentGameplayState: GameplayState.ACTION, ActiveRoom: { } room } && room.CountEnemyCharactersWithinRadius(Run.PlayerCharacter.Position, 6, lineOfSight: false, Run.PlayerCharacter) > 1);
        var lifted = new List<Character>();
        // The event names one target at a time, so the list grows by one for each lifted character
        // and by nothing for other skills.
        GameLogic.Binder.EventBus.OnSkillExecutionMidpoint += (_, skill, cast) => lifted.AddRange(skill == SkillType.Lift ? [cast.TargetCharacter] : []);
        GameLogic.Binder.SkillSystem.ActivateSkill(Run!.PlayerCharacter, new() { SkillType = SkillType.Lift });
        for (var i = 0; i < 6; i++) Host.Step(Frame);

        Assert.True(lifted.Count > 1);
        // A character who died is accepted before his view is looked up, since he may no longer
        // have one.
        Assert.All(lifted, one => Assert.True(one.IsDead || View.Binder.RoomView!.GetCharacterViewForCharacter(one)!.Transform.Position.Y > 1));
    }
}
