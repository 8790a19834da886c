// Who may join a team: the words for it on the screen, and the steps in which the leader sets the level.
#pragma once
#include <QString>

namespace TeamDoor {

QString TypeText(bool isOpen);       // "Anyone"
QString LevelText(int level);        // "10 and up"
int LowerLevel(int level);           // the next lower ten
int HigherLevel(int level, int own); // ten more, up to the leader's own level

}
