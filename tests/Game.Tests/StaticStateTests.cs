using System.Reflection;
using System.Runtime.CompilerServices;

namespace Zuvivi.Tests;

/// <summary>All that changes hangs on the session, or two games in one process would meet.</summary>
public class StaticStateTests
{
    private static readonly HashSet<string> allowed =
    [
        "Session.current", // the session itself, one for each thread
        "Session.slotCount", // numbers of kinds of state, only ever counted up
    ];

    [Test]
    public void NoStaticFieldCanBeWritten()
    {
        var writable =
            from assembly in new[] { typeof(Session).Assembly, typeof(Zuvivi.Worlds.Tween).Assembly }
            from type in assembly.GetTypes()
            where !type.IsDefined(typeof(CompilerGeneratedAttribute)) && !type.Name.Contains('<')
            from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            where !field.IsInitOnly && !field.IsLiteral && !field.Name.StartsWith("<>", StringComparison.Ordinal)
            select $"{type.Name}.{field.Name}";
        Assert.That(writable, Is.EquivalentTo(allowed));
    }
}
