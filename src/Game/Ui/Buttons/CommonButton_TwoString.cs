namespace Zuvivi.Ui;

/// <summary>A button with two more lines of text.</summary>
public sealed class CommonButton_TwoString : BaseCommonButton
{
    [Authored]
    private Label? label_up { get; set; }

    [Authored]
    private Label? label_down { get; set; }

    [Authored]
    private SpriteWidget? sp { get; set; }

    public void SetTwoPieceLabel(string one, string two)
    {
        sp.TrySetActive(true);
        label_up.SetText(one);
        label_down.SetText(two);
    }

    public void HideExtraInfo()
    {
        sp.TrySetActive(false);
        label_up.SetText("");
        label_down.SetText("");
    }
}
