namespace Zuvivi.Content;

/// <summary>Finds the text files of the content: a bundle's copy first, then the one built into the game.</summary>
internal static class ContentFiles
{
    /// <param name="path">A name, or a path whose folders are left out: names form one flat space.</param>
    public static TextFile? Find(string path)
    {
        string name = path[(path.LastIndexOf('/') + 1)..];
        return (AssetMap.IsLegalAsset(name) ? AssetBundleService.Instance.GetAsset<TextFile>(name) : null)
            ?? Resources.Load<TextFile>(name);
    }
}
