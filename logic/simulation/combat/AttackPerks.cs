using static GameLogic.AttackMoment;
using static GameLogic.CharacterConditionType;
using static GameLogic.PerkType;

namespace GameLogic;

/// <summary>When a perk adds something to an attack.</summary>
[Flags]
enum AttackMoment
{
    /// <summary>A blade touches, and wounds a frame later.</summary>
    BladeTouches = 1,

    /// <summary>Just after that, when its target has staggered or stood firm.</summary>
    BladeStaggers = 256,

    /// <summary>It has wounded, and the attacker regains health.</summary>
    BladeDrinks = 2,

    /// <summary>It has wounded or killed.</summary>
    BladeHits = 4,

    /// <summary>With a shot that is under way, chances and health fly along. It may have no target, or a dead one.</summary>
    ShotLeaves = 8,

    /// <summary>A shot, also a skill's, reaches whom it was meant for, and has not wounded yet.</summary>
    ShotTouches = 16,

    /// <summary>A weapon's shot has wounded whom it was meant for.</summary>
    ShotHits = 32,

    /// <summary>It has wounded somebody else nearby.</summary>
    ShotSplashes = 64,

    /// <summary>A beam, also a skill's, has wounded or killed.</summary>
    BeamHits = 128,

    /// <summary>Each attack once, whether or not a shot arrives.</summary>
    AnyAttack = BladeHits | ShotLeaves | BeamHits,

    /// <summary>Whoever is hit, with whatever weapon.</summary>
    AnyHit = BladeHits | ShotHits | BeamHits,
}

/// <summary>An attack, as far as its perks are concerned, and what they add to it.</summary>
ref struct PerkedAttack
{
    public AttackMoment Moment;
    public Character Source;
    public Character Target;

    /// <summary>Whoever is pushed is pushed away from here.</summary>
    public Vector3 Origin;
    public Vector3 TargetPos;
    public bool Critted;

    /// <summary>Of a shot that leaves.</summary>
    public ref Projectile.ProjectileProperties Shot;

    public bool Stunned;

    /// <summary>What the attacker regains, in percent of the damage and of his health.</summary>
    public int LifestealOfDamage, LifestealOfHealth;

    /// <summary>In percent, and with what force it pushes.</summary>
    public int Cleave;
    public float CleaveForce;
}

/// <summary>What perks add to an attack besides its damage.</summary>
static partial class AttackPerks
{
    enum Wielder { Anybody, Hero, HeroOrPet, HeroTeam, Champion }

    delegate void Effect(ref PerkedAttack attack, PerkType perk);

    /// <summary>
    /// A new perk takes one row, mostly with AnyHit. All rows are tried from top to bottom, which decides whose turn it is to draw chance: so a perk
    /// that has another turn, or another wielder, with another weapon has a row for each.
    /// </summary>
    static readonly (PerkType Perk, AttackMoment When, Wielder By, Effect Do)[] s_perks =
    [
        (OnCriticalHitStun, BladeTouches, Wielder.HeroOrPet, StunWhenCritical),
        (AttackProcStun, BladeTouches, Wielder.HeroOrPet, StunByChance),
        (PrimalTactics, BladeTouches, Wielder.HeroOrPet, StunUnlessStunned),
        (BossStun, BladeStaggers | ShotLeaves, Wielder.Champion, StunEveryNth),

        (BossLifesteal, BladeDrinks, Wielder.Champion, DrinkDamage),
        (ClassWarriorPassiveUpgrade1, BladeDrinks, Wielder.Hero, Every(ConfigPerks.ClassWarriorPassive.TriggerFrequency, DrinkDamage)),
        (OnHitHealth, BladeDrinks, Wielder.Hero, DrinkDamage),
        (WeaponBloodSword, BladeDrinks | ShotLeaves | BeamHits, Wielder.Hero, DrinkWhenWeak),
        (AttackProcLifesteal, BladeDrinks | ShotLeaves, Wielder.Hero, DrinkByChance),

        (MonkeyMagic, BeamHits, Wielder.Hero, Every(ConfigPerks.MonkeyMagic.AttackCountTrigger, PushLikeMonkeys)),
        (SureBlazingNova, AnyAttack, Wielder.Hero, Cast),
        (ChillMaster, AnyAttack, Wielder.Hero, Cast),
        (SureRoar, AnyAttack, Wielder.Hero, Cast),
        (SureClone, AnyAttack, Wielder.Hero, Cast),
        (SureBane, AnyAttack, Wielder.Hero, Cast),
        (SureTornado, AnyAttack, Wielder.Hero, Cast),
        (SureElectricStorm, AnyAttack, Wielder.Hero, Cast),
        (SureFireball, AnyAttack, Wielder.Hero, Cast),
        (Frenzy, AnyAttack, Wielder.Hero, StackFrenzy),
        (AttackProcLifesteal, BeamHits, Wielder.Anybody, DrinkByChance),

        (AttackProcBleed, ShotLeaves | BeamHits, Wielder.Anybody, Lay(Bleeding)),
        (AttackProcBurn, ShotLeaves | BeamHits, Wielder.Anybody, Lay(Burning)),
        (AttackProcFreeze, ShotLeaves | BeamHits, Wielder.Anybody, Lay(Frozen)),
        (AttackProcPoison, ShotLeaves | BeamHits, Wielder.Anybody, Lay(Poisoned)),
        (AttackProcSilence, BeamHits, Wielder.Anybody, Lay(Silenced)),
        (AttackProcTaunt, BeamHits, Wielder.Anybody, Lay(Taunted)),

        (AttackProcPoison, BladeHits, Wielder.Anybody, PoisonVisibly),
        (SureBurn, BladeHits, Wielder.Hero, Every(ConfigPerks.SureBurn.TriggerFrequency, Burn)),
        (AttackProcBurn, BladeHits, Wielder.Anybody, Lay(Burning)),
        (AttackProcFreeze, BladeHits, Wielder.Anybody, Lay(Frozen)),
        (AttackProcPanic, BladeHits, Wielder.HeroTeam, Lay(Panicked)),
        (AttackProcMarkAssassin, BladeHits, Wielder.Hero, Mark),
        (AttackProcTaunt, BladeHits | ShotLeaves, Wielder.Hero, Lay(Taunted)),
        (AttackProcSilence, BladeHits | ShotLeaves, Wielder.Hero, Lay(Silenced)),
        (AttackProcBleed, BladeHits, Wielder.Hero, Lay(Bleeding)),
        (LivingWeapon, BladeHits | ShotTouches, Wielder.Hero, Entangle),

        (ClassWarriorPassive, BladeHits, Wielder.Anybody, Every(ConfigPerks.ClassWarriorPassive.TriggerFrequency, SwingLikeWarriors)),
        (MonkeyMagic, BladeHits | ShotLeaves, Wielder.Anybody, Every(ConfigPerks.MonkeyMagic.AttackCountTrigger, PushLikeMonkeys)),
        (AttackProcCleave, BladeHits | ShotLeaves, Wielder.Anybody, SwingWildly),
        (RangedMastery, ShotHits | ShotSplashes, Wielder.Anybody, PushByChance),
    ];

    /// <summary>All that the attacker's perks do at this moment of his attack.</summary>
    public static void Apply(ref PerkedAttack attack)
    {
        foreach (var (perk, when, by, effect) in s_perks)
            if ((when & attack.Moment) != 0 && attack.Source.Has(perk) && Wields(attack.Source, by)) effect(ref attack, perk);
    }

    static bool Wields(Character source, Wielder by) => by switch
    {
        Wielder.Hero => source.IsHero,
        Wielder.HeroOrPet => source.IsHero || source.IsPet,
        Wielder.HeroTeam => source.IsInHeroTeam,
        Wielder.Champion => source.IsChampion,
        _ => true,
    };

    public static void CountAttack(Character source)
    {
        source.AttackSourceCounter = Math.Max(unchecked(source.AttackSourceCounter + 1), 0);
        source.AttackCounterMonkeyMagic = Math.Max(unchecked(source.AttackCounterMonkeyMagic + 1), 0);
    }

    /// <summary>To be given back: a buff that starts may ask for perk sources itself.</summary>
    internal static List<PerkSource> SourcesOf(Character character, PerkType perk)
    {
        var sources = ListPool<PerkSource>.Get();
        character.GetPerkSources(perk, sources);
        return sources;
    }
}
