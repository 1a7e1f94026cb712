using MessagePack;

namespace Network;

[MessagePackObject]
public class RefreshRumbleOpponentRequest;
