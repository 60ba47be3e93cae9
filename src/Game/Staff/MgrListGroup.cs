using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The managers of one production line.</summary>
public class MgrListGroup : SceneComponent
{
    [Authored] public Label m_TxtTitle = null!;
    [Authored] public Transform m_TrsGroupRoot = null!;

    /// <summary>Names it after its line, and makes a row for each manager there.</summary>
    /// <param name="index">From 0.</param>
    /// <param name="isListed">None: all are.</param>
    public List<(TDManagerConf Conf, T Row)> Fill<T>(int index, T template, Predicate<TDManagerConf>? isListed = null)
        where T : SceneComponent
    {
        m_TxtTitle.Text = TDLanguageTable.Get($"Manager_line{index + 1}");
        return (TDManagerConfTable.GetConfDictByLineId(index + 1) ?? []).FindAll(isListed ?? (static _ => true))
            .ConvertAll(conf => (conf, Templates.Instantiate(template, m_TrsGroupRoot)));
    }
}
