namespace Zuvivi.Tutorial;

/// <summary>All lessons by name, from the files <c>content/lessons/FEATURE.lessons.json</c>.</summary>
public sealed partial class UI_TutorData
{
    private const string FileEnding = ".lessons";

    private readonly Dictionary<string, UI_TutorAtomData> dataDic_ = [];

    public List<UI_TutorAtomData> dataList_ { get; } = [];

    /// <summary>Loads the game's lessons; null when there are none or they can't be read.</summary>
    public static UI_TutorData? GetDataByJson()
    {
        string[] texts =
        [
            .. Resources
                .Names<TextFile>()
                .Where(static name => name.EndsWith(FileEnding, StringComparison.Ordinal))
                .Select(static name => Resources.Load<TextFile>(name)!.Text),
        ];
        return texts.Length > 0 ? Parse(texts) : null;
    }

    /// <summary>Broken JSON or a doubled name is reported and gives null.</summary>
    public static UI_TutorData? Parse(params string[] texts)
    {
        try
        {
            var data = new UI_TutorData();
            data.dataList_.AddRange(texts.SelectMany(StepFields.Objects).Select(UI_TutorAtomData.CreateByDict).OfType<UI_TutorAtomData>());
            data.Init();
            return data;
        }
        catch (Exception e) when (e is System.Text.Json.JsonException or ArgumentException)
        {
            GuiManager.ErrorMessage(e, "GetDataByJson error!");
            return null;
        }
    }

    public void Init()
    {
        dataDic_.Clear();
        foreach (var lesson in dataList_)
            dataDic_.Add(lesson.Name, lesson);
    }

    public bool IsDataNameExist(string name) => dataDic_.ContainsKey(name);

    public UI_TutorAtomData? GetTutorAtomData(string name) => dataDic_.GetValueOrDefault(name);

    private bool Add(UI_TutorAtomData lesson)
    {
        if (!dataDic_.TryAdd(lesson.Name, lesson))
            return false;
        dataList_.Add(lesson);
        return true;
    }
}
