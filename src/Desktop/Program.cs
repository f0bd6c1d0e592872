Console.WriteLine("Zuvivi Camp");
