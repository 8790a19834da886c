// The copy of the whole saved game that lies in the cloud, one document for each player.
#pragma once
#include "engine/data/Json.h"

namespace PlayerFirestoreData {
inline constexpr const char* CollectionName = "player_data";

QString LocalToFirestoreJson(); // empty where it can't be built

// The same for two copies where nobody has played between them, and different where somebody has.
Json WhatIsPlayed(Json copy);

// Into all features, which must begin anew then. An Error where half a game would come of it: keep nothing of it.
void FirestoreDataToLocalData(const Json& copy);

// Of another player's game nothing may be left in features that keep what a copy lacks. What is saved is gone already.
void ForgetLocalData();
}
