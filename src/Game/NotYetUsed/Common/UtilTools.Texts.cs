/*
 * Formats vectors, dates and long texts, and makes up random codes and names. GenerateUsrname
 * joins syllables drawn from the tables at the top, then adds a prefix or an ending that depends
 * on the length so far. The methods share no changing state, as each generator creates its own
 * Random.
 */
using System;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Quillmar.Engine;

namespace Quillmar.Game;

public static partial class UtilTools
{
    /// <summary>
    /// Pick draws evenly, so repeated entries act as weights in this and the following tables.
    /// </summary>
    static readonly string[] vowels = "a,a,a,a,a,e,e,e,e,e,e,e,e,e,e,e,i,i,i,o,o,o,u,y,ee,ee,ea,ea,ey,eau,eigh,oa,oo,ou,ough,ay".Split(',');
    static readonly string[] commonConsonants = "s,s,s,s,t,t,t,t,t,n,n,r,l,d,sm,sl,sh,sh,th,th,th".Split(',');
    static readonly string[] averageConsonants = "sh,sh,st,st,b,c,f,g,h,k,l,m,p,p,ph,wh".Split(',');
    static readonly string[] middleConsonants = "x,ss,ss,ch,ch,ck,ck,dd,kn,rt,gh,mm,nd,nd,nn,pp,ps,tt,ff,rr,rk,mp,ll".Split(',');
    static readonly string[] rareConsonants = "j,j,j,v,v,w,w,w,z,qu,qu".Split(',');
    /// <summary>
    /// Six entries in ten are 2, so a name is planned with two syllables 60% of the time, three 30%
    /// and four 10%.
    /// </summary>
    static readonly int[] syllableCounts = [2, 2, 2, 2, 2, 2, 3, 3, 3, 4];

    public static string[] GetArrStringSplit(string str) => str.Split('|');

    public static string VecToString(Vector3 vec, char split = ';') => $"{vec.X}{split}{vec.Y}{split}{vec.Z}";

    /// <summary>"May 3th".</summary>
    public static string GetYesterdayMonthStrDay()
    {
        // Going back a whole day also crosses months: on the first of a month this names the last
        // day of the month before.
        var yesterday = Clock.WallTime.AddDays(-1);
        return $"{yesterday.ToString("MMMM", CultureInfo.InvariantCulture)} {yesterday.Day}th";
    }

    /// <summary>Breaks a long text into lines of that length, wherever the words end.</summary>
    public static string GetMultilineWordsEN(string words, int lenMax = 16)
    {
        if (string.IsNullOrEmpty(words) || words.Length <= lenMax)
            return words;
        var text = new StringBuilder(words);
        // The step is one more than lenMax because each inserted break shifts the rest. With 40
        // characters and 16 per line, breaks go in at 16 and 33, which gives lines of 16, 16 and
        // 8.
        for (var (at, breaks) = (lenMax, 0); breaks < text.Length / lenMax && at <= text.Length; at += lenMax + 1, breaks++)
            text.Insert(at, '\n');
        return text.ToString();
    }

    /// <summary>Digits and capital letters.</summary>
    public static string GenerateCheckCode(int codeCount)
    {
        var ticks = Clock.WallTime.Ticks;
        var random = new Random((int)(ticks | ticks >> 1));
        var code = new StringBuilder();
        while (code.Length < codeCount)
        {
            var draw = random.Next();
            code.Append((char)(draw % 2 == 0 ? '0' + draw % 10 : 'A' + draw % 26));
        }
        return code.ToString();
    }

    /// <summary>A name that can be spoken.</summary>
    public static string GenerateUsrname()
    {
        var random = new Random(Guid.NewGuid().GetHashCode());
        var name = "";
        // An empty name is never long enough, so at least one syllable is made and Capitalized has
        // a first letter to work on.
        for (int i = 0, count = Pick(syllableCounts); i < count && !IsLongEnough(); i++)
        {
            // Of 1000, 775 give a common consonant. The next 100 give a middle one, but only after
            // the first syllable, since sounds such as "ck" cannot open a name; at the start they
            // fall through to the average ones.
            var kind = random.Next(1000);
            name += Pick(kind < 775 ? commonConsonants : i > 0 && kind < 875 ? middleConsonants
                : kind < 985 ? averageConsonants : rareConsonants) + Pick(vowels);
        }
        // Length shifts the draw. Four letters add 40; eight take away 200, so the result stays
        // below 800 and neither "Mc" nor the endings from "ski" on can occur.
        var ending = random.Next(1000) + name.Length * (name.Length > 6 ? -25 : 10);
        if (ending >= 860 && (name.Length < 5 || Regex.IsMatch(name, "(.+)(ay|e|ee|ea|oo)$")))
            return "Mc" + Capitalized(name);
        return Capitalized(name + ending switch { < 400 => "", < 775 => Pick(commonConsonants),
            < 825 => Pick(averageConsonants), < 840 => "ski", < 860 => "son", _ => "ez" });

        T Pick<T>(T[] table) => table[random.Next(table.Length)];

        // Five or six letters stop the name in 80% of cases, seven in 99% (both draws must fail to
        // go on), and eight or more in every case.
        bool IsLongEnough() => name.Length > 4 && random.Next(1000) < 800 || name.Length > 6 && random.Next(1000) < 950 || name.Length > 7;
    }

    static string Capitalized(string name) => char.ToUpperInvariant(name[0]) + name[1..];
}
