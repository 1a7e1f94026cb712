/*
 * Lends things out and takes them back, in one stock or in one stock per kind. PooledThings keeps
 * the books, the provider makes, tidies and destroys, and the pools tie the two together.
 * GetObject first makes as many things as Missing says and then takes one; ReturnObject checks the
 * ownership, lets the provider tidy the thing and puts it back. Where DeviceQuality is not High,
 * the return of the last lent thing destroys the whole stock. ObjectPoolUtils fits size and growth
 * to the device.
 */
namespace App
{
    /// <summary>Things that are costly to make: they are made several at a time and used again.</summary>
    public sealed class ObjectPool<T> where T : class
    {
        readonly PooledThings<T> m_things;

        public ObjectPool(IInstanceProvider<T> instanceProvider, int initialCapacity, ObjectPoolExpansionMethod expansionMethod, bool prewarm = false)
        {
            m_things = new(initialCapacity);
            InstanceProvider = instanceProvider;
            ExpansionMethod = expansionMethod;
            if (prewarm && ObjectPoolUtils.FreesIdleThings) Prewarm();
        }

        public ObjectPoolExpansionMethod ExpansionMethod { get; set; }
        public IInstanceProvider<T> InstanceProvider { get; set; }
        public int InitialCapacity => m_things.InitialCapacity;

        public T GetObject()
        {
            for (var missing = m_things.Missing(ExpansionMethod); missing > 0; missing--) m_things.Add(InstanceProvider.Instantiate());
            return m_things.Take();
        }

        public void ReturnObject(T obj)
        {
            // IsIdle throws for a thing it does not know, so the ownership is checked first. A
            // null is not owned and ends here as well.
            if (!m_things.Owns(obj))
            {
                Binder.Log.Error($"Trying to return object to pool without existing in m_all container: {this} - {InstanceProvider}");
                return;
            }
            // A second return is ignored. Otherwise the thing would lie on the stack twice and be
            // lent to two users at once.
            if (m_things.IsIdle(obj)) return;

            // The provider tidies first, then Put lets an IPoolable clean up itself, and only then
            // can the thing be lent again.
            InstanceProvider.OnReturn(obj);
            m_things.Put(obj);
            // With the stock emptied, the next GetObject starts over with the initial capacity.
            if (m_things.AreAllIdle && ObjectPoolUtils.FreesIdleThings) Destroy();
        }

        /// <summary>Keeps no more idle things than it makes at first, for times that need many are rare.</summary>
        public void DestroySurplus()
        {
            while (m_things.TakeSurplus() is { } thing) InstanceProvider.OnDestroy(thing);
        }

        /// <summary>Makes the first things before they are needed.</summary>
        public void Prewarm() => ReturnObject(GetObject());

        /// <summary>
        /// Lent things are destroyed too, after the error is logged. They are then no longer owned,
        /// so a late return is refused with an error.
        /// </summary>
        public void Destroy()
        {
            if (!m_things.AreAllIdle) Binder.Log.Error($"Destroying ObjectPool without returning all objects first: {this} - {InstanceProvider}");
            foreach (var thing in m_things.All) InstanceProvider.OnDestroy(thing);
            InstanceProvider.OnReset();
            m_things.Clear();
        }
    }

    /// <summary>Pools of one family, one for each kind.</summary>
    public sealed class TypedObjectPool<T, V> where T : class
    {
        /// <summary>
        /// An entry appears when a kind is first asked for, and its capacity is fixed then.
        /// Destroy(kind) empties the entry but leaves it in place, whereas Destroy() removes them
        /// all.
        /// </summary>
        readonly Dictionary<V, PooledThings<T>> m_kinds = [];

        public TypedObjectPool(
            ITypedInstanceProvider<T, V> instanceProvider, int initialCapacityGlobal, Dictionary<V, int>? initialCapacityPerType, ObjectPoolExpansionMethod expansionMethod)
        {
            InstanceProvider = instanceProvider;
            InitialCapacityGlobal = initialCapacityGlobal;
            InitialCapacityPerType = initialCapacityPerType;
            ExpansionMethod = expansionMethod;
            if (initialCapacityPerType == null || !ObjectPoolUtils.FreesIdleThings) return;

            foreach (var kind in initialCapacityPerType.Keys) Prewarm(kind);
        }

        public ObjectPoolExpansionMethod ExpansionMethod { get; set; }
        public ITypedInstanceProvider<T, V> InstanceProvider { get; set; }
        public int InitialCapacityGlobal { get; }
        public Dictionary<V, int> InitialCapacityPerType { get; }

        public T GetObject(V kind)
        {
            if (!m_kinds.TryGetValue(kind, out var things))
                m_kinds.Add(kind, things = new(InitialCapacityPerType != null && InitialCapacityPerType.TryGetValue(kind, out var own) ? own : InitialCapacityGlobal));
            for (var missing = things.Missing(ExpansionMethod); missing > 0; missing--) things.Add(InstanceProvider.Instantiate(kind));
            return things.Take();
        }

        /// <summary>The kind is that with which the thing was taken.</summary>
        public void ReturnObject(T obj, V kind)
        {
            // Throws KeyNotFoundException for a kind that has no entry yet. A thing handed in with
            // the wrong kind is not owned there and is refused below.
            var things = m_kinds[kind];
            if (!things.Owns(obj))
            {
                Binder.Log.Error($"Trying to return object of type '{kind}' to pool without existing in m_all container: {this} - {InstanceProvider}");
                return;
            }
            if (things.IsIdle(obj)) return;

            InstanceProvider.OnReturn(obj);
            things.Put(obj);
            if (things.AreAllIdle && ObjectPoolUtils.FreesIdleThings) Destroy(kind);
        }

        public void Prewarm(V kind) => ReturnObject(GetObject(kind), kind);

        public void Destroy(V kind)
        {
            var things = m_kinds[kind];
            if (!things.AreAllIdle) Binder.Log.Error($"Destroying ObjectPool without returning all objects first: {this} - {InstanceProvider}");
            foreach (var thing in things.All) InstanceProvider.OnDestroy(thing);
            InstanceProvider.Reset();
            things.Clear();
        }

        public void Destroy()
        {
            foreach (var (kind, things) in m_kinds)
            {
                if (!things.AreAllIdle)
                    Binder.Log.Error($"Destroying TypedObjectPool without returning all objects first: {this} - {InstanceProvider} - {kind}");
                foreach (var thing in things.All) InstanceProvider.OnDestroy(thing);
            }
            InstanceProvider.Reset();
            m_kinds.Clear();
        }
    }

    public static class ObjectPoolUtils
    {
        /// <summary>Weak devices keep nothing in memory that nobody uses.</summary>
        internal static bool FreesIdleThings => ConfigDevice.DeviceQuality != DeviceQualityType.High;

        /// <summary>So large on a strong device.</summary>
        public static ObjectPool<T> PoolFor<T>(IInstanceProvider<T> provider, int size) where T : class =>
            new(provider, PoolSizeAdjustment(size), PoolIncreaseAdjustment(), prewarm: true);

        /// <summary>
        /// A size of 40 becomes 10 on Low, 20 on Med and stays 40 otherwise.
        /// </summary>
        public static int PoolSizeAdjustment(int size) => ConfigDevice.DeviceQuality switch
        {
            DeviceQualityType.Low => Math.Min(size, 10),
            DeviceQualityType.Med => size / 2,
            _ => size,
        };

        /// <summary>
        /// Growth is reckoned from the adjusted size: for 40 that is 1 at a time on Low, 10 on Med
        /// and 80 otherwise.
        /// </summary>
        public static ObjectPoolExpansionMethod PoolIncreaseAdjustment() => ConfigDevice.DeviceQuality switch
        {
            DeviceQualityType.Low => ObjectPoolExpansionMethod.SINGLE,
            DeviceQualityType.Med => ObjectPoolExpansionMethod.HALF,
            _ => ObjectPoolExpansionMethod.DOUBLE,
        };
    }

    /// <summary>Which things a pool owns and which of them are idle. The last that came back goes out first.</summary>
    sealed class PooledThings<T>(int initialCapacity) where T : class
    {
        /// <summary>
        /// Holds all that is owned, with true for what is idle. m_free holds just the idle ones, so
        /// both must change together. Keys are compared by reference, so two things that count as
        /// equal stay apart.
        /// </summary>
        readonly Dictionary<T, bool> m_isIdle = new(initialCapacity, ReferenceEqualityComparer.Instance);
        readonly Stack<T> m_free = new(initialCapacity);

        public int InitialCapacity => initialCapacity;
        public Dictionary<T, bool>.KeyCollection All => m_isIdle.Keys;
        public bool AreAllIdle => m_free.Count == All.Count;

        public bool Owns(T thing) => thing != null && m_isIdle.ContainsKey(thing);
        public bool IsIdle(T thing) => m_isIdle[thing];

        /// <summary>How many things must be made before one can be taken.</summary>
        public int Missing(ObjectPoolExpansionMethod method)
        {
            if (m_free.Count > 0) return 0;
            // Nothing is owned before the first fill and again after Clear.
            if (All.Count == 0) return initialCapacity;

            // Reckoned from the first capacity, not from the present number: with 10 the steps are
            // 20, 5, 2 and 1. DOUBLE thus takes a pool of 10 to 30.
            return method switch
            {
                ObjectPoolExpansionMethod.DOUBLE => initialCapacity * 2,
                ObjectPoolExpansionMethod.HALF => initialCapacity / 2,
                ObjectPoolExpansionMethod.QUARTER => initialCapacity / 4,
                ObjectPoolExpansionMethod.SINGLE => 1,
                _ => 0,
            };
        }

        public void Add(T thing)
        {
            m_free.Push(thing);
            m_isIdle.Add(thing, true);
        }

        public T Take()
        {
            // Pop throws on an empty stack, so the pools ask Missing beforehand.
            var thing = m_free.Pop();
            m_isIdle[thing] = false;
            return thing;
        }

        public T? TakeSurplus()
        {
            // Lent things do not count. With a capacity of 10 and 14 idle, four calls hand out one
            // each and the fifth gives null.
            if (m_free.Count <= initialCapacity) return null;
            var thing = m_free.Pop();
            // The thing is no longer owned from here on, which keeps AreAllIdle right. Destroying
            // it is left to the caller.
            m_isIdle.Remove(thing);
            return thing;
        }

        public void Put(T thing)
        {
            (thing as IPoolable)?.CleanUpForReuse();
            m_free.Push(thing);
            m_isIdle[thing] = true;
        }

        public void Clear()
        {
            m_free.Clear();
            m_isIdle.Clear();
        }
    }
}

/// <summary>How many things a pool makes when it runs dry, measured by those it made first.</summary>
public enum ObjectPoolExpansionMethod { DOUBLE = 0, HALF = 1, QUARTER = 2, SINGLE = 3 }

/// <summary>Makes, tidies and destroys what an object pool lends.</summary>
public interface IInstanceProvider<T>
{
    T Instantiate();

    /// <summary>The pool has destroyed all it had.</summary>
    void OnReset();
    void OnReturn(T instance);
    /// <summary>
    /// Also called for things still lent when their pool is destroyed.
    /// </summary>
    void OnDestroy(T instance);
}

/// <summary>
/// The kind is given on making alone, so a provider that needs it later must find it from the
/// instance, as KindProvider does through KindOf.
/// </summary>
public interface ITypedInstanceProvider<T, V>
{
    T Instantiate(V kind);
    void Reset();
    void OnReturn(T instance);
    void OnDestroy(T instance);
}
