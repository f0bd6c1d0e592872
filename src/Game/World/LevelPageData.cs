namespace Zuvivi.Worlds;

/// <summary>One page of the level map.</summary>
public sealed partial class LevelPageData
{
    public int PageCapacity;
    public int PageSize;
    public int PageOffset;
    public string TemplatePath = "";
    public List<Vector3>? BtnLocalPosition;
}
