namespace Zuvivi.Events;

/// <summary>Names the chart that the tip explains.</summary>
public sealed class UIPanel_RisingOnTheChartsTipData : PopupUIBaseData
{
    public RankType CurRankType;
}
