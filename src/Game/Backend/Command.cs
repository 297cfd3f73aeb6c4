using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>
/// One thing that the game wants of the backend. Several travel in one request; each then hears once how it went:
/// <see cref="Succeeded"/> or <see cref="Failed"/>.
/// </summary>
public abstract class Command(MessageTypes type)
{
    private int _focus;

    /// <summary>Its place in the request.</summary>
    internal int Id { get; set; }

    /// <summary>Whether the player has been here since it was sent. An answer to an older question may be out of date.</summary>
    protected bool IsFresh => _focus == FocusListener.FocusCounter;

    /// <summary>Asked right before it is sent. A command that is not needed any more is left out, and hears nothing.</summary>
    public virtual bool IsValid() => true;

    /// <summary>Seconds that the backend may take.</summary>
    public virtual int Timeout => 10;

    /// <summary>What it says, made when it is sent; null when its type says it all.</summary>
    protected virtual Message? Compose() => null;

    /// <summary>The backend has done it.</summary>
    protected virtual void Succeeded(byte[]? data) { }

    /// <param name="mayBeDone">
    /// False when it surely was not done. True when the request may have arrived all the same: what must not happen twice counts as done.
    /// </param>
    protected virtual void Failed(bool mayBeDone) { }

    /// <summary>The backend has answered to everything that was asked together with it.</summary>
    internal virtual void AllAnswered() { }

    internal GenericMessage Write()
    {
        _focus = FocusListener.FocusCounter;
        return new GenericMessage { Type = type, Id = Id, Data = Compose() is { } body ? BackendSerializer.Write(body) : null };
    }

    /// <summary>Takes what the backend has answered to it.</summary>
    internal void Answer(GenericMessage? answer)
    {
        if (answer?.Type == type + 1 && answer.ResultCode == ResultCodes.RESULT_SUCCESS) End(() => Succeeded(answer.Data));
        else Fail(mayBeDone: answer?.Type != type + 1);
    }

    internal void Fail(bool mayBeDone)
    {
        // without a network that is nothing special
        if (BackendCaller.IsThereConnection) LogManager.Warning(LogTags.Command, "{0} has failed.", GetType().Name);
        End(() => Failed(mayBeDone));
    }

    /// <summary>What goes wrong in one command is no matter of the others.</summary>
    private void End(Action end) => World.Current.Guard(end, this);
}

/// <summary>A command whose answer says something.</summary>
/// <param name="completed">Told the answer once, or null when there is none.</param>
public abstract class Command<TAnswer>(MessageTypes type, Action<TAnswer?>? completed = null) : Command(type)
    where TAnswer : Message, new()
{
    protected virtual void Succeeded(TAnswer answer) => completed?.Invoke(answer);

    protected override void Failed(bool mayBeDone) => completed?.Invoke(null);

    protected sealed override void Succeeded(byte[]? data)
    {
        if (data != null && BackendCaller.Read<TAnswer>(data, LogTags.Command) is { } answer) Succeeded(answer);
        else Failed(mayBeDone: true);
    }
}

/// <summary>A command whose answer goes where the game keeps such things.</summary>
/// <param name="completed">Told once whether it has brought something.</param>
public abstract class FetchingCommand<TAnswer>(MessageTypes type, Action<bool>? completed) : Command<TAnswer>(type)
    where TAnswer : Message, new()
{
    /// <returns>False for an answer that is of no use.</returns>
    protected abstract bool Take(TAnswer answer);

    protected sealed override void Succeeded(TAnswer answer)
    {
        var isTaken = Take(answer);
        completed?.Invoke(isTaken);
    }

    protected sealed override void Failed(bool mayBeDone) => completed?.Invoke(false);
}
