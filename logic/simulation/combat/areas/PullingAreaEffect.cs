/*
 * Gives its subclasses the means to find characters and toys, pull them in, let go of them and
 * push them away. A subclass calls FindEnemies or fills Characters itself and then calls Pull for
 * those it chooses, while PullToys searches and pulls in one go. Two dictionaries keep the last
 * pull of each target, so that it can be stopped before the next begins. The lists outlive the
 * tick, and Scatter works on what the last search left in them.
 */
using Engine;

namespace GameLogic;

/// <summary>Draws characters and toys to its centre. Each pull takes the place of the one before, so that it follows who moves.</summary>
public abstract class PullingAreaEffect<T> : AreaEffect<T> where T : struct
{
    protected const float PullInterval = 0.1f;

    readonly Dictionary<Character, Routine> m_characterPulls = [];
    readonly Dictionary<Toy, Routine> m_toyPulls = [];

    /// <summary>Whom it found last.</summary>
    protected List<Character> Characters { get; } = new(8);
    protected List<Toy> Toys { get; } = new(8);

    public override void CleanUpForReuse()
    {
        base.CleanUpForReuse();
        Characters.Clear();
        Toys.Clear();
        // Those that still run end by themselves.
        m_characterPulls.Clear();
        m_toyPulls.Clear();
    }

    protected void FindEnemies(float radius)
    {
        Characters.Clear();
        GetEnemies(Tm.Position, radius, Characters);
    }

    protected void FindToys(float radius)
    {
        Toys.Clear();
        Room.GetToysWithinRadius(Tm.Position, radius, Toys);
    }

    protected void Pull(Character target, float force)
    {
        // The old pull is stopped and its entry removed first: otherwise two pulls could run at
        // once, and Add throws on a key that is still there.
        if (m_characterPulls.Remove(target, out var last)) CmdPushCharacter.Stop(target, last);
        var pull = new CmdPushCharacter(target, force * target.Position.XzVector3DirectionTo(Tm.Position), explosion: true);
        // Without a routine there is nothing to stop later, so the target gets no entry.
        if (Binder.CommandProcessor.ExecuteCharacterSpecific(target, pull) is { } routine) m_characterPulls.Add(target, routine);
    }

    protected void PullToys(float radius, float force)
    {
        FindToys(radius);
        foreach (var toy in Toys)
        {
            if (m_toyPulls.Remove(toy, out var last)) CmdPushToy.Stop(toy, last);
            var pull = new CmdPushToy(toy, force * toy.Tm.Position.XzVector3DirectionTo(Tm.Position), CmdPushToy.InteractionMode.Pull, explosion: false);
            if (Binder.CommandProcessor.ExecuteToySpecific(toy, pull) is { } routine) m_toyPulls.Add(toy, routine);
        }
    }

    protected void StopPulls()
    {
        foreach (var (character, pull) in m_characterPulls) CmdPushCharacter.Stop(character, pull);
        m_characterPulls.Clear();
        StopToyPulls();
    }

    protected void StopToyPulls()
    {
        foreach (var (toy, pull) in m_toyPulls) CmdPushToy.Stop(toy, pull);
        m_toyPulls.Clear();
    }

    /// <summary>Away from its owner.</summary>
    protected void Scatter(float force)
    {
        if (force <= 0 || OwningCharacter is not { } owner) return;

        // The push goes out from the owner's position, not from the centre that drew them in.
        foreach (var character in Characters) AttackUtils.TryPush(character, owner.Position, force, Binder.GameState.ActiveDungeon);
        foreach (var toy in Toys) AttackUtils.TryPush(toy, owner.Position, force);
    }
}
