using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

public sealed partial class Timer
{
    /// <summary>A pending call. Its score is the moment at which it is due, on its own clock.</summary>
    public sealed class TimeItem : IBinaryHeapElement, ICacheAble, ICacheType
    {
        static readonly Dictionary<int, TimeItem> s_TimeItemMap = [];
        static int s_NextID;

        int m_RepeatCount, m_CallbackTick;

        static TimeItem() => Statics.OnReset(() =>
        {
            s_TimeItemMap.Clear();
            s_NextID = 0;
        });

        /// <summary>-1 while it lies in the pool.</summary>
        public int id { get; set; } = -1;
        public Run<int>? callback { get; private set; }
        public float DelayTime { get; private set; }
        public double sortScore { get; set; }
        public int heapIndex { get; set; }
        public bool isEnable { get; private set; } = true;
        public bool cacheFlag { get; set; }

        public static TimeItem Allocate(Run<int> callback, float delayTime, int repeatCount)
        {
            var item = ObjectPool<TimeItem>.S.Allocate();
            item.Set(callback, delayTime, repeatCount);
            return item;
        }

        internal static int Count => s_TimeItemMap.Values.Count(static item => item.isEnable);

        public static TimeItem? GetTimeItemByID(int id) => s_TimeItemMap.GetValueOrDefault(id);

        public void Set(Run<int> callback, float delayTime, int repeatCount)
        {
            // Less than no delay (or one that is no number) would call it again and again within one frame.
            this.callback = callback;
            DelayTime = delayTime > 0 ? delayTime : 0;
            m_RepeatCount = repeatCount;
            m_CallbackTick = 0;
            s_TimeItemMap.Add(id = ++s_NextID, this);
        }

        /// <summary>Makes the call. What it throws is logged, and a repeating one goes on.</summary>
        public void OnTimeTick()
        {
            if (callback != null)
                ERunner.Run(callback, ++m_CallbackTick);
            if (m_RepeatCount > 0)
                m_RepeatCount--;
        }

        public bool NeedRepeat() => m_RepeatCount != 0;

        /// <summary>It leaves its heap when it comes to the top.</summary>
        public void Cancel() => (callback, isEnable) = (null, false);

        public void RebuildHeap<T>(BinaryHeap<T> heap) where T : class, IBinaryHeapElement => heap.RebuildAtIndex(heapIndex);

        public void Recycle2Cache() => ObjectPool<TimeItem>.S.Recycle(this);

        public void OnCacheReset()
        {
            s_TimeItemMap.Remove(id);
            id = -1;
            callback = null;
            isEnable = true;
            heapIndex = 0;
            m_CallbackTick = 0;
        }
    }
}
