namespace Zuvivi.Ui;

/// <summary>Lets a text glow up and fade again and again.</summary>
public sealed class UILabelAutoShowHide : Component
{
    private static readonly Color bright = Color.FromBytes(243, 221, 22);
    private static readonly Color faint = Color.White with { A = 20 / 255f };

    protected override void OnStarted()
    {
        var tween = Object.GetOrAdd<TweenColor>();
        (tween.From, tween.To, tween.Style, tween.Time) = (bright, faint, TweenStyle.PingPong, 1.5f);
        tween.Restart();
    }
}
