// What the town packs its offers into: a suitcase, a hat box, a picnic hamper … All open the same way and have the same
// places, so each is a row of the table in PackageCase.cpp: colours, materials, fittings, and what peeps out of the
// lid.
//
// A case is drawn in four parts, which the panel puts together and moves.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PackageCase : public UiPainted {
    Q_OBJECT
    LOOK(int, kind, SetKind)
    LOOK(int, part, SetPart)
    LOOK(QString, note, SetNote) // written below the photograph in the lid
    LOOK(bool, gems, SetGems)    // gems in the lid's pocket; if not, there is a map
public:
    enum Kind {
        Suitcase,
        Rucksack,
        HatBox,
        Hamper,
        ToolBox,
        GardenCrate,
        FishingChest,
        DrumCase,
        Parcel,
        LunchBox,
        KindCount
    };
    Q_ENUM(Kind)
    enum Part {
        Tray,   // where things lie
        Lid,    // the open lid: its lining, and what is in its pocket
        Cover,  // the same lid from outside, while it is shut
        Clasps, // they keep the lid shut
    };
    Q_ENUM(Part)
    explicit PackageCase(QQuickItem* parent = nullptr) : UiPainted({ 1000, 780 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 24, 28, 24, 44 }; }

private:
    void PaintLid(QPainter& painter, const QRectF& rect) const;
};
