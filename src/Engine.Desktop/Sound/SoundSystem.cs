using System;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quillmar.Engine.Desktop;

/// <summary>The computer's own library for sound.</summary>
static unsafe class SoundSystem
{
    /// <summary>On Linux it writes a dozen lines into the console when it finds no sound card. One of ours says as much.</summary>
    public static void Hush()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore() { }
}
