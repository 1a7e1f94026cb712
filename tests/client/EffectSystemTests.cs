/// <summary>
/// Plays dungeon runs frame by frame and checks what the effect system shows for conditions,
/// skills, marked danger areas and a paused game. xUnit builds a new instance for each test, so the
/// field starts a new game before the constructor starts the view on it. Fight steps the host until
/// a monster lives and returns one; the tests then send commands or call the effect system directly
/// and read back what plays.
/// </summary>
public sealed class EffectSystemTests
{
    const float Frame = 1 / 60f;

    readonly Player m_player = App.Game.Start();

    public EffectSystemTests() => ViewContext.Start();

    static ActiveDungeon? Run => GameLogic.Binder.GameState.ActiveDungeon;
    static EffectSystem Effects => View.Binder.EffectSystem!;

    /// <summary>A run in which somebody can be struck.</summary>
    Character Fight()
    {
        var transitions = App.Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1")!);
        (transitions.PlaysAllFloors, transitions.Patience) = (false, 1);
        // Gives up after 5000 frames, about 83 seconds of game time, so that a run which never
        // reaches a fight cannot hang the test.
        for (var i = 0; i < 5000 && !(Run is { CurrentGameplayState: GameplayState.ACTION, ActiveRoom: { } room } && room.CountMonstersAlive() > 0); i++) Host.Step(Frame);
        return Run!.ActiveRoom.ActiveCharacters.First(one => !one.IsDead && one.IsMinion);
    }

    [Fact]
    public void A_condition_shows_once_for_all_its_stacks_and_goes_with_the_last()
    {
        var monster = Fight();
        CmdPushCharacterCondition.ExecuteStatic(monster, Run!.PlayerCharacter, CharacterConditionType.Burning);
        var burning = Effects.GetFollowParticleSystem(monster, EffectType.Debuff_Burn);
        // Two pushes and one pop leave one stack, so the very same particle system must still
        // follow the monster.
        CmdPushCharacterCondition.ExecuteStatic(monster, Run!.PlayerCharacter, CharacterConditionType.Burning);
        CmdPopCharacterCondition.ExecuteStatic(monster, CharacterConditionType.Burning);
        Assert.True(burning != null && burning == Effects.GetFollowParticleSystem(monster, EffectType.Debuff_Burn));

        CmdPopCharacterCondition.ExecuteStatic(monster, CharacterConditionType.Burning);
        Assert.False(Effects.HasFollowParticleSystem(monster, EffectType.Debuff_Burn));
        Assert.True(burning.IsFadingOut());
    }

    /// <summary>Whoever casts it, with the settings that he has for it, and at every moment that it can have.</summary>
    [Fact]
    public void Every_skill_finds_its_effects()
    {
        var monster = Fight();
        var hero = Run!.PlayerCharacter;
        // Nothing is asserted inside the loop: an exception for some caster, skill or phase is the
        // failure.
        foreach (var caster in new[] { hero, monster })
            foreach (var skill in Enum.GetValues<SkillType>())
                for (var phase = 0; phase <= 3; phase++)
                {
                    var cast = new SkillExecutionParameters { Phase = phase, TargetCharacter = caster == hero ? monster : hero, TargetWorldPos = hero.Position, EnemiesAround = 1, CastRadius = 2 };
                    Effects.OnSkillActivated(caster, skill, 0.5f, cast);
                    Effects.OnSkillBuildupCompleted(caster, skill, cast);
                    Effects.OnSkillExecutionMidpoint(caster, skill, cast);
                    Effects.OnSkillExecuted(caster, skill, cast);
                }
        Assert.True(Effects.HasFollowParticleSystem(hero, EffectType.Telegraph_Ring));

        GameLogic.Binder.DeathSystem.KillCharacter(hero, null, critted: false, instantDestruction: false, default);
        for (var i = 0; i < 5000 && Run != null; i++) Host.Step(Frame);
        // Another 300 frames, five seconds, let the last effects run out, so that whatever still
        // counts as playing was never given back.
        for (var i = 0; i < 300; i++) Host.Step(Frame);
        Assert.Equal(0, Effects.PlayingCount);
    }

    [Fact]
    public void What_is_marked_lies_before_him_who_will_strike()
    {
        var monster = Fight();
        monster.Facing = Vector3.UnitX;
        bool Reaches(Danger danger, float ahead, float aside) => danger.Reaches(monster, monster.Position + new Vector3(ahead, 0, aside), margin: 0);

        var (lane, fan) = (Danger.Lane(7, 3), Danger.Fan(3.5f, 75));
        // The lane is 7 long and 3 wide, 1.5 to each side: 1 aside is in, 2 aside is out, and so
        // are 8 ahead and 1 behind.
        Assert.Equal((true, false, false, false), (Reaches(lane, 6, 1), Reaches(lane, 6, -2), Reaches(lane, 8, 0), Reaches(lane, -1, 0)));
        // 75 is the whole angle, 37.5 degrees to each side: (3, -1) lies 18 degrees off at
        // distance 3.2, (1, 2) lies 63 degrees off, and 4 is beyond 3.5.
        Assert.Equal((true, false, false, false), (Reaches(fan, 3, -1), Reaches(fan, 1, 2), Reaches(fan, 4, 0), Reaches(fan, -1, 0)));
    }

    [Fact]
    public void The_mark_of_a_charge_ends_at_the_wall_that_stops_it()
    {
        var monster = Fight();
        (monster.IsElite, monster.Facing) = (true, Vector3.UnitX);
        float Length() => SkillShow.Of(SkillType.BatDash).Danger!(new(monster, SkillType.BatDash, new()))!.Value.Radius;

        Assert.True(Length() > 1.5f);
        // The wall is 1 thick and centred 1.5 ahead, so its near face is 1 ahead, and the mark
        // must shrink to that.
        var wall = new SceneObject("Wall") { Layer = Layers.OBSTACLES }.Add<BoxCollider>();
        (wall.Transform.Position, wall.Size) = (monster.Position + Vector3.UnitX * 1.5f, new(1, 4, 4));
        Assert.Equal(1, Length(), 0.1f);
    }

    /// <summary>Ceremonies and menus play effects while the run is paused.</summary>
    [Fact]
    public void What_lies_among_the_interface_goes_on_while_the_game_is_paused()
    {
        GameLogic.Binder.TimeSystem.Pause(true);
        var effect = Effects.PlayEffectStatic(default, EffectType.FlyToHudStart);
        Effects.PlayEffectStatic(default, EffectType.OnWeaponHit);
        // Within these five seconds the interface effect ends, while the weapon hit stands still
        // and is the one effect still counted.
        for (var i = 0; i < 300; i++) Host.Step(Frame);
        GameLogic.Binder.TimeSystem.Pause(false);
        Assert.False(effect.Object.ActiveSelf);
        Assert.Equal(1, Effects.PlayingCount);
    }
}
