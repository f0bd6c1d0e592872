namespace Zuvivi.Stores;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class MassifAutoChooseManager
{
    /// <summary>Does nothing: the pools are built in.</summary>
    public void GetConfigFromExcel()
    {
    }
}
