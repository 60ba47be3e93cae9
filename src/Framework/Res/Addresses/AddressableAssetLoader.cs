using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The one load of an address, and all who wait for it.</summary>
sealed class AddressableAssetLoader(string assetName)
{
    readonly List<Action<AssetOperation>> m_LstCachedCallback = [];
    AssetOperation? m_OpHandle;

    public void LoadAssetAsync<T>(Action<AssetOperation> callback, bool retry)
    {
        if (m_OpHandle is { IsDone: true } && !retry)
        {
            callback(m_OpHandle);
            return;
        }
        m_LstCachedCallback.Add(callback);
        if (m_OpHandle != null && !retry)
            return;
        if (m_OpHandle != null)
            m_OpHandle.Completed -= OnCompleteLoad;
        m_OpHandle = AddressedAssets.Load(assetName, typeof(T));
        m_OpHandle.Completed += OnCompleteLoad;
    }

    void OnCompleteLoad(AssetOperation operation)
    {
        if (!operation.IsSuccess)
            Log.e($"Failed to load asset at address: {assetName}\n{operation.Problem}");
        // A listener may ask for the same address again; it is answered at once.
        var waiting = m_LstCachedCallback.ToArray();
        m_LstCachedCallback.Clear();
        foreach (var callback in waiting)
            Guard.Run(operation, callback);
    }
}
