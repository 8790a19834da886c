// The town's own teams, so that who plays alone finds company: they open their doors, help with energy and cards, ask for
// energy themselves and talk. Some of their people join the teams that players found. content/settings/TownTeams.json
// tells who they are.
//
// No phone runs them. What they do follows from the records and from a chance that is the same on every phone, each thing
// at a time of its own: whoever looks into the cloud first does what was due since the last look.
#pragma once

class LocalNative;

// Before a player changes something that they may answer, within the same CloudStore::Together. From there on the phone
// looks by itself.
void CatchUpWithTown(LocalNative& phone);
