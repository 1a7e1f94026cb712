using static GameLogic.EffectType;
using static View.EffectSystem.Spot;

namespace View;

// What a cast looks like beside the caster's own movement: a row for each effect, by the moment of the skill.
partial class EffectSystem
{
    const float Raised = 0.75f, AboveGround = 0.2f, RingLift = 0.25f;

    /// <summary>Where an effect plays.</summary>
    internal enum Spot
    {
        /// <summary>At the caster's feet, a little above the ground.</summary>
        Ground,
        /// <summary>Where the caster stands, turned as he is.</summary>
        Feet,
        /// <summary>Before him, as high as his hands, turned as he is.</summary>
        Hands,
        /// <summary>Follows the caster.</summary>
        Caster,
        /// <summary>Follows the caster and turns with him.</summary>
        WithCaster,
        /// <summary>Follows whom he aims at.</summary>
        Target,
        /// <summary>Where that one stands now.</summary>
        AtTarget,
        /// <summary>The point at which he aims.</summary>
        Point,
        /// <summary>Lies on the ground there.</summary>
        OnPoint,
        /// <summary>A blow that sweeps before him.</summary>
        Sweep,
        /// <summary>A line from him to the end of its range, which is the row's distance.</summary>
        Line,
    }

    readonly record struct Cast(Character Caster, SkillType Skill, SkillExecutionParameters With)
    {
        public CharacterView? View => Binder.RoomView?.GetCharacterViewForCharacter(Caster);
        public T Config<T>() where T : class, ISkillConfig => ConfigGameplay.GetSkillConfig<T>(Skill, Caster);
    }

    /// <summary>Of several rows for one skill, the first that applies plays.</summary>
    sealed class SkillEffect(EffectType effect, Spot spot = Ground)
    {
        public EffectType Effect => effect;
        public Spot Spot => spot;

        /// <summary>The moment of a skill that has several; -1 is any.</summary>
        public int Phase { get; init; } = -1;
        public Func<Cast, bool>? When { get; init; }
        public Func<Cast, float>? Size { get; init; }

        /// <summary>Until it is stopped.</summary>
        public Func<Cast, float>? Seconds { get; init; }

        /// <summary>How far before the caster.</summary>
        public Func<Cast, float>? Ahead { get; init; }
        public Func<Cast, object?>? Parameter { get; init; }
    }

    /// <summary>For the widest of marks, which would drown the floor in red.</summary>
    static readonly object s_faintRed = new Color(1, 0, 0, 0.4f);

    static readonly object s_red = RED_TELEGRAPH_COLOR, s_green = new Color(0, 1, 0), s_one = 1f;
    static readonly Dictionary<ElementType, object> s_elementColors = ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS.ToDictionary(row => row.Key, row => (object)(Color)row.Value.ColorGameplay);

    static object ColorOf(ElementType element) => s_elementColors[element];
    static Func<Cast, float> From<T>(Func<T, float> value) where T : class, ISkillConfig => cast => value(cast.Config<T>());
    static Func<Cast, float> Always(float value) => _ => value;
    static bool IsChampion(Cast cast) => cast.Caster.IsChampion;
    static bool IsPet(Cast cast) => cast.Caster.IsPet;

    static readonly Dictionary<SkillType, SkillEffect[]> s_whenBuiltUp = new()
    {
        [SkillType.Blink] = [new(PoofFeathers) { When = IsChampion, Seconds = Always(1) }],
        [SkillType.BlinkVanish] = [new(PoofExplosion) { When = IsChampion, Seconds = Always(1) }],
        [SkillType.BossDefender] = [new(Skill_BossDefender, Caster) { Seconds = Always(ConfigSkills.BossDefender.Data.Duration) }],
        [SkillType.BossSplitter] = [new(Skill_BossSplitter)],
        [SkillType.FireballWhirl] = [new(Skill_FireballWhirl, Caster)],
        [SkillType.Frenzy] = [new(GenericGlow, Caster) { Seconds = Always(ConfigSkills.Frenzy.Duration) }],
        [SkillType.GroundSlam] = [new(Skill_GroundSlam)],
        [SkillType.Heal] = [new(Skill_Heal, Target)],
        [SkillType.HealingSpray] = [new(Skill_HealingSpray, Feet)],
        [SkillType.Shield] = [new(Skill_Shield, Caster) { Seconds = Always(ConfigSkills.Shield.Data.Duration) }],
        [SkillType.Slam] = [new(Skill_Slam_Pet) { When = IsPet }],
        [SkillType.SmokeBomb] = [new(Skill_SmokeBomb) { Size = From<ConfigSkills.SmokeBomb>(skill => skill.Radius) }],
        [SkillType.SummonGoblins] = [new(Skill_SummonPiranhas, Point)],
        [SkillType.SummonPiranhas] = [new(Skill_SummonPiranhas) { Ahead = From<ConfigSkills.SummonPiranhas>(skill => skill.SummonDistance) }],
        [SkillType.Taunt] = [new(Skill_Taunt, Point)],
        [SkillType.Trident] = [new(Blink)],
        [SkillType.Vanish] = [new(Skill_Vanish, Caster) { Seconds = Always(ConfigSkills.Vanish.Duration - 3) }],
        [SkillType.Whirlwind] =
        [
            Whirl(Typhoon_Buildup, cast => cast.Caster.Has(PerkType.SkillUpgradeWhirlwindTyphoon)),
            Whirl(Skill_Whirlwind_Shadow, cast => cast.Caster.Has(PerkType.SkillUpgradeWhirlwindLifesteal)),
            Whirl(Skill_Whirlwind_Frost, null),
        ],
    };

    static SkillEffect Whirl(EffectType effect, Func<Cast, bool>? when) => new(effect, Caster)
    {
        When = when, Parameter = _ => s_one,
        Size = cast => WhirlwindSkill.GetWhirlProperties(cast.Caster).Radius,
        Seconds = cast => MathF.Max(WhirlwindSkill.GetWhirlProperties(cast.Caster).Duration - 0.15f, 0.01f),
    };

    static readonly Dictionary<SkillType, SkillEffect[]> s_atMidpoint = new()
    {
        [SkillType.IceBlast] = [new(Skill_IceBlast, Hands) { Ahead = From<ConfigSkills.IceBlast>(skill => skill.VisualCastDistance) }],
        [SkillType.Charge] = [new(Attack_Ram, AtTarget)],
        [SkillType.CravenCleave] = [new(Skill_Swipe, Sweep)],
        [SkillType.Swipe] = [new(Skill_Swipe, Sweep)],
        [SkillType.Dash] = [new(Skill_Dash_Hit)],
        [SkillType.DeepSeaNova] = [new(Skill_DeepSeaNova, Caster) { Size = From<ConfigSkills.DeepSeaNova>(skill => skill.Radius) }],
        [SkillType.Escape] = [new(Pet_Leap) { Size = Always(4) }],
        [SkillType.FlameDash] = [new(Skill_FlameDash_Hit)],
        [SkillType.Frostfall] =
        [
            new(Skill_Frostfall, Feet) { Phase = 3 },
            new(Telegraph_Ring, OnPoint)
            {
                Phase = 1, Parameter = cast => cast.View?.GetColor(), Size = From<ConfigSkills.Frostfall>(skill => skill.Radius),
                Seconds = From<ConfigSkills.Frostfall>(skill => skill.JumpDuration + skill.RepositionDuration + skill.FallDuration),
            },
        ],
        [SkillType.CleaveStrike] = [new(Skill_CleaveStrikeLeft, WithCaster) { Phase = 1, When = cast => cast.View?.AttackSideFlag == true }, new(Skill_CleaveStrike, WithCaster) { Phase = 1 }],
        [SkillType.Leap] = [new(Pet_Leap) { Phase = 2, When = IsPet }, new(PoofArea) { Phase = 2, When = cast => cast.Caster.IsSupport }, new(Skill_Leap) { Phase = 2 }],
        [SkillType.LightningStrike] = [new(Skill_Lightning, Point) { Phase = 1 }, new(Skill_Lightning_Secondary, Target) { Seconds = Always(1) }],
        [SkillType.BlazingNova] = [new(Skill_BlazingNova, Caster) { Size = From<ConfigSkills.BlazingNova>(skill => skill.Radius) }],
        [SkillType.Omnislash] =
        [
            new(Skill_Omnislash_Hit) { When = cast => cast.With.EnemiesAround >= 1 && cast.Caster.Asset is not (CharacterAsset.Piranha or CharacterAsset.PiranhaGold) },
        ],
        [SkillType.RollingFlame] = [new(Skill_RollingFlame, Hands) { Ahead = From<ConfigSkills.RollingFlame>(skill => skill.CastDistance) }],
        [SkillType.Rage] = [new(Skill_Roar, Caster) { Size = From<ConfigSkills.Rage>(skill => skill.Radius) }],
        [SkillType.Roar] = [new(Skill_Roar, Caster) { Size = From<ConfigSkills.Roar>(skill => skill.Radius) }],
        [SkillType.Switch] = [new(Vanish, Feet) { Size = Always(0.75f) }],
        [SkillType.VoidBolt] = [new(Skill_VoidBolt, Line) { Ahead = From<ConfigSkills.VoidBolt>(skill => skill.Range) }],
        [SkillType.PoisonExplosion] = [new(PoisonExplosion, Point) { Size = cast => cast.With.CastRadius }],
        [SkillType.FireExplosion] = [new(FireExplosion, Point) { Size = cast => cast.With.CastRadius }],
        [SkillType.ShadowClone] = [new(VoidExplosion, OnPoint) { Size = From<ConfigSkills.ShadowClone>(skill => skill.ExplosinRadius) }],
        [SkillType.Shift] = [new(VoidExplosion, OnPoint) { Phase = 2, Size = From<ConfigSkills.Shift>(skill => skill.ExplosionRadius) }],
        [SkillType.Darkbolt] = [new(VoidExplosion, Point) { Phase = 2, Size = From<ConfigSkills.Darkbolt>(skill => skill.ExplosionRadius) }],
        [SkillType.AutoDashArctic] = [new(Skill_AutoDashArctic_Hit, Hands) { Ahead = From<ConfigSkills.AutoDashArctic>(skill => skill.VisualCastDistance) }],
        [SkillType.FreezeCleave] = [new(WhaleKnocker_Hit, AtTarget)],
        [SkillType.Pincushion] = [new(Skill_Pincushion, Hands) { Phase = 0, Ahead = From<ConfigSkills.Pincushion>(skill => skill.VisualCastDistance) }],
        [SkillType.GatheringFall] =
        [
            new(Skill_Taunt, Feet) { Phase = 3 },
            new(Skill_Leap, Feet) { Phase = 4 },
            new(Telegraph_Ring, OnPoint)
            {
                Phase = 1, Parameter = _ => s_faintRed, Size = From<ConfigSkills.GatheringFall>(skill => skill.DamageRadius),
                Seconds = From<ConfigSkills.GatheringFall>(skill => skill.JumpDuration + skill.RepositionDuration + skill.FallDuration),
            },
        ],
    };

    static readonly Dictionary<SkillType, SkillEffect[]> s_whenExecuted = new()
    {
        [SkillType.Blast] =
        [
            new(FrostExplosion) { When = cast => cast.Caster.Has(PerkType.BlastSkillFreeze) },
            new(PoisonExplosion) { When = cast => cast.Caster.Has(PerkType.BlastSkillPoison) },
            new(Skill_Blast_Frost) { When = cast => cast.Config<ConfigSkills.Blast>().SharedData.Element == ElementType.Frost },
            new(Skill_Blast_Void) { When = cast => cast.Config<ConfigSkills.Blast>().SharedData.Element == ElementType.Void },
            new(Skill_Blast),
        ],
        [SkillType.BlastBuff] = [new(PoofExplosion)],
        [SkillType.Klonk] = [new(Skill_Knocker, Feet) { Ahead = From<ConfigSkills.Klonk>(skill => skill.CastDistance) }],
        [SkillType.Taunt] = [new(Skill_Taunt_Blast, Point)],
    };

    internal void OnSkillActivated(Character c, SkillType skillType, float buildupTime, SkillExecutionParameters executionParameters)
    {
        if (c == null || buildupTime <= 0) return;

        if (skillType is not (SkillType.Blast or SkillType.GooSplit or SkillType.Slam or SkillType.Bane))
        {
            var element = c.GetElement();
            PlayEffectFollow(
                c.PhysicsBody.Tm, Skill_Buildup, buildupTime, c.Template.TelegraphSize * (c.IsChampion ? 2 : 1), dynamicParams: element == ElementType.NONE ? null : ColorOf(element));
        }
        var danger = skillType switch
        {
            SkillType.GroundSlam => ConfigGameplay.GetSkillConfig<ConfigSkills.GroundSlam>(skillType, c).Radius,
            SkillType.Blast => ConfigGameplay.GetSkillConfig<ConfigSkills.Blast>(skillType, c).Radius,
            _ => 0,
        };
        if (danger > 0) PlayEffectFollow(c.PhysicsBody.Tm, Telegraph_Ring, buildupTime, danger, dynamicParams: s_red).FollowLift = RingLift;
    }

    internal void OnSkillBuildupCompleted(Character c, SkillType skillType, SkillExecutionParameters executionParameters)
    {
        Show(s_whenBuiltUp, new(c, skillType, executionParameters));
        if (skillType != SkillType.HealingBomb || c == null || GameLogic.Binder.GameState.ActiveDungeon?.PlayerCharacter is not { } player || c.Team != player.Team) return;

        HealingBombSkill.GetProjectileSpawnAndTargetWorldPos(c, executionParameters, out _, out var target);
        var bomb = ConfigGameplay.GetSkillConfig<ConfigSkills.HealingBomb>(skillType, c);
        PlayEffectStatic(target with { Y = AboveGround }, Telegraph_Ring, bomb.MoveDuration + 0.2f, startSizeMultiplier: bomb.AllyHealingRadius, dynamicParams: s_green);
    }

    internal void OnSkillExecutionMidpoint(Character c, SkillType skillType, SkillExecutionParameters executionParameters) => Show(s_atMidpoint, new(c, skillType, executionParameters));
    internal void OnSkillExecuted(Character c, SkillType skillType, SkillExecutionParameters executionParameters) => Show(s_whenExecuted, new(c, skillType, executionParameters));

    void Show(Dictionary<SkillType, SkillEffect[]> table, in Cast cast)
    {
        if (cast.Caster == null || !table.TryGetValue(cast.Skill, out var rows)) return;

        foreach (var row in rows)
        {
            if (row.Phase != -1 && row.Phase != cast.With.Phase || row.When?.Invoke(cast) == false) continue;

            Play(row, cast);
            return;
        }
    }

    void Play(SkillEffect row, in Cast cast)
    {
        var (caster, target) = (cast.Caster, cast.With.TargetCharacter);
        var (size, seconds, parameter) = (row.Size?.Invoke(cast) ?? 1, row.Seconds?.Invoke(cast) ?? -1, row.Parameter?.Invoke(cast));
        var ahead = caster.Facing * (row.Ahead?.Invoke(cast) ?? 0);
        switch (row.Spot)
        {
            case Ground: At(caster.GetGroundLevelWorldPos() + ahead); break;
            case Feet: TurnAs(caster, At(caster.Position + ahead)); break;
            case Hands: TurnAs(caster, At(caster.Position + ahead + Vector3.UnitY * Raised)); break;
            case Caster: Follow(caster.PhysicsBody.Tm); break;
            case WithCaster when cast.View is { } view: Follow(view.Transform, turns: true); break;
            case Target when target != null: Follow(target.PhysicsBody.Tm); break;
            case AtTarget when target != null: At(target.Position); break;
            case Point: At(cast.With.TargetWorldPos.GetValueOrDefault()); break;
            case OnPoint: At(cast.With.TargetWorldPos.GetValueOrDefault() + Vector3.UnitY * AboveGround); break;
            case Sweep: PlaySwipe(caster); break;
            case Line: PlayAlong(caster.GetGroundLevelWorldPos(), caster.GetGroundLevelWorldPos() + ahead, row.Effect); break;
        }

        PoolableParticleSystem At(Vector3 place) => PlayEffectStatic(place, row.Effect, seconds, startSizeMultiplier: size, dynamicParams: parameter);
        void Follow(Transform tm, bool turns = false) => PlayEffectFollow(tm, row.Effect, seconds, size, turns, parameter);
    }

    static void TurnAs(Character character, PoolableParticleSystem effect) =>
        effect.Tm.Rotation = Binder.RoomView?.GetCharacterViewForCharacter(character)?.Transform.Rotation ?? character.PhysicsBody.Tm.Rotation;

    void PlaySwipe(Character c)
    {
        var body = c.PhysicsBody.Tm;
        var swipe = PlayEffectStatic(body.Position + body.Forward * 1.1f + body.Up * Raised, Skill_Swipe);
        swipe.Tm.Rotation = body.Rotation;
        swipe.SetMultipliedStartSize(ConfigGameplay.GetCharacterVisualScale(GameLogic.Binder.GameState.ActiveDungeon, c) * c.Template.TelegraphSize);
    }

    /// <summary>Spreads an effect over a line, as densely however long it is.</summary>
    void PlayAlong(Vector3 from, Vector3 to, EffectType type, float seconds = -1)
    {
        var length = Vector3.Distance(from, to);
        var effect = PlayEffectStatic((from + to) / 2, type, seconds);
        if (length > 1e-5f) effect.Tm.Forward = to - from;
        effect.SetMultipliedEmissionRate(length / 10, includeChildSystems: true);
        effect.SetShapeRadius(length / 2);
    }

    void OnSpecialPerkProcced(Character c, PerkType perkType, Vector3 worldPos, object payload)
    {
        switch (perkType)
        {
            case PerkType.AttackProcCleave: PlaySwipe(c); break;
            case PerkType.AttackProcPoison when c.IsHero: PlayEffectStatic(worldPos, PoisonHit1); break;
            case PerkType.HammerKnocker: PlayEffectStatic(worldPos, Skill_Knocker); break;
            case PerkType.SkillUpgradeTorchformPulse: PlayEffectFollow(c.PhysicsBody.Tm, Skill_TorchForm_UpgradePulse, startSizeMultiplier: TorchformSkill.GetConfig(c).PulseRadius); break;
            case PerkType.Blight: PlayEffectStatic(worldPos, JinxssonPoison); break;
            case PerkType.StickyFeet when Binder.RoomView?.GetCharacterViewForCharacter(c) is { FootLeftTm: { } left, FootRightTm: { } right }:
                PlayEffectFollow(left, WebFeet);
                PlayEffectFollow(right, WebFeet);
                break;
        }
    }
}
