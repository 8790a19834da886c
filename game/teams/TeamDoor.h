// Who may join a team: how its leader sets that, and in which words it is told.
#pragma once
#include <QString>

namespace TeamDoor {

QString TypeText(bool isOpen);       // "Anyone"
QString LevelText(int level);        // "10 and up"
int LowerLevel(int level);           // in tens
int HigherLevel(int level, int own); // up to his own

}
