#include "game/teams/TeamDoor.h"
#include "base/Localization.h"

using Localization::Translate;

QString TeamDoor::TypeText(bool isOpen) { return Translate(isOpen ? "Obj/Team/TypeOpen" : "Obj/Team/TypePrivate"); }

QString TeamDoor::LevelText(int level)
{
    return level > 0 ? Translate("Obj/Team/AndUp", { QString::number(level) }) : Translate("Obj/Team/AnyLevel");
}

int TeamDoor::LowerLevel(int level) { return std::max(0, (level - 1) / 10 * 10); }

int TeamDoor::HigherLevel(int level, int own) { return std::min(level + 10, own); }
