/*
 * Downloads the url on each load, as nothing is kept on disk, and puts the decoded text into
 * rawAsset instead of asset.
 */
using System.Collections;
using System.Text;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A text from the network, as the raw asset.</summary>
public sealed class NetTextRes : FetchedRes
{
    public const string PREFIX_KEY = "NetText:";

    string? m_RawAsset;

    public override object? rawAsset => m_RawAsset;

    public static NetTextRes Allocate(string name) => Allocate<NetTextRes>(name, PREFIX_KEY);

    protected override IEnumerator Load()
    {
        using (download = Download.Start(url))
        {
            yield return Wait.For(() => download.IsDone);
            // An empty answer is a success and gives "". Bytes that are not valid UTF-8 become
            // replacement characters and raise no error.
            if (download.Content is { } content)
                m_RawAsset = Encoding.UTF8.GetString(content);
            else
                Complain(download.Error);
        }
    }

    protected override void OnReleaseRes() => m_RawAsset = null;

    public override void Recycle2Cache() => ObjectPool<NetTextRes>.S.Recycle(this);
}
