// The list of the chat, as somebody reads and touches it.
#include "game/teams/chat/ItemChatMsg_BPSend.h"
#include "game/teams/chat/ItemChatMsg_Text.h"
#include "game/teams/chat/MessageManager.h"
#include "tests/game/teams/Talk.h"
#include "tests/support/OnlineGame.h"

struct ChatList : OnlineGameTest {
    ChatList() : OnlineGameTest("mia@home.example")
    {
        chat = open<MessageManager>("MessageManager");
        chat->setY(400);
        chat->setHeight(1000);
    }
    double placeOf(const QString& id) const // the message's place on the canvas; 0: not in view
    {
        const auto* cell = cellOf(id);
        return cell ? cell->mapToItem(stage().canvas, {}).y() : 0;
    }
    ItemMessage* cellOf(const QString& id) const
    {
        for (auto* cell : chat->scroller->cells<ItemMessage>())
            if (cell->data()->messageID == id)
                return cell;
        return nullptr;
    }
    void scrollTo(int row)
    {
        chat->scroller->jump(row);
        run(1);
    }
    MessageManager* chat;
};

TEST_F(ChatList, LeavesAReaderInPlace)
{
    auto talk = Talk::Of(200);
    chat->InitData(talk);
    run(1);
    EXPECT_TRUE(chat->IsAtEnd());
    for (const double above : { 0., 150. }) {
        chat->scroller->view->setProperty("contentY", chat->scroller->position() - above);
        talk << Talk::Says(QString("0201 %1").arg(above), "lily", "Who is near the end sees it come.");
        chat->UpdateData(talk);
        run(1);
        EXPECT_TRUE(chat->IsAtEnd()) << above;
    }

    scrollTo(100);
    const double place = placeOf("0101");
    ASSERT_GT(place, 0);
    talk << Talk::Says("0202", "lily", "Who reads further up doesn't.") << Talk::Says("0203", "max", "Nor this.");
    talk.remove(5, 3); // messages that are too old
    talk.remove(140);
    chat->UpdateData(talk);
    EXPECT_EQ(placeOf("0101"), place);
    EXPECT_EQ(chat->data(), talk);

    talk << Talk::Says("0204", Quelto::FirebaseSystem::Instance().FirebaseID(), "Your own brings you to the end.");
    talk << Talk::By<ChatMsg_Helps>("lily", "0205");
    chat->UpdateData(talk);
    run(1);
    scrollTo(97);
    talk.removeLast(); // Lily has her energy, so the request goes
    chat->UpdateData(talk);
    run(1);
    EXPECT_GT(placeOf("0101"), 0) << "that one was read already";
}

TEST_F(ChatList, NoFingerHitsWhatHasJustComeUnderIt)
{
    auto talk = Talk::Of(2);
    const auto request = Talk::By<ChatMsg_Helps>("lily", "0019");
    request->need_helps = 5;
    talk << request;
    chat->InitData(talk);
    run(2);

    talk << Talk::Says("0020", "max", "Who wants cake?");
    chat->UpdateData(talk);
    auto* help = findItem<UiButton>(cellOf("0019"), "helpOut");
    int taps = 0;
    QObject::connect(help, &UiButton::clicked, [&] { ++taps; });
    click(help);
    EXPECT_EQ(taps, 0);
    run(2);
    click(help);
    EXPECT_EQ(taps, 1);
}

TEST_F(ChatList, AParcelLooksLikeTheMonthInWhichItWasSent)
{
    const struct {
        QString day, who, place;
    } parcels[] {
        { "2026-11-30T23:59:59Z", "lily", "BP_Place_CosyFires" },
        { "2026-12-01T00:00:00Z", "lily", "BP_Place_SnowGlobe" },
        { "2026-12-31T12:00:00Z", Quelto::FirebaseSystem::Instance().FirebaseID(), "BP_Place_SnowGlobe" },
    };
    QList<ChatMessage> talk;
    for (const auto& [day, who, place] : parcels) {
        const auto parcel = Talk::By<ChatMsg_BPSend>(who, day);
        parcel->sendDate = QDateTime::fromString(day, Qt::ISODate);
        parcel->share_count = 20;
        talk << parcel;
    }
    chat->InitData(talk);
    run(2);
    for (const auto& [day, who, place] : parcels)
        EXPECT_EQ(childrenOf<ItemChatMsg_BPSend>(cellOf(day))[0]->Look().place, place) << qPrintable(day);
    picture("chat-parcels");
}

TEST_F(ChatList, WhateverIsWrittenFitsAsItStands)
{
    const QStringList written { QString("x").repeated(500), QString("Cake! ").repeated(83),
        "<b>bold</b> &amp; <img src='x'>", "one\n\n\n\n\ntwo", QString::fromUtf8("🎂").repeated(250), "." };
    QList<ChatMessage> talk;
    for (const auto* who : { "lily", "" })
        for (const auto& words : written)
            talk << Talk::Says(QString::number(100 + talk.size()),
                *who ? QString(who) : Quelto::FirebaseSystem::Instance().FirebaseID(), words);
    chat->InitData(talk);
    for (int row = 0; row < talk.size(); ++row) {
        scrollTo(row);
        auto* cell = qobject_cast<ItemMessage*>(chat->scroller->cellOf(row));
        ASSERT_TRUE(cell) << row;
        const auto kept = cell->childItems(); // also messages that the cell doesn't need now
        const auto shown = std::ranges::find_if(kept, &QQuickItem::isVisible);
        ASSERT_NE(shown, kept.end()) << row;
        auto* message = qobject_cast<ItemChatMsg_Text*>(*shown);
        EXPECT_EQ(message->txtTip->text(), written[row % written.size()].simplified());
        const QRectF paper = message->bubble->mapRectToItem(cell, message->bubble->boundingRect());
        const QRectF words = message->txtTip->mapRectToItem(cell, message->txtTip->Written());
        EXPECT_TRUE(cell->boundingRect().contains(paper)) << row;
        EXPECT_TRUE(paper.contains(words)) << row;
    }
    picture("chat-words");
}
