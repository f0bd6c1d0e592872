/*
 * Queues texts and shows them through the coroutine ShowAll, one every half second. Each text
 * stands still at y -30 on the current label for one step; then the labels swap, and the old one
 * climbs to 30 and fades while the other shows the next text. The queue outlives hiding, and
 * OnEnabled clears both labels and starts again with what is left in it.
 */
using System.Collections;

namespace Zuvivi.Ui;

/// <summary>Short texts that climb and fade one after the other. Two labels take turns.</summary>
public sealed class UI_FlyScoreC : UIBase
{
    private const float StepTime = 0.5f;

    private readonly Queue<string> _msgList = new();
    private int _preMsg = 1;
    /// <summary>
    /// The label for the next text; _preMsg is the one that climbs away. They are 1 and 2 in either
    /// order.
    /// </summary>
    private int _curMsg = 2;
    private bool _isShow;

    [Authored]
    internal Label? label1 { get; set; }

    [Authored]
    internal Label? label2 { get; set; }

    /// <summary>Shows a text when those before it have begun to climb. While it is hidden, texts are dropped.</summary>
    public void PushMessage(string score)
    {
        if (!Object.ActiveInHierarchy)
            return;
        _msgList.Enqueue(score);
        // A running ShowAll finds the new text in the queue by itself; a second one would write to
        // the same labels.
        if (!_isShow)
            StartRoutine(ShowAll());
    }

    public void PopMessage() => _msgList.TryDequeue(out _);

    public void SetLabelText(int index, string msg) => Of(index).SetText(msg);

    public void SetLabelPos(int index, float x, float y, float z) => Of(index).SetLocalPosition(new Vector3(x, y, z));

    public void SetLabelColor(int index, float alpha)
    {
        if (Of(index) is { } label)
            label.Color = Color.White with { A = alpha };
    }

    public void SetLabelPosAnim(int index, float posY, float time)
    {
        if (Of(index) is { } label)
            Tween.MoveTo(label.Object, "FlyScore", true, time, 0, posY);
    }

    public void SetLabelColorAnim(int index, float alpha, float time)
    {
        if (Of(index) is { } label)
            Tweener.Run(
                new TweenPlan
                {
                    Target = label.Object,
                    Name = "FlyScoreFade",
                    Kind = TweenKind.Color,
                    ToColor = Color.White with { A = alpha },
                    Time = time,
                }
            );
    }

    // Hiding it has ended whatever was showing.
    protected override void OnEnabled()
    {
        (_preMsg, _curMsg, _isShow) = (1, 2, false);
        SetLabelColor(1, 0);
        SetLabelColor(2, 0);
        // A text that was cut off by hiding comes first again, as it leaves the queue only after
        // its wait.
        if (_msgList.Count > 0)
            StartRoutine(ShowAll());
    }

    private IEnumerator ShowAll()
    {
        _isShow = true;
        while (_msgList.TryPeek(out string? text))
        {
            // This label's last climb ends just about now: with texts at 0, 0.5 and 1 s, the first
            // climbs from 0.5 to 1 s and the third takes over its label. A leftover tween would
            // overwrite the position and alpha set below.
            Tweener.Stop(Of(_curMsg)?.Object);
            SetLabelText(_curMsg, text);
            SetLabelPos(_curMsg, 0, -30, 0);
            SetLabelColor(_curMsg, 1);
            yield return Wait.Seconds(StepTime);
            (_preMsg, _curMsg) = (_curMsg, _preMsg);
            SetLabelPosAnim(_preMsg, 30, StepTime);
            SetLabelColorAnim(_preMsg, 0, StepTime);
            PopMessage();
        }
        _isShow = false;
    }

    /// <summary>
    /// Null for any index but 1 and 2, so callers must allow for it.
    /// </summary>
    private Label? Of(int index) =>
        (
            index == 1 ? label1
            : index == 2 ? label2
            : null
        ).OrNone();
}
