namespace Zuvivi.Stores;

// The game itself doesn't call these.
public sealed partial class MassifAutoChooseManager
{
    /// <summary>Does nothing: the pools are built in.</summary>
    public void GetConfigFromExcel() { }
}
