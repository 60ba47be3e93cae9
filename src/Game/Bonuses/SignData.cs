using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The daily sign-in: once a day, as often as there are rewards.</summary>
public sealed class SignData : DataDirtyHandler
{
    public int signDay;
    /// <summary>The number of sign-ins so far.</summary>
    public int signIndex;
    /// <summary>1 if today's is made.</summary>
    public int signed;
    /// <summary>The days whose reward was taken a second time.</summary>
    public List<int> lstSignAgainIds = [];

    public bool CanSign() => signed == 0 && PlayerInfoMgr.data.GetPassDay() >= signDay && signIndex < Define.MAX_SIGN_DAY;

    public void DoSign()
    {
        signDay = PlayerInfoMgr.data.GetPassDay();
        signIndex++;
        signed = 1;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnDoSign);
    }

    public void ResetDaily()
    {
        signed = 0;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnSignReset);
    }

    public void RecordSignAgain(int id)
    {
        if (lstSignAgainIds.Contains(id))
            return;
        lstSignAgainIds.Add(id);
        SetDataDirty();
    }
}
