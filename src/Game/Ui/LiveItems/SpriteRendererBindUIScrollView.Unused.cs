namespace Zuvivi.Ui;

/// <summary>Keeps the live item beside it inside the scroll view that it stands in.</summary>
public sealed class SpriteRendererBindUIScrollView : Component
{
    public ScrollView? scrollView { get; private set; }

    /// <summary>From now on the panel clips live items like its widgets, later ones too.</summary>
    public void BindToUI()
    {
        if (scrollView.Exists())
            scrollView.Panel.ClipsRenderers = true;
    }

    protected override void OnEnabled()
    {
        scrollView = Object.GetAbove<ScrollView>();
        if (Object.Get<Component_DrawnObjectIcon>() is not { m_drawInFrontOf: not null })
            Session.Log.Error("drawnObjectIcon != null || drawnObjectIcon.m_drawInFrontOf != null");
        BindToUI();
    }
}
