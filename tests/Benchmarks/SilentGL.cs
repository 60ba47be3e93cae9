/*
 * Gives Silk.NET a set of stubs in place of a graphics driver. GL.GetApi asks Find for each
 * function by name and gets the address of one of five unmanaged methods. Calls whose results the
 * caller reads get a plausible one, so that a renderer can set itself up, and the rest return
 * zero.
 */
using System;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Quillmar.Benchmarks;

/// <summary>An OpenGL that does nothing, so that only the game's own work is measured, and no screen is needed.</summary>
static unsafe class SilentGL
{
    /// <summary>
    /// Shared by Make and MakeMany, so names of different kinds of objects do not collide; the
    /// first one given out is 1.
    /// </summary>
    static int lastName;

    public static GL Open() => GL.GetApi(Find);

    /// <summary>
    /// glGenerateMipmap begins with glGen as well, but takes no array to fill, so MakeMany would
    /// write through a pointer that is none.
    /// </summary>
    static nint Find(string name) => name switch
    {
        "glGetShaderiv" or "glGetProgramiv" => (nint)(delegate* unmanaged[Cdecl]<uint, int, int*, void>)&SayYes,
        "glGetIntegerv" => (nint)(delegate* unmanaged[Cdecl]<int, int*, void>)&SayMuch,
        "glCreateShader" or "glCreateProgram" => (nint)(delegate* unmanaged[Cdecl]<int, uint>)&Make,
        _ when name.StartsWith("glGen") && name != "glGenerateMipmap" => (nint)(delegate* unmanaged[Cdecl]<int, uint*, void>)&MakeMany,
        // Whatever the arguments are, the caller clears them away.
        _ => (nint)(delegate* unmanaged[Cdecl]<nint>)&DoNothing,
    };

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])] static nint DoNothing() => 0;
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])] static void SayYes(uint name, int question, int* answer) => *answer = 1;
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])] static void SayMuch(int question, int* answer) => *answer = 1 << 24;
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])] static uint Make(int kind) => (uint)++lastName;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void MakeMany(int count, uint* names)
    {
        for (var i = 0; i < count; i++)
            names[i] = (uint)++lastName;
    }
}
