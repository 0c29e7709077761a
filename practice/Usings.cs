// all that the server itself takes from the client
global using ByteReader = Quorvane.Platform.ByteReader;
global using ByteWriter = Quorvane.Platform.ByteWriter;
