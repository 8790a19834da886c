// The house of a festival, in pieces: an old one on Pumpkin Night, a snowed-in chalet, a balcony with roses, a barn, a
// red tower with lanterns. A row for each, in FestivalHouse.cpp.
//
//   FestivalHouse { board: 8; piece: FestivalHouse.Window; luxury: true; light: FestivalHouse.Lit }
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/widgets/paint/UiPainted.h"

class FestivalHouse : public UiPainted {
    Q_OBJECT
public:
    enum Piece { Sky, Roof, Storey, Window, Wing, Garden }; // Wing: the left half of a lit window, which swings open
    enum Light { Dark, Lit, Open };
    Q_ENUM(Piece)
    Q_ENUM(Light)
    LOOK(int, board, SetBoard, int(MergeLevelType::halloween))
    LOOK(Piece, piece, SetPiece, Storey)
    LOOK(Light, light, SetLight, Dark)
    LOOK(bool, luxury, SetLuxury)
    Q_PROPERTY(QColor horizon READ horizon NOTIFY lookChanged) // the colour at the foot of the sky
    Q_PROPERTY(UiRamp ribbon READ ribbon NOTIFY lookChanged)   // the ribbon with the festival's name
    // Pictures of what hangs between the windows, of what stands on the roof, and of who looks out.
    Q_PROPERTY(QString lantern READ lantern NOTIFY lookChanged)
    Q_PROPERTY(QStringList onRoof READ onRoof NOTIFY lookChanged)
    Q_PROPERTY(QStringList guests READ guests NOTIFY lookChanged)
public:
    explicit FestivalHouse(QQuickItem* parent = nullptr) : UiPainted({ 1080, 358 }, parent) {}
    QColor horizon() const;
    UiRamp ribbon() const;
    QString lantern() const;
    QStringList onRoof() const;
    QStringList guests() const;

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
