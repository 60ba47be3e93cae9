using System;

namespace Tolvane;

/// <summary>The assets of a label, loaded together.</summary>
sealed class AddressableLabelLoader(string labelName)
{
    AssetOperation? m_OpHandle;
    Action<AssetOperation>? m_CompleteCallback;

    /// <summary>Who asks while it loads takes the place of the one who asked before.</summary>
    public void LoadAssetsAsync<T>(Action<AssetOperation> callback, Action<T>? eachLoadCallback) where T : class
    {
        if (m_OpHandle is { IsSuccess: true })
        {
            callback(m_OpHandle);
            return;
        }
        m_CompleteCallback = callback;
        m_OpHandle = AddressedAssets.LoadLabelled([labelName], eachLoadCallback);
        m_OpHandle.Completed += OnCompleteLoad;
    }

    void OnCompleteLoad(AssetOperation operation)
    {
        if (!operation.IsSuccess)
            Log.e($"Failed to load label assets: {labelName}\n{operation.Problem}");
        m_CompleteCallback?.Invoke(operation);
    }
}
