namespace Zuvivi.Worlds;

/// <summary>Shown or not.</summary>
public enum VisibilityID
{
    Visible = 0,
    Invisible = 1,
}
