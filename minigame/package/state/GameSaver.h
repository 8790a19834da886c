// The tile game's saved record: what the player has, the jigsaw's turn, and the collection. It is written as a whole.
#pragma once
#include <QString>

namespace Match::GameSaver {

void LoadGame(); // also starts a jigsaw's turn if one is due
void SaveGame();

// The saved record, for the cloud copy. Empty: nothing is saved.
QString UpdateDataToFirestore();
bool SetDownLoadDataFromFirestore(const QString& data); // false: `data` can't be read, and nothing has changed

}
