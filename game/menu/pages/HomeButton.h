// A feature at the side of the home page: its picture, and below it its name or the time that is left.
#pragma once
#include "engine/Picture.h"
#include "game/menu/pages/HomeFeature.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/words/UiTitle.h"

class HomeButton : public UiButton {
    Q_OBJECT
    REF(Picture, face)
    REF(UiDot, news)
    Q_PROPERTY(QString label MEMBER m_label NOTIFY changed)
    Q_PROPERTY(bool hasEnd MEMBER m_hasEnd NOTIFY changed)
public:
    void Show(const HomeFeature& feature); // as it is now

signals:
    void changed();

private:
    QString m_picture, m_label;
    bool m_hasEnd = false;
};
