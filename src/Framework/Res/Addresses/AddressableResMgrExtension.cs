/*
 * Subscribes a callback and returns the same operation, so that calls can be chained.
 */
using System;

namespace Tolvane;

public static class AddressableResMgrExtension
{
    public static AssetOperation AddCompleteCallback(this AssetOperation operation, Action<AssetOperation> callback)
    {
        operation.Completed += callback;
        return operation;
    }
}
