/*
 * Fills a grid with one pooled row for each monster that relaxes or sleeps in a home. Open hands
 * the home over and fills the list; OnRemove gives the rows back to the pool.
 */
namespace Zuvivi.Hud;

/// <summary>Lists who is inside a home. Nothing in the game opens it.</summary>
public sealed class UIPanel_MonsterHome : PopupUIBase
{
    [Names(ContentKind.Template)]
    private const string Row = "UI_MonsterInside";

    private readonly List<SceneObject> rows = [];

    public Component_MonsterHome? monsterHome { get; set; }

    [Authored]
    private Grid monterInfoRoot { get; set; } = null!;

    public static void Open(Component_MonsterHome home)
    {
        var panel = (UIPanel_MonsterHome)UIManager.Instance!.OpenUIPanel("UIPanel_MonsterHome")!;
        panel.monsterHome = home;
        // The home is set after the panel has opened, so a fill during opening couldn't have known
        // it.
        panel.InitField();
    }

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin() => InitField();

    public override void OnRemove()
    {
        foreach (var row in rows)
            UIPoolManager.Instance?.UnSpawn(Row, row);
        // Clearing the list keeps a second call from returning the same rows twice.
        rows.Clear();
    }

    public void InitField()
    {
        // Old rows go back first, so filling again replaces the list; a home that is gone leaves
        // it empty.
        OnRemove();
        if (!monsterHome.Exists())
            return;
        foreach (var monster in monsterHome.Relaxers.Concat(monsterHome.Sleepers))
        {
            var row = UIPoolManager.Instance!.Spawn(Row, monterInfoRoot.Object)!;
            row.Get<UI_MonsterInside>()!.InitInfo(monster);
            rows.Add(row);
        }
        monterInfoRoot.Reposition();
    }
}
