namespace Zuvivi.Seasonal;

/// <summary>Pictures a theme of the merge challenge: one item, or an item and what it becomes.</summary>
public sealed class MergeChallengeThemeView : Component
{
    [Authored]
    private KitIcon icon_L { get; set; } = null!;

    [Authored]
    private SceneObject icon_Arrow { get; set; } = null!;

    [Authored]
    private KitIcon icon_R { get; set; } = null!;

    [Authored]
    private Label description { get; set; } = null!;

    public void Show(MergeChallengeExcelConfig theme)
    {
        bool isPair = theme.Icon_R.Length > 0;
        description.Text = LocalizedText.Get(theme.DesText);
        icon_Arrow.SetActive(isPair);
        icon_R.Object.SetActive(isPair);
        icon_L.Object.LocalPosition = icon_L.Object.LocalPosition with { X = isPair ? -icon_R.Object.LocalPosition.X : 0 };
        icon_L.ShowReward(theme.Icon_L);
        if (isPair)
            icon_R.ShowReward(theme.Icon_R);
    }
}
