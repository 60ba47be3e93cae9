using System;
using System.Globalization;
using Quillmar.Engine;

namespace Tolvane;

public sealed partial class SignSystem
{
    /// <summary>
    /// A run of days that the player signs one by one, numbered from 0. A missed day, or the end of the run, starts it again.
    /// </summary>
    public sealed class SignState
    {
        readonly string m_LastSignDayKey, m_LastSignDayIndexKey;

        public SignState(string name, int maxIndex)
        {
            m_LastSignDayKey = $"sign_key_{name}_1298";
            m_LastSignDayIndexKey = $"signindex_key_{name}_1298";
            maxSignIndex = maxIndex;
            Load();
        }

        public int maxSignIndex { get; }

        /// <summary>-1 at the beginning of a run.</summary>
        public int lastSignIndex { get; private set; }

        /// <summary>-1 when today is signed.</summary>
        public int signAbleIndex { get; private set; }

        public bool isSignAble => signAbleIndex >= 0;

        static string Today => Clock.WallTime.ToString("d", CultureInfo.InvariantCulture);

        public void Check() => Load();

        public void Load()
        {
            lastSignIndex = Preferences.GetInt(m_LastSignDayIndexKey, -1);
            var daysAgo = DateTime.TryParse(Preferences.GetText(m_LastSignDayKey), CultureInfo.InvariantCulture, out var day)
                ? (Clock.WallTime.Date - day).Days : int.MaxValue;
            // A day far ahead was shown by a wrong clock.
            if (daysAgo is <= 0 and >= -3)
                signAbleIndex = -1;
            else if (daysAgo == 1 && lastSignIndex < maxSignIndex)
                signAbleIndex = lastSignIndex + 1;
            else
                Reset();
        }

        /// <summary>Nothing is signed yet, so the first day can still be signed after a restart of the game.</summary>
        public void Reset()
        {
            (signAbleIndex, lastSignIndex) = (0, -1);
            Store(-1, "");
        }

        public bool Sign()
        {
            if (!isSignAble)
                return false;
            Save();
            (lastSignIndex, signAbleIndex) = (signAbleIndex, -1);
            return true;
        }

        /// <summary>Nothing more today; tomorrow goes on with the next day of the run.</summary>
        public void Reset2NextSignDay()
        {
            Preferences.Set(m_LastSignDayKey, Today);
            Load();
        }

        /// <summary>Stores the day that is on offer as signed today.</summary>
        public void Save() => Store(signAbleIndex, Today);

        void Store(int index, string day)
        {
            Preferences.Set(m_LastSignDayIndexKey, index);
            Preferences.Set(m_LastSignDayKey, day);
        }
    }
}
