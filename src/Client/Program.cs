Console.WriteLine("Skirmora");
