// The town's own teams, so that a player who knows nobody finds company. Their townsfolk let players in, help with
// energy and cards, ask for energy themselves and talk. Others join the teams that players found.
// content/settings/TownTeams.json tells who they are.
//
// No phone runs these teams. What happens there follows from the records and from a chance that is the same on every
// phone, each thing at a time of its own: the first phone that looks into the cloud does what was due until then.
#pragma once

class LocalNative;

// Call this before a player changes something that townsfolk may answer, within the same CloudStore::Together. After
// that, the phone looks after the town by itself.
void CatchUpWithTown(LocalNative& phone);
