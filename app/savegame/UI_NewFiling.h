// Two saved games, that of this phone and that of the cloud: with which one does the player want to go on?
#pragma once
#include "app/savegame/SavedGameScales.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiCard.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"
#include <QDateTime>

struct UIPanelData_NewFiling : UIPanelDataBase {
    UIPanelData_NewFiling() : UIPanelDataBase("UI_NewFiling", UIShowLayer::Top) {}
    int localLevel = 1, cloudLevel = 1;
    QDateTime cloudDate;                  // when the cloud's game was saved; no date: not known
    std::function<void()> DownloadDataCB; // the player takes the cloud's game
    // The player keeps the phone's game, which is uploaded then; empty: both stay where they are.
    std::function<void()> KeepLocalCB;
};

class UI_NewFiling : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(UiText, t_Describe)
    REF(SavedGameScales, scales)
    REF(UiText, t_PhoneTitle)
    REF(UiText, t_PhoneLevel)
    REF(UiText, t_PhoneDate)
    REF(UiText, t_CloudTitle)
    REF(UiText, t_CloudLevel)
    REF(UiText, t_CloudDate)
    REF(UiCard, phoneCard)
    REF(UiCard, cloudCard)
    REF(UiButton, btn_Cancel)
    REF(UiButton, btn_OK)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
