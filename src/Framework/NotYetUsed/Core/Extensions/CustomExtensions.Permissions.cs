using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    /// <summary>On a desktop the game may do all that it asks for.</summary>
    public static bool IsPermissionGranted(string permission) => true;

    /// <summary>Nothing is called if it is granted already.</summary>
    public static void RequestPermission(string permission, Action<string>? onGranted,
        Action<string>? onDenied, Action<string>? onDeniedAndDontAskAgain)
    {
        if (!IsPermissionGranted(permission))
            RequestPermissions([permission], onGranted, onDenied, onDeniedAndDontAskAgain);
    }

    /// <summary>One of the callbacks is called for each, in a later frame.</summary>
    public static void RequestPermissions(IReadOnlyList<string> permissions,
        Action<string>? onGranted, Action<string>? onDenied, Action<string>? onDeniedAndDontAskAgain)
    {
        foreach (var permission in permissions)
            MainThread.Post(() => (IsPermissionGranted(permission) ? onGranted : onDenied)?.Invoke(permission));
    }

    public static void RequestSensitivePermissions()
    {
        foreach (var name in (ReadOnlySpan<string>)["READ_PHONE_STATE", "WRITE_EXTERNAL_STORAGE", "ACCESS_COARSE_LOCATION"])
            RequestPermission("android.permission." + name, null, null, null);
    }
}
