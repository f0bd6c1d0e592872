namespace Zuvivi.Tutorial;

/// <summary>One lesson: a named list of steps.</summary>
public sealed partial class UI_TutorAtomData(string name, string description)
{
    public string Name { get; set; } = name;
    public string Description { get; set; } = description;
    public string tutorAnimatorName { get; set; } = "";

    /// <summary>Open panels stay open when the lesson starts.</summary>
    public bool allowUIwhenTutor { get; set; }

    public List<UI_TutorAtomBaseData> dataList_ { get; } = [];
    public TutorAnimator? tutorAnimator { get; set; }

    /// <summary>Reads a lesson; one that can't be read is reported and gives null.</summary>
    public static UI_TutorAtomData? CreateByDict(Dictionary<string, object?> dict)
    {
        try
        {
            var lesson = new UI_TutorAtomData(Text("Name"), Text("Description"))
            {
                tutorAnimatorName = Text("tutorAnimatorName"),
                allowUIwhenTutor = StepFields.Flag(dict.GetValueOrDefault("allowUIwhenTutor")),
            };
            lesson.dataList_.AddRange(
                StepFields.Objects(dict.GetValueOrDefault("dataList_")).Select(UI_TutorAtomBaseData.GetData).OfType<UI_TutorAtomBaseData>()
            );
            return lesson;
        }
        catch (System.Text.Json.JsonException e)
        {
            Session.Log.Error("CreateByDict error!" + e);
            return null;
        }

        string Text(string key) => Json.TextOf(dict.GetValueOrDefault(key)) ?? "";
    }

    public UI_TutorAtomBaseData? GetDataByIndex(int index) => index >= 0 && index < dataList_.Count ? dataList_[index] : null;

    public UI_TutorAtomData Clone(string name, string description)
    {
        var copy = new UI_TutorAtomData(name, description);
        copy.dataList_.AddRange(dataList_.Select(static step => step.Clone()));
        return copy;
    }

    public Dictionary<string, object?> GetDict() =>
        new()
        {
            ["Name"] = Name,
            ["Description"] = Description,
            ["tutorAnimatorName"] = tutorAnimatorName,
            ["allowUIwhenTutor"] = allowUIwhenTutor,
            ["dataList_"] = dataList_.ConvertAll(static step => step.GetDict()),
        };
}
