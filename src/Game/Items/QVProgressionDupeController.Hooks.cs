namespace Zuvivi.Items;

public sealed partial class QVProgressionDupeController
{
    [Pending] public void OnProgressionDupeCaseCreation(DrawnObject item) { }
    [Pending] public void OnProgressionDupeCasePurchasedCreation(DrawnObject item) { }
    [Pending] public void CustomCall_ProgressionDupeDialogOpen(DrawnObject item) { }
    [Pending] public void CustomCall_ProgressionDupePurchasedTap(DrawnObject item) { }
}
