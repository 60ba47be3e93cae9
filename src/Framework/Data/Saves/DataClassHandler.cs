using System;
using System.Threading.Tasks;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Owns the one save root of a class: loads it at the start and writes it when it has changed, every minute, when the
/// window loses the focus and at the end. An owner derives from it; its constructor calls <see cref="Load"/> and
/// <see cref="EnableAutoSave"/>.
/// </summary>
public abstract class DataClassHandler<T> where T : IDataClass, new()
{
    const float SaveSeconds = 60;
    /// <summary>An older release kept its one root under the bare key.</summary>
    const string m_VessaDataKey = "wdhzb_vdzh_dnr";

    protected static T? m_Data;
    static string? m_FilePath, m_FileNameKey;
    static bool m_AutoSave;
    static int m_AutoSaveTimer;
    static Task<bool>? m_Writing;
    /// <summary>The changes that are in the text being written.</summary>
    static int m_WritingChanges;

    public static bool ENCRY = true;

    static DataClassHandler()
    {
        Statics.WaitFor(() => m_Writing?.Wait());
        Statics.OnReset(() =>
        {
            (m_Data, m_FilePath, m_FileNameKey, m_AutoSave, m_AutoSaveTimer, m_Writing, ENCRY) = (null, null, null, false, 0, null, true);
            dataDirtyRecorder.SetIsDirty(false);
        });
    }

    /// <summary>Shared by all records of the root.</summary>
    public static DataDirtyRecorder dataDirtyRecorder { get; } = new();

    /// <summary>There from the first <see cref="Load"/> on, also while the root makes its children.</summary>
    public static T data => m_Data!;

    public static string persistentDataPath4Recorder => FilePath.GetPersistentPath("cache/");
    protected static string dataFilePath => m_FilePath ??= GetDataFilePathByType(typeof(T)) + m_FileNameKey;
    static string PreferenceKey => m_VessaDataKey + typeof(T).FullName;

    /// <summary>Tells several saves of one class apart. Only before the first load.</summary>
    public static void SetFileNameKey(string key) => m_FileNameKey = key;

    public static string GetDataFilePathByType(Type type) => persistentDataPath4Recorder + (ENCRY ? HashOf(type.FullName!).ToString() : type.FullName);

    /// <summary>The same on every computer and in every release: files are found by it.</summary>
    static int HashOf(string text)
    {
        int even = 5381, odd = 5381;
        for (var i = 0; i < text.Length; i++)
            if (i % 2 == 0)
                even = unchecked(even * 33 ^ text[i]);
            else
                odd = unchecked(odd * 33 ^ text[i]);
        return unchecked(even + odd * 1566083941);
    }

    public static void Load()
    {
        if (m_Data != null)
            return;
        var root = ReadPreference();
        // The settings say where it belongs.
        var moves = root != null != AppConfig.S.usePlayerPrefsSave;
        Use(root ?? ReadFile() ?? NewRoot());
        if (moves)
            SaveAndWait(force: true);
    }

    /// <summary>Only from the file; never makes a new root.</summary>
    public static bool LoadLocalData() => m_Data != null || ReadFile() is { } root && ERunner.Run(Use, root);

    /// <summary>An empty text gives a new root. False, and the root stays, if the text cannot be read.</summary>
    public static bool LoadFromDataString(string? dataStr)
    {
        if ((string.IsNullOrEmpty(dataStr) ? NewRoot() : FromText(dataStr)) is not { } root)
            return false;
        Use(root);
        root.SetDataDirty();
        return true;
    }

    public static void ResetAsNew() => Use(NewRoot());

    static void Use(T root)
    {
        m_Data = root;
        root.OnDataLoadFinish();
    }

    static T NewRoot()
    {
        var root = new T();
        root.SetDirtyRecorder(dataDirtyRecorder);
        root.InitWithEmptyData();
        root.SetDataDirty();
        return root;
    }

    static T? ReadPreference()
    {
        if (AppConfig.S.usePlayerPrefsSave && Preferences.GetText(m_VessaDataKey) is { Length: > 0 } old)
        {
            Preferences.Set(PreferenceKey, old);
            Preferences.Delete(m_VessaDataKey);
        }
        var text = Preferences.GetText(PreferenceKey);
        if (text == "")
            return null;
        var root = FromText(text);
        if (root == null)
        {
            Preferences.Set(PreferenceKey + ".damaged", text);
            Preferences.Delete(PreferenceKey);
        }
        return root;
    }

    static T? ReadFile()
    {
        if (!SafeFile.Exists(dataFilePath))
            return null;
        var root = SerializeHelper.DeserializeJson<T>(dataFilePath, ENCRY, dataDirtyRecorder);
        if (root == null)
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Save_Damaged"));
        return root;
    }

    static T? FromText(string text)
    {
        try
        {
            return SerializeHelper.FromText<T>(text, ENCRY, dataDirtyRecorder);
        }
        catch (Exception exception)
        {
            Log.w("A saved text of {0} is damaged: {1}", typeof(T).Name, exception.Message);
            return null;
        }
    }

    /// <summary>The save as text; none without a root.</summary>
    public static string? GetDataString() => m_Data == null ? null : SerializeHelper.ToText(m_Data, ENCRY);

    /// <summary>
    /// Writes the root if it has changed, or in any case. No frame waits for the disk: the root stays marked as changed
    /// until it is safely there, and what fails is logged and tried again with the next save.
    /// </summary>
    public static void Save(bool force = false)
    {
        if (m_Writing is { IsCompleted: false } && !force)
            return;
        FinishWriting();
        if (m_Data != null && (force || m_Data.GetIsDataDirty()))
            ERunner.Run(AppConfig.S.usePlayerPrefsSave ? WriteToPreferences : WriteToFile, m_Data);
    }

    /// <summary>Answers when everything is on the disk.</summary>
    static void SaveAndWait(bool force = false)
    {
        FinishWriting();
        Save(force);
        FinishWriting();
    }

    static void WriteToFile(T root)
    {
        m_WritingChanges = dataDirtyRecorder.Changes;
        m_Writing = SerializeHelper.WriteAside(dataFilePath, root, ENCRY);
        // So that each run is the same.
        if (Assets.IsImmediate)
            FinishWriting();
    }

    static void FinishWriting()
    {
        if (m_Writing?.Result == true)
        {
            dataDirtyRecorder.SetWritten(m_WritingChanges);
            // Only now may the other place forget it.
            if (Preferences.Has(PreferenceKey))
            {
                Preferences.Delete(PreferenceKey);
                Preferences.Save();
            }
        }
        m_Writing = null;
    }

    static void WriteToPreferences(T root)
    {
        Preferences.Set(PreferenceKey, SerializeHelper.ToText(root, ENCRY));
        if (!Preferences.Save())
            return;
        dataDirtyRecorder.SetIsDirty(false);
        SafeFile.Delete(dataFilePath);
    }

    public void EnableAutoSave() => autoSave = true;
    public void DisableAutoSave() => autoSave = false;

    static bool autoSave
    {
        set
        {
            if (m_AutoSave == value)
                return;
            m_AutoSave = value;
            if (!value)
            {
                App.FocusChanged -= OnAutoSaveChecker;
                App.Quitting -= OnApplicationQuit;
                Timer.S.Cancel(m_AutoSaveTimer);
                return;
            }
            // Not on the event bus: there a listener that fails would keep the later ones from saving.
            App.FocusChanged += OnAutoSaveChecker;
            App.Quitting += OnApplicationQuit;
            m_AutoSaveTimer = Timer.S.Post2Really(OnAutoSaveTimer, SaveSeconds, -1);
        }
    }

    static void OnAutoSaveTimer(int count) => Save();
    static void OnApplicationQuit() => SaveAndWait();

    static void OnAutoSaveChecker(bool hasFocus)
    {
        if (!hasFocus)
            SaveAndWait();
    }
}
