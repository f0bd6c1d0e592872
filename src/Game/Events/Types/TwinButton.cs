namespace Zuvivi.Events;

/// <summary>The HUD button that leads from one level of a twin event to the other.</summary>
public sealed class TwinButton : Component
{
    [Names(ContentKind.Template)]
    private const string Template = "Btn_TwinBtn";

    private static readonly Vector3 twinBtnPos = new(50, 40, 0);

    [Authored]
    public SceneObject Face { get; private set; } = null!;

    [Authored]
    private List<SpriteWidget> shadowIcons { get; set; } = null!;

    /// <summary>None while there is no HUD.</summary>
    public static TwinButton? Create() =>
        CommonUISystem.Instance?.mainPanel is { } hud
            ? UIPoolManager
                .Instance!.Spawn(Template, hud.Object.Find("LeftPip/LeftBottomContainer"), twinBtnPos, Quaternion.Identity, Vector3.One)!
                .Get<TwinButton>()
            : null;

    /// <param name="fogLeft">The part of the fog that keeps the portal shut; none once it is open.</param>
    public void Show(float? fogLeft)
    {
        Object.SetActive(true);
        foreach (var shadow in shadowIcons)
        {
            shadow.Object.SetActive(fogLeft is not null);
            shadow.Fill = fogLeft ?? 0;
        }
    }

    public void Shake() => Tween.Shake(Object, 0.01f, 0.01f, 1);

    [Authored]
    public void Click() => TwinEventManager.Instance.OnClickTwinEventBtn();
}
