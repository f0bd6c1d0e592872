namespace Zuvivi.Social;

/// <summary>The three genders to choose from. Closing it hands the choice to the profile.</summary>
public sealed class UIPanel_ChooseGender : FriendDialog
{
    private UIPanel_EditProfile_new? father;
    private int temp_sex;

    /// <summary>The selection marks: not told, male, female.</summary>
    [Authored]
    private SceneObject[] genderObjs { get; set; } = [];

    public void InitFromFather(UIPanel_EditProfile_new editProfileNew, int sex)
    {
        father = editProfileNew;
        Choose(sex);
    }

    public override void ClickCloseBtnEvent() => OnExitClicked();

    [Authored]
    public void Event_GenderObjs0Clicked() => Choose(0);

    [Authored]
    public void Event_GenderObjs1Clicked() => Choose(1);

    [Authored]
    public void Event_GenderObjs2Clicked() => Choose(2);

    [Authored]
    public void OnExitClicked()
    {
        var editor = father.OrNone();
        father = null;
        base.ClickCloseBtnEvent();
        editor?.OnChooseGenderReturn(temp_sex);
    }

    private void Choose(int sex)
    {
        temp_sex = sex;
        if (sex is < 0 or > 2)
            Session.Log.Error("The gender state is none.");
        foreach (var (index, mark) in genderObjs.Index())
            mark.SetActive(index == (sex is 1 or 2 ? sex : 0));
    }
}
