namespace Zuvivi.Collections;

/// <summary>An entry of a <see cref="BookList"/>. It holds live items only while it is in view.</summary>
public abstract class BookCell : UIBase
{
    protected bool IsInView { get; private set; }

    public void SetInView(bool inView)
    {
        if (IsInView == inView)
            return;
        IsInView = inView;
        RefreshIcons();
    }

    /// <summary>Makes or removes the live items, according to <see cref="IsInView"/>.</summary>
    protected abstract void RefreshIcons();
}
