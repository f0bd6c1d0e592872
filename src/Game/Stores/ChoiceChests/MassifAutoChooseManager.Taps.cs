namespace Zuvivi.Stores;

public sealed partial class MassifAutoChooseManager
{
    [Pending] public void TapBoxToOpenPanel(DrawnObject item) { }
}
