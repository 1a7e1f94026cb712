namespace View;

/// <summary>A place from which something is shot.</summary>
public sealed class MarkerSpawnPointProjectile : App.AbstractMarker;
