namespace Zuvivi.Tutorial;

/// <summary>One step of a lesson. It ends when somebody calls <see cref="UI_TutorManager.GoNextTutor"/>, possibly inside its own begin.</summary>
public abstract class UI_TutorAtomBaseData
{
    public const string KindKey = "ShowInMenuName";

    /// <summary>The name of its kind in the data.</summary>
    public string ShowInMenuName => UI_TutorAtomBaseDataManager.KindOf(this);

    protected static UI_TutorManager Manager => UI_TutorManager.Instance;

    /// <summary>Builds a step from its data; an unknown kind is reported and gives null.</summary>
    public static UI_TutorAtomBaseData? GetData(Dictionary<string, object?> dict)
    {
        string kind = Json.TextOf(dict.GetValueOrDefault(KindKey)) ?? "";
        var step = UI_TutorAtomBaseDataManager.Create(kind);
        if (step is null)
            Session.Log.Error($"GetData error! Unknown step kind \"{kind}\"");
        step?.SetDict(dict);
        return step;
    }

    public Dictionary<string, object?> GetDict()
    {
        var dict = new Dictionary<string, object?> { [KindKey] = ShowInMenuName };
        Map(new StepFields(dict, isWriting: true));
        return dict;
    }

    public void SetDict(Dictionary<string, object?> dict) => Map(new StepFields(dict, isWriting: false));

    public UI_TutorAtomBaseData Clone() => GetData(GetDict())!;

    public abstract void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator);

    public virtual void OnEndTutor(UI_TutorLayer layer) { }

    /// <summary>Names the parameters that the content check looks up.</summary>
    public virtual void Check(ILessonNames names) { }

    /// <summary>Lists the step's parameters with their keys.</summary>
    protected abstract void Map(StepFields fields);
}
