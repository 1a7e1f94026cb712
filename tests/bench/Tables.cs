using System.Runtime.CompilerServices;
using App;

namespace Bench;

/// <summary>What must be read before the game can begin.</summary>
static class Tables
{
    [Measure("All tables and both campaign maps, from a cold start", Unit.Milliseconds, atMost: 150)]
    static double Ready() => NewProcess.Time(Load);

    [Measure("Server configuration: defaults built, encoded and hashed", Unit.Milliseconds, atMost: 20, MayAllocate = true)]
    static Action Defaults() => () => MsgPackUtils.GetBase64HashCodeMD5(new DynamicConfiguration());

    static void Load()
    {
        foreach (var holder in typeof(ConfigSkills).Assembly.GetTypes().Where(type => type.Namespace == "App" && type.Name.StartsWith("Config")))
            if (!holder.ContainsGenericParameters) RuntimeHelpers.RunClassConstructor(holder.TypeHandle);
        new ConfigCampaignV2().GenerateHelpers();
    }
}
