using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Something the player gets when it has flown to its counter. It is not lost if the game ends before.</summary>
static class LatePayment
{
    public static void Send(long amount, ItemTypeEnum type, float seconds)
    {
        var reward = Rewards.Owe(amount, type);
        Tweens.Call(seconds, () => Rewards.Pay(reward), TweenClock.Real);
    }
}
