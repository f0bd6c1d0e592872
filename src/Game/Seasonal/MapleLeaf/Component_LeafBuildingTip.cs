namespace Zuvivi.Seasonal;

/// <summary>What shows over an unfinished building of a season: a marker, the card that starts it, or its remaining time.</summary>
public sealed class Component_LeafBuildingTip : Component
{
    [Names(ContentKind.Template)]
    public const string ActivateTipPath = "icon_gantanhao";

    public static readonly Vector3 LeafBuildingTipScale = new(0.006f, 0.006f, 1);

    private const float DelayAfterMove = 0.3f;
    private const float DelayWhileSorting = 2;

    private static readonly Vector3 markerOffset = new(0, 0.1f, -0.1f);

    private SceneObject? _activateTipObj;
    private Component_LeafConstructible? leafConstructible;
    private UIPanelLeafBuildSpeedUp? speedUpUI;
    private int lastSeconds = -1;

    [Authored]
    private SceneObject buildConfirmObj { get; set; } = null!;

    [Authored]
    private Label buildingTimeTxt { get; set; } = null!;

    [Authored]
    private SceneObject buildingObj { get; set; } = null!;

    [Authored]
    private SceneObject watchVideoBtn { get; set; } = null!;

    [Authored]
    private SceneObject freeCompleteBtn { get; set; } = null!;

    [Authored]
    private Label buildingProgressTxt { get; set; } = null!;

    /// <summary>The marker of a building that waits for an elf, made on first use.</summary>
    public SceneObject? activateTipObj
    {
        get
        {
            if (Item is not { } item)
                return _activateTipObj.OrNone();
            if (!_activateTipObj.Exists())
                (_activateTipObj = Globals.CreateFromTemplate(ActivateTipPath, item.Root))?.SetActive(false);
            _activateTipObj?.Position = item.Root.Position + markerOffset;
            return _activateTipObj;
        }
    }

    private DrawnObject? Item => leafConstructible.OrNone()?.leafActivityObj.OrNone();

    private bool NeedsActivation => leafConstructible.OrNone() is { needActivate: true };

    public void Init(SceneObject anchor, Component_LeafConstructible construction)
    {
        leafConstructible = construction;
        Object.LocalScale = LeafBuildingTipScale;
        // The item may still be on its way to its cell.
        Object.Position = Item is { } item ? PlaceOf(item) : anchor.Position with { Z = 0 };
    }

    public void UpdateState(LeafBuildState state)
    {
        activateTipObj?.SetActive(state == LeafBuildState.NeedActivate);
        buildingObj.SetActive(state == LeafBuildState.Building);
        if (state == LeafBuildState.NeedActivate)
            OnShowBuildConfirm();
        else
            HideBuildConfirmTip(true);
    }

    public void OnShowBuildConfirm()
    {
        if (leafConstructible.OrNone() is not { needActivate: true } construction)
            return;
        activateTipObj?.SetActive(false);
        buildConfirmObj.SetActive(true);
        // In front of the timers of the buildings around it, which would take its clicks.
        Object.PlaceInParent = Object.Parent!.Children.Count - 1;
        var mover = MasterObjectMover.Instance;
        if (mover.curShowingLeafBuildingTip.OrNone() is { } other && other != this)
            other.HideBuildConfirmTip(true);
        mover.curShowingLeafBuildingTip = this;
        int seconds = construction.BuildSeconds - construction.watchVideoTimes * Component_LeafConstructible.WatchVideoReduceSeconds;
        buildingTimeTxt.Text = UIUtil.GetFormatTime(seconds).SpaceUnits();
        ShowShortcuts(construction, seconds);
    }

    public void HideBuildConfirmTip(bool showActivateTip)
    {
        StopBeingTheShownCard();
        buildConfirmObj.SetActive(false);
        if (!NeedsActivation)
            return;
        watchVideoBtn.SetActive(false);
        freeCompleteBtn.SetActive(false);
        if (showActivateTip)
            activateTipObj?.SetActive(true);
    }

    public void UpdateBuildingProgress(int seconds)
    {
        if (leafConstructible.OrNone() is not { } construction)
        {
            Detach();
            return;
        }
        if (seconds == lastSeconds)
            return;
        lastSeconds = seconds;
        if (seconds > 1)
        {
            buildingProgressTxt.Text = UIUtil.GetFormatTime(seconds).SpaceUnits();
            ShowShortcuts(construction, seconds);
        }
        else
        {
            Object.SetActive(false);
        }
        if (speedUpUI.OrNone() is { isShowUI: true } panel)
            panel.UpdateBuildingTime(construction, seconds, buildingProgressTxt.Text);
    }

    /// <summary>The item was deselected or put down. What showed comes back once the item has arrived.</summary>
    public void UpdatePosition()
    {
        HideBuildConfirmTip(true);
        if (Item is not { } item)
            return;
        if (activateTipObj is { Active: true } marker)
            HideForAWhile(marker, () => NeedsActivation && !buildConfirmObj.Active);
        else if (buildingObj.Active)
            HideForAWhile(buildingObj, () => leafConstructible.OrNone() is { Done: false });
        Object.Position = PlaceOf(item);
    }

    public void ShowForDrag(bool shows)
    {
        Object.SetActive(shows);
        if (_activateTipObj.OrNone()?.GetAllBelow<SpriteRenderer>(includeInactive: true) is [var sprite, ..])
            sprite.Color = sprite.Color.WithAlpha(shows ? 1 : 0);
    }

    public void Detach()
    {
        StopBeingTheShownCard();
        speedUpUI = null;
        _activateTipObj.OrNone()?.Destroy();
        Object.Destroy();
    }

    [Authored]
    public void OnStartBuilding()
    {
        // The marker returns, since no elf may be free.
        HideBuildConfirmTip(true);
        if (NeedsActivation && Item is { } item)
            Monster.TrySendZuviviToInteractWithTarget_FromDoubleTap(item);
    }

    [Authored]
    public void OnFreeBuildCompleted()
    {
        leafConstructible.OrNone()?.BuildingComplete();
        Game.SaveCampData();
    }

    [Authored]
    public void OnWatchVideoReduceTime() => leafConstructible.OrNone()?.WatchVideo(OnShowBuildConfirm);

    [Authored]
    public void OnShowSpeedUpPopup()
    {
        if (leafConstructible.OrNone() is not { } construction)
            return;
        // Left selected, the building would take the next click only to be deselected.
        Item?.Deselect();
        speedUpUI = UIManager.Instance?.OpenUIPanel(UIPanelLeafBuildSpeedUp.Template) as UIPanelLeafBuildSpeedUp;
        speedUpUI?.InitUIState(construction);
    }

    internal static Vector3 PlaceOf(DrawnObject item) => new(item.m_metaCell?.Center ?? item.Position2D, 0);

    private static void HideForAWhile(SceneObject part, Func<bool> isStillWanted)
    {
        part.SetActive(false);
        DelayInvoke.DelayDo(
            () =>
            {
                if (part.Exists() && isStillWanted())
                    part.SetActive(true);
            },
            DrawnObject.autoSorting ? DelayWhileSorting : DelayAfterMove
        );
    }

    private void ShowShortcuts(Component_LeafConstructible construction, int seconds)
    {
        watchVideoBtn.SetActive(construction.OffersVideo(seconds));
        freeCompleteBtn.SetActive(seconds <= Component_LeafConstructible.FreeBuildMaxSeconds);
    }

    private void StopBeingTheShownCard()
    {
        if (MasterObjectMover.Instance.curShowingLeafBuildingTip == this)
            MasterObjectMover.Instance.curShowingLeafBuildingTip = null;
    }
}
