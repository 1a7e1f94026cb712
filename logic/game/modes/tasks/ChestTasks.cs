/*
 * Defines tasks that count opened chests and gained cards. Each passes its type and, where the
 * text is fixed, its text key to DeedTask, and draws its figure from the HeroStats given to Count.
 * The card tasks overlap, so one gained card can move two of them.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(13)]
[MessagePackObject]
public class OpenChestsTask() : DeedTask(TaskType.OpenChests)
{
    [Key(0)] public ChestType ChestType { get; set; }

    /// <summary>
    /// Built here because the text names the chest. A type without a visual config passes null to
    /// the lookup.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskOpenChestsDescription(ConfigLoca.Lookup(ConfigUi.ChestTypeVisualConfigs.GetValueOrDefault(ChestType)?.NameSimple));
    public override string? GetObjectiveType() => ChestType.ToString();
    protected override long Count(HeroStats deeds) => deeds.CountChestsOpened(ChestType);
}

[UnionKey(32)]
[MessagePackObject]
public class OpenChestsAndPacksTask() : DeedTask(TaskType.OpenChestsAndPacks, LocaId.TaskOpenChestsAndPacksDescription)
{
    /// <summary>
    /// Takes the total over chest types, where OpenChestsTask asks for one.
    /// </summary>
    protected override long Count(HeroStats deeds) => deeds.CountTotalChestsOpened();
}

[UnionKey(24)]
[MessagePackObject]
public class GainCardsTask() : DeedTask(TaskType.GainCards, LocaId.TaskGainCardsDescription)
{
    public override string? GetObjectiveType() => "GainCards";
    /// <summary>
    /// With 3 pet, 4 skill and 5 talent cards this gives 12, while the pet task gives 3 and the
    /// skill and talent task 7. Empty collections add 0.
    /// </summary>
    protected override long Count(HeroStats deeds) => deeds.PetCardsGained.Values.Sum() + deeds.SkillCardsGained.Values.Sum() + deeds.TalentCardsGained.Values.Sum();
}

[UnionKey(25)]
[MessagePackObject]
public class GainPetCardsTask() : DeedTask(TaskType.GainPetCards, LocaId.TaskGainPetCardsDescription)
{
    protected override long Count(HeroStats deeds) => deeds.PetCardsGained.Values.Sum();
}

[UnionKey(26)]
[MessagePackObject]
public class GainSkillAndTalentCardsTask() : DeedTask(TaskType.GainSkillAndTalentCards, LocaId.TaskGainSkillAndTalentCardsDescription)
{
    /// <summary>
    /// Leaves out pet cards, which GainPetCardsTask counts.
    /// </summary>
    protected override long Count(HeroStats deeds) => deeds.SkillCardsGained.Values.Sum() + deeds.TalentCardsGained.Values.Sum();
}
