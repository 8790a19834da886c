// A panel about a joker. It closes when the player's last joker of that kind ends, or the season, and the player is
// told.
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
