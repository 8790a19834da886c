#include "ui/widgets/words/UiCounter.h"
#include "base/ExtensionTool.h"
#include "engine/drawing/Picture.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/paint/UiPart.h"
#include "ui/widgets/words/UiText.h"

REGISTER(UiCounter)

constexpr double plusWidth = 58;

static UiText* centred(QQuickItem* parent, double px, const QColor& color, QFont::Weight weight)
{
    auto* text = new UiText(parent);
    text->SetPx(px);
    text->SetColor(color);
    text->SetWeight(weight);
    text->SetAlignment(Qt::AlignCenter);
    text->SetLines(1);
    text->SetShrinks(true);
    return text;
}

UiCounter::UiCounter(QQuickItem* parent)
    : UiClickable(parent),
      m_number(centred(this, 42, palette().ink, QFont::Bold)),
      m_pill(new UiPart(this)),
      m_timerText(centred(m_pill, 26, palette().lamp, QFont::DemiBold)),
      m_picture(new Picture(this))
{
    setFlag(ItemHasContents);
    setImplicitSize(310, 116);
    m_picture->setSize({ 96, 96 });
    m_picture->setPosition({ -4, 4 });
    m_picture->stackBefore(m_pill); // whose foot would hide the first digit of a long time
    m_pill->Show(
        { "timer pill", [](QPainter& painter, const QRectF& rect) { paint::box(painter, rect, 17, palette().bark); } });
    connect(this, &UiCounter::lookChanged, this, &UiCounter::Refresh);
    Refresh();
    Show(0);
}

void UiCounter::SetValue(qint64 value)
{
    const qint64 before = std::exchange(m_value, value);
    if (value == before)
        return;
    motion::glide(this, m_number, m_shown, value, .4, [this](double now) { Show(qRound64(now)); });
    if (isActive() && value > before)
        Hop();
    emit valueChanged();
}

void UiCounter::Show(qint64 value)
{
    m_shown = value;
    m_number->SetPx(endless() ? 58 : 42);
    m_number->SetText(endless() ? "∞" : ExtensionTool::toAbbr(value));
}

void UiCounter::Hop()
{
    const auto hop = tw::sequence();
    hop->append(tw::scale(m_picture, 1.25, .12)).append(tw::scale(m_picture, 1, .24, QEasingCurve::OutBack));
    tw::kill(m_picture);
    motion::play(hop, m_picture);
}

void UiCounter::Refresh()
{
    const double left = 92, right = width() - (plus() ? plusWidth + 12 : 20);
    m_number->setPosition({ left, 16 });
    m_number->setSize({ right - left, 72 });
    m_picture->setSource(icon());
    m_timerText->SetText(timer());
    const double pill = std::max(110., m_timerText->implicitWidth() + 16);
    m_pill->setSize({ pill, 34 });
    m_pill->setPosition({ 194 - pill, 80 }); // grows to the left: on the board, a button stands on its right
    m_timerText->setSize(m_pill->size());
    m_pill->setVisible(!timer().isEmpty());
    Show(m_shown);
    update();
}

void UiCounter::geometryChange(const QRectF& now, const QRectF& before)
{
    UiClickable::geometryChange(now, before);
    if (now.size() != before.size())
        Refresh();
}

QSGNode* UiCounter::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, QString("counter|%1").arg(plus()), paint::shadowSpill(6, 16),
        [this](QPainter& painter) { Paint(painter); });
}

void UiCounter::Paint(QPainter& painter) const
{
    const auto& c = palette();
    const QRectF pill(30, 17, width() - 36, 70), face = pill.adjusted(6, 6, -6, -6);
    paint::shadow(painter, pill, 35, 6, 16, .35);
    paint::box(painter, pill, 35, c.bark);
    paint::box(painter, face, 29, paint::down(face, { { 0, c.cardFoot }, { .3, c.milk }, { 1, c.cardTop } }));
    if (!plus())
        return;
    const QRectF round(pill.right() - plusWidth - 2, pill.y() + 5, plusWidth, 60);
    const QRectF sweet = paint::slab(painter, round, 30, c.green.edge, c.green.light, c.green.base, 5, 10);
    paint::icon(painter, paint::square(sweet.center(), 34), "plus");
}
