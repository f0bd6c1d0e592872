namespace Zuvivi.Content;

// The game itself doesn't call these.
public sealed partial class BuildSetting
{
    public void SaveSelf() { }
}
