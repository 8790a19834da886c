// What somebody in a team looks like to the others.
//
//   Portrait { id: face; kind: Portrait.Framed }
//   face->Show(member.PlayerAvatar, member.battlePassEndDate > now);
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class Portrait : public UiPainted {
    Q_OBJECT
public:
    enum Kind {
        Round,  // beside a chat message
        Framed, // in lists
        Window  // looking out of the team's house; without an avatar, only light
    };
    Q_ENUM(Kind)
    LOOK(int, kind, SetKind)
    LOOK(UiRamp, ramp, SetRamp, palette().blue)     // the rim of a round portrait
    LOOK(QColor, wall, SetWall, palette().clubWall) // the house's colour around a window
    LOOK(QString, avatar, SetAvatar)                // a name that the game has; empty: nobody
    LOOK(bool, hasPass, SetHasPass)                 // a golden rim and a crown: the month's pass
public:
    explicit Portrait(QQuickItem* parent = nullptr) : UiPainted({ 118, 118 }, parent) {}
    // `avatar` as a server sends it: one that the game doesn't have becomes "Avatar1".
    void Show(const QString& avatar, bool hasPass = false);
    static QString PictureOf(const QString& avatar);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
