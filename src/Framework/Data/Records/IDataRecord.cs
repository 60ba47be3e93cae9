namespace Tolvane;

/// <summary>Small named values that outlive the game but belong to no save root.</summary>
public interface IDataRecord
{
    void Init();
    void Reset();
    /// <summary>Changes are lost at the end without it.</summary>
    void Save();

    bool GetBool(string key, bool defaultValue = false);
    string GetString(string key, string defaultValue = "");
    float GetFloat(string key, float defaultValue = 0);
    int GetInt(string key, int defaultValue = 0);

    void SetString(string key, string value);
    void SetBool(string key, bool value);
    void SetFloat(string key, float value);
    void SetInt(string key, int value);
    void AddInt(string key, int offset);
}
