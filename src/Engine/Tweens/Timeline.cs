namespace Zuvivi.Engine;

/// <summary>Motions and calls in an order of time, played as one.</summary>
[Pending]
public sealed class Timeline : Motion
{
    /// <summary>Adds a motion after all that is there.</summary>
    public Timeline Append(Motion motion) => this;

    /// <summary>Adds a motion beside the last one.</summary>
    public Timeline Join(Motion motion) => this;

    /// <summary>Adds a motion at a time of its own.</summary>
    public Timeline Insert(float atSeconds, Motion motion) => this;

    public Timeline AddInterval(float seconds) => this;

    public Timeline AddCall(Action call) => this;
}
