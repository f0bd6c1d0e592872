namespace Zuvivi.Social;

/// <summary>A portrait to choose. Only the game's own portraits are shown; no name is ever fetched as a web address.</summary>
public sealed class Component_CampProfilePic : Component
{
    private const string Fallback = "Profile_picture_9";

    private Action<string>? _onProfilePicClicked;
    private string _pictureUrl = Fallback;

    [Authored]
    private KitPortrait ProfilePicture { get; set; } = null!;

    [Authored]
    private SceneObject Highlight { get; set; } = null!;

    /// <summary>Fills a grid with the first <paramref name="count"/> portraits, reusing the cells it has, and returns them by name.</summary>
    internal static Dictionary<string, Component_CampProfilePic> Fill(Grid grid, int count, string selected, Action<string> onClicked)
    {
        var cells = grid.Object.GetAllBelow<Component_CampProfilePic>(includeInactive: true);
        while (cells.Count < count)
            cells.Add(UIPoolManager.Instance!.Spawn("UI_EditProfile_ProfilePic", grid.Object)!.Get<Component_CampProfilePic>()!);
        var byName = new Dictionary<string, Component_CampProfilePic>();
        foreach (var (index, cell) in cells.Index())
        {
            cell.Object.SetActive(index < count);
            cell.Init(KitPortrait.NameOf(index + 1), onClicked);
            cell.SetIsActive(false);
            if (index < count)
                byName[cell._pictureUrl] = cell;
        }
        byName.GetValueOrDefault(selected, cells[0]).SetIsActive(true);
        grid.Reposition();
        return byName;
    }

    /// <summary>Moves the highlight to a portrait, and previews it in the HUD.</summary>
    internal static void Choose(Dictionary<string, Component_CampProfilePic> cells, string name)
    {
        AudioManager.Play(AudioManager.SFX_Friend_Profile_SelectPortrait);
        foreach (var (own, cell) in cells)
            cell.SetIsActive(own == name);
        CommonUISystem.Instance?.SetProFilePicUrl(name);
    }

    public void Init(string? pictureUrl, Action<string>? onClicked)
    {
        (_pictureUrl, _onProfilePicClicked) = (KitPortrait.IsKnown(pictureUrl) ? pictureUrl! : Fallback, onClicked);
        ProfilePicture.Show(_pictureUrl);
    }

    public void SetIsActive(bool on) => Highlight.SetActive(on);

    [Authored]
    public void OnPictureClicked()
    {
        if (_onProfilePicClicked is null)
            return;
        SetIsActive(true);
        _onProfilePicClicked(_pictureUrl);
    }
}
