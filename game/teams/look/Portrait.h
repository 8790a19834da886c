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
        Round,  // beside what he says
        Framed, // in lists
        Window  // looking out of his team's house; nobody there: it is only lit
    };
    Q_ENUM(Kind)
    LOOK(int, kind, SetKind)
    LOOK(UiRamp, ramp, SetRamp, palette().blue)     // of a round one
    LOOK(QColor, wall, SetWall, palette().clubWall) // around a window
    LOOK(QString, avatar, SetAvatar)                // a name that the game has; empty: nobody
    LOOK(bool, hasPass, SetHasPass)                 // gold, and a crown
public:
    explicit Portrait(QQuickItem* parent = nullptr) : UiPainted({ 118, 118 }, parent) {}
    // As a server says: an unknown one is the first that all have.
    void Show(const QString& avatar, bool hasPass = false);
    static QString PictureOf(const QString& avatar);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
