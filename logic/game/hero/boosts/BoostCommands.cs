/*
 * Starts and ends a boost of the acting hero by player command. The base finds the boost by type
 * and refuses when the hero has none; the subclasses change it and then announce the change on the
 * event bus.
 */
using MessagePack;

namespace GameLogic;

public abstract class BoostCommand : ClientInitiatedPlayerCommand
{
    [Key(6)] public BoostType BoostType { get; set; }

    protected BoostInstance Boost => Hero.Boosts.GetFirstInstanceOfType(BoostType);

    protected override void Validate()
    {
        if (Boost == null) Refuse($"No BoostInstance found: {BoostType}");
    }
}

/// <summary>Starts a boost, or starts it over.</summary>
[UnionKey(63)]
[MessagePackObject]
public class CmdStartBoost : BoostCommand
{
    protected override object InternalMutate()
    {
        var (hero, boost) = (Hero, Boost);
        boost.StartTimestamp = Timestamp;
        // The duration is stored with the instance, so the end time is reckoned from this copy and
        // not from the template.
        boost.DurationSeconds = boost.Template.DurationSeconds;
        boost.Ended = false;
        Announce(() => Binder.EventBus.BoostStarted(hero, boost));
        return null;
    }
}

[UnionKey(64)]
[MessagePackObject]
public class CmdEndBoost : BoostCommand
{
    protected override void Validate()
    {
        // Must come first: the next line reads Boost.Ended and needs a boost that exists.
        base.Validate();
        if (Boost.Ended) Refuse($"BoostInstance already ended for type: {BoostType}");
    }

    protected override object InternalMutate()
    {
        var (hero, boost) = (Hero, Boost);
        boost.Ended = true;
        Announce(() => Binder.EventBus.BoostEnded(hero, boost));
        return null;
    }
}
