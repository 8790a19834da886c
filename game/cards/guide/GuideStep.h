// One picture of the guide, made of the album's own pieces, and what it tells.
#pragma once
#include "engine/Node.h"
#include "game/cards/CardFace.h"
#include "ui/widgets/words/UiText.h"

class GuideStep : public Node {
    Q_OBJECT
    REF(QQuickItem, picture)
    REF(UiText, words)
public:
    using Node::Node;
    void Hide();
    void PopIn(double delay);
};

// A card of this season to show: the `number`th with so many stars, or one by its name. Without an album it is a card's back.
class GuideCard : public CardFace {
    Q_OBJECT
    Q_PROPERTY(int number MEMBER m_number)
    Q_PROPERTY(QString name MEMBER m_name)
protected:
    void componentComplete() override;

private:
    QString Find() const;
    int m_number = 0;
    QString m_name;
};
