using MessagePack;

namespace App;

/// <summary>
/// The tuning of every skill: what all skills share here, one record for each kind of caster in content/Skills.
/// </summary>
[MessagePackObject(keyAsPropertyName: true)]
public partial class ConfigSkills
{
    const int HighestLevel = 16;

    // These stay as they are here, whatever the server sends.
    public int ManaRegenerationPerSecond { get; } = 80;
    public int ManaCap { get; } = 800;
    public float ManaCostPerSecondMinAsRegenRate { get; } = 1.4f;
    public int FuelRegerationPerSecond { get; } = 6;
    public int FuelCap { get; } = 200;
    public int FocusCap { get; } = 10;
    public float FocusDecayInterval { get; } = 1;
    public float FocusDecayResetInterval { get; } = 5;
    public int SoulsRegenPerSecond { get; } = 10;
    public int SoulsRegerationPerSecond { get; } = 12;
    public int SoulsCap { get; } = 300;
    public int MaxSkillSlotsCount { get; } = 3;
    public int MaxLevel { get; } = HighestLevel;

    /// <summary>Skill level at which the upgrade perk of the same index unlocks.</summary>
    public List<int> UpgradeUnlockLevels { get; } = [StaticConfiguration.SKILL_MASTERY_FEATURE_ENABLED ? HighestLevel : HighestLevel + 1];

    public Beam BeamDefault { get; set; }
    public Beam BeamHero { get; set; }
    public Beam BeamCompanionFire { get; set; }
    public Beam BeamCompanionFrost { get; set; }
    public Beam BeamCompanionVoid { get; set; }
    public Beam BeamMinionFire { get; set; }
    public Beam BeamMinionFrost { get; set; }
    public Beam BeamMinionVoid { get; set; }
    public Beam BeamSnakeKing { get; set; }
    public Zap ZapDefault { get; set; }
    public Whirlwind WhirlwindDefault { get; set; }
    public Whirlwind WhirlwindMinion { get; set; }
    public Whirlwind WhirlwindBoss { get; set; }
    public Whirlwind WhirlwindCompanion { get; set; }
    public Dash DashDefault { get; set; }
    public Implosion ImplosionDefault { get; set; }
    public Implosion ImplosionBoss { get; set; }
    public Implosion ImplosionCompanion { get; set; }
    public Tackle TackleDefault { get; set; }
    public Tackle TackleBoss { get; set; }
    public Tackle TackleCompanion { get; set; }
    public Decoy DecoyDefault { get; set; }
    public Decoy DecoyMinion { get; set; }
    public Decoy DecoyBoss { get; set; }
    public Decoy DecoyCompanion { get; set; }
    public Friends FriendsDefault { get; set; }
    public Friends FriendsBoss { get; set; }
    public Friends FriendsCompanion { get; set; }
    public Leap LeapDefault { get; set; }
    public Leap LeapMinion { get; set; }
    public Leap LeapBoss { get; set; }
    public Leap LeapCompanion { get; set; }
    public Leap LeapSupport { get; set; }
    public LeapBackflipBombs LeapBackflipBombsDefault { get; set; }
    public Clone CloneDefault { get; set; }
    public Clone CloneMinion { get; set; }
    public Clone CloneChampion { get; set; }
    public Clone CloneCompanion { get; set; }
    public Slam SlamDefault { get; set; }
    public Slam SlamMinion { get; set; }
    public Slam SlamBoss { get; set; }
    public Slam SlamCompanion { get; set; }
    public Omnislash OmnislashDefault { get; set; }
    public Omnislash OmnislashBoss { get; set; }
    public Omnislash OmnislashCompanion { get; set; }
    public Knocker KnockerDefault { get; set; }
    public Blast BlastDefault { get; set; }
    public Blast BlastMinion { get; set; }
    public Blast BlastMinionFire { get; set; }
    public Blast BlastMinionFrost { get; set; }
    public Blast BlastMinionVoid { get; set; }
    public Blast BlastBoss { get; set; }
    public Blast BlastCompanion { get; set; }
    public Blast BlastSupport { get; set; }
    public BlastBuff BlastBuffDefault { get; set; }
    public Hype HypeDefault { get; set; }
    public Hype HypeMinion { get; set; }
    public Hype HypeBoss { get; set; }
    public Hype HypeCompanion { get; set; }
    public Trident TridentDefault { get; set; }
    public GiantHammer GiantHammerDefault { get; set; }
    public Hammerfall HammerfallDefault { get; set; }
    public Tornado TornadoDefault { get; set; }
    public Tornado TornadoBoss { get; set; }
    public Tornado TornadoCompanion { get; set; }
    public Roll RollDefault { get; set; }
    public Roll RollBoss { get; set; }
    public Roll RollCompanion { get; set; }
    public Blink BlinkDefault { get; set; }
    public Blink BlinkBoss { get; set; }
    public Flashfire FlashfireDefault { get; set; }
    public BlinkVanish BlinkVanishDefault { get; set; }
    public BlinkVanish BlinkVanishSnakeKing { get; set; }
    public BlinkVanish BlinkVanishSnakeBoss { get; set; }
    public BlinkVanish BlinkVanishSnake { get; set; }
    public Torchform TorchformDefault { get; set; }
    public Torchform TorchformBoss { get; set; }
    public Bomb BombDefault { get; set; }
    public Protect ProtectDefault { get; set; }
    public Turret TurretDefault { get; set; }
    public SolarSentry SolarSentryDefault { get; set; }
    public AutoDash AutoDashDefault { get; set; }
    public AutoDashArctic AutoDashArcticDefault { get; set; }
    public Escape EscapeDefault { get; set; }
    public SummonPiranhas SummonPiranhasDefault { get; set; }
    public Swipe SwipeDefault { get; set; }
    public Klonk KlonkDefault { get; set; }
    public FuseBomb FuseBombDefault { get; set; }
    public FuseBomb FuseBombBoss { get; set; }
    public FuseBomb FuseBombCompanion { get; set; }
    public Fireball FireballDefault { get; set; }
    public HealingBomb HealingBombDefault { get; set; }
    public HealingSpray HealingSprayDefault { get; set; }
    public Punch PunchDefault { get; set; }
    public Punch PunchBoss { get; set; }
    public Punch PunchBossZombie { get; set; }
    public MeleeHit MeleeHitDefault { get; set; }
    public TailSlap TailSlapDefault { get; set; }
    public Switch SwitchDefault { get; set; }
    public BlazingNova BlazingNovaDefault { get; set; }
    public BlazingNova BlazingNovaMinion { get; set; }
    public BlazingNova BlazingNovaBoss { get; set; }
    public BlazingNova BlazingNovaCompanion { get; set; }
    public DeepSeaNova DeepSeaNovaDefault { get; set; }
    public DeepSeaNova DeepSeaNovaBoss { get; set; }
    public Rage RageDefault { get; set; }
    public Rage RageBoss { get; set; }
    public Rage RageCompanion { get; set; }
    public Roar RoarDefault { get; set; }
    public Roar RoarBoss { get; set; }
    public Roar RoarCompanion { get; set; }
    public SummonGoblins SummonGoblinsDefault { get; set; }
    public SummonGoblins SummonGoblinsMinion { get; set; }
    public SummonGoblins SummonGoblinsBoss { get; set; }
    public SummonGoblins SummonGoblinsCompanion { get; set; }
    public DashSupports DashSupportsDefault { get; set; }
    public SummonBlastSacrifice SummonBlastSacrificeDefault { get; set; }
    public SacrificeSupportsOne SacrificeSupportsOneDefault { get; set; }
    public SummonBuffSacrifice SummonBuffSacrificeDefault { get; set; }
    public Taunt TauntDefault { get; set; }
    public IceBlast IceBlastDefault { get; set; }
    public IceBlast IceBlastBoss { get; set; }
    public Ricochet RicochetDefault { get; set; }
    public LeapBackflipSummoner LeapBackflipSummonerDefault { get; set; }
    public LeapSupports LeapSupportsDefault { get; set; }
    public Lift LiftDefault { get; set; }
    public LightningStrike LightningStrikeDefault { get; set; }
    public LightningStorm LightningStormDefault { get; set; }
    public Hurricane HurricaneDefault { get; set; }
    public Sandstorm SandstormDefault { get; set; }
    public FlameWhip FlameWhipDefault { get; set; }
    public FireBeam FireBeamDefault { get; set; }
    public FlameBreath FlameBreathDefault { get; set; }
    public FlameBreath FlameBreathBoss { get; set; }
    public FlameDash FlameDashDefault { get; set; }
    public FireballWhirl FileballWhirlDefault { get; set; }
    public RollingFlame RollingFlameDefault { get; set; }
    public RollingFlame RollingFlameBoss { get; set; }
    public Inferno InfernoDefault { get; set; }
    public RollStab RollStabDefault { get; set; }
    public SmokeBomb SmokeBombDefault { get; set; }
    public FanOfBlades FanOfBladesDefault { get; set; }
    public CravenCleave CravenCleaveDefault { get; set; }
    public BatDash BatDashDefault { get; set; }
    public BatDash BatDashFire { get; set; }
    public BatDash BatDashFrost { get; set; }
    public BatDash BatDashVoid { get; set; }
    public CravenDash CravenDashDefault { get; set; }
    public ZombieDash ZombieDashDefault { get; set; }
    public ZombieDash ZombieDashPet { get; set; }
    public GroundSlam GroundSlamDefault { get; set; }
    public GroundSlam GroundSlamFire { get; set; }
    public GroundSlam GroundSlamFrost { get; set; }
    public GroundSlam GroundSlamVoid { get; set; }
    public FireStrike FireStrikeDefault { get; set; }
    public FireTornadoStorm FireTornadoStormDefault { get; set; }
    public SpiderWeb SpiderWebDefault { get; set; }
    public FrozenPools FrozenPoolsDefault { get; set; }
    public SpiderSpawner SpiderSpawnerDefault { get; set; }
    public SpiderSpawner SpiderSpawnerFire { get; set; }
    public SpiderSpawner SpiderSpawnerFrost { get; set; }
    public SpiderSpawner SpiderSpawnerVoid { get; set; }
    public GooSplit GooSplitDefault { get; set; }
    public FishSnack FishSnackDefault { get; set; }
    public FishSnack FishSnackFire { get; set; }
    public FishSnack FishSnackFrost { get; set; }
    public FishSnack FishSnackVoid { get; set; }
    public FishSnack FishSnackElite { get; set; }
    public FishSnack FishSnackEliteFire { get; set; }
    public FishSnack FishSnackEliteFrost { get; set; }
    public FishSnack FishSnackEliteVoid { get; set; }
    public FishSnack FishSnackShark { get; set; }
    public FishPunch FishPunchDefault { get; set; }
    public FishySpawnerSpawn FishySpawnerSpawnDefault { get; set; }
    public GreenieVuvuziCharge GreenieVuvuziChargeDefault { get; set; }
    public GreenieVuvuziCharge GreenieVuvuziChargeBoss { get; set; }
    public BossSummoner BossSummonerDefault { get; set; }
    public CleaveStrike CleaveStrikeDefault { get; set; }
    public Frostfall FrostfallDefault { get; set; }
    public BossBackLeap BossBackLeapDefault { get; set; }
    public PowerShot PowerShotDefault { get; set; }
    public Lifedrain LifedrainDefault { get; set; }
    public Lifedrinker LifedrinkerDefault { get; set; }
    public ShadowClone ShadowCloneDefault { get; set; }
    public VoidBolt VoidBoltDefault { get; set; }
    public VoidBlast VoidBlastDefault { get; set; }
    public ShadowLeash ShadowLeashDefault { get; set; }
    public Darkbolt DarkboltDefault { get; set; }
    public PoisonExplosion PoisonExplosionDefault { get; set; }
    public FireExplosion FireExplosionDefault { get; set; }
    public Shift ShiftDefault { get; set; }
    public Bane BaneDefault { get; set; }
    public ShadowTentacle ShadowTentacleDefault { get; set; }
    public FreezeCleave FreezeCleaveDefault { get; set; }
    public Pull PullDefault { get; set; }
    public Mark MarkDefault { get; set; }
    public ManaRestore ManaRestoreDefault { get; set; }
    public Charge ChargeDefault { get; set; }
    public AxeStorm AxeStormDefault { get; set; }
    public Renewal RenewalDefault { get; set; }
    public Promote PromoteDefault { get; set; }
    public SummonRats SummonRatsDefault { get; set; }
    public CannonStrike CannonStrikeDefault { get; set; }
    public TowerAttack TowerAttackDefault { get; set; }
    public Pincushion PincushionDefault { get; set; }
    public Spillage SpillageDefault { get; set; }
    public Hook HookDefault { get; set; }
    public FireWall FireWallDefault { get; set; }
    public FireWall FireWallBoss { get; set; }
    public GatheringFall GatheringFallDefault { get; set; }
    public Dictionary<SkillType, SharedData> DefaultSharedData { get; set; }
}
