/*
 * Defines the tasks measured by the hero's kills and debuffs. Each class hands its TaskType to
 * DeedTask, with a text key where nothing is filled into the description; the others override
 * GetDescriptionLoca. DeedTask.GetReferenceValue calls Count on the player's booked stats, calls
 * it again on the stats of the present run if there are any, and adds the two. Count must
 * therefore read its figure from the stats it is handed and not from the player. Where a task has
 * a parameter, GetObjectiveType returns it as text to tell it from others of its type.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(10)]
[MessagePackObject]
public class KillBossesTask() : DeedTask(TaskType.KillBosses, LocaId.TaskKillBossesDescription)
{
    /// <summary>
    /// With 40 boss kills booked and 3 in the present run the reference value is 43. A task that
    /// started at 38 and requires 10 then stands at (43 - 38) * 100 / 10 = 50 percent.
    /// </summary>
    protected override long Count(HeroStats deeds) => deeds.CountBossKillsTotal();
}

[UnionKey(39)]
[MessagePackObject]
public class KillBossesWithWeaponTask() : DeedTask(TaskType.KillBossesWithWeapon)
{
    [Key(0)] [WearableId] public string WeaponId { get; set; }

    /// <summary>
    /// The weapon's name has to come from the item database in the static configuration. An id
    /// without an entry there passes null as the name instead of throwing.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskKillBossesWithWeaponDescription(sc.ItemDatabase.FindEntry(WeaponId)?.NameLoca);
    public override string? GetObjectiveType() => WeaponId;
    protected override long Count(HeroStats deeds) => deeds.CountBossKillsTotalWithWeapon(WeaponId);
}

[UnionKey(11)]
[MessagePackObject]
public class KillCarnivalGreeniesTask() : DeedTask(TaskType.KillCarnivalGreenies, LocaId.TaskKillCarnivalGreeniesDescription)
{
    /// <summary>
    /// The character id comes from the carnival configuration and is not serialized with the task.
    /// Changing it there shifts the count of running tasks against the start value they remember.
    /// </summary>
    protected override long Count(HeroStats deeds) => deeds.CountKills(ConfigCarnival.KillCarnivalGreeniesTask.CharacterId);
}

[UnionKey(35)]
[MessagePackObject]
public class KillEnemiesByFamilyTask() : DeedTask(TaskType.KillEnemiesByFamily)
{
    [Key(0)] public CharacterFamilySet TargetFamilySet { get; set; }

    /// <summary>
    /// The text key is "CharacterFamily" followed by the set's own text, so renaming a value also
    /// changes the key that is looked up.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskKillEnemiesByFamilyDescription(ConfigLoca.LookupIfKnown($"CharacterFamily{TargetFamilySet}"));
    public override string? GetObjectiveType() => TargetFamilySet.ToString();
    protected override long Count(HeroStats deeds) => deeds.CountEnemiesKilledByFamilySet(TargetFamilySet);
}

[UnionKey(44)]
[MessagePackObject]
public class KillEnemiesWithCondition() : DeedTask(TaskType.KillEnemiesWithCondition)
{
    [Key(0)] public CharacterConditionType Condition { get; set; }

    /// <summary>
    /// Looks up the bare "CharacterCondition" key, without the "Active" ending that
    /// DebuffEnemiesTask adds for the same condition type.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskKillDebuffEnemiesDescription(ConfigLoca.LookupIfKnown($"CharacterCondition{Condition}"));
    public override string? GetObjectiveType() => Condition.ToString();
    protected override long Count(HeroStats deeds) => deeds.CountKillsWithCondition(Condition);
}

[UnionKey(29)]
[MessagePackObject]
public class DebuffEnemiesTask() : DeedTask(TaskType.DebuffEnemies)
{
    [Key(0)] public CharacterConditionType ConditionType { get; set; }

    /// <summary>
    /// The ending "Active" picks another wording of the condition than KillEnemiesWithCondition
    /// shows, so both keys need a text.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskDebuffEnemiesDescription(ConfigLoca.LookupIfKnown($"CharacterCondition{ConditionType}Active"));
    public override string? GetObjectiveType() => ConditionType.ToString();
    /// <summary>
    /// Reads debuffs started and not kills, so an enemy need not die to count.
    /// </summary>
    protected override long Count(HeroStats deeds) => deeds.CountDebuffsStarted(ConditionType);
}

[UnionKey(37)]
[MessagePackObject]
public class KillEnemiesWithPetTask() : DeedTask(TaskType.KillEnemiesWithPet)
{
    [Key(0)] [PetId] public string PetId { get; set; }

    /// <summary>
    /// Shares the kill-method sentence and fills in the pet's name, using PetId itself as the text
    /// key with no prefix.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskKillEnemiesWithKillMethodDescription(ConfigLoca.LookupIfKnown(PetId));
    public override string? GetObjectiveType() => PetId;
    protected override long Count(HeroStats deeds) => deeds.CountKillsWithPet(PetId);
}

[UnionKey(38)]
[MessagePackObject]
public class KillEnemiesWithSkillTask() : DeedTask(TaskType.KillEnemiesWithSkill)
{
    [Key(0)] public SkillType Skill { get; set; }

    /// <summary>
    /// Skill names come from the shared ConfigSkills instance and not from the sc argument. A skill
    /// missing there passes null as the name.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskKillEnemiesWithKillMethodDescription(ConfigSkills.Instance.DefaultSharedData.GetValueOrDefault(Skill)?.NameLoca);
    public override string? GetObjectiveType() => Skill.ToString();
    protected override long Count(HeroStats deeds) => deeds.CountKillsWithSkill(Skill);
}

[UnionKey(34)]
[MessagePackObject]
public class KillEnemiesWithWeaponTask() : DeedTask(TaskType.KillEnemiesWithWeapon)
{
    [Key(0)] [WearableId] public string WeaponId { get; set; }

    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskKillEnemiesWithWeaponDescription(sc.ItemDatabase.FindEntry(WeaponId)?.NameLoca);
    public override string? GetObjectiveType() => WeaponId;
    protected override long Count(HeroStats deeds) => deeds.CountKillsWithWeaponWithId(WeaponId);
}

[UnionKey(36)]
[MessagePackObject]
public class MultikillEnemiesTask() : DeedTask(TaskType.MultikillEnemies, LocaId.TaskMultikillEnemiesDescription)
{
    protected override long Count(HeroStats deeds) => deeds.CountMultikilledEnemies();
}

[UnionKey(33)]
[MessagePackObject]
public class KillEnemiesWithKillMethodTask() : DeedTask(TaskType.KillEnemiesWithKillMethod)
{
    /// <summary>
    /// Pairs each kill method with its text key and its counter, so description and progress read
    /// the same row. A new KillMethod member needs a row here, or it shows an empty name and counts
    /// nothing. Damage and weapon rows of an element use different counters: With_Frost_Damage asks
    /// for kills by Frost damage, With_Frost_Weapon for kills with a weapon of the Frost element.
    /// The rows hold keys and not finished texts, because the table is built once while the lookup
    /// runs at each call.
    /// </summary>
    static readonly Dictionary<KillMethod, (string Name, Func<HeroStats, long> Count)> s_methods = new()
    {
        [KillMethod.With_Weapons] = (LocaId.KillMethodWeapons, deeds => deeds.CountKillsWithWeaponDamage()),
        [KillMethod.With_Skills] = (LocaId.KillMethodSkills, deeds => deeds.CountKillsWithSkillDamage()),
        [KillMethod.With_Pets] = (LocaId.KillMethodPets, deeds => deeds.CountKillsWithAnyPet()),
        [KillMethod.With_Fire_Damage] = (LocaId.KillMethodFireDamage, deeds => deeds.CountKillsWithElementDamage(ElementType.Fire)),
        [KillMethod.With_Fire_Weapon] = (LocaId.KillMethodFireWeapon, deeds => deeds.CountKillsWithWeaponOfElement(ElementType.Fire)),
        [KillMethod.With_Frost_Damage] = (LocaId.KillMethodFrostDamage, deeds => deeds.CountKillsWithElementDamage(ElementType.Frost)),
        [KillMethod.With_Frost_Weapon] = (LocaId.KillMethodFrostWeapon, deeds => deeds.CountKillsWithWeaponOfElement(ElementType.Frost)),
        [KillMethod.With_Void_Damage] = (LocaId.KillMethodVoidDamage, deeds => deeds.CountKillsWithElementDamage(ElementType.Void)),
        [KillMethod.With_Void_Weapon] = (LocaId.KillMethodVoidWeapon, deeds => deeds.CountKillsWithWeaponOfElement(ElementType.Void)),
        [KillMethod.With_Ranged_Weapon] = (LocaId.KillMethodRangedWeapons, deeds => deeds.CountRangedWeaponKills()),
    };

    [Key(0)] public KillMethod KillMethod { get; set; }

    /// <summary>
    /// A value without a row, such as an unset 0, fills an empty name into the sentence.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskKillEnemiesWithKillMethodDescription(s_methods.TryGetValue(KillMethod, out var method) ? ConfigLoca.Lookup(method.Name) : "");
    public override string? GetObjectiveType() => KillMethod.ToString();
    /// <summary>
    /// A value without a row counts 0 for booked and present stats alike, so a task that started at
    /// 0 stays at 0 percent.
    /// </summary>
    protected override long Count(HeroStats deeds) => s_methods.TryGetValue(KillMethod, out var method) ? method.Count(deeds) : 0;
}
