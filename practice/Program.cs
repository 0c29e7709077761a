return Quorvane.Practice.Launcher.run(args);
