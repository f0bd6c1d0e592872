namespace Zuvivi.Ads;

/// <summary>Asks before a rewarded video plays.</summary>
[Pending]
public sealed partial class UIPanelData_AD(string title, string description, AdManager.ADTag adTag, Action? onPlay) : ModalDialogDefinition("UIPanel_AD")
{
    public string title { get; } = title;

    public string description { get; } = description;

    public AdManager.ADTag adTag { get; } = adTag;

    /// <summary>Runs after the video has been watched.</summary>
    public Action? onPlay { get; } = onPlay;
}
