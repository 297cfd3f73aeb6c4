using System.Net.NetworkInformation;

namespace Lumo.Game.Core.Net;

/// <summary>Knows whether the machine has a network. Only after a change, and while there is none, it has to ask the system, which takes time.</summary>
internal sealed class NetworkWatch : IDisposable
{
    private static readonly WorldValue<NetworkWatch> _instance = new(static () => new NetworkWatch());

    private volatile bool _isUp;

    private NetworkWatch() => NetworkChange.NetworkAddressChanged += Forget;

    public static bool IsUp
    {
        get
        {
            var watch = _instance.Value;
            return watch._isUp || (watch._isUp = NetworkInterface.GetIsNetworkAvailable());
        }
    }

    public void Dispose() => NetworkChange.NetworkAddressChanged -= Forget;

    /// <summary>Called on a thread of the system.</summary>
    private void Forget(object? sender, EventArgs e) => _isUp = false;
}
