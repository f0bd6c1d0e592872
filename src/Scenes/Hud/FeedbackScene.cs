namespace Zuvivi.Scenes;

/// <summary>The real game with nests, a nearly full coin bar, an item for sale, the drop hint, unlimited energy and the lock warning.</summary>
internal static class FeedbackScene
{
    [Scene("hud-feedback", Backdrop.Camp)]
    public static void Show()
    {
        Currencies.Emblems = Currencies.GetCurrencyCaps(CurrencyID.Emblems) * 95 / 100;
        Place("Zuvivi_Crimson_Nest", 15, 20);
        Place("Zuvivi_Toadstool_Nest", 16, 20);
        Place("Zuvivi_Grass_Nest", 15, 21);
        Place("Guide_Elf_Treant_Nest_Tutorial", 15, 18);
        var pear = Place("Fruit_Pear", 17, 20);
        pear.Select();
        Globals.CreateFromTemplateAt("TempleFX", pear.Position3D + new Vector3(3, 0, 0));
        InLevel_UIEventHandler.ShowDropTargetInfo(pear.PositionTopCenter, LocalizedText.ActionText_Build);
        CommonUISystem.Instance!.mainPanel!.StartLockShake();
        // Disabled, or its next frame would bring the amount back.
        var energy = CommonUISystem.Instance.mainPanel.chooseLevel_bar_energy!;
        energy.Enabled = false;
        energy.SetInInfiniteEnergyTime(true);
    }

    private static DrawnObject Place(string kind, int x, int y)
    {
        var item = MatchObjectDefinition.GetDefinition(kind)!.CreateInstance()!;
        var at = Board.MapGridToWorld(x + 0.5f, y + 0.5f);
        item.SetRootPosition(at.X, at.Y);
        return item;
    }
}
