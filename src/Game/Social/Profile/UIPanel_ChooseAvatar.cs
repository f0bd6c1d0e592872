namespace Zuvivi.Social;

/// <summary>The portraits to choose from. Closing it hands the choice to the profile.</summary>
public sealed class UIPanel_ChooseAvatar : FriendDialog
{
    private UIPanel_EditProfile_new? father;
    private string _pictureUrl = "";
    private Dictionary<string, Component_CampProfilePic> urlToPictureDictionary = [];

    [Authored]
    private Grid profileRoot { get; set; } = null!;

    public void InitFromFather(UIPanel_EditProfile_new editProfileNew, string pictureUrl)
    {
        (father, _pictureUrl) = (editProfileNew, pictureUrl);
        urlToPictureDictionary = Component_CampProfilePic.Fill(profileRoot, KitPortrait.Count, pictureUrl, OnProfilePicChanged);
    }

    public void OnProfilePicChanged(string pictureUrl)
    {
        if (pictureUrl != _pictureUrl)
            Component_CampProfilePic.Choose(urlToPictureDictionary, _pictureUrl = pictureUrl);
    }

    public override void ClickCloseBtnEvent() => OnExitClicked();

    [Authored]
    public void OnExitClicked()
    {
        var editor = father.OrNone();
        father = null;
        base.ClickCloseBtnEvent();
        editor?.SetProFilePicUrl(_pictureUrl);
        editor?.OnChooseAvatarReturn(_pictureUrl);
    }
}
