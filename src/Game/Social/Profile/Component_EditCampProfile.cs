using System.Globalization;

namespace Zuvivi.Social;

/// <summary>The small profile editor, with the camp's name and a portrait; and the camp's score.</summary>
public sealed class Component_EditCampProfile : PopupUIBase, IModalDialog
{
    private Dictionary<string, Component_CampProfilePic> urlToPictureDictionary = [];
    private string _originalPictureUrl = "";
    private string _pictureUrl = "";
    private QVUserModel.Player? user;
    private bool isFilled;

    [Authored]
    private InputField CampNameInput { get; set; } = null!;

    [Authored]
    private SceneObject Btn_UploadPhoto { get; set; } = null!;

    [Authored]
    private Grid profileRoot { get; set; } = null!;

    [Authored]
    private SceneObject ChangeLaterReminder { get; set; } = null!;

    [Authored]
    private SceneObject CloseButton { get; set; } = null!;

    private static SaveData_HomeStats? SavedStats => LevelDataManager.LevelData[Level.LevelHomeID]?.HomeStats;

    public static long GetCampScore() => GetCampOnlyScore() + (long)GetCampScoreGeneration() * Level.GenerationScores;

    public static int GetCampOnlyScore() => Game.InAHomeArea ? Game.CurrentLevel!.Points : SavedStats?.m_runningScore ?? 0;

    public static int GetCampScoreGeneration() =>
        Game.InAHomeArea ? Game.CurrentLevel!.Points_Generation : SavedStats?.m_runningScore_Generation ?? 0;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(OnExitClicked);
        CampNameInput.Changed += _ => OnCampNameInputChange();
        // A desktop has neither album nor camera.
        Btn_UploadPhoto.SetActive(false);
    }

    public void InitFromDefinition(ModalDialogDefinition definition) => isFilled = false;

    public override void OnRefresh()
    {
        var service = QVNakamaFriendService.Instance;
        // Coming back from the rejection of a name keeps what the player has entered.
        if ((user = service.GetMyUserModel()) is null || isFilled)
            return;
        isFilled = true;
        CampNames.Show(CampNameInput, user.CampName);
        urlToPictureDictionary = Component_CampProfilePic.Fill(
            profileRoot,
            Consts.ProfilePictures,
            user.ProfilePicUrl,
            OnProfilePicChanged
        );
        _originalPictureUrl = user.ProfilePicUrl;
        _pictureUrl = urlToPictureDictionary.ContainsKey(user.ProfilePicUrl) ? user.ProfilePicUrl : KitPortrait.NameOf(1);
        ChangeLaterReminder.SetActive(!service.HasCampProfileBeenSet());
        CloseButton.SetActive(service.HasCampProfileBeenSet());
    }

    public override void ClickCloseBtnEvent() => OnExitClicked();

    [Authored]
    public void OnBtnUploadPhotoClicked() => UIManager.Instance!.OpenUIPanel("UIPanel_UploadPhoto", UILayer.Popup);

    public void OnCampNameInputChange()
    {
        if (CampNameInput.HasFocus)
            AudioManager.Play(AudioManager.SFX_Friend_TextEntryCharacter);
    }

    public void OnProfilePicChanged(string name)
    {
        if (name != _pictureUrl)
            Component_CampProfilePic.Choose(urlToPictureDictionary, _pictureUrl = name);
    }

    [Authored]
    public void OnCampProfileSaveClicked()
    {
        string name = CampNames.TypedIn(CampNameInput);
        if (CampNames.CanSave(name))
            QVNakamaFriendService.Instance.SetProfileInfo(
                name,
                _pictureUrl,
                user?.Sex ?? 0,
                _setProfileInfoSuccessHandler,
                CampNames.ShowSaveError
            );
        else
            CampNames.ShowRejection();
    }

    /// <summary>Closes without saving, and undoes the HUD's preview.</summary>
    public void OnExitClicked()
    {
        base.ClickCloseBtnEvent();
        CommonUISystem.Instance?.SetProFilePicUrl(_originalPictureUrl);
    }

    private void _setProfileInfoSuccessHandler()
    {
        string body = string.Format(CultureInfo.CurrentCulture, LocalizedText.Settings_Change_Confirmation, user?.CampName);
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(LocalizedText.Setting_Edit_Profile_Title, body),
            ShowUIType.ReplaceFirst
        );
        QVAnalyticsHelper.SendProfileEvent(CampNameInput.Value);
        AudioManager.Play(AudioManager.SFX_Friend_Profile_Save);
        Player_BaseInfo.Instance.SendCampNameAndProfile();
    }
}
