/*
 * Lets a strategy add to or empty the loader that calls it.
 */
using System;

namespace Tolvane;

public interface IResLoader
{
    bool Add2Load(string name, Action<bool, IRes>? listener = null, bool lastOrder = true);
    void ReleaseAllRes();
    void UnloadImage(bool unloadAll);
}
