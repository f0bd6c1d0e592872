using System.Collections;

namespace Zuvivi.Tutorial;

/// <summary>Shows a new HUD button on rays, then closes by itself while the button flies to its place.</summary>
public sealed class UIPanel_BtnUnlock : PopupUIBase
{
    private const float ShowSeconds = 1.2f;
    private const float FadeSeconds = 0.2f;
    private const float FlightSeconds = 1.5f;
    private const float Enlarged = 1.7f;

    private SceneObject? clonedItem;
    private bool givesWay;

    [Authored]
    private Label TitleLabel { get; set; } = null!;

    [Authored]
    private Label BtnLabel { get; set; } = null!;

    [Authored]
    private SceneObject BtnPos { get; set; } = null!;

    /// <summary>Done when the real button shows.</summary>
    public Routine? Reveal { get; private set; }

    private bool IsOpen => this.Exists() && UIManager.ContainesUI(_templateName);

    /// <param name="btnName">The term of the button's name.</param>
    /// <param name="clicked">The player has clicked the sign.</param>
    public static UIPanel_BtnUnlock Open(SceneObject btn, string btnName, Action clicked)
    {
        var panel = (UIPanel_BtnUnlock)UIManager.Instance!.OpenUIPanel("UIPanel_BtnUnlock")!;
        panel.TitleLabel.Text = LocalizedText.Join(LocalizedText.Get(btnName), LocalizedText.Get("ScreenUI/ChestRoot/Unlocked"));
        panel.BtnLabel.Text = LocalizedText.Get(btnName);
        panel.Reveal?.Stop();
        panel.clonedItem.OrNone()?.Destroy();
        panel.givesWay = false;
        // The routine outlives the panel, and the scene too.
        panel.Reveal = UI_TutorManager.Instance.UI_TutorLayer_.StartRoutine(panel.ShowAnim(btn, clicked));
        return panel;
    }

    /// <summary>Closes it early.</summary>
    public void GiveWay()
    {
        if (!IsOpen)
            return;
        givesWay = true;
        UIManager.Instance?.CloseAllUI(progressCB: false, isUseTween: false);
    }

    public override void InitPanel()
    {
        base.InitPanel();
        SetTweenTime(UITweenSpeed.Slow);
        // While a panel fades, the board takes nothing.
        HideTweenTime = FadeSeconds;
    }

    /// <summary>The button is in its place at once.</summary>
    public void Land(SceneObject btn)
    {
        Reveal?.Stop();
        clonedItem.OrNone()?.Destroy();
        btn.SetActive(true);
        GiveWay();
    }

    public override void BackPressed() { }

    private IEnumerator ShowAnim(SceneObject btn, Action clicked)
    {
        // Grids and anchors place the button only while it is active.
        btn.SetActive(true);
        HudNews.Note(HudButtons.Find(btn.Name), isPresented: true);
        btn.Parent?.Get<Grid>()?.Reposition();
        var sign = new ControlCopy(btn, UI_TutorManager.Instance.tutorUIPanel);
        var holder = clonedItem = sign.Holder;
        var (scale, from) = (holder.WorldScale, BtnPos.Position with { X = 0, Y = 0 });
        btn.SetActive(false);
        holder.Position = from;
        bool isArmed = false;
        for (float time = 0; time < ShowSeconds && IsOpen; time += Session.Clock.FrameTime)
        {
            if (time >= Press.SecondsToNotice && !isArmed)
            {
                sign.SetClick(clicked, anywhere: false);
                isArmed = true;
            }
            holder.WorldScale = scale * Enlarged * Smooth(0.01f + time * 2.5f);
            yield return null;
        }
        // Closed from outside, it shows the button at once.
        bool flies = IsOpen || givesWay;
        if (InputManager.MainActionDown)
            GiveWay();
        else if (IsOpen)
            UIManager.Instance?.CloseUIPanel(this);
        for (float time = 0; flies && time < FlightSeconds && btn.Exists(); time += Session.Clock.FrameTime)
        {
            float part = Smooth(time / FlightSeconds);
            (holder.Position, holder.WorldScale) = (Vector3.Lerp(from, btn.Position, part), scale * float.Lerp(Enlarged, 1, part));
            yield return null;
        }
        holder.Destroy();
        btn.OrNone()?.SetActive(true);

        static float Smooth(float part) => part >= 1 ? 1 : part * part * (3 - 2 * part);
    }
}
