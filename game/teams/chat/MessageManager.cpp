#include "game/teams/chat/MessageManager.h"
#include "engine/drawing/ImageNode.h"
#include "engine/run/Loop.h"
#include "game/teams/chat/ItemChatMsg_Text.h"

REGISTER(MessageManager)

void MessageManager::onCreated()
{
    scroller->count = [this] { return int(m_data.size()); };
    scroller->sizeAt = [this](int row) { return GetCellViewSize(row); };
    scroller->bind
        = [this](QQuickItem* cell, int row) { static_cast<ItemMessage*>(cell)->SetData(m_data[row], cycleDic); };
}

double MessageManager::GetCellViewSize(int index)
{
    const auto& message = *m_data[index];
    double& height = m_heights[message.messageID];
    if (height == 0) {
        const QString words = ItemChatMsg_Text::WordsOf(message);
        if (!words.isEmpty())
            text->SetText(words);
        height = ItemMessage::HeightOf(message, words.isEmpty() ? 0 : text->implicitHeight());
    }
    return height;
}

void MessageManager::InitData(const QList<ChatMessage>& messages)
{
    m_data = messages;
    m_heights.clear(); // another language may need other heights
    scroller->reload(1);
    SwallowTaps(.4);
    loop().startSteps(this, [this] { return Arrive(); })->outlivesHiding = true;
}

Steps MessageManager::Arrive()
{
    scroller->view->setOpacity(0);
    co_await untilImagesCome();
    scroller->view->setOpacity(1);
}

QMap<QString, double> MessageManager::InSight() const
{
    QMap<QString, double> places;
    for (const auto* cell : scroller->cells<ItemMessage>())
        places[cell->data()->messageID] = cell->y() - scroller->position();
    return places;
}

void MessageManager::UpdateData(const QList<ChatMessage>& messages)
{
    if (m_data.isEmpty())
        return InitData(messages);
    const auto before = InSight();
    constexpr double nearly = 400; // two short messages
    const bool isNearEnd = IsAtEnd(height() + nearly);
    const bool hasRoom = scroller->length() <= height();
    // False: messages have only changed or gone.
    const bool isNews = !messages.isEmpty() && !m_heights.contains(messages.last()->messageID);
    QSet<QString> ids;
    for (const auto& message : messages)
        ids << message->messageID;
    const auto stays = [&](const ChatMessage& message) { return ids.contains(message->messageID); };

    // Row by row, since the list keeps a reader's place for one change at a time.
    qsizetype row = 0;
    const auto isThere = [&](const ChatMessage& message) {
        return row < m_data.size() && m_data[row]->messageID == message->messageID;
    };
    while (row < std::max(m_data.size(), messages.size())) {
        if (row < messages.size() && isThere(messages[row])) {
            m_data[row] = messages[row];
            ++row;
            continue;
        }
        const auto old = m_data.begin() + row;
        const auto next = row < messages.size() ? std::find_if(old, m_data.end(), stays) : m_data.end();
        if (next != old)
            m_data.erase(old, next);
        else {
            const auto last = std::find_if(messages.begin() + row, messages.end(), isThere);
            const auto rest = m_data.mid(row);
            m_data = m_data.first(row) + QList(messages.begin() + row, last) + rest;
        }
        scroller->changed(int(row));
    }
    scroller->refresh();
    if (hasRoom) // older messages that come now must not push the last ones out of sight
        JumpToDataIndexLast();

    if (InSight() != before)
        SwallowTaps(.4);
    if (!isNews)
        return;
    const bool isScrolling = scroller->view->property("moving").toBool();
    if (m_data.last()->IsMyself() || (isNearEnd && !isScrolling)) {
        SwallowTaps(.4);
        JumpToDataIndexLast(.25);
    }
    if (auto* cell = qobject_cast<ItemMessage*>(scroller->cellOf(int(m_data.size()) - 1)))
        cell->PopUp();
}

bool MessageManager::IsAtEnd(double height) const { return scroller->position() + height >= scroller->length() - 1; }

void MessageManager::JumpToDataIndexLast(double seconds) { scroller->jump(int(m_data.size()), seconds); }

void MessageManager::geometryChange(const QRectF& now, const QRectF& before)
{
    const bool stays = scroller && IsAtEnd(before.height());
    TapShield::geometryChange(now, before);
    if (stays)
        JumpToDataIndexLast();
}
