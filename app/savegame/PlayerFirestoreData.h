// The copy of the whole saved game that lies in the cloud, one document for each player.
#pragma once
#include "engine/Json.h"
#include <QDateTime>

namespace PlayerFirestoreData {
inline constexpr const char* CollectionName = "player_data";

QString LocalToFirestoreJson();                  // empty where it can't be built
void FirestoreDataToLocalData(const Json& copy); // into all features; an Error where it can't be done
}
