namespace Zuvivi.Ui;

/// <summary>Closes the panel around it, unless the panel has given the button a click of its own.</summary>
public sealed class KitClose : Component
{
    [Authored]
    public void Close()
    {
        if (Object.Get<UiEvents>() is { HearsClicks: true })
            return;
        for (var at = Object; at is not null; at = at.Parent)
        {
            if (at.Get<PopupUIBase>() is not { } panel)
                continue;
            panel.ClickCloseBtnEvent();
            return;
        }
    }
}
