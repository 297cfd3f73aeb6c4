namespace Lumo.Game.Core;

/// <summary>How serious a line of the log is.</summary>
public enum LogType { Log, Warning, Exception, Error }
