namespace Zuvivi.Worlds;

/// <summary>Offers to open a cloud for gems.</summary>
/// <param name="openMysteriousCloudCB">Opens the cloud. Without it there is nothing to pay for.</param>
public sealed class UIPanelData_OpenMysteriousCloud(
    bool canUseDiamondUnlock,
    int cost,
    Action? openMysteriousCloudCB,
    string title,
    string content
) : ModalDialogDefinition("UIPanel_OpenMysteriousCloud")
{
    public bool canUseDiamondUnlock { get; } = canUseDiamondUnlock;

    public int cost { get; } = cost;

    public Action? openMysteriousCloudCB { get; } = openMysteriousCloudCB;

    public string title { get; } = title;

    public string content { get; } = content;
}
