namespace Zuvivi.Content;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class BuildSetting
{
    public void SaveSelf()
    {
    }
}
