namespace Zuvivi.Creatures;

/// <summary>Something creatures work on until it is done.</summary>
public partial class WorkableOn : Component
{
    public float WorkProgress;
    public float TotalWorkNeededToFinish = 1;

    public float PercentDone => WorkProgress / TotalWorkNeededToFinish;

    public bool Done => WorkProgress >= TotalWorkNeededToFinish;

    [Pending] public void Init(float workNeededToFinish) { }
    [Pending] public void AddWorkProgress(float progress) { }
}
