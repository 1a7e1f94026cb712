/*
 * Holds MsgPackUtils and the formatters behind it to the byte format that the server uses. Values
 * are first compared with bytes written out by hand, then bytes are read that are unusual,
 * incomplete, from an unknown type or damaged. Random records of every type go through writing,
 * reading and writing again, and the two results are compared as bytes, so the records need no
 * equality of their own. Input that cannot be read must end in a MessagePackSerializationException
 * and in nothing else.
 */
using System.Text;
using MessagePack;

public class SerializationTests
{
    static readonly Guid s_id = new("0f1e2d3c-4b5a-69c8-87d6-a5b4c3d2e1f0");
    /// <summary>
    /// A Guid travels as text: D9 announces a string with a one-byte length, and hexadecimal 24 is
    /// 36, the length of the form with hyphens.
    /// </summary>
    static readonly string s_idBytes = "D924" + Convert.ToHexString(Encoding.UTF8.GetBytes("0f1e2d3c-4b5a-69c8-87d6-a5b4c3d2e1f0"));

    [Fact]
    public void Values_have_exactly_the_bytes_that_the_server_writes()
    {
        Same(new LogSettingOverride { ChannelOverride = (ClientLogChannel)2, MinimumLogLevelOverride = (ClientLogLevel)3, EndTimestamp = 1700000000 }, "93 02 03 CE6553F100");
        // 42 and 3 fit into the code byte itself, while 200 is above 127 and needs CC before it.
        // Fields that are not set still take their place, as C0.
        Same(new CmdReportPlayer { Timestamp = 1700000000, SequenceNumber = 42, DynamicConfigId = 3, RealtimeConfigId = 200, TargetPlayerId = s_id, ReportReasons = (ReportReason)2 },
            $"99 CE6553F100 2A 03 C0 C0 CCC8 C0 {s_idBytes} 02");
        // A command sent as its base type is wrapped in a pair of number and body; CC93 is number
        // 147. The next line adds a second pair around it, so the type argument decides the bytes
        // and not the object alone.
        Same<ClientInitiatedPlayerCommand>(new CmdRequestAccountDeletion(), "92 CC93 96 00 00 00 C0 C0 00");
        Same<BasePlayerCommand>(new CmdRequestAccountDeletion(), "92 00 92 CC93 96 00 00 00 C0 C0 00");
        // Both values lie just past a limit: -33 is below -32, the last that fits into one byte,
        // and 65536 is the first that needs four.
        Same(new CmdEquipTitle { TitleInfo = new() { TitleId = -33, Tier = 65536 } }, "97 00 00 00 C0 C0 00 92 D0DF CE00010000");
        Same(new CmdBuyMissingResources { MissingAmounts = new() { [(ResourceType)2] = 5_000_000_000 } }, "98 00 00 00 C0 C0 00 81 02 CF000000012A05F200 00");
        Same(new LootTable<string> { Entries = [new() { Value = "a" }, new() { Weight = -200, SubTable = new() }] }, "91 92 93 A161 01 C0 93 C0 D1FF38 91 90");
        Same(new PingRequest { TimestampMs = 1 }, "93 00 C0 01");
        // This type is written as a map with the names of its fields: DE0025 announces 37 entries.
        // Just the beginning is compared.
        Same(new ConfigSkills.SharedData { Cooldown = 0.5f }, "DE0025 A7456C656D656E74 00 A8436F6F6C646F776E CA3F000000", wholeValue: false);
        // Local time is turned into UTC before writing. The three dates need the three timestamp
        // sizes: whole seconds take 4 bytes, a fraction 8, and a time before 1970 takes 12, with
        // -1 as its seconds.
        Same(new DateTime(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc).ToLocalTime(), "D6FF 65920080");
        Same(new DateTime(2024, 1, 1, 0, 0, 0, 500, DateTimeKind.Utc), "D7FF 7735940065920080");
        Same(new DateTime(1969, 12, 31, 23, 59, 59, DateTimeKind.Utc), "C70CFF 00000000 FFFFFFFFFFFFFFFF");
        // The first length that no longer fits into the code byte, which holds up to 31.
        Same(new string('x', 32), "D920 7878", wholeValue: false);
        Same<GachaConfig>(null, "C0");
        Same(new List<byte[]> { new byte[] { 1, 2 } }, "91 C402 0102");
        Same<object>(new object[] { (sbyte)-1, (ushort)256, uint.MaxValue }, "93 FF CD0100 CEFFFFFFFF");

        static void Same<T>(T value, string expected, bool wholeValue = true)
        {
            var bytes = MsgPackUtils.Serialize(value);
            var text = Convert.ToHexString(bytes);
            expected = expected.Replace(" ", "");
            Assert.Equal(expected, wholeValue ? text : text[..expected.Length]);
            // Compares bytes once more after reading, which also works for types without an
            // equality of their own.
            Assert.Equal(bytes, MsgPackUtils.Serialize(MsgPackUtils.Deserialize<T>(bytes)));
        }
    }

    [Fact]
    public void Each_type_is_read_from_its_own_forms_alone()
    {
        Assert.Equal(9, Read<int>("D200000009"));
        // All 64 bits are taken over unchecked, so the largest unsigned number becomes -1.
        Assert.Equal(-1, Read<long>("CFFFFFFFFFFFFFFFFF"));
        Assert.Equal(2, Read<float>("02"));
        Assert.Equal(0.5, Read<double>("CA3F000000"));
        Assert.Equal(s_id, Read<Guid>("D920" + Convert.ToHexString(Encoding.UTF8.GetBytes(s_id.ToString("N").ToUpper()))));

        // The value 5 would fit, yet the 64-bit form is refused for an int: the code decides. In
        // the next line the code is accepted and the value is too large.
        Fails<int>("D30000000000000005", "code is invalid. code:211 format:int 64");
        Fails<int>("CEFFFFFFFF", "overflow");
        Fails<byte>("CD0009", "code:205");
        Fails<short>("CE00000001", "code:206");
        Fails<ulong>("FF", "code:255");
        Fails<float>("CB0000000000000000", "code:203");
        Fails<bool>("01", "code:1 ");
        Fails<string>("C40141", "code:196");
        Fails<byte[]>("A141", "code:161");
        Fails<Guid>("A141", "Invalid Guid Pattern.");
        Fails<DateTime>("D605 00000000", "typeCode is invalid. typeCode:5");
        Fails<KeyValuePair<int, int>>("93010203", "Invalid KeyValuePair format.");
        Fails<Dictionary<int, int>>("8201010102", "key 1 twice");
        Fails<TitleInfo>("C0", "typecode is null, struct not supported");
        Fails<Encounter.EncounterStep>("9100", "Invalid Union data was detected. Type:global::GameLogic.Encounter.EncounterStep");
        Fails<Shared.Client.Shared.TimeOfWeek>("92 00 D3FFFFFFF79E3B9800", "hour component");
        Fails<Player>("95 A0 C0 C0 C0 C0", "GameLogic.Player, 0: Invalid Guid");
        Fails<int>("C1", "code:193");

        static T Read<T>(string hex) => MsgPackUtils.Deserialize<T>(Convert.FromHexString(hex.Replace(" ", "")));
        // Throws accepts this very exception type and no derived one; Contains lets the message
        // say more than the part given here.
        static void Fails<T>(string hex, string reason) => Assert.Contains(reason, Assert.Throws<MessagePackSerializationException>(() => Read<T>(hex)).Message);
    }

    [Fact]
    public void What_is_missing_becomes_zero_and_what_is_unknown_is_skipped()
    {
        // An array without entries: what is absent becomes zero or null, not what the constructor
        // of a new Player would set.
        var player = MsgPackUtils.Deserialize<Player>([0x90]);
        Assert.Equal((0, null, null), (player.Rank, player.Resources, player.Inbox));

        // The unknown key has a nested value, an array with an empty map and a 1. It must be
        // skipped as a whole, or the reader would look for ManaCost in the wrong place.
        var skill = MsgPackUtils.Deserialize<ConfigSkills.SharedData>([0x82, 0xa1, (byte)'?', 0x92, 0x80, 1, 0xa8, .. "ManaCost"u8, 5]);
        Assert.Equal((5, 0, 0.0), (skill.ManaCost, skill.Slot, skill.DamageMultiplier));

        // Number 17 is not known here, so its body is skipped and null keeps its place in the
        // list. The second command, with an empty body, is then read from the right position.
        var commands = MsgPackUtils.Deserialize<List<ClientInitiatedPlayerCommand>>([0x92, 0x92, 17, 0x92, 0xa1, 1, 0x80, 0x92, 62, 0x90]);
        Assert.Null(commands[0]);
        Assert.NotNull(commands[1]);

        // Two fields that are both absent differ: one stays null, the other gets an object.
        var map = MsgPackUtils.Deserialize<ConfigCampaignV2>([0x90]);
        Assert.Null(map.CampaignAct39);
        Assert.NotNull(map.CampaignAct40);
    }

    /// <summary>At login the configuration is hashed as it was read, and must give the server's own hash.</summary>
    [Fact]
    public void The_servers_configuration_is_written_as_it_was_read()
    {
        var sent = MsgPackUtils.Serialize(new DynamicConfiguration());

        Assert.True(MsgPackUtils.Serialize(MsgPackUtils.Deserialize<DynamicConfiguration>(sent)).AsSpan().SequenceEqual(sent));
        Assert.NotNull(MsgPackUtils.Deserialize<DynamicConfiguration>([0x90]).Balance);
    }

    /// <summary>Dictionaries keep the order in which they were filled, which is why a state that was read gives the same hash again.</summary>
    [Fact]
    public void Every_record_comes_back_as_it_was()
    {
        // Reading fills in or leaves out something in these, so their second bytes may rightly
        // differ from the first.
        Type[] changedByReading = [typeof(LoginResponse), typeof(DynamicConfiguration), typeof(CmdMiddleClass)];
        var random = new RandomRecords(seed: 1);
        foreach (var type in RandomRecords.AllTypes.Where(type => !type.IsGenericTypeDefinition && !changedByReading.Contains(type)))
        {
            var formatter = Formatter.Of(type);
            var first = Write(formatter, random.Make(type));
            var from = new ByteReader(first);
            var second = Write(formatter, formatter.ReadUntyped(ref from));
            Assert.True(first.AsSpan().SequenceEqual(second), $"{type} changed on its way.");
            // Equal bytes do not show whether the reader stopped too early; its position at the
            // end does.
            Assert.Equal(first.Length, from.Position);
        }

        static byte[] Write(Formatter formatter, object value)
        {
            var buffer = new System.Buffers.ArrayBufferWriter<byte>();
            var to = new MessagePackWriter(buffer);
            formatter.WriteUntyped(ref to, value);
            // The writer holds bytes back until it is flushed, so the buffer would be incomplete
            // without this.
            to.Flush();
            return buffer.WrittenSpan.ToArray();
        }
    }

    [Fact]
    public void Damaged_bytes_never_hang_nor_fill_the_memory_nor_end_the_game()
    {
        // Fixed seeds give the same damage on each run, so a failure can be repeated.
        var random = new Random(1);
        var records = new RandomRecords(seed: 2);
        Try(records.Make<Player>(), 1000);
        Try(new LoginResponse { PlayerState = records.Make<PlayerState>(), DynamicConfiguration = new() }, 50);
        Try(records.Make<ConfigSkills>(), 50);
        Assert.NotNull(records.Make<BasePlayerCommand>());
        Try(Enumerable.Range(0, 50).Select(_ => records.Make<BasePlayerCommand>()).ToList(), 2000);

        void Try<T>(T value, int times)
        {
            var good = MsgPackUtils.Serialize(value);
            for (var i = 0; i < times; i++)
            {
                var bad = Damage(good);
                // The counter of this thread just grows, whatever the collector frees, so the
                // difference is all that one reading has asked for. It may be at most 20 million
                // bytes.
                var before = GC.GetAllocatedBytesForCurrentThread();
                try
                {
                    // The one exception caught below is the proper answer to bad bytes, and
                    // reading without any is allowed too. Another kind of exception fails the
                    // test.
                    MsgPackUtils.Deserialize<T>(bad);
                }
                catch (MessagePackSerializationException)
                {
                }
                Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 20_000_000);
            }
        }

        byte[] Damage(byte[] good)
        {
            var bytes = (byte[])good.Clone();
            var at = random.Next(bytes.Length);
            switch (random.Next(4))
            {
                case 0: return bytes[..at];
                // Claims an array of 65,535 to 16,777,215 entries that do not follow. A reader
                // that made room for them in advance could exceed the limit on memory.
                case 1: return [.. bytes.AsSpan(0, at), 0xdd, 0x00, (byte)random.Next(256), 0xff, 0xff, .. bytes.AsSpan(at)];
                // 100,000 arrays, each inside the one before. Reading them by recursion without a
                // limit would overflow the stack, which .NET cannot catch and which would end the
                // process.
                case 2: return [.. bytes.AsSpan(0, at), .. Enumerable.Repeat((byte)0x91, 100_000), .. bytes.AsSpan(at)];
                default:
                    for (var i = random.Next(1, 8); i > 0; i--) bytes[random.Next(bytes.Length)] = (byte)random.Next(256);
                    return bytes;
            }
        }
    }
}
