namespace Zuvivi.Ui;

/// <summary>What an icon in a grid does and shows. All of it may be left out.</summary>
public sealed class Icon_CommonData
{
    public Action? MainBtnAction;
    public Func<DateTime>? GetEndTime;
    public Func<bool>? GetPipState;

    /// <summary>True once the icon's feature is over.</summary>
    public Func<bool>? CheckEndFunc;

    /// <summary>Called once after the icon has become visible.</summary>
    public Action? EnabledAction;

    public Action? DestroyAction;
}
