namespace Zuvivi.Ui;

/// <summary>Keeps a freshly filled scroll view at its beginning for some frames, then removes itself.</summary>
public sealed class ScrollView_StartItemsFlushAtOrigin : Component
{
    private const int Frames = 5;

    private ScrollView? m_scrollView;
    private Grid? m_grid;
    private int m_updateCount;

    public void Kill(string errorMessage)
    {
        if (errorMessage.Length > 0)
            GuiManager.ErrorMessage(errorMessage);
        Enabled = false;
        Destroy();
    }

    protected override void OnCreated()
    {
        m_scrollView = Object.Get<ScrollView>();
        m_grid = Object.GetBelow<Grid>(includeInactive: true);
        if (m_scrollView is null)
            Kill("ScrollView_StartItemsFlushAtOrigin is not on an object with a scroll view.");
        else if (m_grid is null)
            Kill("ScrollView_StartItemsFlushAtOrigin has no grid among its children.");
    }

    protected override void OnFrame()
    {
        if (!m_scrollView.Exists() || !m_grid.Exists() || m_grid.Object.Children.Count == 0)
            return;
        m_scrollView.DragPosition = Vector2.Zero;
        if (++m_updateCount >= Frames)
            Kill("");
    }
}
