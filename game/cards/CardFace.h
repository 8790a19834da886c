// A card, wherever one is seen: in the album, out of a pack, to be chosen. One painted picture, shared by all that look
// the same, so that it may be turned, scaled and moved for nothing. It is drawn for a width of 292 (392 high) and fits
// any other one; a higher card has a higher photograph.
//
//   CardFace { id: face; width: 380; height: 510; CardNumber {} CardNewTag {} }      face->Show("Season1_Town_3");
//
// CardNumber tells how many spare ones there are, CardNewTag that it is new.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class Picture;

class CardFace : public UiPainted {
    Q_OBJECT
public:
    enum Side { Back, Missing, Front };
    Q_ENUM(Side)

    LOOK(QString, picture, SetPicture) // the card's photograph; the back is seen until there is one
    LOOK(QString, title, SetTitle)
    LOOK(int, stars, SetStars)
    LOOK(bool, golden, SetGolden)
    LOOK(int, spare, SetSpare) // copies that lie below it
    LOOK(Side, side, SetSide, Back)
    LOOK(bool, corners, SetCorners) // paper corners hold the card to a page; a golden card has none
    LOOK(double, tilt, SetTilt)     // degrees; painted, as a turned item in a list costs more to draw
    Q_PROPERTY(QString news READ news NOTIFY newsChanged) // "New", or nothing
public:
    explicit CardFace(QQuickItem* parent = nullptr);
    void Show(const QString& card); // found or missing, as in the player's album
    const QString& card() const { return m_card; }
    const QString& news() const { return m_news; }
    void SetNew(bool isNew);

signals:
    void newsChanged();

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;

private:
    QString m_card;
    QString m_news;
    Picture* const m_original; // has no size, so it isn't seen: it only tells which picture has been loaded
};
