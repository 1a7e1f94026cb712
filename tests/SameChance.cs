using System.Reflection;
using System.Runtime.CompilerServices;

[assembly: SameChance]

/// <summary>Each test sees the same chance every time and alone as among others: one that fails once fails again.</summary>
sealed class SameChanceAttribute : Xunit.v3.BeforeAfterTestAttribute
{
    [ModuleInitializer]
    internal static void Begin() => Engine.Chance.Repeat(1);

    public override void After(MethodInfo methodUnderTest, Xunit.v3.IXunitTest test) => Engine.Chance.Repeat(1);
}
