// The tile game's saved record: what the player has, the jigsaw's turn, and the collection. It is written as a whole.
#pragma once
#include <QString>

namespace Match::GameSaver {

void LoadGame(); // and looks whether there is a jigsaw
void SaveGame();

// For the cloud copy, as it is saved. Empty: nothing is.
QString UpdateDataToFirestore();
bool SetDownLoadDataFromFirestore(const QString& data); // false: it can't be read, and nothing has changed

}
