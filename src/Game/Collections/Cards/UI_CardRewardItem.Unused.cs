namespace Zuvivi.Collections;

/// <summary>A card's name in a list of rewards, with a marker when it is new.</summary>
public sealed class UI_CardRewardItem : Component
{
    [Authored]
    private Label cardName { get; set; } = null!;

    [Authored]
    private SceneObject new_Go { get; set; } = null!;

    [Authored]
    private Label new_Label { get; set; } = null!;

    public void SetInfo(string name, string iconName, bool isNew)
    {
        (cardName.Text, new_Label.Text) = (name, LocalizedText.Get("UI/Goal/New"));
        new_Go.SetActive(isNew);
    }
}
