// The copy of the whole saved game that lies in the cloud, one document for each player.
#pragma once
#include "engine/data/Json.h"

namespace PlayerFirestoreData {
inline constexpr const char* CollectionName = "player_data";

QString LocalToFirestoreJson(); // empty: the copy can't be built

// Equal for two copies if nobody has played between them, and different if somebody has.
Json WhatIsPlayed(Json copy);

// Writes a copy into all features, which must begin anew after that. Throws an Error if only half a game would come of
// it: then nothing that was written may be kept.
void FirestoreDataToLocalData(const Json& copy);

// Called before another player's copy is read, since some features keep what a copy lacks. Saved values are gone by
// then.
void ForgetLocalData();
}
