namespace Zuvivi.Offers;

/// <summary>Opens a panel with a list of packs.</summary>
public sealed class UI_CommonPackDefinition(
    List<PremiumCurrencyPackDefinition> packDefinitions,
    [Names(ContentKind.Panel)] string UIPanelName,
    string eventName = ""
) : ModalDialogDefinition(UIPanelName)
{
    public List<PremiumCurrencyPackDefinition> packDefs { get; } = packDefinitions;

    public string eventName { get; } = eventName;
}
