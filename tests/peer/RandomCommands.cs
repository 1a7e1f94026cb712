/*
 * Draws random commands and returns those that a player can carry out at this moment. Next has
 * Make build one by reflection, from words and ids that Collect found in the player, and runs a
 * copy of it on m_twin. The twin lives on between calls and moves ahead with the commands it
 * accepts, so the caller should run each returned command on the real player, in order, before
 * asking for the next.
 */
#nullable disable
using System.Collections;
using System.Reflection;
using App;
using GameLogic;
using MessagePack;
using Network;

/// <summary>Wishes of a player who presses anything: most are refused, the others change much. Each is tried on a twin of the player first.</summary>
public sealed class RandomCommands(int seed)
{
    static readonly Type[] s_types =
    [
        .. typeof(Player).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(ClientInitiatedPlayerCommand)) && !type.IsAbstract && type.GetCustomAttribute<MessagePackObjectAttribute>() != null && type != typeof(CmdInitializePlayer)),
    ];

    readonly Random m_random = new(seed);
    readonly List<string> m_words = [];
    readonly List<Guid> m_ids = [];
    /// <summary>
    /// Null means that the next round copies the player anew; the state given to Next is read just
    /// then.
    /// </summary>
    PlayerCommandContext m_twin;

    /// <summary>One that the player may give now.</summary>
    public ClientInitiatedPlayerCommand Next(PlayerState state)
    {
        while (true)
        {
            if (m_twin == null) Copy(state);
            var command = (ClientInitiatedPlayerCommand)Make(s_types[m_random.Next(s_types.Length)]);
            // Numbers and times continue from the twin, not from the state passed in.
            var last = m_twin.Player.CommandExecutionMetadata;
            (command.SequenceNumber, command.Timestamp) = (last.CommandExecutionIndex + 1, Math.Max(App.Binder.Time.ServerSynchronizedTime, last.LastCommandExecutionTimestamp));
            // A refused command leaves the twin in use. Any other exception may have left it half
            // changed, so it is thrown away.
            try
            {
                // Runs a copy, so that whatever Execute writes into the command stays out of the
                // one returned.
                MsgPackUtils.DeepCopy(command).Execute(m_twin, validateHash: false);
                m_twin.ClientPostCommandActions.Clear();
                if (!command.WasClientExecutionOnly) return command;
            }
            catch (PlayerCommandValidateException) { }
            catch (Exception) { m_twin = null; }
        }
    }

    void Copy(PlayerState state)
    {
        var copy = MsgPackUtils.DeepCopy(state);
        copy.Player.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        m_twin = new(copy, App.Binder.StaticConfig, App.Binder.DynamicConfig, App.Binder.RealtimeConfig);
        // Words and ids belong to one twin; what it gains later cannot be named until the next
        // copy.
        m_words.Clear();
        m_ids.Clear();
        Collect(copy.Player, 0);
    }

    /// <summary>What a wish can name is what the player has.</summary>
    void Collect(object thing, int depth)
    {
        switch (thing)
        {
            // Reads as null, or a value type other than Guid: numbers, flags and enums name
            // nothing.
            case null or ValueType and not Guid: return;
            case string word: m_words.Add(word); return;
            case Guid id: m_ids.Add(id); return;
            // Must come before IEnumerable, where a generic dictionary yields KeyValuePair structs
            // that the first case would drop.
            case IDictionary map: foreach (DictionaryEntry entry in map) { Collect(entry.Key, depth + 1); Collect(entry.Value, depth + 1); } return;
            case IEnumerable list: foreach (var item in list) Collect(item, depth + 1); return;
        }
        // Bounds the recursion: an object at depth 8 is still opened, one at 9 is not, though a
        // string or Guid there is collected.
        if (depth > 8) return;
        foreach (var property in thing.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public))
            if (property.GetCustomAttribute<KeyAttribute>() != null) Collect(property.GetValue(thing), depth + 1);
    }

    object Make(Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } value) return m_random.Next(3) == 0 ? null : Make(value);
        if (type == typeof(bool)) return m_random.Next(2) == 0;
        if (type == typeof(string)) return m_words[m_random.Next(m_words.Count)];
        if (type == typeof(Guid)) return m_ids.Count == 0 ? Guid.Empty : m_ids[m_random.Next(m_ids.Count)];
        if (type.IsEnum) return Enum.GetValues(type) is var all ? all.GetValue(m_random.Next(all.Length)) : null;
        // One time in four from 0 to 99, otherwise from 0 to 3.
        if (type.IsPrimitive) return Convert.ChangeType(m_random.Next(m_random.Next(4) == 0 ? 100 : 4), type);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
        {
            var list = (IList)Activator.CreateInstance(type);
            for (var left = m_random.Next(3); left > 0; left--) list.Add(Make(type.GenericTypeArguments[0]));
            return list;
        }
        // Null stands for whatever cannot be built without arguments.
        if (type.IsAbstract || type.GetConstructor([]) == null) return null;

        var record = Activator.CreateInstance(type);
        // Inherited properties keep their defaults; Next sets sequence number and timestamp
        // itself.
        foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
            if (property.CanWrite && property.GetCustomAttribute<KeyAttribute>() != null) property.SetValue(record, Make(property.PropertyType));
        return record;
    }
}
