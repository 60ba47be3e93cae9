namespace Tolvane;

/// <summary>The cloud services.</summary>
public sealed class FirebaseConfig
{
    public bool isEnable = true, isAuthEnable = true;
    /// <summary>Without it nobody can sign in with the account of his device.</summary>
    public string webClientId = "";
    /// <summary>What the social network is asked for, separated by "|".</summary>
    public string fbPermissions = "";
    public bool isCrashlyticsEnable = true, isDatabaseEnable = true, isMessagingEnable = true, isRemoteConfEnable = true,
        isStorageEnable = true;
    /// <summary>If the services name none.</summary>
    public string storageBucketUrl = "";
}
