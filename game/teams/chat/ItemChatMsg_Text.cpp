#include "game/teams/chat/ItemChatMsg_Text.h"

REGISTER(ItemChatMsg_Text)

QString ItemChatMsg_Text::WordsOf(const ChatMsgBase& message)
{
    const auto* text = dynamic_cast<const ChatMsg_Text*>(&message);
    return text ? text->Said().simplified() : QString(); // one paragraph, however many lines were sent
}

void ItemChatMsg_Text::RefreshUI()
{
    ItemChatMsgBase::RefreshUI();
    txtTip->SetText(WordsOf(*data()));
    const double heading = txtName->width() + txtCountDown->implicitWidth() + 14;
    bubble->setWidth(2 * txtTip->x() + std::ceil(std::max(heading, txtTip->Written().width())));
}
