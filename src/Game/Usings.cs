global using Lumo.Engine;
