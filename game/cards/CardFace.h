// A card, wherever one is seen: in the album, out of a pack, to be chosen. One painted picture, so that a page full of them
// follows the finger; it is as large as the item, drawn for 292 x 392.
//
//   CardFace { id: face; width: 380; height: 510 }      face->Show("Season1_Town_3"); face->setSide(CardFace::Front);
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class Picture;

class CardFace : public UiPainted {
    Q_OBJECT
public:
    enum Side { Back, Missing, Front };
    Q_ENUM(Side)

    LOOK(QString, picture, SetPicture) // its photograph; while there is none the back is to be seen
    LOOK(QString, title, SetTitle)
    LOOK(int, stars, SetStars)
    LOOK(bool, golden, SetGolden)
    LOOK(int, spare, SetSpare) // copies that lie below it
    LOOK(Side, side, SetSide, Back)
public:
    explicit CardFace(QQuickItem* parent = nullptr);
    void Show(const QString& card); // as the album has it: found, or missing
    const QString& card() const { return m_card; }

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;

private:
    QString m_card;
    Picture* const m_original; // without a size: it only tells which picture is there by now
};
