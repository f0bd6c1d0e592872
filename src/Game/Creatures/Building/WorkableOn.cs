namespace Zuvivi.Creatures;

/// <summary>Something creatures work on until it is done.</summary>
public sealed class WorkableOn : Component
{
    private const int FramesWithoutWork = 2;

    public float WorkProgress;
    public float TotalWorkNeededToFinish = 1;

    private DrawnObject? m_owner;
    private Component_ProgressMeter? m_progressMeter;
    private int m_updatesSinceLastProgress;

    public float PercentDone => WorkProgress / TotalWorkNeededToFinish;

    public bool Done => WorkProgress >= TotalWorkNeededToFinish;

    public void Init(float workNeededToFinish)
    {
        TotalWorkNeededToFinish = workNeededToFinish;
        m_owner = Get<DrawnObject>();
    }

    public void AddWorkProgress(float progress)
    {
        WorkProgress += progress;
        if (Done)
            return;
        m_updatesSinceLastProgress = 0;
        if (!m_progressMeter.Exists())
            m_progressMeter = m_owner.OrNone()?.AttachProgressBar("WorldUI_Slider_Build");
    }

    protected override void OnFrame()
    {
        m_updatesSinceLastProgress++;
        if (!m_progressMeter.Exists())
            return;
        if (m_updatesSinceLastProgress > FramesWithoutWork)
        {
            m_progressMeter.DetachProgressBar();
            m_progressMeter = null;
        }
        else
        {
            m_progressMeter.ShowProgress(PercentDone);
        }
    }
}
