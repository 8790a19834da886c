// What a message with a card lets the player do.
#include "base/Localization.h"
#include "game/cards/trade/ItemChatMsg_Card.h"
#include "game/teams/chat/ItemMessage.h"
#include "tests/game/cards/CardPhone.h"
#include "tests/game/teams/Talk.h"

struct ChatCards : CardPhoneTest {
    ChatCards()
    {
        phone.account = "mia";
        begin();
        album().AddCardByNameAndCount("Season1_Town_1", 1);
        album().AddCardByNameAndCount("Season1_Town_2", 2);
    }
    struct Cell {
        QString bar, button; // button: empty if there is none, in brackets if it does nothing
        CardFace::Side side;
        bool operator==(const Cell&) const = default;
        friend void PrintTo(const Cell& cell, std::ostream* to)
        {
            *to << cell.bar.toStdString() << ' ' << cell.button.toStdString() << ' ' << cell.side;
        }
    };
    Cell show(const ChatMessage& message)
    {
        place->SetData(message, parked);
        auto* cell = qobject_cast<ItemChatMsg_Card*>(place->childItems().last());
        const auto* button = cell->btn_Claim.get();
        const QString text = button ? button->text() : QString();
        return { cell->helpProgress->text(), button && button->disabled() ? '(' + text + ')' : text,
            cell->item_CollectCard->face->side() };
    }
    static ChatMessage request(
        const char* who, const char* card, const QStringList& helped = {}, const QStringList& fetched = {})
    {
        const auto message = Talk::By<ChatMsg_CollectCard>(who, "1");
        message->need_helps = 1;
        message->need_item = card;
        for (const auto& one : helped)
            message->current_helps[one].speakerUID = one;
        for (const auto& one : fetched)
            message->claimed_helps[one].speakerUID = one;
        return message;
    }
    static ChatMessage gift(const char* who, const char* card, const QStringList& taken = {})
    {
        const auto message = Talk::By<ChatMsg_Share>(who, "2");
        message->share_count = 1;
        message->share_item = card;
        for (const auto& one : taken)
            message->claimed[one].speakerUID = one;
        return message;
    }

    ItemMessage* place = qobject_cast<ItemMessage*>(fromText("ItemMessage { width: 1080 }"));
    ItemMessage::CycleDic parked;
};

TEST_F(ChatCards, OfferOnlyWhatCanBeDone)
{
    constexpr auto front = CardFace::Front, back = CardFace::Back;
    const std::tuple<ChatMessage, Cell> cases[] {
        { request("lily", "Season1_Town_2"), { "0/1", "Help", front } },
        { request("lily", "Season1_Town_1"), { "0/1", "(Help)", front } }, // the player has no spare copy
        { request("lily", "Season1_Town_3"), { "0/1", "(Help)", front } },
        { request("lily", "Season1_Town_2", { "max" }), { "1/1", "(Help)", front } },
        { request("lily", "Season9_Moon_2"), { "0/1", "(Help)", back } },
        { request("mia", "Season1_Town_3"), { "0/1", "(Collect)", front } },
        { request("mia", "Season1_Town_3", { "max" }), { "1/1", "Collect", front } },
        { request("mia", "Season1_Town_3", { "max" }, { "max" }), { "0/1", "(Done)", front } },
        { request("mia", "Season9_Moon_2", { "max" }), { "1/1", "(Collect)", back } },
        { gift("lily", "Season1_Town_3"), { "1/1", "Collect", front } },
        { gift("lily", "Season1_Town_3", { "mia" }), { "0/1", "(Done)", front } },
        { gift("lily", "Season9_Moon_2"), { "1/1", "(Collect)", back } },
        { gift("lily", "Joker_Card"), { "1/1", "(Collect)", back } },
        { gift("mia", "Season1_Town_2"), { "1/1", "", front } },
    };
    for (const auto& one : cases)
        EXPECT_EQ(show(std::get<0>(one)), std::get<1>(one)) << "case " << &one - cases;
}
