/*
 * Carries the social settings: switched on by default, with the link and image texts empty.
 */
namespace Tolvane;

public sealed class SocialConfig
{
    public bool isEnable = true;
    public FBConfig fbConfig = new();
}

/// <summary>What a shared link shows.</summary>
public sealed class FBConfig
{
    public string appLinkAndroid = "", appLinkiOS = "", previewImageAndroid = "", previewImageiOS = "", shareLink = "";
}
