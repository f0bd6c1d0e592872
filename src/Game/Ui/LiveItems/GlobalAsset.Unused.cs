namespace Zuvivi.Ui;

/// <summary>Makes shared materials globally available.</summary>
public sealed class GlobalAsset : Component
{
    private sealed class State
    {
        public GlobalAsset? Instance;
    }

    public static GlobalAsset? Instance => Session.Of<State>().Instance.OrNone();

    /// <summary>Takes the colour out of a picture.</summary>
    [Authored]
    public Material? grayMat { get; set; }

    protected override void OnCreated() => Session.Of<State>().Instance = this;
}
