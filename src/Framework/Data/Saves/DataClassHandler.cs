using System;
using System.IO;
using System.Text;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Owns the one save root of a class: loads it at the start and makes it a part of the <see cref="SavedGame"/>. An owner derives from
/// it; its constructor calls <see cref="Load"/> and <see cref="EnableAutoSave"/>.
/// </summary>
public abstract class DataClassHandler<T> where T : IDataClass, new()
{
    /// <summary>An older release kept its one root under the bare key.</summary>
    const string m_VessaDataKey = "wdhzb_vdzh_dnr";

    protected static T? m_Data;
    static string? m_FilePath, m_FileNameKey;
    static bool m_AutoSave;
    static SavedPart? m_Part;
    /// <summary>How often <see cref="Save"/> was called.</summary>
    static int m_Wishes;
    /// <summary>What is in the text being written, and which wishes are fulfilled. More may come meanwhile.</summary>
    static int m_WritingChanges, m_WritingWishes, m_FulfilledWishes;

    public static bool ENCRY = true;

    static DataClassHandler()
    {
        Statics.OnReset(() =>
        {
            m_Data = null;
            m_FilePath = null;
            m_FileNameKey = null;
            m_AutoSave = false;
            m_Wishes = 0;
            m_WritingWishes = 0;
            m_FulfilledWishes = 0;
            m_Part = null;
            ENCRY = true;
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

    /// <summary>Tells several saves of one class apart, by small letters and digits. Only before the first load.</summary>
    public static void SetFileNameKey(string key) => m_FileNameKey = key;

    public static string GetDataFilePathByType(Type type) => persistentDataPath4Recorder + FileNameOf(type);

    static string FileNameOf(Type type) => ENCRY ? HashOf(type.FullName!).ToString() : type.FullName!;

    static string PartName => "cache/" + FileNameOf(typeof(T)) + m_FileNameKey;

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
        if (m_Data == null)
            Use(ReadPreference() ?? ReadFile() ?? NewRoot());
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
        if (m_Part == null)
            SavedGame.Join(m_Part = new(PartName, TakeText) { Pack = Pack, PackBriefly = PackBriefly, Saved = OnSaved });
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
        var root = SavedGame.Read(PartName, content =>
            SerializeHelper.FromText<T>(Encoding.UTF8.GetString(content), ENCRY, dataDirtyRecorder));
        if (root == null && File.Exists(dataFilePath))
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

    /// <summary>Sees to it that the root is saved when this frame is over, together with all others that have changed.</summary>
    /// <param name="force">Also if it has not changed.</param>
    public static void Save(bool force = false)
    {
        m_Wishes++;
        if (force)
            m_Part?.Renew();
        SavedGame.Save();
    }

    /// <summary>The settings say whether the root has a file of its own or lies in the preferences.</summary>
    static string? TakeText()
    {
        if (m_Data == null || !m_AutoSave && m_Wishes == m_FulfilledWishes)
            return null;
        (m_WritingChanges, m_WritingWishes) = (dataDirtyRecorder.Changes, m_Wishes);
        if (AppConfig.S.usePlayerPrefsSave)
            Preferences.Set(PreferenceKey, SerializeHelper.ToText(m_Data, ENCRY));
        else
            Preferences.Delete(PreferenceKey);
        return AppConfig.S.usePlayerPrefsSave ? "" : RecordJson.Write(m_Data);
    }

    static void OnSaved()
    {
        m_FulfilledWishes = m_WritingWishes;
        dataDirtyRecorder.SetWritten(m_WritingChanges);
    }

    static byte[] Pack(string json) => Encoding.UTF8.GetBytes(ENCRY ? SerializeHelper.Lock(json) : json);
    static byte[] PackBriefly(string json) => ENCRY ? Encoding.UTF8.GetBytes(SerializeHelper.LockBriefly(json)) : Pack(json);

    public void EnableAutoSave() => m_AutoSave = true;

    /// <summary>From now on the root is saved only by its own <see cref="Save"/>.</summary>
    public void DisableAutoSave() => m_AutoSave = false;
}
