// The lives of the tile game, heart by heart, and when the next one comes; endless ones, and how long they last; or how many
// there are beyond the most.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/words/UiText.h"

class MatchHearts : public Node {
    Q_OBJECT
    REF(QQuickItem, plate) // of the time; only where there is one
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
