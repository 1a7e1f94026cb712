using System.Reflection;
using System.Runtime.CompilerServices;

public class ContentTests
{
    /// <summary>A row that names an unknown perk, item, monster or text fails here, with its file and line.</summary>
    [Fact]
    public void Every_table_loads()
    {
        foreach (var holder in typeof(ConfigSkills).Assembly.GetTypes().Where(type => type.Namespace == "App" && type.Name.StartsWith("Config") && !type.ContainsGenericParameters))
            try { RuntimeHelpers.RunClassConstructor(holder.TypeHandle); }
            catch (TypeInitializationException fault) { Assert.Fail($"{holder.Name}: {fault.GetBaseException().Message}"); }
    }
}
