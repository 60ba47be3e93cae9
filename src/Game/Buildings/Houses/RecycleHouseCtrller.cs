/*
 * Sells the player's unstackable items one at a time while he stands idle in the trigger. Entering
 * resets the timer and the answered flag; each tick of the stay handler counts down and, when the
 * time is up, pops one item and passes it to Recycle, which throws its model in, pays the coins
 * and reports the first sale.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Buys whatever the player carries, piece by piece, the last one first.</summary>
public class RecycleHouseCtrller : BuildingCtrller
{
    const float FirstTime = 0.1f, Time = 0.15f, Flight = 0.25f;

    [Authored] public BuildingTrigger m_TriggerFunc = null!;

    float m_TickTriggerTime;
    /// <summary>The player has sold something since he came, or knows what he can do here.</summary>
    bool isAnswered;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        if (TDRoleConfTable.GetData(Define.PLAYER_ROLE_ID) is { } player)
            AddUpgrades(player.upgrades);
    }

    public override void DoOnActivate(bool preload)
    {
        base.DoOnActivate(preload);
        Watch(m_TriggerFunc, () => (m_TickTriggerTime, isAnswered) = (FirstTime, false), StayTriggerFunc);
    }

    void StayTriggerFunc()
    {
        // The timer stands still while the player isn't idle, so walking through sells nothing.
        if (FarmMgr.S.player is not { curStateMain: RoleStateEnum.Idle } player)
            return;
        m_TickTriggerTime -= Clock.Step;
        // The small tolerance absorbs rounding: a remainder just above zero would otherwise cost
        // one more step.
        if (m_TickTriggerTime > 1e-5f)
            return;
        // Adding instead of setting carries the overshoot on: at -0.01 the next wait is 0.14, so
        // the average pace holds.
        m_TickTriggerTime += Time;
        if (PackMgr.S.GetPlayerPackItemData()?.PopUnstackItem() is { } item)
            Recycle(item, player);
        else if (!isAnswered)
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Text_Recycle"));
        // Set after a sale too, so the hint doesn't appear when the last item is gone, and comes
        // at most once a visit.
        isAnswered = true;
    }

    void Recycle(UnstackableItemData item, PlayerCtrller player)
    {
        var from = player.Transform.Position;
        ThrowIn(item, player.backpack?.top?.Place ?? from + Vector3.UnitY);
        // The item has already left the pack. Without a price above zero it is still used up, but
        // brings no coins, tip or sound.
        if (TDItemConfTable.GetData((int)item.propType)?.recyclePriceVal is > 0 and var price)
        {
            PackMgr.S.AddPlayerItem(price, ItemTypeEnum.Coin, "recycle");
            WorldNormalUIPanel.S.ShowPropReward(from, ItemTypeEnum.Coin, price, isMiddle: false);
            AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_FALL);
        }
        // The stored key lets the event be sent for the first item only, also in later sessions.
        if (Preferences.Has(Define.EVENT_RECYCKE))
            return;
        DataAnalysisMgr.S.CustomEvent(Define.EVENT_RECYCKE, ZOVA.ThinkingData);
        Preferences.Set(Define.EVENT_RECYCKE, 1);
    }

    /// <summary>It flies into the mouth of the rollers.</summary>
    void ThrowIn(UnstackableItemData item, Vector3 from)
    {
        if (FarmMgr.S.GetItemRes(item.propType, item.extraIndex) is not { } template)
            return;
        var piece = Clones.Take(template, Transform).Transform;
        piece.Position = from;
        piece.ScaleTo(0.4f, Flight);
        piece.JumpTo(Transform.Position + Vector3.UnitY, 1, Flight).OnComplete(() => Clones.GiveBack(piece.Object));
    }
}
