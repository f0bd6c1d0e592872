namespace Zuvivi.Ui;

/// <summary>An element of a list that shows one entry.</summary>
public interface IListData
{
    void SetData(object data);
}
