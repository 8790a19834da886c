/*
 * Draws a progress bar: the bar itself paints the trough, one child the fill and another the
 * label. SetValue keeps the goal in m_value and lets a tween move m_shown towards it; SetShown
 * then has only the fill update, which cuts its one picture at the new length. New text, ramp or
 * size go through Refresh.
 */
#include "ui/widgets/UiBar.h"
#include "engine/Picture.h"
#include "engine/Tween.h"
#include "ui/widgets/UiPart.h"
#include <QSGImageNode>

REGISTER(UiBar)

static constexpr double rim = 3;

// One picture as long as the trough serves every length: its left part shows, and at the end its round cap.
class UiBar::Fill : public QQuickItem {
public:
    explicit Fill(UiBar* bar) : QQuickItem(bar), m_bar(bar) { setFlag(ItemHasContents); }

private:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    void paint(QPainter& painter) const;
    const UiBar* const m_bar;
};

QSGNode* UiBar::Fill::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    // The key leaves out the length shown, since paint draws the full length; a run only moves
    // rectangles.
    auto* body = static_cast<QSGImageNode*>(
        paintedNode(old, this, "bar fill|" + m_bar->m_ramp.key(), {}, [this](QPainter& painter) { paint(painter); }));
    if (!body)
        return nullptr;
    auto* cap = static_cast<QSGImageNode*>(body->firstChild());
    // The cap stays as the body's child, so later passes find it, and it goes when the body goes.
    if (!cap) {
        cap = window()->createImageNode();
        cap->setFiltering(QSGTexture::Linear);
        body->appendChildNode(cap);
    }
    cap->setTexture(body->texture());

    const QSizeF pixels = body->texture()->textureSize();
    const double dense = pixels.width() / width(); // cut between pixels, or a seam shows
    // Never shorter than the fill's height, so that both ends stay round even at 0. With 438 by 48
    // at .5, end is 219 and cut 171: the body shows the picture's first 171 units, the cap its
    // last 48. At 0, end is 48 and each part 24 wide.
    const double end = std::max(height(), width() * m_bar->m_shown);
    const double cut = std::round((end - std::min(end / 2, height())) * dense) / dense;
    body->setRect(0, 0, cut, height());
    body->setSourceRect({ 0, 0, cut * dense, pixels.height() });
    cap->setRect(cut, 0, end - cut, height());
    cap->setSourceRect({ pixels.width() - (end - cut) * dense, 0, (end - cut) * dense, pixels.height() });
    return body;
}

void UiBar::Fill::paint(QPainter& painter) const
{
    const UiRamp& ramp = m_bar->m_ramp;
    const QRectF rect = boundingRect(), face = rect.adjusted(4, 4, -4, -4);
    paint::box(painter, rect, rect.height() / 2, palette().groove);
    paint::box(
        painter, face, face.height() / 2, paint::down(face, { { 0, ramp.light }, { .7, ramp.base }, { 1, ramp.lip } }));
    const double tall = face.height() * .26;
    paint::box(painter, face.adjusted(tall * 1.4, tall * .5, -tall * 1.4, tall * 1.5 - face.height()), tall,
        QColor(255, 255, 255, 140));
}

UiBar::UiBar(QQuickItem* parent) : Node(parent), m_fill(new Fill(this)), m_label(new UiPart(this))
{
    setFlag(ItemHasContents);
    // This may resize the item and so call geometryChange at once, which uses fill and label; they
    // must exist by now.
    setImplicitSize(444, 54);
    connect(this, &UiBar::lookChanged, this, &UiBar::Refresh);
}

void UiBar::SetValue(double value)
{
    value = std::clamp(value, 0., 1.);
    if (value == std::exchange(m_value, value))
        return;
    // The old run must stop before a new one writes m_shown too. The new one starts where it
    // stood: stopped at .6 and sent to .2, it shows .4 at half share.
    tw::kill(m_fill);
    if (isActive()) {
        const auto run = [this, from = m_shown, to = value](double share) { SetShown(from + (to - from) * share); };
        tw::play(tw::value(.5, run, QEasingCurve::OutCubic), m_fill);
    } else
        SetShown(value);
    emit valueChanged();
}

void UiBar::JumpTo(double value)
{
    SetValue(value);
    // These two must come after SetValue, which may have begun a run, or returned early on an
    // equal value with one still going.
    tw::kill(m_fill, true);
    SetShown(m_value);
}

void UiBar::SetShown(double value)
{
    m_shown = value;
    m_fill->update();
}

void UiBar::Refresh()
{
    m_label->Show(TextLook(m_text, { .size = height() * .66, .outline = 3, .edge = palette().ink }));
    m_fill->update();
}

void UiBar::geometryChange(const QRectF& now, const QRectF& before)
{
    Node::geometryChange(now, before);
    if (now.size() == before.size())
        return;
    m_label->setSize(size());
    m_fill->setPosition({ rim, rim });
    m_fill->setSize({ width() - 2 * rim, height() - 2 * rim });
    Refresh();
    update();
}

QSGNode* UiBar::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, "bar", {}, [this](QPainter& painter) {
        const QRectF rect = boundingRect(), floor = rect.adjusted(6, 6, -6, -6);
        paint::box(painter, rect, rect.height() / 2, palette().groove);
        paint::box(painter, floor, floor.height() / 2,
            paint::down(floor,
                { { 0, palette().grooveTop }, { .4, palette().grooveFoot.darker(106) }, { 1, palette().grooveFoot } }));
    });
}
