#include "ui/widgets/words/UiText.h"
#include "engine/drawing/Fonts.h"
#include "engine/scene/Node.h"
#include <QFontMetricsF>

REGISTER(UiText)

UiText::UiText(QQuickItem* parent) : UiPainted({}, parent)
{
    connect(this, &UiText::lookChanged, this, &UiText::Measure);
}

paint::Lettering UiText::lettering() const
{
    static constexpr double sizes[] { 38, 34, 26 };
    return { .size = m_px > 0 ? m_px : sizes[m_kind],
        .color = m_color.isValid()   ? m_color
            : m_kind == UiText::Body ? palette().ink
                                     : palette().ink2,
        .weight = QFont::Weight(m_weight) };
}

void UiText::Measure()
{
    if (!isComponentComplete())
        return;
    const paint::Room room { widthValid() ? width() : 0, heightValid() ? height() : 0, m_lines, m_shrinks, m_least };
    m_words = paint::set(m_text, lettering(), room);
    setImplicitWidth(std::ceil(m_words.whole)); // the width may follow it, and so measure again
    setImplicitHeight(m_words.area.height());
}

void UiText::componentComplete()
{
    UiPainted::componentComplete();
    Measure();
}

void UiText::geometryChange(const QRectF& now, const QRectF& before)
{
    UiPainted::geometryChange(now, before);
    // A side that nobody has set follows the words.
    if ((widthValid() && now.width() != before.width()) || (heightValid() && now.height() != before.height()))
        Measure();
}

QRectF UiText::Written() const
{
    const QSizeF spare = size() - m_words.area;
    const double x = m_alignment & Qt::AlignLeft ? 0 : m_alignment & Qt::AlignRight ? 1 : .5;
    const double y = m_alignment & Qt::AlignTop ? 0 : m_alignment & Qt::AlignBottom ? 1 : .5;
    const QRectF lines({ x * spare.width(), y * spare.height() }, m_words.area);
    if (m_words.lines.isEmpty())
        return lines;
    // Each font has other air around its letters.
    const QFontMetricsF font(fonts().font(m_words.size, lettering().weight));
    const double above = font.ascent() + font.tightBoundingRect(m_words.lines.first()).top();
    const double below = font.descent() - font.tightBoundingRect(m_words.lines.last()).bottom();
    return lines.adjusted(0, above, 0, -below);
}

QMarginsF UiText::spill() const // letters may reach over the box that their font gives
{
    const double side = 4 * std::ceil(lettering().size * .025) + 4;
    return { side, side, side, side };
}

void UiText::paint(QPainter& painter, const QRectF& rect) const
{
    paint::words(painter, rect, m_words, lettering(), Qt::Alignment(m_alignment));
}
