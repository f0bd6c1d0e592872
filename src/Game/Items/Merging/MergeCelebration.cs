namespace Zuvivi.Items;

/// <summary>The camera, texts and sparks for a wonder or a great nest.</summary>
public static class MergeCelebration
{
    private const int SpecialNestLevel = 6;

    /// <summary>Wonders and great nests get a celebration.</summary>
    public static void TryBegin(DrawnObject output)
    {
        if (!Game.InLevelOrHome || InLevel_UIEventHandler.Instance is null || output.Definition is not { } definition)
            return;
        var bundle = output.m_customLootBundle;
        if (definition.HasCategory(CategoryID.Dezaror))
            Begin(output, definition, "Script/MadeWonder", 3.5f, withLabel: false);
        else if (bundle?.CheckContentsFor_Category_AndGetDef(CategoryID.Dezaror) is { } wonder)
            Begin(output, wonder, "Script/MadeWonder", 3.5f, withLabel: false);
        else if (definition.HasCategory(CategoryID.Nests) && definition.ItemLevel == SpecialNestLevel)
            Begin(output, definition, "Script/MadeT2Nest", 2, withLabel: true);
        else if (bundle?.CheckContentsFor_Tier2Nest_AndGetDef() is { } nest)
            Begin(output, nest, "Script/MadeT2Nest", 2, withLabel: true);
    }

    public static void Begin(DrawnObject item, MatchObjectDefinition? definition, string textTerm, float zoom, bool withLabel)
    {
        if (definition is null)
        {
            GuiManager.ErrorMessage(
                "Trying to celebrate a created object, but the definition passed to MatchCreated_CelebrateSpecialObject() was null. Running in: "
                    + item.Object.Name
            );
            return;
        }
        if (withLabel)
            item.SetLabel(definition.Name);
        // The next item may be in the hand already.
        if (PressRouter.Instance.Press is null)
            Film();
        else
            FilmLater();
        var place = item.DrawnCenter;
        Globals.Instance?.WaitThenDo(2.5f, () => InLevel_UIEventHandler.ShowVictoryAnimation(textTerm));
        Globals.Instance?.WaitThenDo(5, Celebrate);
        Globals.Instance?.WaitThenDo(6.5f, Celebrate);
        Globals.Instance?.WaitThenDo(8, () =>
        {
            Celebrate();
            if (item.Exists())
                Globals.CreateFromTemplateAt(DrawnObject.BuyImpact, item.Position3D)?.SetParent(item.m_root);
        });

        void Celebrate() => FloatingText.CreateCelebrationText(place);
        void FilmLater() => UIManager.ShowWhenHandIsFree(canChangeScene: false, Film, Waiting.Undated);
        void Film()
        {
            if (!item.Exists() || CameraManager.Instance is not { } camera)
                return;
            QVCinematicController.TryStartCinematic(camera.Position, null, shouldMoveCamera: false, 1, zoom);
            QVCinematicController.EndCinematic(1.5f, missed: FilmLater);
            camera.SetFollowTarget(item, glide: true);
        }
    }
}
