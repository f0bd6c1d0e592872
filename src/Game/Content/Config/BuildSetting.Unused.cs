namespace Zuvivi.Content;

/// <summary>Settings made with the build. No rule reads them.</summary>
public sealed class BuildSetting
{
    public static BuildSetting Instance => Session.Of<BuildSetting>();

    public bool isDefault { get; set; }

    public void SaveSelf() { }
}
