// What a month gives its pass: colours, and what falls from its sky. Whatever shows the pass takes them from here and
// never asks which month it is.
#pragma once
#include "ui/widgets/paint/UiPalette.h"

class MonthLook {
    Q_GADGET
    Q_PROPERTY(QString place MEMBER place)
    Q_PROPERTY(UiRamp ribbon MEMBER ribbon)
    Q_PROPERTY(UiRamp foot MEMBER foot)
    Q_PROPERTY(QColor skyTop MEMBER skyTop)
    Q_PROPERTY(QColor skyLow MEMBER skyLow)
    Q_PROPERTY(QColor ground MEMBER ground)
    Q_PROPERTY(QString falls MEMBER falls)
public:
    QString place; // picture of the little town in the globe
    UiRamp ribbon; // also the banner's
    UiRamp foot;   // of the globe
    QColor skyTop, skyLow, ground;
    QString falls; // picture of a flake, a petal, a leaf

    bool operator==(const MonthLook&) const = default;
};
