// A price in the store's own words and the player's money; until the store has answered, the game's own in dollars.
//
//   UiButton { text: price.text; PriceLabel { id: price } }        price->Show(pack);
#pragma once
#include "engine/scene/Node.h"
#include "game/shop/purchase/PayPackDefinition.h"

class PriceLabel : public Behaviour {
    Q_OBJECT
    Q_PROPERTY(QString text READ text NOTIFY changed)
public:
    explicit PriceLabel(QObject* parent = nullptr);
    const QString& text() const { return m_text; }
    void Show(const PayPackDefinition& pack);

signals:
    void changed();

private:
    void SetText(const QString& text);
    int m_payId = 0;
    QString m_text;
};
