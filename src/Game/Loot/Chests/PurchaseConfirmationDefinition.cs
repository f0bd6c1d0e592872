namespace Zuvivi.Loot;

/// <summary>Asks whether the victory chest of a slot is opened now, for gems.</summary>
public sealed class PurchaseConfirmationDefinition(int chestId) : ModalDialogDefinition("UIPanel_VictoryChestRoom_Purchase")
{
    /// <summary>The slot's index.</summary>
    public int ChestId { get; } = chestId;
}
