#include "ui/widgets/surfaces/UiBar.h"
#include "engine/drawing/Picture.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/paint/UiPart.h"
#include "ui/widgets/words/UiTitle.h"

REGISTER(UiBar)

constexpr double rim = 3;

// One picture as long as the trough serves every value: the left window shows its body, the right one its round end.
static UiLook FillLook(const UiRamp& ramp)
{
    return { "bar fill|" + ramp.key(), [ramp](QPainter& painter, const QRectF& rect) {
                const QRectF face = rect.adjusted(4, 4, -4, -4);
                const double tall = face.height() * .26;
                const QRectF gloss(face.x() + 1.4 * tall, face.y() + tall / 2, face.width() - 2.8 * tall, tall);
                paint::box(painter, rect, rect.height() / 2, palette().groove);
                paint::box(painter, face, face.height() / 2,
                    paint::down(face, { { 0, ramp.light }, { .7, ramp.base }, { 1, ramp.lip } }));
                paint::box(painter, gloss, tall, QColor(255, 255, 255, 140));
            } };
}

UiBar::UiBar(QQuickItem* parent)
    : Node(parent),
      m_body(new QQuickItem(this)),
      m_end(new QQuickItem(this)),
      m_bodyFill(new UiPart(m_body)),
      m_endFill(new UiPart(m_end)),
      m_label(new UiTitle(this))
{
    setFlag(ItemHasContents);
    m_body->setClip(true);
    m_end->setClip(true);
    m_label->SetOutline(3);
    setImplicitSize(444, 54);
    connect(this, &UiBar::lookChanged, this, &UiBar::Refresh);
    Refresh();
}

void UiBar::SetValue(double value)
{
    value = value > 0 ? std::min(value, 1.) : 0; // 0 / 0 counts as 0
    if (value == std::exchange(m_value, value))
        return;
    motion::glide(this, m_body, m_shown, value, .5, [this](double now) { Show(now); });
    emit valueChanged();
}

void UiBar::JumpTo(double value)
{
    SetValue(value);
    tw::kill(m_body);
    Show(m_value);
}

void UiBar::Show(double value)
{
    m_shown = value;
    const double tall = height() - 2 * rim, whole = width() - 2 * rim;
    const double end = value > 0 ? std::round(tall + (whole - tall) * value) : 0, cut = std::round(end / 2);
    m_body->setPosition({ rim, rim });
    m_body->setSize({ cut + 4, tall }); // reaches under the other window, or the groove would shine through
    m_end->setPosition({ rim + cut, rim });
    m_end->setSize({ end - cut, tall });
    m_bodyFill->setSize({ whole, tall });
    m_endFill->setSize({ whole, tall });
    m_endFill->setX(end - cut - whole);
}

void UiBar::Refresh()
{
    m_label->SetText(text());
    m_bodyFill->Show(FillLook(ramp()));
    m_endFill->Show(FillLook(ramp()));
}

void UiBar::geometryChange(const QRectF& now, const QRectF& before)
{
    Node::geometryChange(now, before);
    if (now.size() == before.size())
        return;
    m_label->setPosition({ height() / 3, 0 });
    m_label->setSize({ width() - 2 * m_label->x(), height() });
    m_label->SetPx(height() * .66);
    Show(m_shown);
}

QSGNode* UiBar::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, "bar", {}, [this](QPainter& painter) {
        const auto& c = palette();
        const QRectF rect = boundingRect(), floor = rect.adjusted(6, 6, -6, -6);
        paint::box(painter, rect, rect.height() / 2, c.groove);
        paint::box(painter, floor, floor.height() / 2,
            paint::down(floor, { { 0, c.grooveTop }, { .4, c.grooveFoot.darker(106) }, { 1, c.grooveFoot } }));
    });
}
