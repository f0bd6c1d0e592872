namespace Zuvivi.Tutorial;

/// <summary>
/// Shows a tip page by page; a click anywhere turns the page. The HUD has one for the tips that the game raises, which the
/// static members mean, and the tutorial layer has its own.
/// </summary>
public sealed class UIPanel_TomeTipDialog : Component, IPressCover
{
    private const double SecondsToRead = 2.5;
    private const double SecondsToMakeRoom = 1;
    private const float FootY = -376;
    private const float FootYAboveHud = -236;
    private const float FootYAtTop = 262;

    // The bubble and the speaker, from the foot's place.
    private static readonly Rect bubbleRoom = new(-420, -140, 1100, 280);
    private static readonly Rect speakerRoom = new(-695, -159, 310, 390);

    // Between the bars at the top and the window's lower edge.
    private static readonly Rect sight = new(-900, -520, 1800, 940);

    // In a narrower window the bubble reaches the corner buttons.
    private const float NarrowAspect = 1.6f;

    private TomeTip? m_currentTomeTip;
    private float goNextTutorDelay = -1;
    private MatchObjectDefinition? openedFor;
    private float usualY;
    private double turnedAt;
    private bool isPlaced;
    private bool hasMadeRoom;
    private string focalItem = "";

    [Authored]
    private KitIcon m_drawnSpeaker { get; set; } = null!;

    [Authored]
    private KitIcon m_drawnFocalObject { get; set; } = null!;

    [Authored]
    private SceneObject focalGroup { get; set; } = null!;

    [Authored]
    private SceneObject foot { get; set; } = null!;

    [Authored]
    private SceneObject bubble { get; set; } = null!;

    [Authored]
    private Label m_label_focusObject { get; set; } = null!;

    [Authored]
    private Label m_label_textWide { get; set; } = null!;

    [Authored]
    private Label m_label_textNarrow { get; set; } = null!;

    [Authored]
    private Label m_label_header { get; set; } = null!;

    [Authored]
    private Label m_label_pageCount { get; set; } = null!;

    [Authored]
    private SceneObject m_obj_prevArrow { get; set; } = null!;

    [Authored]
    private Component_UITransition m_transitioner { get; set; } = null!;

    [Authored]
    private KitButton m_obj_Btn { get; set; } = null!;

    public static bool IsShowing => Shown is not null;

    /// <summary>The text that the game has raised. A lesson's own belongs to the lesson.</summary>
    internal static UIPanel_TomeTipDialog? Shown => Shared is { IsOpen: true } text ? text : null;

    public bool IsOpen => m_transitioner.IsShowing;

    /// <summary>In unscaled time.</summary>
    public double OpenedAt { get; private set; }

    /// <summary>When the page that it shows came, in unscaled time.</summary>
    internal double PageSince => Math.Max(OpenedAt, turnedAt);

    /// <summary>Nobody can have noticed that page yet.</summary>
    internal bool IsUnnoticed => Session.Clock.UnscaledTime - PageSince < Press.SecondsToNotice;

    /// <summary>The tip that it shows or showed last.</summary>
    public TomeTip? Tip => m_currentTomeTip;

    /// <summary>The text gives way to something else. What was there long enough to be read doesn't come again.</summary>
    /// <returns>Whether nothing is left of it.</returns>
    internal bool LeavePage()
    {
        bool isRead = Session.Clock.UnscaledTime - PageSince > SecondsToRead;
        m_currentTomeTip?.Leave(isRead);
        return isRead && m_currentTomeTip is { OnLastPage: true };
    }

    private static UIPanel_TomeTipDialog? Shared => CommonUISystem.Instance?.TomeTipWindowComponent.OrNone();
    private static UI_TutorManager Lessons => UI_TutorManager.Instance;

    public static void Tapped() => Shared?.TurnPage();

    bool IPressCover.IsPartOfCover(SceneObject hit) => hit == Object;

    /// <summary>
    /// A button beside the bubble takes its click. A drag, what the page asks to click, and a press that nobody can have meant for the
    /// text are for the board.
    /// </summary>
    public PressAnswer Answer(Press press)
    {
        bool isBlind = press.IsBlindTo(OpenedAt);
        bool wasUnderWay = press.WasUnderWayAt(OpenedAt);
        // The first half of a double click has opened it.
        bool isOfClick = press is { IsDrag: false, FirstClick: { } first } && first.At < OpenedAt;
        if (
            m_currentTomeTip is not { LockInput: false } tip
            || isOfClick
            || !(wasUnderWay && press.Control is null) && IsCovered(press.From)
        )
            return PressAnswer.Stays;
        // A page that is left comes again when the window has closed: too late for one about the window.
        if (press.Window.Exists() && press.Control?.Get<Button>() is not null)
            return tip.OnLastPage && !isBlind && !press.IsDrag ? PressAnswer.IsDone : PressAnswer.Stays;
        if (IsButton(press.Control))
            return tip.OnLastPage && !isBlind ? PressAnswer.IsDone : PressAnswer.Waits;
        if (!isBlind && !press.IsDrag && (press.Control is not null || !AsksToClick(press.Item)))
            return PressAnswer.Stays;
        return tip.OnLastPage && !press.WasUnderWayAt(press.IsDrag ? PageSince : OpenedAt) ? PressAnswer.IsDone : PressAnswer.Waits;
    }

    void IPressCover.GiveWay(Press press, bool isDone)
    {
        if (isDone)
        {
            TurnPage();
            return;
        }
        PutOff();
    }

    /// <summary>It closes, and what isn't read yet comes when nothing else is going on.</summary>
    internal void PutOff()
    {
        if (!IsOpen)
            return;
        bool isRead = LeavePage();
        var (tip, definition) = (m_currentTomeTip, openedFor);
        Close();
        if (!isRead)
            UIManager.ShowWhenHandIsFree(canChangeScene: true, () => tip?.Show(definition), Waiting.Text);
    }

    /// <summary>A click on the text turns the page, a double click only once.</summary>
    [Authored]
    public void Clicked()
    {
        if (PressRouter.Instance.Press is not { } press || press.FirstClick is null && !press.IsBlindTo(OpenedAt))
            TurnPage();
    }

    public static void Hide() => Shared?.Close();

    public void Open(TomeTip tip, MatchObjectDefinition? definition)
    {
        m_transitioner.Show();
        Get<HitArea>()!.Enabled = true;
        KeepClearOfHud(speaksOfInfoBar: tip.ID == nameof(GameTipTypeID.Tip_InfoBar));
        (OpenedAt, openedFor) = (Session.Clock.UnscaledTime, definition);
        SetData(tip, definition);
    }

    public void Close()
    {
        if (!IsOpen)
            return;
        m_transitioner.Hide();
        // While it fades, it would take the next press.
        Get<HitArea>()!.Enabled = false;
    }

    public void SetGoNextTutorDelayTime(float delay) => goNextTutorDelay = delay;

    /// <param name="definition">The item to show in place of the page's own.</param>
    public void SetData(TomeTip tip, MatchObjectDefinition? definition)
    {
        m_currentTomeTip = tip;
        isPlaced = hasMadeRoom = false;
        var page = tip.CurrentStep;
        m_drawnSpeaker.SetActive(page.HasSpeaker);
        if (page.HasSpeaker)
            ShowIcon(m_drawnSpeaker, page.SpeakerTemplate, PortraitOf(page.SpeakerTemplate), page);
        focalGroup.SetActive(page.HasFocalObject);
        if (page.HasFocalObject)
        {
            focalItem = definition?.TemplateName ?? page.FocalObjectTemplate;
            ShowIcon(m_drawnFocalObject, focalItem, null, page);
            m_label_focusObject.Text = MatchObjectDefinition.GetDefinition(focalItem)?.Name ?? "";
        }
        else
        {
            focalItem = "";
        }
        m_label_header.Text = tip.m_locKey_header.Length > 0 ? LocalizedText.Get(tip.m_locKey_header) : "";
        m_label_pageCount.SetActive(tip.HasMultiplePages);
        m_label_pageCount.Text = NumberText.Of($"{page.PageNumber}/{tip.NumPages}");
        m_obj_prevArrow.SetActive(page.PageNumber > 1);
        m_label_textWide.SetActive(!page.HasFocalObject);
        m_label_textNarrow.SetActive(page.HasFocalObject);
        (page.HasFocalObject ? m_label_textNarrow : m_label_textWide).Text = page.Text;
        m_obj_Btn.SetActive(tip.OffersBuildShop);
        if (tip.OffersBuildShop)
        {
            m_obj_Btn.SetText(LocalizedText.Get("Script/Sleeping_Time_CTA2"));
            m_obj_Btn.SetClick(tip.JumpToShop_Build);
        }
        bubble.LocalScale = Vector3.One;
        Tween.PunchScale(bubble, "Punch TomeTip", 1, 0.025f);
        BouncingArrow.Enable(page.ArrowID);
    }

    public void TurnPage()
    {
        if (!IsOpen || m_currentTomeTip is not { } tip)
            return;
        tip.Advance();
        bool isLessons = this != Shared && Lessons.IsTutoring();
        turnedAt = Session.Clock.UnscaledTime;
        if (!tip.DialogComplete)
        {
            SetData(tip, null);
            if (isLessons)
                Lessons.CheckIfNeedHighLight();
            return;
        }
        Close();
        tip.TomeTipFinishedShowing();
        float delay = goNextTutorDelay;
        goNextTutorDelay = -1;
        if (isLessons)
            Lessons.GoNextAfter(delay);
    }

    [Authored]
    public void PreviousTapped()
    {
        if (!IsOpen || m_currentTomeTip is not { } tip)
            return;
        tip.GoBackOnePage();
        SetData(tip, null);
    }

    // A lesson lights its controls only after it has opened the tip.
    protected override void OnLateFrame()
    {
        // The view mustn't move under a hand that is on its way to an item.
        bool mayMoveView = PressRouter.Instance.Press is null && Session.Clock.UnscaledTime - OpenedAt > SecondsToMakeRoom;
        if (!IsOpen || hasMadeRoom || isPlaced && !mayMoveView)
            return;
        var things = new SpokenOf(foot.Parent!);
        foreach (string kind in (ReadOnlySpan<string>)[focalItem, m_currentTomeTip?.CurrentStep.OtherObjectTemplate ?? ""])
        foreach (var item in DrawnObject.GetDefObject(kind) ?? [])
            things.Add(item);
        if (m_currentTomeTip?.Place is { } place)
            things.Add(place);
        LessonStage.Instance.TellPlaces(things);
        if (!isPlaced)
            TakePlace(things);
        if (mayMoveView)
            MakeRoom(things);
    }

    private static Rect At(Rect room, float y) => room with { Y = room.Y + y };

    private void TakePlace(SpokenOf things)
    {
        isPlaced = true;
        var (others, signs) = (new SpokenOf(foot.Parent!), new SpokenOf(foot.Parent!));
        signs.AddGreenSigns();
        // A page that follows stays where the last one was, unless it would cover more of what it speaks of.
        if (turnedAt < OpenedAt)
            others.AddLandInSight();
        float here = foot.LocalPosition.Y;
        float there = here == usualY ? FootYAtTop : usualY;
        if (Covered(there).CompareTo(Covered(here)) < 0)
            foot.LocalPosition = new Vector3(0, there, 0);

        (float Spoken, int Others) Covered(float y) =>
            (ShareUnder(things, y) + ShareUnder(signs, y), others.CountUnder(At(bubbleRoom, y), At(speakerRoom, y)));
        float ShareUnder(SpokenOf some, float y) => some.ShareUnder(At(bubbleRoom, y), At(speakerRoom, y));
    }

    // The view moves only for what a lesson speaks of: else it would slip away under the player's next move.
    private void MakeRoom(SpokenOf things)
    {
        hasMadeRoom = true;
        if (this == Shared || CameraManager.Instance is not { State: CameraStateID.Idle } view)
            return;
        float y = foot.LocalPosition.Y;
        float way = things.WayOutOf(isAbove: y < 0, sight, At(bubbleRoom, y), At(speakerRoom, y));
        if (way != 0)
            view.SwoopTo(view.X, view.Y - things.ToWorld(way));
    }

    // Signs in the garden don't count: there a click is meant for the text.
    private static bool IsButton(SceneObject? control) =>
        control?.Get<Button>() is not null
        && (
            control.GetAbove<UIPanel_MainPanel>() is not null
            || control == (Lessons.GetCureentRunningIndexData() as UI_TutorShowTips)?.SpokenOf
        );

    /// <summary>The page speaks of this item and asks for a click on it, or it is a fog sign that can be opened.</summary>
    private bool AsksToClick(DrawnObject? item) =>
        item?.Get<Component_FogArea>() is { } sign
            && (sign.m_fogGoal is { isFull: true } || item.GetTemplateName == m_currentTomeTip?.CurrentStep.OtherObjectTemplate)
        || item is { Dead: false, InFog: false, Definition: { TapBehavior: not null } kind }
            && MatchObjectDefinition.GetDefinition(focalItem) is { } focal
            && (kind == focal || kind.HasCategory(CategoryID.LootOrbs) && focal.HasCategory(CategoryID.LootOrbs));

    /// <summary>The bubble lies over this pixel.</summary>
    internal bool IsCovered(Vector2 pixel)
    {
        var things = new SpokenOf(foot.Parent!);
        things.Add(new Bounds(InputManager.WorldAt(pixel), Vector3.Zero));
        return things.CountUnder(bubbleRoom with { Y = bubbleRoom.Y + foot.LocalPosition.Y }) > 0;
    }

    /// <summary>The bubble stands above the HUD's bottom row once it would cover a button there, and takes the info bar's place before.</summary>
    private void KeepClearOfHud(bool speaksOfInfoBar)
    {
        var hud = UIManager.HasUIInStack ? null : CommonUISystem.Instance?.mainPanel.OrNone();
        bool isRaised =
            speaksOfInfoBar
            || hud?.Obj_ZuviviBookButton is { ActiveInHierarchy: true }
            || Screen.Width < Screen.Height * NarrowAspect && hud?.UberShopButton?.Object is { ActiveInHierarchy: true };
        usualY = isRaised ? FootYAboveHud : FootY;
        foot.LocalPosition = new Vector3(0, usualY, 0);
        if (!isRaised)
            hud?.ObjectInfoBar.TrySetActive(false);
    }

    // The board's elves are too small to be shown this large.
    private static string? PortraitOf(string speaker) =>
        speaker switch
        {
            "Zuvivi_Crimson_1_Root" => "host_emberling",
            "Zuvivi_Grass_1_Root" => "host_tuftling",
            "Zuvivi_Toadstool_1_Root" => "host_capling",
            _ => null,
        };

    private static void ShowIcon(KitIcon icon, string item, string? portrait, TomeTipStep page)
    {
        if (portrait is null)
            icon.ShowReward(item);
        else
            icon.ShowPicture(portrait);
        (icon.LocalPosition, icon.Object.LocalScale) = (new Vector3(page.GetPos, 0), new Vector3(page.GetSize, 1));
    }
}
