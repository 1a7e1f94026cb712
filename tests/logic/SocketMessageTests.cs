/*
 * Pins the binary form of socket messages, both as exact bytes and by reading them back.
 * WriteToStream and ReadNetworkMessage are run against each other for whole frames, while further
 * tests cover unions, cached commands and an unknown message byte.
 */
using static Network.QueltBinaryProtocol;

/// <summary>A server that is not ours reads these bytes: they are written out here, letter by letter.</summary>
public class SocketMessageTests
{
    /// <summary>
    /// The leading number counts the bytes that follow it: 0x0B is 11 in the first row. The
    /// sequence number comes after the message byte, so -1 appears as FFFFFFFF. A row with null is
    /// only read back, not compared byte by byte.
    /// </summary>
    public static TheoryData<IQueltBinaryMessage, int, string> Frames => new()
    {
        { new PingRequest { TimestampMs = 1000 }, -1, "0000000B C7 FFFFFFFF 93 00 C0 CD03E8" },
        { new SocketHandshake { AccessToken = "t", GameVersion = "3_3_9" }, 0, "0000000E F0 00000000 92 A174 A5335F335F39" },
        { new SharedOnlineFeaturesDisabledMessage(), 7, "00000006 07 00000007 90" },
        { new SearchGuildsRequest(), 258, null },
    };

    [Theory]
    [MemberData(nameof(Frames))]
    public void A_stranger_understands_a_frame(IQueltBinaryMessage message, int number, string bytes)
    {
        var stream = new MemoryStream();
        WriteToStream(message, number, stream).Wait();
        if (bytes != null) Assert.Equal(bytes.Replace(" ", ""), Convert.ToHexString(stream.ToArray()));

        // ReadNetworkMessage expects the frame without its length header, so that is cut off
        // first.
        var frame = stream.ToArray()[TcpMessageHeaderSize..];
        var received = ReadNetworkMessage(frame, frame.Length);
        Assert.Equal(number, received.SequenceNumber);
        Assert.Equal(message.GetType(), received.QueltBinaryMessage.GetType());
    }

    [Fact]
    public void Members_of_a_union_travel_as_their_union()
    {
        IQueltBinaryMessage leaving = new PlayerLeftMessage(), command = new CmdToggleTorvaneMode();
        Assert.Equal((ServerToClient.GuildMessageReceived, ClientToServer.PlayerCommand), (leaving.ProtocolByte, command.ProtocolByte));
        // The byte names only the union, so the payload itself must carry which member it is;
        // otherwise the concrete type could not come back.
        Assert.IsType<PlayerLeftMessage>(BinaryProtocolDeserializer.Deserialize(leaving.ProtocolByte, leaving.Serialize(), 0, leaving.Serialize().Length));
    }

    [Fact]
    public void No_command_is_lost_that_waits_for_the_next_login()
    {
        // Reflection finds the concrete commands, so a newly added one is covered without touching
        // this test. Each needs a constructor without parameters.
        var commands = typeof(BasePlayerCommand).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(BasePlayerCommand)) && !type.IsAbstract)
            .Select(static type => (BasePlayerCommand)Activator.CreateInstance(type)).ToList();
        var kept = MsgPackUtils.DeepCopy(new CachedCommands { Commands = commands }).Commands;
        // A command that does not survive the copy may come back as null, which the conditional
        // access turns into a failed comparison and not an exception.
        Assert.Equal(commands.Select(static command => command.GetType()), kept.Select(static command => command?.GetType()));
    }

    [Fact]
    public void An_unknown_byte_is_named() => Assert.Throws<SocketProtocolException>(() => ReadNetworkMessage([9, 0, 0, 0, 0, 0x90], 6));
}
