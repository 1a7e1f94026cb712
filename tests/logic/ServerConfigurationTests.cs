/*
 * Checks how configurations survive MessagePack and how new shop products take effect. The first
 * test writes, reads and rewrites each part through its own formatter, while the next two feed
 * short handmade byte arrays to MsgPackUtils. The last one steps the engine with a manager in the
 * scene and reads the result from App.Binder, which is static, so it clears that value before it
 * looks.
 */
using MessagePack;

public class ServerConfigurationTests
{
    /// <summary>The server compares hashes of what it sent, so not a byte may change on the way.</summary>
    [Fact]
    public void Every_default_comes_back_to_the_byte()
    {
        foreach (var part in typeof(DynamicConfiguration).GetProperties().Concat(typeof(GlobalDynamicConfiguration).GetProperties()))
        {
            // GetSetMethod returns null for a setter that is not public too, so such properties
            // are passed over like those without one.
            if (part.GetSetMethod() == null || !part.PropertyType.IsClass) continue;

            var bytes = Write(part.PropertyType, Activator.CreateInstance(part.PropertyType));
            var from = new ByteReader(bytes);
            var again = Write(part.PropertyType, Formatter.Of(part.PropertyType).ReadUntyped(ref from));
            Assert.True(bytes.AsSpan().SequenceEqual(again), $"{part.Name} changed on its way.");
        }

        static byte[] Write(Type type, object value)
        {
            var buffer = new System.Buffers.ArrayBufferWriter<byte>();
            var to = new MessagePackWriter(buffer);
            Formatter.Of(type).WriteUntyped(ref to, value);
            // The writer collects bytes before it hands them to the buffer; without Flush,
            // WrittenSpan could lack the end.
            to.Flush();
            return buffer.WrittenSpan.ToArray();
        }
    }

    [Fact]
    public void A_part_that_is_missing_has_its_default()
    {
        var whole = MsgPackUtils.Serialize(new DynamicConfiguration());

        // 0x90 is an array of no members and 0x93 one of three, each nil (0xC0). A part left off
        // the end and a part sent as nil must both end up as the default.
        foreach (byte[] sent in new byte[][] { [0x90], [0x93, 0xC0, 0xC0, 0xC0] })
        {
            var read = MsgPackUtils.Deserialize<DynamicConfiguration>(sent);
            read.FillGaps();
            Assert.Equal(whole, MsgPackUtils.Serialize(read));
        }
        // No FillGaps here: even an inner object sent as an empty array must have an empty list
        // and not null.
        Assert.Empty(MsgPackUtils.Deserialize<Config.Shared.Realtime.RealtimeConfiguration>([0x91, 0x90]).IapProducts.GemBundles);
    }

    /// <summary>Nothing of it is used: reading fails, names the place, and whoever read it keeps what he had.</summary>
    [Fact]
    public void A_malformed_configuration_is_refused_whole()
    {
        // 0xA1 starts a text of one letter, placed at index 2 where an object belongs; the message
        // must name that index.
        byte[] itemsAreText = [0x93, 0xC0, 0xC0, 0xA1, (byte)'?'];

        var fault = Assert.Throws<MessagePackSerializationException>(() => MsgPackUtils.Deserialize<DynamicConfiguration>(itemsAreText));

        Assert.Contains("DynamicConfiguration, 2", fault.Message);
    }

    [Fact]
    public void New_products_wait_until_nobody_looks_at_the_shop()
    {
        var isShopShown = true;
        var manager = new Engine.SceneObject("Products").Add<RealtimeConfigurationManager>();
        manager.IsShopShown = () => isShopShown;
        manager.ScheduleRealtimeConfigurationUpdate(new(), 3);
        // The second call replaces the first while both wait, so 4 arrives and 3 is dropped.
        manager.ScheduleRealtimeConfigurationUpdate(new(), 4);
        App.Binder.RealtimeConfig = null;

        Engine.Host.Step();
        Assert.Null(App.Binder.RealtimeConfig);

        isShopShown = false;
        Engine.Host.Step();
        Assert.Equal(4, App.Binder.RealtimeConfig.ConfigId);
        Engine.Host.Reset();
    }
}
