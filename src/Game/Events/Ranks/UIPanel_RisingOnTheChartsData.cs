namespace Zuvivi.Events;

/// <summary>Names the chart that its panel shows.</summary>
public sealed class UIPanel_RisingOnTheChartsData : PopupUIBaseData
{
    public RankType CurRankType;
}
