#nullable enable
using System.Reflection;
using Xunit.v3;

[assembly: TestPipelineStartup(typeof(AsBefore))]
[assembly: AsBefore]

/// <summary>What a test switches in the game or on the device is switched back after it, so that none depends on those before it.</summary>
sealed class AsBeforeAttribute : BeforeAfterTestAttribute
{
    public override void After(MethodInfo methodUnderTest, IXunitTest test) => AsBefore.Restore();
}

/// <summary>All that can be set from everywhere, as it was before the first test.</summary>
sealed partial class AsBefore : ITestPipelineStartup
{
    const BindingFlags Own = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly List<(FieldInfo Field, object? Value)> s_switches = [];

    public ValueTask StartAsync(Xunit.Sdk.IMessageSink diagnosticMessageSink)
    {
        var layers = Assembly.GetExecutingAssembly().GetReferencedAssemblies().Where(static name => name.Name is "Engine" or "Logic" or "Torvane2").Select(Assembly.Load);
        foreach (var type in layers.SelectMany(static layer => layer.GetTypes()).Where(static type => type.Name != "Binder" && type.Name[0] != '<' && !type.ContainsGenericParameters))
        {
            var fields = type.GetFields(Own).Where(static field => field is { IsPrivate: false, IsInitOnly: false, IsLiteral: false });
            var properties = type.GetProperties(Own).Where(static property => property.SetMethod is { IsPrivate: false }).Select(property => type.GetField($"<{property.Name}>k__BackingField", Own));
            foreach (var field in fields.Concat(properties))
                if (field != null) s_switches.Add((field, field.GetValue(null)));
        }
        return default;
    }

    public ValueTask StopAsync() => default;

    public static void Restore()
    {
        EndGame();
        Engine.Host.Reset();
        Engine.Input.Reset();
        Engine.Screen.Resize(1080, 1920);
        foreach (var (field, value) in s_switches) field.SetValue(null, value);
        ForgetDevice();
    }

    static partial void EndGame();

    /// <summary>Saves and settings.</summary>
    static partial void ForgetDevice();
}
