global using Lumo.Engine;
global using ITimer = Lumo.Game.Data.ITimer;
global using MatchType = Lumo.Game.Gameplay.MatchType;
