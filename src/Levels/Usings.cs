global using Lumo.Engine;
global using MatchType = Lumo.Levels.MatchType;
