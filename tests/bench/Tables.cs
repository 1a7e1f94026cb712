/*
 * Times the reading of the tables and the hashing of default settings.
 */
namespace Bench;

/// <summary>What must be read before the game can begin.</summary>
static class Tables
{
    [Measure("All tables and both campaign maps, from a cold start", Unit.Milliseconds, atMost: 150)]
    static double Ready() => NewProcess.Time(Load);

    [Measure("The server's settings as they ship: built, encoded and hashed", Unit.Milliseconds, atMost: 20, MayAllocate = true)]
    static Action Settings() => () => App.MsgPackUtils.GetBase64HashCodeMD5(new App.DynamicConfiguration());

    static void Load()
    {
        // The tables are waited for only after the helpers are made, so that both can go on at
        // once. Without the wait the clock could stop too early.
        var tables = App.Tables.WarmUp();
        new App.ConfigCampaignV2().GenerateHelpers();
        tables.Wait();
    }
}
