namespace Zuvivi.Ads;

/// <summary>A little show in place of a video.</summary>
/// <param name="ended">Called once, with whether it was watched to the end.</param>
public sealed class IntermissionDefinition(Action<bool> ended) : ModalDialogDefinition("UIPanel_Intermission")
{
    public Action<bool> Ended { get; } = ended;
}
