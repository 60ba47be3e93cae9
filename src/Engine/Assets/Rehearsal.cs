using System;
using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Threading;

namespace Quillmar.Engine;

/// <summary>
/// Has the game's code compiled on a spare processor while the logo shows, so that no frame stalls for what it does the first time.
/// </summary>
public static class Rehearsal
{
    const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <param name="assemblies">In the order in which they are needed. None of their code is run.</param>
    public static void Begin(params Assembly[] assemblies) => Aside(() => Compile(assemblies));

    /// <summary>For what the game would otherwise do by itself when it needs it.</summary>
    public static void Aside(Action work)
    {
        if (Environment.ProcessorCount > 2)
            new Thread(() => Guard.Run(work)) { IsBackground = true,
                Priority = ThreadPriority.BelowNormal, Name = nameof(Rehearsal) }.Start();
    }

    static void Compile(Assembly[] assemblies)
    {
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.IsSubclassOf(typeof(Delegate))))
            foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
                if (!method.IsAbstract && !method.ContainsGenericParameters && !method.Attributes.HasFlag(MethodAttributes.PinvokeImpl))
                {
                    // A virtual method is passed over until somebody has asked for its address.
                    if (method.IsVirtual)
                        method.MethodHandle.GetFunctionPointer();
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
                }
    }
}
