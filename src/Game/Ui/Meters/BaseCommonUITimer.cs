namespace Zuvivi.Ui;

/// <summary>A short countdown that its owner sets.</summary>
public partial class BaseCommonUITimer : Component
{
    [Authored]
    protected Label? label_timer { get; set; }
}
