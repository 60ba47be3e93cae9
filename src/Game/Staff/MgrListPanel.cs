/*
 * Makes the rows for the managers once, in OnUIInit, and keeps them in m_LstItems for later
 * refills. Each opening fills them completely through SetInfo, while the hire and upgrade events
 * only run SetDynamicInfo, since name and portrait do not depend on either.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>All managers of the game, line by line, and the way to more tickets for them.</summary>
[CoversWorld]
public class MgrListPanel : PursePanel
{
    internal const string FirstVisit = "managersvisited";

    [Authored] public Button m_BtnMore = null!;
    /// <summary>In the order of the lines.</summary>
    [Authored] public MgrListGroup[] m_Groups = null!;
    [Authored] public MgrListItem m_ItemBase = null!;

    readonly List<MgrListItem> m_LstItems = [];

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnMore.Clicked.Add(static () => EventSystem.S.Send(EventID.OnOpenShopPage, ItemTypeEnum.Coin));
        for (var i = 0; i < m_Groups.Length; i++)
            foreach (var (conf, row) in m_Groups[i].Fill(i, m_ItemBase))
            {
                row.DoInit(this, conf);
                m_LstItems.Add(row);
            }
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnMgrHire, Refresh);
        RegisterEvent(EventID.OnMgrUpgrade, Refresh);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        Preferences.Set(FirstVisit, 1);
        m_LstItems.ForEach(static row => row.SetInfo());
    }

    void Refresh(int key, params object[] args) => m_LstItems.ForEach(static row => row.SetDynamicInfo());
}
