#include "game/mainline/screen/TaskSpeech.h"
#include "engine/run/Tween.h"
#include "engine/scene/Stage.h"

REGISTER(TaskSpeech)

void TaskSpeech::Say(const QString& words, double seconds)
{
    static QPointer<TaskSpeech> speaker;
    if (speaker)
        speaker->Hush();
    speaker = this;
    t_Speech->SetText(words);
    setVisible(true);
    setScale(0);
    const auto story = tw::sequence();
    story->append(tw::scale(this, 1, .25, QEasingCurve::OutBack))
        .interval(seconds)
        .append(tw::scale(this, 0, .15, QEasingCurve::InQuad));
    tw::play(story, this)->completed = [this] { Hush(); };
}

void TaskSpeech::Hush()
{
    tw::kill(this);
    setVisible(false);
    parentItem()->setZ(0);
}

static QQuickItem* viewOf(QQuickItem* item) // the ancestor that cuts the item off
{
    while (item->parentItem() && !item->clip())
        item = item->parentItem();
    return item;
}

void TaskSpeech::onTick(double) // the strip may move the card while the words are shown: they stay in sight
{
    auto *card = parentItem(), *view = viewOf(card);
    card->setZ(2);
    constexpr double face = 130; // half the width that is left free for the speaker's face
    const double middle = card->width() / 2;
    const double left = middle - face - card->mapFromItem(view, {}).x();
    const double right = card->mapFromItem(view, { view->width(), 0 }).x() - middle;
    const bool isLeft = right < std::min(widest, t_Speech->implicitWidth() + margin) && left > right;
    const double room = std::min(widest, isLeft ? left : right) - margin;
    if (isLeft == m_isLeft && room == m_room)
        return;
    m_isLeft = isLeft;
    m_room = room;
    emit turned();
}
