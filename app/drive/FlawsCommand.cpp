// What a careful eye finds wrong with a screen at rest. While things fly about, it would find too much.
#include "app/drive/DriveCommand.h"
#include "app/drive/Sight.h"
#include "engine/scene/Stage.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiCard.h"
#include "ui/widgets/words/UiText.h"

static constexpr double touching = 8; // canvas units; less is no overlap

static QString nameOf(const SeenItem& seen)
{
    return seen.text.isEmpty() ? seen.path.join('/') : "'" + seen.text + "'";
}

static bool overlap(const SeenItem& one, const SeenItem& other) // only items of one panel count
{
    // The common part must be more than 8 units both wide and high: a strip of 100 by 8 is no
    // overlap. Ancestors are left out, since a button always lies under its own label.
    const QRectF both = one.rect & other.rect;
    return both.width() > touching && both.height() > touching && one.path.mid(0, 2) == other.path.mid(0, 2)
        && !one.item->isAncestorOf(other.item) && !other.item->isAncestorOf(one.item)
        && ListAround(one.item) == ListAround(other.item); // what scrolls may pass below what stays
}

// Makes a yes or no of the check that touches go through: if the middle of the item can't be
// reached, it throws.
static bool isInFront(const SeenItem& seen)
{
    try {
        RequireReachable({ seen.rect.center(), seen.item });
        return true;
    } catch (const DriveFault&) {
        return false;
    }
}

// Climbs until it meets a card or a bubble, and gives null if there is none. Two items outside of
// any card therefore count as lying on the same one.
static const QQuickItem* cardOf(const QQuickItem* item) // cards may lie over each other, and so may speech bubbles
{
    while (item && !qobject_cast<const UiCard*>(item) && !item->inherits("TaskSpeech"))
        item = item->parentItem();
    return item;
}

static bool isCut(const QQuickItem* item)
{
    if (const auto* text = qobject_cast<const UiText*>(item))
        return text->IsCut();
    const auto* button = qobject_cast<const UiButton*>(item);
    if (!button)
        return false;
    // Room for the text is what the icon and a margin of 28 leave: a button 200 wide with px 40
    // and an icon has 200 - 28 - 28 = 144. The text is then set into that room to see whether it
    // fits.
    const double picture = button->icon().isEmpty() ? 0 : button->px() * .7;
    const paint::Room face { button->width() - 28 - picture, button->height() - 28 };
    return paint::set(button->text(), paint::on(button->ramp(), button->px()), face).isCut;
}

// An item that is hidden or fully transparent hides its children too, so they aren't asked. A
// plain container paints nothing itself and counts only through a child that does.
static bool showsAnything(const QQuickItem* item)
{
    if (!item->isVisible() || item->opacity() == 0)
        return false;
    const auto children = item->childItems();
    return item->flags() & QQuickItem::ItemHasContents || std::any_of(children.begin(), children.end(), showsAnything);
}

// Compares each item with the texts and buttons that came before it in the list, which lie further
// back. So the later one is named as covering the earlier.
static Json Flaws(Drive&)
{
    Json::Array flaws;
    QList<SeenItem> texts, buttons;
    auto seen = SeenItems();
    const auto isPanel = [](const SeenItem& one) { return one.item->objectName().startsWith("UIPanel_"); };
    const auto front = std::find_if(seen.rbegin(), seen.rend(), isPanel);
    // base() points just behind the panel that was found, so the panel itself goes as well and
    // what follows it stays. If there is no panel, everything is looked at.
    if (front != seen.rend())
        seen.erase(seen.begin(), front.base()); // only the panel in front is looked at
    for (auto one : seen) {
        const auto* text = qobject_cast<UiText*>(one.item);
        const bool isButton = qobject_cast<UiButton*>(one.item) && isInFront(one);
        const auto* list = ListAround(one.item);
        if (isCut(one.item))
            flaws.push_back(nameOf(one) + " is cut");
        if (one.item->inherits("QQuickFlickable") && !showsAnything(one.item))
            flaws.push_back(nameOf(one) + " is empty");
        if (text && !one.text.isEmpty()) {
            // From here on the rect is that of the writing instead of the item's box, which may be
            // larger and would give overlaps nobody sees.
            one.rect = text->mapRectToItem(stage().canvas, text->Written());
            // In a list a text may well stand outside the screen, as it can be scrolled there.
            if (!list && !QRectF({}, stage().canvas->size()).contains(one.rect))
                flaws.push_back(nameOf(one) + " leaves the screen");
        }
        // What the list clips away can't cover anything. This has to follow the change of the rect
        // above, or it would be lost.
        if (list && list->clip())
            one.rect &= list->mapRectToItem(stage().canvas, list->boundingRect());
        for (const auto& below : texts)
            if ((text || isButton) && overlap(below, one) && cardOf(below.item) == cardOf(one.item))
                flaws.push_back(nameOf(one) + " covers " + nameOf(below));
        for (const auto& below : buttons)
            if (isButton && overlap(below, one))
                flaws.push_back(nameOf(one) + " covers " + nameOf(below));
        // Added only after the comparisons, so that nothing meets itself and each pair is reported
        // once.
        if (text && !one.text.isEmpty())
            texts << one;
        if (isButton)
            buttons << one;
    }
    return Json::Object { { "flaws", flaws } };
}

static const DriveCommand flaws("flaws",
    "texts that are cut, what covers a text or a button, and empty lists; wait first until all is still", Flaws);
