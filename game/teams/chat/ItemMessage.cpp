#include "game/teams/chat/ItemMessage.h"
#include "base/AssetSystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(ItemMessage)

constexpr double air = 12; // above and below each message

struct ChatCell {
    const char *type, *own, *other;
    double height; // includes the air, but not the lines that a player has written
};

static const ChatCell& cellOf(const ChatMsgBase& message)
{
    static const ChatCell cells[] {
        { ChatMsg_Text::type, "ItemChatMsg_TextSelf", "ItemChatMsg_TextOther", 106 },
        { ChatMsg_Join::type, "ItemChatMsg_Join", "ItemChatMsg_Join", 94 },
        { ChatMsg_Leave::type, "ItemChatMsg_Leave", "ItemChatMsg_Leave", 94 },
        { ChatMsg_Helps::type, "ItemChatMsg_HelpsSelf", "ItemChatMsg_HelpsOther", 236 },
        { ChatMsg_CollectCard::type, "ItemChatMsg_RequestCard", "ItemChatMsg_HelpCard", 296 },
        { ChatMsg_Share::type, "ItemChatMsg_ShareCard", "ItemChatMsg_ClaimShareCard", 296 },
        { ChatMsg_BPSend::type, "ItemChatMsg_BPSend", "ItemChatMsg_BPSend", 236 },
    };
    static const ChatCell none { "", "", "", 0 };
    const auto* cell = std::ranges::find_if(cells, [&](const ChatCell& cell) { return message.msgType == cell.type; });
    return cell == std::end(cells) ? none : *cell;
}

double ItemMessage::HeightOf(const ChatMsgBase& message, double words) { return words + cellOf(message).height; }

ItemChatMsgBase* ItemMessage::GetOrCreateUI(const QString& key, CycleDic& cycleDic)
{
    auto& parked = cycleDic[key];
    auto* cell = parked.isEmpty() ? qobject_cast<ItemChatMsgBase*>(AssetSystem::Instance().Instantiate(key, this))
                                  : parked.takeLast();
    if (!cell)
        return nullptr;
    cell->setParentItem(this);
    cell->setY(air);
    cell->setVisible(true);
    return cell;
}

void ItemMessage::SetData(const ChatMessage& message, CycleDic& cycleDic)
{
    m_data = message;
    const auto& kind = cellOf(*message);
    if (const QString key = message->IsMyself() ? kind.own : kind.other; key != m_key) {
        if (m_cell) {
            m_cell->setVisible(false);
            cycleDic[m_key] << m_cell;
        }
        m_key = key;
        m_cell = key.isEmpty() ? nullptr : GetOrCreateUI(key, cycleDic);
    }
    if (m_cell)
        m_cell->SetData(message);
}

void ItemMessage::PopUp()
{
    if (!m_cell)
        return;
    m_cell->setScale(.7);
    motion::play(tw::scale(m_cell, 1, .32, QEasingCurve::OutBack), m_cell);
}
