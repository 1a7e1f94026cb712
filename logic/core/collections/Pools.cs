using System.Text;

/// <summary>What can be put back into the state in which it is handed out again.</summary>
public interface IPoolable
{
    void CleanUpForReuse();
}

namespace App
{
    /// <summary>Lends a list for the length of one operation, so that frequent work makes no garbage.</summary>
    public static class ListPool<T>
    {
        public static List<T> Get() => Idle<List<T>>.Take();

        public static void Return(List<T> list)
        {
            list.Clear();
            Idle<List<T>>.Put(list);
        }
    }

    public static class DictionaryPool<TKey, TValue>
    {
        public static Dictionary<TKey, TValue> Get() => Idle<Dictionary<TKey, TValue>>.Take();

        public static void Return(Dictionary<TKey, TValue> dictionary)
        {
            dictionary.Clear();
            Idle<Dictionary<TKey, TValue>>.Put(dictionary);
        }
    }

    public static class HashSetPool<T>
    {
        public static HashSet<T> Get() => Idle<HashSet<T>>.Take();

        public static void Return(HashSet<T> set)
        {
            set.Clear();
            Idle<HashSet<T>>.Put(set);
        }
    }

    public static class QueuePool<T>
    {
        public static Queue<T> Get() => Idle<Queue<T>>.Take();

        public static void Return(Queue<T> queue)
        {
            queue.Clear();
            Idle<Queue<T>>.Put(queue);
        }
    }

    public static class StackPool<T>
    {
        public static Stack<T> Get() => Idle<Stack<T>>.Take();

        public static void Return(Stack<T> stack)
        {
            stack.Clear();
            Idle<Stack<T>>.Put(stack);
        }
    }

    public static class StringBuilderPool
    {
        public static StringBuilder Get() => Idle<StringBuilder>.Take();

        public static void Return(StringBuilder builder)
        {
            builder.Clear();
            Idle<StringBuilder>.Put(builder);
        }
    }

    /// <summary>Lends objects that know how to clean up after themselves.</summary>
    public static class QuickPool<T> where T : class, IPoolable, new()
    {
        public static T Get() => Idle<T>.Take();

        public static void Return(T thing)
        {
            thing.CleanUpForReuse();
            Idle<T>.Put(thing);
        }
    }

    /// <summary>The things of one type that wait for their next use. What came back last goes out first.</summary>
    static class Idle<T> where T : class, new()
    {
        static readonly List<T> s_idle = new(4);

        public static T Take()
        {
            if (s_idle.Count == 0) return new();

            var last = s_idle[^1];
            s_idle.RemoveAt(s_idle.Count - 1);
            return last;
        }

        /// <summary>A thing that is given back twice waits once.</summary>
        public static void Put(T thing)
        {
            foreach (var known in s_idle)
                if (ReferenceEquals(known, thing)) return;
            s_idle.Add(thing);
        }
    }
}
