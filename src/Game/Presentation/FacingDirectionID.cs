namespace Zuvivi.Presentation;

/// <summary>Where a picture looks, and whether it is turning there.</summary>
public enum FacingDirectionID
{
    Left = 0,
    FlippingLeft = 1,
    FlippingRight = 2,
    Right = 3,
}
