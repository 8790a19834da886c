// One of the turn's pictures, small at the foot of the easel. A tap turns to it.
#pragma once
#include "engine/drawing/Picture.h"
#include "ui/widgets/controls/UiClickable.h"

class EaselPicture : public UiClickable {
    Q_OBJECT
    REF(Picture, picture)
    Q_PROPERTY(bool isLocked MEMBER m_isLocked NOTIFY changed)
    Q_PROPERTY(bool isComplete MEMBER m_isComplete NOTIFY changed)
    Q_PROPERTY(QString page MEMBER m_page NOTIFY changed) // "2/3" while this picture stands on the easel; else empty
public:
    void Show(const QString& address, bool isLocked, bool isComplete);
    void ShowPage(const QString& page);

signals:
    void changed();

private:
    bool m_isLocked = false, m_isComplete = false;
    QString m_page;
};
