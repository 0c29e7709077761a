var folder = args.Length > 0 ? args[0] : "artifacts";
Directory.CreateDirectory(Path.Combine(folder, "res"));
Directory.CreateDirectory(Path.Combine(folder, "world"));
return 0;
