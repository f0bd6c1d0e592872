namespace Zuvivi.Ui;

/// <summary>Base of what is handed to a panel that is opened by its template's name.</summary>
public class PopupUIBaseData
{
    public string ErrorInfo { get; set; } = "";
}
