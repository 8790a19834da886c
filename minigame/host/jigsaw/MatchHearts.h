// The lives of the tile game, heart by heart, and when the next one comes. Endless lives show how long they last, and
// lives beyond the usual number how many they are.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/words/UiText.h"

class MatchHearts : public Node {
    Q_OBJECT
    REF(QQuickItem, plate) // the plate behind `time`; hidden while there is nothing to tell
    REF(UiText, time)
    Q_PROPERTY(int lives MEMBER m_lives NOTIFY changed)
    Q_PROPERTY(int places MEMBER m_places NOTIFY changed)
    Q_PROPERTY(bool endless MEMBER m_endless NOTIFY changed)
public:
    void onCreated() override;

signals:
    void changed();

private:
    void Refresh();
    int m_lives = 0, m_places = 0;
    bool m_endless = false;
};
