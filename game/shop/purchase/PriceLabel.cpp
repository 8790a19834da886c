#include "game/shop/purchase/PriceLabel.h"

REGISTER(PriceLabel)

void PriceLabel::Show(const PayPackDefinition& pack)
{
    m_text = "$" + QString::number(pack.Cost, 'f', 2);
    changed();
}
