namespace Zuvivi.Hud;

// A column of buttons at the right that the player folds away.
public sealed partial class UIPanel_MainPanel
{
    private const float FoldSeconds = 0.5f;
    private const float BesideColumn = 15;
    private const float ButtonWidth = 100;

    [SharesLife]
    private SceneObject? foldBtnsContainer;

    [SharesLife]
    private Grid? foldBtnsContainerGrid;

    [SharesLife]
    private SceneObject? btn_fold;

    [SharesLife]
    private SceneObject? btn_email;

    [SharesLife]
    private SceneObject? pip_mail;
    private SceneObject? pip_fold;

    /// <summary>The player has opened the column.</summary>
    public bool btnFoldState { get; private set; }

    public bool IsEmailBtnShown => btn_email is { Active: true };

    private SceneObject? FoldIcon => btn_fold?.Find("Icon");

    private int ShownInColumn => foldBtnsContainerGrid?.Items.Count ?? 0;

    private float FoldedX => (foldBtnsContainerGrid?.CellWidth ?? 0) * ShownInColumn + BesideColumn;

    /// <summary>True when it is folded.</summary>
    public bool GetFoldBtnsState() => FoldIcon is { LocalScale.X: < 0 };

    public void ForceSetFoldBtns(bool toFold)
    {
        if (ShownInColumn == 0 || foldBtnsContainer is null)
            return;
        foldBtnsContainer.LocalPosition = new Vector3(toFold ? FoldedX : 0, foldBtnsContainer.LocalPosition.Y, 0);
        TurnIcon(toFold);
    }

    public void ClickFoldBtn()
    {
        if (ShownInColumn == 0 || foldBtnsContainer is null)
            return;
        bool toFold = !GetFoldBtnsState();
        btnFoldState = !toFold;
        if (!toFold)
            RefreshFoldBtnArea();
        var slide = Motion.LocalMoveX(foldBtnsContainer, toFold ? FoldedX : 0, FoldSeconds);
        if (toFold)
            slide.OnComplete(RefreshFoldBtnArea);
        TurnIcon(toFold);
    }

    public void RefreshFoldBtn()
    {
        var first = foldBtnsContainerGrid?.Items.FirstOrDefault();
        btn_fold.TrySetActive(first is not null);
        if (first is not null && btn_fold is not null)
            btn_fold.LocalPosition = new Vector3(first.LocalPosition.X - ButtonWidth, btn_fold.LocalPosition.Y, 0);
    }

    public void RefreshFoldBtnArea()
    {
        if (UI_TutorManager.Instance.IsTutoring())
            return;
        RefreshEmailBtn();
        foldBtnsContainerGrid?.Reposition();
        RefreshFoldBtn();
        ForceSetFoldBtns(GetFoldBtnsState());
        pip_fold.TrySetActive((btn_email is { Active: true } && pip_mail is { Active: true } || friendIsShowRedPoint()) && !btnFoldState);
    }

    public void RefreshEmailBtn()
    {
        HudButtons.Find("Btn_EMail").Refresh();
        pip_mail.TrySetActive(MailUtil.HasUnReadMail());
    }

    private void FindFoldColumn()
    {
        foldBtnsContainer = Object.Find(Fold);
        foldBtnsContainerGrid = foldBtnsContainer?.Find("BtnsContainerGrid")?.Get<Grid>();
        btn_fold = foldBtnsContainer?.Find("Btn_Fold");
        pip_fold = btn_fold?.Find("PIP");
        btn_email = foldBtnsContainerGrid?.Object.Find("Btn_EMail");
        pip_mail = btn_email?.Find("PIP");
    }

    private void TurnIcon(bool isFolded)
    {
        if (FoldIcon is { } icon)
            icon.LocalScale = new Vector3(isFolded ? -1 : 1, 1, 1);
    }
}
