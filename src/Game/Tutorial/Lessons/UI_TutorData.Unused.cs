namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
public sealed partial class UI_TutorData
{
    public static void PrintSaveTutorDataToFile(string key, string json) =>
        File.WriteAllText(Path.Combine(DataFolder.Path, Path.GetFileName(key) + ".json"), Json.Write(Json.Read<object>(json)));

    public bool AddTutorAtomData(string name, string description) => Add(new UI_TutorAtomData(name, description));

    public bool DeleteTutorData(string name) => dataDic_.Remove(name, out var lesson) && dataList_.Remove(lesson);

    public void RenameTutorAtomData(string oldName, string newName, string description)
    {
        if (GetTutorAtomData(oldName) is not { } lesson || oldName != newName && IsDataNameExist(newName))
            return;
        (lesson.Name, lesson.Description) = (newName, description);
        Init();
    }

    public void CloneAndAddTutorAtomDataByName(string srcName, string newName, string description)
    {
        if (GetTutorAtomData(srcName) is { } source)
            Add(source.Clone(newName, description));
    }
}
