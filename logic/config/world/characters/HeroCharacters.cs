/*
 * Builds the template of the playable hero and those of three hosts. The hero's template turns two
 * tables of skill and talent types into prototype instances, so a type must stand in its table to
 * reach the hero. The hosts come from one small factory that sets no more than an id and a look.
 * Everything is built once, when the class is first used.
 */
namespace App;

/// <summary>The hero of every player, and those who only have a face: the hosts of the carnival.</summary>
public static class HeroCharacters
{
    /// <summary>
    /// Must stay above Hero001, whose initializer reads it: static fields are filled from top to
    /// bottom, and a table further down would still be null there. The order here is also the order
    /// of SkillPrototypes. FireStrike and Leap get 1 as their second argument, the rest 0, so a
    /// skill added here starts at 0.
    /// </summary>
    static readonly SkillType[] s_skills =
    [
        SkillType.FireStrike, SkillType.IceBlast, SkillType.CleaveStrike, SkillType.Flashfire, SkillType.Torchform, SkillType.Darkbolt,
        SkillType.Shift, SkillType.Ricochet, SkillType.SmokeBomb, SkillType.FrozenPools, SkillType.FanOfBlades, SkillType.Leap,
        SkillType.Whirlwind, SkillType.Lifedrain, SkillType.RollingFlame, SkillType.FireWall, SkillType.ShadowTentacle, SkillType.BlazingNova,
        SkillType.Implosion, SkillType.VoidBolt, SkillType.Roar, SkillType.Tornado, SkillType.Frostfall, SkillType.FlameBreath,
        SkillType.SolarSentry, SkillType.ShadowClone, SkillType.Bane, SkillType.LightningStorm, SkillType.FireTornadoStorm,
        SkillType.Omnislash, SkillType.GatheringFall,
    ];

    /// <summary>
    /// Read by Hero001 as well and therefore bound to the same place above it. Each type becomes
    /// one TalentInstance, in this order.
    /// </summary>
    static readonly TalentType[] s_talents =
    [
        TalentType.PrimalTactics, TalentType.BossStopper, TalentType.Ruthless, TalentType.Inspiration, TalentType.Frostbite,
        TalentType.ColdHearted, TalentType.SharpenedSenses, TalentType.Pyromancy, TalentType.RangedMastery, TalentType.FieryTemper,
        TalentType.Overheat, TalentType.RoaringCleave, TalentType.ShatteringLeap, TalentType.Barrage, TalentType.DancingFlame,
        TalentType.ControllingLeash, TalentType.Corruption, TalentType.SupportMastery, TalentType.Parasitic, TalentType.DelayedBolt,
        TalentType.Ranger, TalentType.SustainingNova, TalentType.Heatsink, TalentType.Showoff, TalentType.WhirlingBlades,
        TalentType.BloodLust, TalentType.PanicBoom, TalentType.MobsRule, TalentType.VoidBooster, TalentType.Ironhide,
        TalentType.UltimateMastery, TalentType.PhysicalRage, TalentType.BurnHealthRegen, TalentType.PoisonHealthRegen,
    ];

    /// <summary>A new hero knows its first strike and its leap.</summary>
    public static readonly CharacterTemplate Hero001 = new()
    {
        Id = "Hero001",
        AiBehaviour = AiBehaviourType.Hero,
        BaseStats =
        {
            ["BlockChancePct"] = 5, ["CriticalHitChancePct"] = 0, ["CriticalHitMultiplier"] = 1.5, ["CleaveDamagePct"] = 20,
            ["CleaveRange"] = 4, ["DodgeChancePct"] = 5, ["MovementSpeed"] = 6.5, ["Threat"] = 12,
        },
        SkillPrototypes = [.. s_skills.Select(type => new SkillInstance(type, type is SkillType.FireStrike or SkillType.Leap ? 1 : 0))],
        TalentPrototypes = [.. s_talents.Select(type => new TalentInstance(type))],
        BoostPrototypes = [new(BoostType.TournamentChampion), new(BoostType.RumbleChampion), new(BoostType.BadlandsChampion), new(BoostType.CarnivalKeyRegen)],
        FixedPerks = new() { Instances = [new(PerkType.Sprint), new(PerkType.FuelRegenPyromancer)] },
        AllCosmetics = [new() { Id = "Hero001_0", Name = LocaId.Hero001, Asset = CharacterAsset.Vuvuzi, Color = new(0, 226, 255) }],
    };

    public static readonly CharacterTemplate Hero002 = Host("Hero002", LocaId.Hero002, CharacterAsset.Blacksmith);
    public static readonly CharacterTemplate Hero003 = Host("Hero003", LocaId.Hero003, CharacterAsset.CarnivalDirector);
    public static readonly CharacterTemplate Hero004 = Host("Hero004", LocaId.Hero004, CharacterAsset.AndreTheWrangler);

    /// <summary>
    /// The look's id is the template's id with _0 behind it, so Hero002 gets Hero002_0. Stats,
    /// skills and behaviour are not set here and keep whatever a new CharacterTemplate starts with.
    /// </summary>
    static CharacterTemplate Host(string id, string name, CharacterAsset asset) =>
        new() { Id = id, AllCosmetics = [new() { Id = $"{id}_0", Name = name, Asset = asset }] };
}
