namespace Tolvane;

/// <summary>
/// The two queues of work. It must be touched first on the main thread, since it makes a scene object; later any thread may post.
/// </summary>
public sealed class ThreadMgr : TSingleton<ThreadMgr>
{
    public IThreadHandler mainThread { get; private set; } = null!;
    public IThreadHandler workThread { get; private set; } = null!;

    public override void OnSingletonInit()
    {
        mainThread = MainThreadHandler.S;
        workThread = new ThreadHandler("WorkThread");
    }

    /// <summary>Touching it is all it takes.</summary>
    public void Init() { }
}
