// What a month gives its pass: colours, what falls from its sky, and who is at its fair. Whatever shows the pass takes
// them from here and never asks which month it is. All of it stands in content/settings/BPAssetData.json, by these
// names.
#pragma once
#include "ui/widgets/paint/UiPalette.h"

class Json;

class MonthLook {
    Q_GADGET
    Q_PROPERTY(QString place MEMBER place)
    Q_PROPERTY(UiRamp ribbon MEMBER ribbon)
    Q_PROPERTY(UiRamp foot MEMBER foot)
    Q_PROPERTY(QColor skyTop MEMBER skyTop)
    Q_PROPERTY(QColor skyMiddle MEMBER skyMiddle)
    Q_PROPERTY(QColor skyLow MEMBER skyLow)
    Q_PROPERTY(QColor ground MEMBER ground)
    Q_PROPERTY(QColor groundFoot MEMBER groundFoot)
    Q_PROPERTY(QColor ink MEMBER ink)
    Q_PROPERTY(QString woods MEMBER woods)
    Q_PROPERTY(QStringList pets MEMBER pets)
    Q_PROPERTY(QString falls MEMBER falls)
    Q_PROPERTY(double fallSize MEMBER fallSize)
    Q_PROPERTY(double fallSpeed MEMBER fallSpeed)
    Q_PROPERTY(double fallTurn MEMBER fallTurn)
    Q_PROPERTY(QStringList fair MEMBER fair)
    Q_PROPERTY(QStringList things MEMBER things)
public:
    static MonthLook Of(const Json& look);

    QString place;                   // picture of the little town in the globe
    UiRamp ribbon = palette().coral; // with the title, on panels and on the banner
    UiRamp foot = palette().coral;   // the globe's foot
    QColor skyTop = palette().skyTop, skyMiddle = palette().skyLow, skyLow = palette().horizon;
    QColor ground = palette().meadow, groundFoot = palette().meadowFoot;
    QColor ink = palette().ink; // words on the month's land
    QString woods;              // what stands at both ends of the land
    QStringList pets;           // two animals that have come along

    QString falls; // picture of a flake, a petal, a leaf
    double fallSize = 40;
    double fallSpeed = 0; // in a second; negative: things rise
    double fallTurn = 0;  // degrees in a second

    QStringList fair;   // what stands at the fair on the left and on the right, and two townsfolk
    QStringList things; // four things that lie around them

    QString key() const; // the whole look as one text
    bool operator==(const MonthLook&) const = default;
};
