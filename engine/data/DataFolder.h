// Where everything lives that the game keeps. The program sets it as its first deed, a test to a folder of its own.
#pragma once
#include <QString>

const QString& dataFolder();
void setDataFolder(const QString& folder);
