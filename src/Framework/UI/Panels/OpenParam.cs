/*
 * Carries one master's request for a panel in a pooled object, which Set fills anew for each use.
 */
namespace Tolvane;

public sealed partial class UIMgr
{
    /// <summary>A master's wish to have a panel open.</summary>
    public sealed class OpenParam : ICacheAble
    {
        public int MasterID { get; private set; } = -1;
        public object[]? Args { get; private set; }
        public bool cacheFlag { get; set; }

        /// <summary>From the master's place.</summary>
        public int SortIndexOffset { get; private set; }

        public OpenParam Set(int masterID, int sortIndexOffset, object[] args)
        {
            (MasterID, SortIndexOffset, Args) = (masterID, sortIndexOffset, args);
            return this;
        }

        /// <summary>
        /// Lets go of the arguments; SortIndexOffset keeps its value until the next Set.
        /// </summary>
        public void OnCacheReset() => (Args, MasterID) = (null, -1);
    }
}
