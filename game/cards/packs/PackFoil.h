// A pack of cards in its foil, as tools/scenes/CardPacks.cpp paints it: whole, or one of the two pieces that are left of it
// when it is torn; laid over each other they make the whole one.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PackFoil : public UiPainted {
    Q_OBJECT
public:
    enum Piece { Whole, Strip, Pouch };
    Q_ENUM(Piece)
    static constexpr double tear = 128; // below its upper edge, of 780

    LOOK(int, rarity, SetRarity, 1)
    LOOK(Piece, piece, SetPiece)
public:
    explicit PackFoil(QQuickItem* parent = nullptr);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
