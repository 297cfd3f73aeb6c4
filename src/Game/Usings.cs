global using Lumo.Engine;
global using Lumo.Levels;
global using Lumo.Tables;
global using ITimer = Lumo.Game.Data.ITimer;
global using MatchType = Lumo.Levels.MatchType;
