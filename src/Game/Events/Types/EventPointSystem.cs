namespace Zuvivi.Events;

/// <summary>The points widget at the top right, which counts up to the points of the ship, Halloween or corn event that bound it last.</summary>
public sealed class EventPointSystem : SingletonClass<EventPointSystem>
{
    private readonly Timer updateLabelTimer = new(0.1f);
    private Counter? counter;
    private SceneObject? sceneObject;
    private KitBar progressBar = null!;
    private Component_DrawnObjectIcon drawnObjectIcon = null!;
    private int lastTotalPoints = -1;
    private int deltaPoint = 1;
    private float showRate = 1;

    /// <summary>What event points fly to; none while the widget is hidden.</summary>
    public static SceneObject? Container => Instance.sceneObject.OrNone() is { Active: true } ? Instance.drawnObjectIcon.Object : null;

    /// <param name="IsFinished">All point levels are done at these points.</param>
    /// <param name="GetLevelNum">The points gathered within the point level that these points are in.</param>
    /// <param name="GetLevelPoint_BySumPoint">The points that this level needs.</param>
    public void Set(
        Func<int, bool> IsFinished,
        Func<int> GetTotalPoint,
        Func<int, int> GetLevelNum,
        Func<int, int> GetLevelPoint_BySumPoint
    ) => counter = new(IsFinished, GetTotalPoint, GetLevelNum, GetLevelPoint_BySumPoint);

    /// <summary>Shows the widget with the present total.</summary>
    public void RefreshUI(string iconName, string tipTitle, string tipContent)
    {
        if (counter is null || !FindWidget())
            return;
        sceneObject!.SetActive(true);
        SetProgressLabel(counter, isReset: true);
        if (iconName.Length > 0 && iconName != drawnObjectIcon.TemplateNameOfDrawnObject)
            DrawnObject.CreateIcon_ForUI(iconName, drawnObjectIcon, false);
        if (tipContent.Length > 0)
        {
            drawnObjectIcon.OnClick(() =>
                UIManager.Show(
                    new UIPanelData_CommonPopupSmall(
                        LocalizedText.Get(tipTitle),
                        LocalizedText.Get(tipContent),
                        UIBtnType.Green,
                        LocalizedText.Button_Okay
                    ),
                    UILayer.PopupFront
                )
            );
        }
    }

    public void UpdateState()
    {
        if (sceneObject.OrNone() is not { Active: true } widget)
            return;
        if (counter is null || !HasPoints(KXEventManager.GetEventType(KXEventManager.GetCurrentEventNameInLevel())))
        {
            widget.SetActive(false);
        }
        else if (updateLabelTimer.IsUpdateDone(Session.Clock.FrameTime * showRate))
        {
            updateLabelTimer.Reset();
            SetProgressLabel(counter, isReset: false);
        }
    }

    private static bool HasPoints(KXEventType type) => type is KXEventType.ship or KXEventType.halloween or KXEventType.corn;

    private bool FindWidget()
    {
        if (sceneObject.Exists())
            return true;
        if (CommonUISystem.Instance?.mainPanel.OrNone() is not { } hud)
            return false;
        sceneObject = hud.Object.Find("TopRight/UI_EventPoint")!;
        progressBar = sceneObject.Find("Container")!.Get<KitBar>()!;
        drawnObjectIcon = sceneObject.Find("Container/Slider/DrawnObjectIcon")!.Get<Component_DrawnObjectIcon>()!;
        return true;
    }

    // Large gaps are closed in large steps, the last points one by one.
    private void SetProgressLabel(Counter points, bool isReset)
    {
        int total = points.Total();
        if (isReset)
            lastTotalPoints = total;
        else if (lastTotalPoints < total)
            lastTotalPoints += lastTotalPoints + deltaPoint > total ? 1 : deltaPoint;
        else
            return;
        if (points.IsFinished(lastTotalPoints))
        {
            progressBar.Show(
                1f,
                LocalizedText.Get("Script/Competition_Dec_2017_End_Event_Title").Replace("{0}", "", StringComparison.Ordinal)
            );
        }
        else
        {
            int have = points.InLevel(lastTotalPoints);
            int need = points.OfLevel(lastTotalPoints);
            progressBar.Show((float)have / Math.Max(need, 1), FormattableString.Invariant($"{have} / {need}"));
        }
        int gap = total - lastTotalPoints;
        (showRate, deltaPoint) = (Math.Max(1, gap / 3f), Math.Max(1, gap / 20));
    }

    private sealed record Counter(Func<int, bool> IsFinished, Func<int> Total, Func<int, int> InLevel, Func<int, int> OfLevel);
}
