using System;

namespace Tolvane;

/// <summary>Knows where files of the game lie in the cloud.</summary>
public sealed class FirebaseStorageHandler(bool enabled) : AbstractFirebaseFuncHandler(enabled)
{
    const string m_UriFileScheme = "file://";

    static FirebaseStorageHandler() => Quillmar.Engine.Statics.OnReset(() => StorageBucket = "");

    /// <summary>The place that the service itself names; none here.</summary>
    internal static string StorageBucket { get; set; } = "";

    public string m_BucketUrl { get; private set; } = "";

    public override void RegisterFunc()
    {
        m_BucketUrl = StorageBucket == "" ? SDKConfig.S.firebaseConfig.storageBucketUrl : $"gs://{StorageBucket}/";
        LocalService.CloudStorage.Call("SetLogLevel", "Info");
    }

    public string PathToPersistentDataPathUriString(string filename) =>
        filename.StartsWith(m_UriFileScheme, StringComparison.Ordinal) ? filename
            : m_UriFileScheme + FilePath.persistentDataPath + filename;
}
