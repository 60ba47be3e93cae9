using System;
using System.Collections;
using System.Collections.Generic;

namespace Tolvane;

public sealed partial class AddressableResMgr
{
    /// <summary>Makes everything ready that has the label, so that later loads are quick.</summary>
    public AssetOperation DownloadAssetsByLabel(string label) => DownloadAssetsByLabel([label]);

    public AssetOperation DownloadAssetsByLabel(List<string> labels) => AddressedAssets.LoadLabelled<object>(labels);

    public IEnumerator CoroutineDownloadAssetsByLabel(string label, Action<float> progress, Action<bool> complete) =>
        CoroutineDownloadAssetsByLabel([label], progress, complete);

    /// <summary>Reports progress only when it has grown by more than a tenth.</summary>
    public IEnumerator CoroutineDownloadAssetsByLabel(List<string> labels, Action<float> progress, Action<bool> complete)
    {
        var download = DownloadAssetsByLabel(labels);
        var reported = 0f;
        while (!download.IsDone)
        {
            if (download.Progress > reported * 1.1f)
                progress(reported = download.Progress);
            yield return null;
        }
        complete(download.IsSuccess);
    }
}
