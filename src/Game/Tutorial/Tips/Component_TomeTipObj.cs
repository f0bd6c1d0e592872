namespace Zuvivi.Tutorial;

/// <summary>An item on the board that shows the level's tip when it is clicked.</summary>
public sealed class Component_TomeTipObj : Component
{
    private TomeTip? m_tomeTip;

    [Authored]
    private SceneObject m_bouncingArrow { get; set; } = null!;

    [Authored]
    private Component_ObjectContainer effects { get; set; } = null!;

    [Authored]
    private SceneObject m_blockAllInputObject { get; set; } = null!;

    private DrawnObject m_drawnObject => Get<DrawnObject>()!;
    private bool IsUnread => m_tomeTip is { WasViewed: false, IsWanted: true } && !m_drawnObject.IsIcon;

    public void UpdateQuestionMarkAndEffectsState()
    {
        effects.SetActive(IsUnread);
        m_blockAllInputObject.SetActive(IsUnread && m_tomeTip!.LockInput);
    }

    public void DrawnObjectTapped()
    {
        m_tomeTip?.Show(null, this, requestedByPlayer: true);
        m_bouncingArrow.SetActive(false);
        BouncingArrow.Disable(HelpArrowTypeID.TomeTipPointer);
    }

    public void CompletedTheTip()
    {
        m_drawnObject.Deselect();
        if (m_tomeTip is { DeleteOnDone: true })
            m_drawnObject.DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
    }

    protected override void OnStarted()
    {
        var level = Game.CurrentLevel?.Data;
        m_tomeTip = level is { HasTomeTip: true } ? TomeTip.GetTip(level.TomeTipID) : null;
        m_bouncingArrow.SetActive(IsUnread && level!.ShowArrowOnTomeTip);
        UpdateQuestionMarkAndEffectsState();
    }
}
