// The flags that a team can have, on three washing lines. The panel stays open, so that the player can try several.
#pragma once
#include "engine/wiring/Signal.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/surfaces/UiRibbon.h"

struct UIPanelData_ChooseLeagueFlag : UIPanelDataBase {
    explicit UIPanelData_ChooseLeagueFlag(const QString& flag)
        : UIPanelDataBase("UIPanel_ChooseLeagueFlag", UIShowLayer::Popup), flag(flag)
    {
    }
    QString flag; // the team's flag so far
};

class UIPanel_ChooseLeagueFlag : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, txtTitle)
    REF(QQuickItem, flagTrans)
    REF(UiDot, imgCheck)
    Q_PROPERTY(QStringList flags MEMBER m_flags CONSTANT) // all that the game has
public:
    UIPanel_ChooseLeagueFlag();
    static Signal<const QString&>& chooseFlagAct(); // raised with the chosen flag, such as "flag_7"
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void ChooseLeagueFlagClick(const QString& flag);
    void Check(const QString& flag);
    QStringList m_flags;
};
