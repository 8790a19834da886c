// A pack of cards, by its rarity: whole, or one of the two pieces that are left of it when it is torn. Laid over each
// other they make the whole one.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PackFoil : public UiPainted {
    Q_OBJECT
public:
    enum Piece { Whole, Strip, Pouch };
    Q_ENUM(Piece)
    static constexpr double tear = 128; // a pack tears so far below its upper edge; it is 780 high

    LOOK(int, rarity, SetRarity, 1)
    LOOK(Piece, piece, SetPiece)
public:
    explicit PackFoil(QQuickItem* parent = nullptr) : UiPainted({ 560, 780 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
