namespace Zuvivi.Tutorial;

/// <summary>The kinds of steps, by their names in the lesson data.</summary>
public static class UI_TutorAtomBaseDataManager
{
    private static readonly (string Kind, Func<UI_TutorAtomBaseData> Create)[] kinds =
    [
        ("播放动画", static () => new UI_TutorAnimation()),
        ("相机控制", static () => new UI_TutorCameraControl()),
        ("显示UI遮挡层", static () => new UI_TutorShowUIMask()),
        ("隐藏UI遮挡层", static () => new UI_TutorHideUIMask()),
        ("结束教学", static () => new UI_TutorEnd()),
        ("点击UI控件", static () => new UI_TutorTouchUIObjet()),
        ("延迟", static () => new UI_TutorDelayTime()),
        ("教学纯展示", static () => new UI_TutorShowTips()),
        ("执行事件", static () => new UI_TutorDoAction()),
        ("页面展示教程", static () => new UI_TutorPanelView()),
        ("打开UI窗口", static () => new UI_TutorShowPanel()),
        ("显示场景物体遮挡层", static () => new UI_TutorShowWorldMask()),
        ("隐藏场景物体遮挡层", static () => new UI_TutorHideWorldMask()),
        ("按钮解锁", static () => new UI_TutorBtnUnlock()),
    ];

    public static IEnumerable<string> Kinds => kinds.Select(static entry => entry.Kind);

    /// <summary>A new step with its kind's defaults; null for an unknown kind.</summary>
    public static UI_TutorAtomBaseData? Create(string kind) => Array.Find(kinds, entry => entry.Kind == kind).Create?.Invoke();

    public static string KindOf(UI_TutorAtomBaseData step) => Array.Find(kinds, entry => entry.Create().GetType() == step.GetType()).Kind;
}
