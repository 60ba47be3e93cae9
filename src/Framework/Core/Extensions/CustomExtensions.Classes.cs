using System;
using System.Collections.Concurrent;
using System.Linq;
using System.Reflection;
using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    static readonly ConcurrentDictionary<string, Type> handlers = [];

    /// <summary>The member of exactly that name; any other text throws.</summary>
    public static T GetStringEnum<T>(string text) where T : struct, Enum =>
        Enum.IsDefined(typeof(T), text) ? Enum.Parse<T>(text) : throw new ArgumentException($"{typeof(T).Name} has no member {text}");

    /// <summary>
    /// Makes an object of a class that a table names in full ("Quillmar.Game.Name"). None, and a line in the log, if there
    /// is no such class, if it is no T or if making it fails.
    /// </summary>
    public static T? CreateHandler<T>(string? className, params object?[] args) where T : class
    {
        if (string.IsNullOrEmpty(className))
            return null;
        var type = handlers.TryGetValue(className, out var known) ? known : FindByFullName(className);
        if (type == null)
        {
            EngineLog.Error("Not Find Handler Class:" + className);
            return null;
        }
        handlers[className] = type;
        // Before anything of it runs: tables can come from outside.
        if (!type.IsAssignableTo(typeof(T)))
        {
            EngineLog.Error($"{className} is no {typeof(T).Name}");
            return null;
        }
        try
        {
            return (T?)Activator.CreateInstance(type,
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, null, args, null);
        }
        catch (Exception exception)
        {
            EngineLog.Exception((exception as TargetInvocationException)?.InnerException ?? exception, className);
            return null;
        }
    }

    /// <summary>By its full name, else the first of that simple name.</summary>
    public static Type? GetTypeByName(string typeName) =>
        FindByFullName(typeName) ?? AppDomain.CurrentDomain.GetAssemblies()
            .SelectMany(assembly => assembly.GetTypes()).FirstOrDefault(type => type.Name == typeName);

    static Type? FindByFullName(string name) =>
        AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(name)).FirstOrDefault(type => type != null);
}
