using System.Collections;

namespace Zuvivi.DevTools;

/// <summary>
/// Marks a static method as a tester's command, for "--run" and the console. Its parameters are read from the words behind
/// the name; a text that it returns is printed. One that takes several frames returns an <see cref="IEnumerator"/>, which
/// is stepped once a frame.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CommandAttribute(string name, string help) : Attribute
{
    public string Name => name;

    /// <summary>An example and what it does: "give Emblems 500: adds to a currency".</summary>
    public string Help => help;

    /// <summary>Needs no board, so it also runs during a visit to a friend's camp.</summary>
    public bool WorksInVisit { get; init; }
}
