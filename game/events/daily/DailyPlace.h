// Where the day's event takes place: Andrew's bakery, the harbour, the meadow with the hidden eggs. Its stall, its leaf
// of the calendar and its panels show it.
//
//   DailyPlace { board: 14 }                   MergeLevelType::daily2, the bakery
//   DailyPlace { board: 14; isFront: true }    only the table there: who stands behind it comes between the two
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/widgets/paint/UiPainted.h"

class DailyPlace : public UiPainted {
    Q_OBJECT
    LOOK(int, board, SetBoard, int(MergeLevelType::daily1))
    LOOK(double, radius, SetRadius, 34)
    LOOK(bool, isFront, SetIsFront)
    LOOK(bool, isEvening, SetIsEvening) // the day is over, and the lamps are lit
    // For templates with more things in the place.
    Q_PROPERTY(UiRamp ramp READ ramp NOTIFY lookChanged)
    Q_PROPERTY(QString picture READ picture NOTIFY lookChanged)
    Q_PROPERTY(QStringList things READ things NOTIFY lookChanged)
public:
    explicit DailyPlace(QQuickItem* parent = nullptr) : UiPainted({ 932, 520 }, parent) {}

    UiRamp ramp() const { return RampOf(MergeLevelType(board())); }
    QString picture() const { return PictureOf(MergeLevelType(board())); }
    QStringList things() const { return ThingsOf(MergeLevelType(board())); }

    static QString PictureOf(MergeLevelType board);    // what the day is about
    static QStringList ThingsOf(MergeLevelType board); // two things that lie about there
    static UiRamp RampOf(MergeLevelType board);        // the place's colour
    static double FrontAt(double height);              // where the table begins

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
