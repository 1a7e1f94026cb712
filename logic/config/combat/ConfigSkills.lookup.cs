namespace App;

/// <summary>A skill's record for one kind of caster.</summary>
public interface ISkillConfig
{
    ConfigSkills.SharedData SharedData { get; }
}

/// <summary>The player feels it when his hero does this.</summary>
public interface IShakingSkill : ISkillConfig
{
    float CameraShakeIntensity { get; }
    float CameraShakeDecay { get; }
}

partial class ConfigSkills
{
    /// <summary>The order in which the shared blocks travel. Whatever was added since follows by itself.</summary>
    static readonly SkillType[] s_defaultOrder =
    [
        SkillType.CannonStrike, SkillType.AutoDash, SkillType.AutoDashArctic, SkillType.AxeStorm, SkillType.Bane,
        SkillType.BatDash, SkillType.Beam, SkillType.Blast, SkillType.BlastBuff, SkillType.BlazingNova, SkillType.Blink,
        SkillType.BlinkVanish, SkillType.Bomb, SkillType.BossBackLeap, SkillType.BossSummoner, SkillType.Charge,
        SkillType.CleaveStrike, SkillType.Clone, SkillType.CravenCleave, SkillType.CravenDash, SkillType.Darkbolt, SkillType.Dash,
        SkillType.DashSupports, SkillType.Decoy, SkillType.DeepSeaNova, SkillType.Escape, SkillType.FanOfBlades,
        SkillType.Fireball, SkillType.FireballWhirl, SkillType.FireBeam, SkillType.FireStrike, SkillType.FireTornadoStorm,
        SkillType.FishSnack, SkillType.FishPunch, SkillType.FishySpawnerSpawn, SkillType.FlameBreath, SkillType.FlameDash,
        SkillType.FlameWhip, SkillType.Flashfire, SkillType.FreezeCleave, SkillType.Friends, SkillType.Frostfall,
        SkillType.FuseBomb, SkillType.GiantHammer, SkillType.GooSplit, SkillType.GroundSlam, SkillType.RoyalGreenieVuvuziCharge,
        SkillType.Hammerfall, SkillType.HealingBomb, SkillType.HealingSpray, SkillType.Hook, SkillType.Hurricane, SkillType.Hype,
        SkillType.IceBlast, SkillType.Implosion, SkillType.Inferno, SkillType.Klonk, SkillType.Knocker, SkillType.Leap,
        SkillType.LeapBackflipBombs, SkillType.LeapBackflipSummoner, SkillType.LeapSupports, SkillType.Lifedrain,
        SkillType.Lifedrinker, SkillType.Lift, SkillType.LightningStrike, SkillType.LightningStorm, SkillType.ManaRestore,
        SkillType.Mark, SkillType.Omnislash, SkillType.Pincushion, SkillType.PoisonExplosion, SkillType.PowerShot,
        SkillType.Promote, SkillType.Protect, SkillType.Punch, SkillType.Pull, SkillType.Rage, SkillType.Renewal,
        SkillType.Ricochet, SkillType.Roar, SkillType.Roll, SkillType.RollingFlame, SkillType.RollStab, SkillType.Sandstorm,
        SkillType.ShadowClone, SkillType.ShadowLeash, SkillType.ShadowTentacle, SkillType.SummonBlastSacrifice,
        SkillType.SummonBuffSacrifice, SkillType.SacrificeSupportsOne, SkillType.Shift, SkillType.Slam, SkillType.SmokeBomb,
        SkillType.SolarSentry, SkillType.SpiderSpawner, SkillType.SpiderWeb, SkillType.Spillage, SkillType.SummonGoblins,
        SkillType.SummonPiranhas, SkillType.SummonRats, SkillType.Swipe, SkillType.Switch, SkillType.Tackle, SkillType.Taunt,
        SkillType.Torchform, SkillType.Tornado, SkillType.TowerAttack, SkillType.Trident, SkillType.Turret, SkillType.VoidBlast,
        SkillType.VoidBolt, SkillType.Whirlwind, SkillType.Zap, SkillType.ZombieDash, SkillType.MeleeHit, SkillType.TailSlap,
        SkillType.FireWall, SkillType.FireExplosion, SkillType.FrozenPools, SkillType.GatheringFall,
        .. Enum.GetValues<SkillType>().Where(skill => skill > SkillType.GatheringFall),
    ];

    static readonly string[] s_files = ["Primary", "Secondary", "Ultimate", "Movement", "Ranged", "Support", "Melee", "Blasts"];

    /// <summary>Skills whose cooldowns may start together.</summary>
    public static readonly List<SkillGroup> SkillGroups =
    [
        new() { SharedCooldownActivation = true, SkillTypes = [SkillType.Frostfall, SkillType.Tornado] },
    ];

    public static Dictionary<SkillType, SkillGroup> SkillGroupBySkillType { get; set; } =
        SkillGroups.SelectMany(group => group.SkillTypes, (group, type) => (type, group)).ToDictionary(pair => pair.type, pair => pair.group);

    public static readonly ConfigSkills Instance = Load();

    Dictionary<SkillType, ISkillConfig> m_defaults;

    public static SharedData GetDefaultSharedData(SkillType type) => type == SkillType.NONE ? null : Instance.DefaultSharedData[type];
    public static ISkillConfig GetDefaultConfig(SkillType type) => Instance.m_defaults.GetValueOrDefault(type);
    public static SkillGroup? GetSkillGroup(SkillType type) => SkillGroupBySkillType.GetValueOrDefault(type);

    /// <summary>A leap that ends in a backflip shows the bombs it throws.</summary>
    public static SpriteAtlasEntry GetSpecializedSkillIcon(SkillType type, PerkInventory perks) =>
        type == SkillType.Leap && perks != null && perks.GetPerkInstanceCount(PerkType.SkillUpgradeLeapBackflip) > 0
            ? Leap.LEAP_BOMBFLIP_SPRITE
            : GetDefaultSharedData(type).Icon;

    static ConfigSkills Load()
    {
        var skills = new ConfigSkills();
        foreach (var file in s_files) ContentJson.Open($"Skills/{file}").Fill(skills);

        skills.m_defaults = s_defaultOrder.ToDictionary(type => type, skills.Default);
        // Read as the files are: to call the getters of 120 classes once would compile them all.
        skills.DefaultSharedData = skills.m_defaults.ToDictionary(
            pair => pair.Key, pair => (SharedData)ContentMember.Find(pair.Value.GetType(), nameof(ISkillConfig.SharedData)).Get(pair.Value));
        return skills;
    }

    ISkillConfig Default(SkillType type)
    {
        var name = type switch
        {
            SkillType.FireballWhirl => nameof(FileballWhirlDefault),
            SkillType.RoyalGreenieVuvuziCharge => nameof(GreenieVuvuziChargeDefault),
            _ => $"{type}Default",
        };
        return ContentMember.Find(typeof(ConfigSkills), name)?.Get(this) as ISkillConfig
            ?? throw new InvalidDataException($"The skill {type} has no {name}: it wants a property of ConfigSkills, and its values in content/Skills");
    }

    public class SkillGroup
    {
        /// <summary>Starting the cooldown of one member starts it for all, each with its own length.</summary>
        public bool SharedCooldownActivation { get; init; }
        public List<SkillType> SkillTypes { get; init; }
    }

    partial class SharedData
    {
        public string NameLoca => ConfigLoca.Lookup(Name);
        public string DescriptionLoca => ConfigLoca.Lookup(Description);
        public bool IsVanguardable => VanguardProcChance0100 > 0;

        public double GetDamageMultiplier(SkillInstance skill) => GetDamageMultiplier(skill?.Level ?? 0);

        /// <summary>From level 10 on each level counts twice.</summary>
        public double GetDamageMultiplier(int level)
        {
            if (level == 0) return DamageMultiplier;

            var multiplier = DamageMultiplier + DamageMultiplierBonusPerLevelUp * (level - 1);
            return level >= 10 ? multiplier + DamageMultiplierBonusPerLevelUp * (level - 9) : multiplier;
        }

        public PerkInstance? GetMasteryUpgrade() => UpgradePerks?.LastOrDefault();
        public int GetMasteryUpgradeLevel() => Instance.UpgradeUnlockLevels[^1];

        public PerkInstance? GetUpgradePerkUnlockedAtLevel(int level)
        {
            var index = Instance.UpgradeUnlockLevels.IndexOf(level);
            return UpgradePerks != null && index >= 0 && index < UpgradePerks.Count ? UpgradePerks[index] : null;
        }

        public bool HasUpgradePerkUnlockAtLevel(int level) => GetUpgradePerkUnlockedAtLevel(level) != null;
    }
}
