// Two saved games, that of this phone and that of the cloud: with which one does the player want to go on?
#pragma once
#include "ui/panels/UIPanelDataBase.h"
#include <QDateTime>

struct UIPanelData_NewFiling : UIPanelDataBase {
    UIPanelData_NewFiling() : UIPanelDataBase("UI_NewFiling", UIShowLayer::Top) {}
    int localLevel = 1, cloudLevel = 1;
    QDateTime cloudDate;                  // when it was saved; no date: not known
    std::function<void()> DownloadDataCB; // the cloud's
};
