namespace Lumo.Game.Core.Net;

/// <summary>Hears what happens to requests. Texts name an address without its query, which may hold a key.</summary>
public interface IHttpLogger
{
    void Verbose(string division, string text);
    void Information(string division, string text);
    void Warning(string division, string text);
    void Error(string division, string text);
    void Exception(string division, string message, Exception exception);
}
