namespace Quillmar.Game;

/// <summary>A daily task as the game is configured.</summary>
public sealed class TaskItemConf
{
    public int uid;
    public string icon = "";
    /// <summary>The class that counts the progress, without its namespace.</summary>
    public string handlerName = "";
    /// <summary>The key of a translated text, whose first gap takes the goal.</summary>
    public string desc = "";
    public string goalInfo = "";
    public ItemTypeEnum rewardType = ItemTypeEnum.Gem;
    public long rewardAmount;
    /// <summary>What the reward is multiplied with for watching an ad.</summary>
    public int rewardMaxRate = 2;
}
