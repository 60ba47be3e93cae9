using System;
using System.Threading.Tasks;

namespace Tolvane;

public sealed record CloudUser(string UserId, string DisplayName);

/// <summary>Stands in for the service where players sign in: whoever comes is a guest on this computer.</summary>
public sealed class CloudAuth
{
    /// <summary>Of the game at the service.</summary>
    public string AppName => "[DEFAULT]";

    public CloudUser? CurrentUser { get; private set; }

    /// <summary>Another user, or the same with a new token.</summary>
    public event EventHandler? StateChanged, IdTokenChanged;

    /// <param name="way">How; never what proves it.</param>
    public Task<CloudUser> SignIn(string way) => LocalService.CloudAuth.Ask("SignIn", () =>
    {
        Change(new(DeviceInfoHelper.GetUUID(), "Guest"));
        return CurrentUser!;
    }, way);

    public void SignOut()
    {
        LocalService.CloudAuth.Call("SignOut");
        Change(null);
    }

    void Change(CloudUser? user)
    {
        CurrentUser = user;
        StateChanged?.Invoke(this, EventArgs.Empty);
        IdTokenChanged?.Invoke(this, EventArgs.Empty);
    }

    /// <summary>It opens nothing.</summary>
    public Task<string> GetToken() => LocalService.CloudAuth.Ask("GetToken", static () => Guid.NewGuid().ToString("N"));

    public Task<bool> Reload() => LocalService.CloudAuth.Ask("Reload");
}
