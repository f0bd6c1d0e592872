using System.Collections;

namespace Zuvivi.App;

/// <summary>A step of loading.</summary>
/// <param name="Name">What the loader of a development build shows.</param>
/// <param name="Part">Its part of the progress bar.</param>
/// <param name="Load">Gives how much is loaded; below 1 it runs again in the next frame.</param>
internal sealed record LoadStep(string Name, LoadScriptID? Part, Func<float> Load)
{
    public LoadStep(string name, LoadScriptID? part, Action load)
        : this(name, part, () =>
        {
            load();
            return 1;
        }) { }

    public LoadStep(string name, LoadScriptID? part, Func<IEnumerator> routine)
        : this(name, part, static () => 1) => Routine = routine;

    /// <summary>Runs over several frames before the step counts as loaded.</summary>
    public Func<IEnumerator>? Routine { get; }
}
