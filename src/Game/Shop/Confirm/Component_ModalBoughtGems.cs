/*
 * Fills the shared pack dialog from a BoughtGemsPopupDefinition: title, gem count, button text and
 * the pack's icon. If the pack names particles, they are created over that icon.
 */
namespace Zuvivi.Shop;

/// <summary>Tells how many gems a pack gave, with its icon and particles.</summary>
public sealed class Component_ModalBoughtGems : PackDialog, IModalDialog
{
    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Normal, UIMultiOpenType.OnlyOne, UICycleType.Destory);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        // A definition of another type leaves the dialog unfilled.
        if (definition is not BoughtGemsPopupDefinition { Defintion: var pack })
            return;
        Fill(
            LocalizedText.Get("GemShop/Title"),
            LocalizedText.Dialog_BoughtGems_Body.Replace("{0}", pack.NumberOfGems.ToThousandthString(), StringComparison.Ordinal),
            LocalizedText.Button_Okay,
            pack.IconTemplate
        );
        // The offset is applied only if the particles were created; a null result is skipped.
        if (pack.ParticlesOnGotGemsDialog is { } particles)
            Globals.CreateParticlesOverUI(particles, icon.Object.Get<Widget>()!)?.LocalPosition = new Vector3(0, 700, 0);
    }
}
