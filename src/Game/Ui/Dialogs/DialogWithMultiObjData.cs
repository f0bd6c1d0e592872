namespace Zuvivi.Ui;

/// <summary>What <see cref="UIPanel_DialogWithMultiObj"/> shows.</summary>
public sealed class DialogWithMultiObjData : PopupUIBaseData
{
    public string header = "";

    /// <summary>Template names of the items.</summary>
    public List<string>? objsName;

    public List<int>? objsAmount;
    public Action? closeCallBack;
    public Action? mainAction;

    /// <summary>None for a dialog without a button.</summary>
    public ColorType mainBtnColor = ColorType.green;

    public string mainBtnLabel = "";
    public bool showEffect = true;
}
