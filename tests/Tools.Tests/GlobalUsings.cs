global using Orvane.Logic;
