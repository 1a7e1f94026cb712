using System.Collections.Concurrent;
using System.Reflection;

namespace Network;

/// <summary>The byte that says on the socket what a record is. The members of a union travel as their union.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class MessageAttribute(byte protocolByte) : Attribute
{
    public byte ProtocolByte => protocolByte;
}

/// <summary>What travels on the socket. A class with a [Message] needs no more.</summary>
public interface IQueltBinaryMessage
{
    byte ProtocolByte => BinaryProtocolDeserializer.KindOf(GetType()).ProtocolByte;
    byte[] Serialize() => MsgPackUtils.Serialize(BinaryProtocolDeserializer.KindOf(GetType()).Type, this);
}

/// <summary>A message as it is now: what it speaks of may have changed by the time it is sent.</summary>
public class WrittenMessage(IQueltBinaryMessage message) : IQueltBinaryMessage
{
    readonly byte[] m_bytes = message.Serialize();

    public byte ProtocolByte { get; } = message.ProtocolByte;
    public byte[] Serialize() => m_bytes;
}

/// <summary>Knows which record stands behind which byte.</summary>
public static class BinaryProtocolDeserializer
{
    static readonly Dictionary<byte, Type> s_types = FindTypes();
    static readonly ConcurrentDictionary<Type, (byte, Type)> s_kinds = new();

    public static IQueltBinaryMessage Deserialize(byte protocolByte, byte[] buffer, int offset, int length) =>
        s_types.TryGetValue(protocolByte, out var type)
            ? (IQueltBinaryMessage)MsgPackUtils.Deserialize(type, buffer.AsSpan(offset, length))
            : throw new SocketProtocolException("Unknown protocol byte");

    internal static (byte ProtocolByte, Type Type) KindOf(Type message) => s_kinds.GetOrAdd(message, static message =>
    {
        for (var type = message; type != null; type = type.BaseType)
            if (type.GetCustomAttribute<MessageAttribute>(inherit: false) is { } attribute) return (attribute.ProtocolByte, type);
        throw new ArgumentException($"{message} has no [Message]");
    });

    static Dictionary<byte, Type> FindTypes()
    {
        var types = typeof(MessageAttribute).Assembly.GetTypes().Where(type => type.IsDefined(typeof(MessageAttribute), inherit: false))
            .ToDictionary(type => type.GetCustomAttribute<MessageAttribute>(inherit: false).ProtocolByte);
        types.Add(QueltBinaryProtocol.ServerToClient.RecommendedGuildsResult, typeof(SearchGuildsResult));
        return types;
    }
}
