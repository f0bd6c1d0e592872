/*
 * Supplies UI tests with a panel that logs its lifecycle calls and can be told to fail or close
 * itself. Make builds a template with a container and a background mask, lets the caller adjust
 * the panel, then registers the template in Resources under the given name. The overridden hooks
 * pass their names to Note, which appends them to one list per session, shared by the panels in
 * it. TakeCalls reads and empties that list.
 */
namespace Zuvivi.Tests.Ui;

/// <summary>A panel that writes down what the stack does to it.</summary>
internal sealed class TestPanel : PopupUIBase, IModalDialog
{
    private static List<string> Calls => Session.Of<List<string>>();

    [Authored]
    public UITweenSpeed Speed { get; set; } = UITweenSpeed.Normal;

    [Authored]
    public UIPriority Priority { get; set; } = UIPriority.Coexist;

    [Authored]
    public UIMultiOpenType MultiOpen { get; set; } = UIMultiOpenType.OnlyOne;

    [Authored]
    public UICycleType Cycle { get; set; } = UICycleType.Cycle;

    /// <summary>A hook that fails.</summary>
    [Authored]
    public string Fails { get; set; } = "";

    /// <summary>It closes itself instead of showing.</summary>
    public bool IsEmpty { get; set; }

    public static string[] TakeCalls()
    {
        // Copied before clearing, because Calls is the shared list itself and Clear would empty
        // the result too.
        var calls = Calls.ToArray();
        Calls.Clear();
        return calls;
    }

    public static void Make(string name, Action<TestPanel>? setUp = null)
    {
        var template = SceneObject.NewTemplate(name);
        var container = SceneObject.NewTemplate("Container", template);
        container.Add<Widget>().Size = new Vector2(600, 400);
        container.Add<HitArea>();
        var mask = SceneObject.NewTemplate("BgMaskContainer", template);
        mask.Add<Widget>();
        SceneObject.NewTemplate("BgMask", mask).Add<Widget>();
        var panel = template.Add<TestPanel>();
        setUp?.Invoke(panel);
        Resources.Put(name, template);
    }

    public override void SetUIInfo(string name)
    {
        base.SetUIInfo(name);
        Note("SetUIInfo");
    }

    public override void InitPanel()
    {
        base.InitPanel();
        // This four-argument overload isn't the override above, so the call itself notes no
        // "SetUIInfo".
        SetUIInfo(Priority, Speed, MultiOpen, Cycle);
        Note("InitPanel");
    }

    public void InitFromDefinition(ModalDialogDefinition definition) => Note("InitFromDefinition");

    public override void OnRefresh() => Note("OnRefresh");

    public override void OnShowBeginBeforeActive() => Note("OnShowBeginBeforeActive");

    public override void OnShowBegin()
    {
        // Noted before closing, so "OnShowBegin" precedes whatever closing logs; if this hook is
        // the failing one, the close is skipped.
        Note("OnShowBegin");
        if (IsEmpty)
            ClickCloseBtnEvent();
    }

    public override void OnShowEnd() => Note("OnShowEnd");

    public override void OnHideBegin() => Note("OnHideBegin");

    public override void HidePopupTweenEnd() => Note("HidePopupTweenEnd");

    public override void OnHideEnd() => Note("OnHideEnd");

    public override void OnRemove() => Note("OnRemove");

    private void Note(string call)
    {
        // Added before the throw, so a failing call still appears in the list.
        Calls.Add(call);
        if (call == Fails)
            throw new InvalidOperationException("This panel fails.");
    }
}
