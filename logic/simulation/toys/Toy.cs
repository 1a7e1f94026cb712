using Engine;

namespace GameLogic;

static partial class Binder
{
    public static ObjectPool<Toy> ToyPool { get; set; }
}

partial class EventBus
{
    public partial void ToySpawned(Toy toy);
    public partial void ToyActivationStarted(Toy toy, Character character, SkillType withSkill);
    public partial void ToyActivated(Toy toy, Character character, SkillType withSkill);
    public partial void ToyPreDestroy(Toy toy);
}

/// <summary>A small thing in a room: a box that breaks, or a trampoline that throws whoever steps on it.</summary>
public sealed class Toy : Component, IPoolable
{
    const double MaxHp = 1;

    readonly List<Character> m_activatedOnCharacters = new(1);
    Quaternion m_originalLocalRotation;
    bool m_destroyWhenOffscreen;

    public Transform Tm => Transform;
    public ToyPhysicsBody PhysicsBody { get; private set; }

    /// <summary>Null while it rests in the pool.</summary>
    public ToyProperties Properties { get; private set; }

    /// <summary>Given by a push.</summary>
    public Vector3 Velocity { get; set; }
    public double CurrentHp { get; set; }

    /// <summary>It can be touched and broken.</summary>
    public bool Active => PhysicsBody.TriggerCollider.Enabled;
    public float Radius => PhysicsBody.TriggerCollider.Radius;
    public ConfigToys.ToyConfig Config => ConfigToys.ToyConfigs[Properties?.Type ?? ToyType.None];
    public bool IsBox => ConfigToys.IsBox(Properties?.Type ?? ToyType.None);
    public bool IsProximityActivated => Config.IsProximityActivated;
    public bool IsCleanedUp => Properties == null;

    public sealed class ToyProperties
    {
        public ToyType Type { get; init; }
        public DungeonIsland BelongsToIsland { get; init; }

        /// <summary>What a box of buffs gives.</summary>
        public PerkType BuffPerkType { get; init; }
        public Reward RewardPrototype { get; init; }
    }

    public double GetMaxHp() => MaxHp;
    public bool IsActiveForCharacter(Character character) => m_activatedOnCharacters.Contains(character);

    /// <summary>Sets a toy from the pool up in the room. Without a facing it looks anywhere.</summary>
    public void Initialize(Vector3 spawnWorldPt, Vector3 fixedFacing, ToyProperties props)
    {
        Object.Tag = Tags.TOY;
        Tm.Position = spawnWorldPt;
        if (fixedFacing.LengthSquared() < 1e-10f) Tm.LocalRotation = Rotations.Euler(0, Chance.Range(0f, 360f), 0) * m_originalLocalRotation;
        else Tm.Forward = fixedFacing;

        Properties = props;
        PhysicsBody.OnInitialize();
        CurrentHp = MaxHp;
        Velocity = Vector3.Zero;
        m_activatedOnCharacters.Clear();
        Binder.GameState.ActiveDungeon.ActiveRoom.ActiveToys.Add(this);
    }

    public void OnContact(Character character, SkillType withSkill)
    {
        // On an island that is not shown nothing runs to its end, so it would never break again.
        if (!Active || !Object.ActiveInHierarchy || IsActiveForCharacter(character)) return;

        // Noted first, for a box can be gone before the command returns.
        m_activatedOnCharacters.Add(character);
        Binder.CommandProcessor.ExecuteToySpecific(this, new CmdActivateToy(this, character, withSkill));
    }

    /// <summary>The same character can set it off again.</summary>
    public void Deactivate(Character forCharacter) => m_activatedOnCharacters.Remove(forCharacter);

    public void FlagForOffscreenDestroy() => m_destroyWhenOffscreen = true;

    /// <summary>Takes it out of the room, back into the pool.</summary>
    public void Destroy()
    {
        // Who hears that a box has broken may clear the whole room.
        if (IsCleanedUp) return;

        Binder.EventBus.ToyPreDestroy(this);
        Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveToys.Remove(this);
        Binder.ToyPool.ReturnObject(this);
    }

    public void CleanUpForReuse()
    {
        Properties = null;
        PhysicsBody.TriggerCollider.Enabled = false;
        Velocity = Vector3.Zero;
        m_activatedOnCharacters.Clear();
        m_destroyWhenOffscreen = false;
    }

    protected override void OnCreate()
    {
        m_originalLocalRotation = Tm.LocalRotation;
        PhysicsBody = Object.Add<ToyPhysicsBody>();
        PhysicsBody.OnInstantiate(this);
    }

    protected override void OnFrame()
    {
        if (m_destroyWhenOffscreen && Binder.RoomSight?.IsToyOnscreen(this) != true) Destroy();
    }
}

/// <summary>Sets a toy off for a character. A box is gone after that.</summary>
public sealed class CmdActivateToy(Toy toy, Character character, SkillType withSkill) : IGameplayCommand
{
    public System.Collections.IEnumerator ExecuteRoutine()
    {
        Binder.EventBus.ToyActivationStarted(toy, character, withSkill);
        yield return toy.Config.ActivateRoutine(toy, character, withSkill);
        Binder.EventBus.ToyActivated(toy, character, withSkill);
        if (toy.Config.DestroyOnActivation) toy.Destroy();
        else toy.Deactivate(character);
    }
}

public sealed class ToyProvider(int layer) : ComponentProvider<Toy>("Toy", layer)
{
    [LogicService(LogicStep.Toys)] static void Make(Transform parent) => Binder.ToyPool = ObjectPoolUtils.PoolFor(new ToyProvider(Layers.TOYS), 128);
}
