#include "game/mainline/screen/TaskSpeech.h"
#include "engine/Stage.h"
#include "engine/Tween.h"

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

static QQuickItem* viewOf(QQuickItem* item) // what cuts it off
{
    while (item->parentItem() && !item->clip())
        item = item->parentItem();
    return item;
}

void TaskSpeech::onTick(double) // the strip may move the card meanwhile: the words stay in sight
{
    auto *card = parentItem(), *view = viewOf(card);
    card->setZ(2);
    const double right = card->mapToItem(view, { card->width() / 2 + width(), 0 }).x();
    if (const bool isLeft = right > view->width(); std::exchange(m_isLeft, isLeft) != isLeft)
        emit turned();
}
