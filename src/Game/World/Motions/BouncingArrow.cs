/*
 * Keeps the session's help arrows in one list and switches their ArrowObj on or off by type. An
 * arrow joins the list in OnCreated and leaves it in OnDestroyed, so Enable and Disable reach only
 * arrows that exist at the time of the call. An arrow of type NONE reports an error and destroys
 * itself instead of joining.
 */
namespace Zuvivi.Worlds;

/// <summary>A help arrow, switched on and off by the type of its target.</summary>
public sealed class BouncingArrow : Component
{
    private static List<BouncingArrow> Arrows => Session.Of<State>().Arrows;

    [Authored]
    public HelpArrowTypeID ArrowType { get; set; }

    [Authored]
    public SceneObject? ArrowObj { get; set; }

    /// <summary>Shows the first arrow of the kind.</summary>
    public static void Enable(HelpArrowTypeID arrowType)
    {
        if (arrowType != HelpArrowTypeID.NONE)
            Arrows.Find(arrow => arrow.ArrowType == arrowType)?.ArrowObj.TrySetActive(true);
    }

    public static void Disable(HelpArrowTypeID arrowType)
    {
        // Unlike Enable, which stops at the first match, this hides all arrows of the type, so
        // several sharing one type end up hidden together.
        foreach (var arrow in Arrows)
            if (arrow.ArrowType == arrowType && arrowType != HelpArrowTypeID.NONE)
                arrow.ArrowObj.TrySetActive(false);
    }

    public static void SceneExitCleanup() => Arrows.Clear();

    protected override void OnCreated()
    {
        if (ArrowType != HelpArrowTypeID.NONE)
        {
            Arrows.Add(this);
            return;
        }
        GuiManager.ErrorMessage(
            "Bouncing Arrow has a HelpArrowTypeID of NONE. This needs to be set to something meaningful in the editor. Arrow will be deleted."
        );
        Destroy();
    }

    protected override void OnDestroyed() => Arrows.Remove(this);

    private sealed class State
    {
        public readonly List<BouncingArrow> Arrows = [];
    }
}
