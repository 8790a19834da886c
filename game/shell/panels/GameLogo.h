// The game's name in the player's language, on a wooden sign.
#pragma once
#include "base/Localization.h"
#include "ui/widgets/paint/UiPainted.h"

class GameLogo : public UiPainted {
    Q_OBJECT
    LOOK(QString, text, SetText, Localization::Translate("Title/GameName"))
public:
    explicit GameLogo(QQuickItem* parent = nullptr) : UiPainted({ 400, 120 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(height() * .08, height() * .16); }
};
