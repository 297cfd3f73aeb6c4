global using Lumo.Engine;
global using ITimer = Lumo.Game.Data.ITimer;
