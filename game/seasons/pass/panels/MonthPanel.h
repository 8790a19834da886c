// A panel of the month's pass, dressed as that month: its template takes all colours and pictures from `look`.
#pragma once
#include "game/seasons/pass/look/MonthLook.h"
#include "ui/panels/UIPanelBase.h"

struct BattlePassData;

class MonthPanel : public UIPanelBase {
    Q_OBJECT
    Q_PROPERTY(MonthLook look MEMBER m_look NOTIFY dressed)
signals:
    void dressed();

protected:
    void Dress(const BattlePassData* month); // null: the usual look

private:
    MonthLook m_look;
};
