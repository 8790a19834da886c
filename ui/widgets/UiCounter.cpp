/*
 * Shows an amount on a pill that this item paints itself, with children for the number, the icon
 * and the timer. SetValue keeps the goal in m_value, and a tween counts m_shown up or down to it
 * through Show while the icon hops. Changes of look or size go to Arrange, which places number and
 * timer and asks for a repaint.
 */
#include "ui/widgets/UiCounter.h"
#include "engine/Tween.h"
#include <QLocale>

REGISTER(UiCounter)

static const QRectF plusPlace(double width) { return { width - 66, 22, 58, 60 }; }

UiCounter::UiCounter(QQuickItem* parent)
    : TouchItem(parent), m_number(new UiPart(this)), m_pill(new UiPart(this)), m_icon(new Picture(this))
{
    setFlag(ItemHasContents);
    // This may resize the item and so call Arrange at once, which uses number and pill; they must
    // exist by now.
    setImplicitSize(310, 116);
    m_icon->setSize({ 96, 96 });
    m_icon->setPosition({ -4, 4 });
    connect(this, &UiCounter::lookChanged, this, &UiCounter::Arrange);
    // SetValue(0) would return early on a new counter, so the first 0 is written here.
    Show(0);
}

void UiCounter::SetIcon(const QString& address)
{
    m_icon->setSource(address);
    emit lookChanged();
}

void UiCounter::SetTimer(const QString& text)
{
    if (text != std::exchange(m_timer, text))
        emit lookChanged();
}

void UiCounter::SetValue(qint64 value)
{
    if (value == std::exchange(m_value, value))
        return;
    tw::kill(m_number);
    if (isActive()) {
        // Counts from the number now on show, even if an earlier run was cut short: from 100 to
        // 250, share .5 gives 175.
        const auto count
            = [this, from = m_shown, to = value](double share) { Show(from + qRound64((to - from) * share)); };
        tw::play(tw::value(.4, count), m_number);
        Hop();
    } else
        Show(value);
    emit valueChanged();
}

void UiCounter::Hop()
{
    const auto hop = tw::sequence();
    hop->append(tw::scale(m_icon, 1.25, .1)).append(tw::scale(m_icon, 1, .2, QEasingCurve::OutBack));
    tw::kill(m_icon);
    tw::play(hop, m_icon);
}

void UiCounter::Show(qint64 value)
{
    m_shown = value;
    const QString text = QLocale(QLocale::English).toString(value); // TODO(base): as the player's language writes it
    m_number->Show(TextLook(text, { .size = 42, .color = palette().ink }));
}

void UiCounter::Arrange()
{
    // At a width of 310 the number has the room from 92 to 240 with the plus, and to 290 without.
    const double left = 92, right = m_plus ? plusPlace(width()).x() - 4 : width() - 20;
    m_number->setPosition({ left, 17 });
    m_number->setSize({ right - left, 70 });
    m_pill->setVisible(!m_timer.isEmpty());
    m_pill->setPosition({ 84, 80 });
    m_pill->setSize({ 110, 34 });
    // Text and font family are in the key because the drawing depends on both; the text is copied,
    // so the look does not lean on m_timer later.
    m_pill->Show(
        { "timer pill|" + m_timer + palette().family(), [text = m_timer](QPainter& painter, const QRectF& rect) {
             paint::box(painter, rect, 17, palette().bark);
             paint::text(painter, rect, text, { .size = 26, .color = palette().lamp, .weight = QFont::DemiBold });
         } });
    update();
}

void UiCounter::geometryChange(const QRectF& now, const QRectF& before)
{
    TouchItem::geometryChange(now, before);
    if (now.size() != before.size())
        Arrange();
}

void UiCounter::onHeld(bool held)
{
    tw::kill(this);
    tw::play(tw::scale(this, held ? .97 : 1, held ? .08 : .18, held ? QEasingCurve::OutQuad : QEasingCurve::OutBack));
}

QSGNode* UiCounter::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, QString("counter|%1").arg(m_plus), paint::shadowSpill(6, 16),
        [this](QPainter& painter) { paint(painter); });
}

void UiCounter::paint(QPainter& painter) const
{
    const QRectF pill(30, 17, width() - 36, 70), face = pill.adjusted(6, 6, -6, -6);
    paint::shadow(painter, pill, 35, 6, 16, .35);
    paint::box(painter, pill, 35, palette().bark);
    paint::box(painter, face, 29,
        paint::down(face, { { 0, palette().cardFoot }, { .3, palette().milk }, { 1, palette().cardTop } }));
    if (!m_plus)
        return;
    const UiRamp& green = palette().green;
    // The deeper inset below leaves a thicker rim there, 10 against 5, and the cross is centred on
    // this face, not on the whole plus button.
    const QRectF plus = plusPlace(width()), sweet = plus.adjusted(5, 5, -5, -10);
    const QPointF middle = sweet.center();
    paint::box(painter, plus, 30, green.edge);
    paint::box(painter, sweet, 30, paint::down(sweet, { { 0, green.light }, { .7, green.base } }));
    paint::box(painter, { middle.x() - 14, middle.y() - 4, 28, 8 }, 4, Qt::white);
    paint::box(painter, { middle.x() - 4, middle.y() - 14, 8, 28 }, 4, Qt::white);
}
