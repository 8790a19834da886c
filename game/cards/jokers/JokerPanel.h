// A panel about a joker. It goes with the last one of that kind, or with the season, and the player is told.
#pragma once
#include "game/cards/CardFace.h"
#include "game/cards/SeasonPanel.h"
#include <QDateTime>

class JokerPanel : public SeasonPanel {
    Q_OBJECT
    REF(CardFace, joker)
public:
    Steps OnHideUI() override;

protected:
    void ShowJoker(const QString& name);
    bool IsOnOffer() const override;

private:
    QDateTime m_end;
};
