using MessagePack;

namespace GameLogic;

/// <summary>
/// What a task of the carnival asks for. It only reads a count that the game keeps for the player's whole life: who hands the
/// task out remembers where the count stood.
/// </summary>
/// <param name="textKey">What it asks for, where nothing is filled into that text.</param>
public abstract class TaskTemplate(TaskType type, string textKey = "") : UnionBase
{
    [IgnoreMember] public TaskType Type => type;

    /// <summary>"GainItems", or "GainItemsOfRarity Epic" for one that is about something.</summary>
    public static TaskTemplate Parse(string text)
    {
        var words = text.Split(' ');
        var (game, name) = (typeof(TaskTemplate).Assembly, $"{nameof(GameLogic)}.{words[0]}");
        var type = game.GetType($"{name}Task") ?? game.GetType(name);
        if (type is not { IsAbstract: false } || !type.IsSubclassOf(typeof(TaskTemplate))) throw new InvalidValueException($"there is no task '{words[0]}'");

        var (task, topic) = ((TaskTemplate)Activator.CreateInstance(type), ContentMember.NeededBy(type).SingleOrDefault());
        if (words.Length != (topic == null ? 1 : 2)) throw new InvalidValueException(topic == null ? $"'{words[0]}' stands alone" : $"behind '{words[0]}' belongs one {topic}");
        if (topic == null) return task;

        var member = ContentMember.Find(type, topic);
        return member.Set(task, ContentValue.Parse(member.Type, words[1])) is { } fault ? throw new InvalidValueException(fault) : task;
    }

    public virtual string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => ConfigLoca.Lookup(textKey);

    /// <param name="cachedStats">What the hero has done on the present run; null where only what is booked counts.</param>
    public abstract long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats);

    /// <summary>Tells it from other tasks of its type.</summary>
    public virtual string? GetObjectiveType() => null;

    public int GetProgressNormalized0100(StaticConfiguration sc, Player player, CarnivalTaskInstance instance, HeroStats? cachedStats) =>
        instance.Requirement == 0 ? 0 : (int)Math.Clamp((GetReferenceValue(sc, player, cachedStats) - instance.StartReferenceValue) * 100 / instance.Requirement, 0, 100);

    public bool CanBeCompleted(StaticConfiguration sc, Player player, CarnivalTaskInstance instance, HeroStats? cachedStats) =>
        GetProgressNormalized0100(sc, player, instance, cachedStats) > 99;
}

/// <summary>Stands for a kind of task that only a newer server knows. Nobody sees it, and it is never done.</summary>
public sealed class UnknownTask() : TaskTemplate(TaskType.UNSPECIFIED)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => "";
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => 0;
}

/// <summary>Counts deeds of the hero, those of the present run too.</summary>
public abstract class DeedTask(TaskType type, string textKey = "") : TaskTemplate(type, textKey)
{
    protected abstract long Count(HeroStats deeds);

    public sealed override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) =>
        Count(player.GetHeroStats()) + (cachedStats == null ? 0 : Count(cachedStats));
}
