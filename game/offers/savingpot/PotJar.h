// The jam jar of the saving pot, large in its panel and small beside the orders: the glass with what is in it, and the
// cloth over it. Both sizes are drawn in the units of the large one.
#pragma once
#include "game/offers/savingpot/SavingPotManager.h"
#include "ui/widgets/motion/IdleMotion.h"
#include "ui/widgets/paint/UiPainted.h"

class PotGlass : public UiPainted {
    Q_OBJECT
    LOOK(QString, content, SetContent, "1f48e")
    LOOK(int, pieces, SetPieces)      // pieces in the jar; 0: a pale one shows what belongs there
    LOOK(int, columns, SetColumns, 7) // pieces side by side
public:
    static constexpr QSizeF design { 700, 740 };
    explicit PotGlass(QQuickItem* parent = nullptr) : UiPainted(design, parent) {}
    void Show(PotType type, int value);
    static QString PictureOf(PotType type) { return type == PotType::Gems ? "1f48e" : "26a1"; }
    static QString Counted(PotType type, int number); // "5 gems"

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;

private:
    int Rows() const { return qRound(columns() * 1.6); }
    void PaintContent(QPainter& painter) const;
};

class PotLid : public UiPainted {
    Q_OBJECT
public:
    static constexpr QSizeF design { 720, 300 };
    explicit PotLid(QQuickItem* parent = nullptr) : UiPainted(design, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class PotShelf : public UiPainted { // the board that the jar stands on
    Q_OBJECT
public:
    explicit PotShelf(QQuickItem* parent = nullptr) : UiPainted({ 1020, 70 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(12, 24); }
};

class LidRattle : public IdleMotion { // the lid of a full jar rattles
    Q_OBJECT
    Q_PROPERTY(bool isFull MEMBER isFull)
public:
    bool isFull = false;

private:
    Pose At(double seconds) const override;
};

class JarShake : public IdleMotion { // a shake every few seconds: there is a jar to look into
    Q_OBJECT
    Pose At(double seconds) const override;
};

class JamLabel : public UiPainted { // paper with a fine line, as it sticks on every jar in town
    Q_OBJECT
    LOOK(QString, icon, SetIcon)
    LOOK(QString, text, SetText)
    LOOK(UiRamp, ramp, SetRamp, palette().blue) // the edge of the letters
    LOOK(double, turn, SetTurn)                 // degrees
public:
    explicit JamLabel(QQuickItem* parent = nullptr) : UiPainted({ 400, 214 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return QMarginsF(24, 24, 24, 24); }
};
