using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Threading;

namespace Quillmar.Engine;

/// <summary>
/// Everything that was made by hand, by name: templates (<see cref="SceneObject"/>), meshes, pictures, sounds,
/// configuration. It is made when it is first wanted, kept, and shared.
/// </summary>
public static partial class Assets
{
    sealed class Entry(Func<object> make)
    {
        Lazy<object> content = Once(make);

        /// <summary>
        /// Makes it at once, or waits for the thread that is making it. After a failure the next one who asks tries again.
        /// </summary>
        public object Content
        {
            get
            {
                var current = content;
                try
                {
                    return current.Value;
                }
                catch
                {
                    Interlocked.CompareExchange(ref content, Once(make), current);
                    throw;
                }
            }
        }

        public bool IsReady => content.IsValueCreated;
        public void Forget() => content = Once(make);

        static Lazy<object> Once(Func<object> make) => new(() => Templates.Build(make), LazyThreadSafetyMode.ExecutionAndPublication);
    }

    static readonly Dictionary<(Type, string), Entry> entries = [];
    static readonly HashSet<Assembly> registered = [];

    /// <summary>Asynchronous loads make their asset in the next frame on the main thread: the same run every time.</summary>
    public static bool IsImmediate { get => Workers.IsImmediate; set => Workers.IsImmediate = value; }

    /// <summary>Takes in all functions of an assembly that are marked with <see cref="AssetAttribute"/>.</summary>
    public static void Register(Assembly assembly)
    {
        if (!registered.Add(assembly))
            return;
        foreach (var type in assembly.GetTypes())
            foreach (var method in type.GetMethods(BindingFlags.Static
                | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                foreach (var asset in method.GetCustomAttributes<AssetAttribute>())
                    if (asset.Name != "")
                        Register(asset.TypeOf(method), asset.Name, () => asset.Make(method));
                    else
                        RegisterAll((IEnumerable)asset.Make(method));
    }

    static void RegisterAll(IEnumerable pairs)
    {
        foreach (var pair in pairs)
        {
            var name = (string)pair.GetType().GetProperty("Key")!.GetValue(pair)!;
            var make = (Func<object>)pair.GetType().GetProperty("Value")!.GetValue(pair)!;
            Register(make.GetType().GenericTypeArguments[0], name, make);
        }
    }

    public static void Register<T>(string name, Func<T> make) where T : class => Register(typeof(T), name, make);

    static void Register(Type type, string name, Func<object> make)
    {
        lock (entries)
            if (!entries.TryAdd((type, name), new(make)))
                EngineLog.Error($"Two assets are called {name} ({type.Name})");
    }

    /// <summary>Another function makes it from now on.</summary>
    internal static void Replace<T>(string name, Func<T> make) where T : class
    {
        lock (entries)
            entries[(typeof(T), name)] = new(make);
    }

    static Entry? Find(Type type, string name)
    {
        lock (entries)
            return entries.GetValueOrDefault((type, name));
    }

    /// <summary>All that are known of a kind.</summary>
    public static string[] NamesOf<T>()
    {
        lock (entries)
            return [.. entries.Keys.Where(key => key.Item1 == typeof(T)).Select(key => key.Item2)];
    }

    public static bool Has<T>(string name) => Find(typeof(T), name) != null;

    /// <summary>Makes it now if need be; none if nobody knows the name.</summary>
    public static T? Get<T>(string name) where T : class => (T?)Find(typeof(T), name)?.Content;

    /// <summary>
    /// Makes it on a worker thread and answers on the main thread in a later frame, never inside the call; with none if
    /// the name is unknown or making it failed.
    /// </summary>
    public static void Load<T>(string name, Action<T?> answer) where T : class
    {
        var entry = Find(typeof(T), name);
        if (entry is { IsReady: false })
            Workers.Run(() => (T)entry.Content, answer, name);
        else
            MainThread.Post(() => answer((T?)entry?.Content));
    }

    /// <summary>Makes them in the background, one after the other: what the game waits for meanwhile goes first.</summary>
    public static void Prepare<T>(IEnumerable<string> names) where T : class
    {
        var rest = new Queue<string>(names);
        Next(null);

        void Next(T? made)
        {
            if (rest.TryDequeue(out var name))
                Load<T>(name, Next);
        }
    }

    /// <summary>Forgets what was made; whoever still holds it keeps it. The next one who asks gets a new one.</summary>
    public static void Release<T>(string name) => Find(typeof(T), name)?.Forget();
}
