namespace Zuvivi.Worlds;

/// <summary>The one floating tip over the user interface. A new tip takes the place of the one that still shows.</summary>
public static class Toast
{
    private const string Template = "FloatingTextPro_InfoNormal_Tip";

    // It is a whole sentence, and nobody waits for it.
    private const float Seconds = 3;

    private static State My => Session.Of<State>();

    /// <summary>When the last tip came, in unscaled time.</summary>
    public static double ShownAt => My.ShownAt;

    /// <summary>Makes the tip's object, if there is none yet.</summary>
    public static void InitialTipSceneObject()
    {
        var my = My;
        if (my.Tip.Exists())
            return;
        if (Globals.CreateFromTemplate(Template) is not { } tip)
        {
            MyDebug.LogErrorSp("Could not instantiate EasyText from FloatingTextPro_InfoNormal_Tip::CreateInfoText()");
            return;
        }
        my.Tip = tip;
        my.Toggler = tip.SafeGetComponent<Localization_TextObjectToggler>();
        my.Text = tip.SafeGetComponent<FloatingText>();
        my.Text.AddCustonmDestroyFunc(() =>
        {
            tip.SetActive(false);
            tip.Position = Vector3.Zero;
        });
        if (UIManager.Instance?.CommonUIRoot is { } root)
        {
            tip.SetParent(root.Object);
            tip.SetLayerOfTree(root.Object.Layer);
        }
    }

    /// <param name="offset">Where the tip begins, from the middle of the screen, in pixels of the interface.</param>
    public static void ShowTip(
        string textOrLocKey,
        InfoTextColorID infoColor,
        TextTypeID typeID = TextTypeID.Text,
        Vector2 offset = default
    )
    {
        InitialTipSceneObject();
        var my = My;
        if (!my.Tip.Exists())
            return;
        if (!my.Text!.Done)
            my.Text.StopAndResetParams();
        my.Tip.SetActive(true);
        my.Toggler!.SetColor(infoColor);
        if (typeID == TextTypeID.LocKey)
            my.Toggler.SetText_ByLocKey(textOrLocKey);
        else
            my.Toggler.SetText(textOrLocKey);
        my.Tip.Position = Vector3.Zero;
        my.Tip.LocalPosition += new Vector3(offset, 0);
        my.Text.Init(0.3f, 0, 0, 200, Seconds);
        my.ShownAt = Session.Clock.UnscaledTime;
    }

    /// <summary>Whether the tip that shows has this text.</summary>
    public static bool IsShowing(string text) => My.Tip.OrNone() is { Active: true } && My.Toggler!.GetText() == text;

    public static void Hide()
    {
        My.Text.OrNone()?.StopAndResetParams();
        My.Tip.TrySetActive(false);
    }

    private sealed class State
    {
        public SceneObject? Tip;
        public Localization_TextObjectToggler? Toggler;
        public FloatingText? Text;
        public double ShownAt;
    }
}
