// The game of one member for TwoMembersTest, in a program of its own. Commands come on standard input, a line each.
#include "engine/run/Loop.h"
#include "engine/run/Random.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/shell/wallet/Currencies.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/client/LeagueSystem.h"
#include "native/LocalNative.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/SnapMessageSystem.h"
#include "sdk/cloud/mail/MailClaims.h"
#include "tests/support/PhoneGame.h"
#include <QUuid>
#include <iostream>

// Much is sorted by ids, so the same game needs the same ids: in this program, createUuid replaces Qt's own.
static std::mt19937_64& names()
{
    static std::mt19937_64 source;
    return source;
}
QUuid QUuid::createUuid()
{
    const quint64 a = names()(), b = names()();
    return { uint(a), ushort(a >> 32), ushort(a >> 48), uchar(b), uchar(b >> 8), uchar(b >> 16), uchar(b >> 24),
        uchar(b >> 32), uchar(b >> 40), uchar(b >> 48), uchar(b >> 56) };
}

// What the game saves lies in memory, all else is the desktop's own phone. The phone may die in the middle of a frame:
// from then on nothing that the game calls gets through.
struct OnlinePhone : NativeSide {
    OnlinePhone(Phone& saves, const QString& folder, const QString& cloud) : saves(saves), rest(folder, cloud)
    {
        rest.store.set("was here", "1"); // without this the phone would take the saved game for lost
        rest.callback = [this](const QString& name, const QString& text) {
            if (callsLeft && callback)
                callback(name, text);
        };
    }
    QVariant CallStatic(const QString& method, const QVariantList& given) override
    {
        if (!callsLeft)
            return {};
        --callsLeft;
        const bool isSaved = method.startsWith("mm") || method == "getRemoteConfigString";
        return isSaved ? saves.CallStatic(method, given) : rest.CallStatic(method, given);
    }
    bool SyncSaves() override
    {
        beforeLanding()();
        return callsLeft && saves.SyncSaves();
    }

    Phone& saves;
    LocalNative rest;
    qint64 callsLeft = -1; // calls until the phone dies; below 0: it lives
};

struct TeamMember : PhoneGameTest {
    static LeagueManager& teams() { return LeagueManager::Instance(); }
    static CollectCardSystem& album() { return CollectCardSystem::Instance(); }
    std::optional<OnlinePhone> online;
    QString folder, cloudFolder, town;
    // `way`: how the cloud answers; `calls`: the functions that are answered otherwise.
    Json way = "succeed", calls = Json::Object();
    Json tapped = Json::Array(); // when the player wanted to found a team, by the server's clock
    int starts = 0;

    ~TeamMember() override
    {
        endGame();
        SetNativeSide(nullptr);
    }
    void begin() override
    {
        online.reset();
        online.emplace(phone, folder, cloudFolder);
        setWay(way, calls);
        online->rest.settings.Set("town", town);
        chance().seed(++starts);
        loadGame();
        if (auto& pass = BattlePassSystem::Instance(); !pass.IsPay())
            pass.Bought();
        SetNativeSide(&*online);
        single<Quelto::BraxoSdk_Android>().CreateBridge();
        Quelto::BraxoSdkListener::Instance().Enable();
        auto& cloud = Quelto::cloud();
        cloud.InitSystem();
        cloud.firebaseConnectedAction.listen(&cloud, [] {
            LeagueManager::Instance().InitLeagueManager();
            Quelto::SnapMessageSystem::Instance().InitSystem();
        });
        loop().startSteps(&cloud, [&cloud]() -> Steps {
            for (;; co_await WaitSeconds { 60, true })
                if (!cloud.IsFirebaseLinked())
                    cloud.SignInAuto({}, {});
        });
    }

    void setWay(const Json& all, const Json& single)
    {
        online->rest.settings.Set("cloud", way = all);
        online->rest.settings.Set("cloudCalls", calls = single);
    }

    void pass(double seconds)
    {
        for (double step = 0; seconds > 0; seconds -= step) {
            step = seconds > 60 ? 10 : seconds > 3 ? 1 : .05; // most answers come within the first moments
            loop().tick(step);
            if (!online->callsLeft)
                restart(phone.landed);
            else
                phone.Land();
        }
    }

    template <class Message> static QList<std::shared_ptr<const Message>> said(bool (Message::*fits)() const)
    {
        QList<std::shared_ptr<const Message>> all;
        for (const auto& message : LeagueSystem::Instance()._ChatSystem.ChatMsg.ChatMessage_InOrder())
            if (const auto one = std::dynamic_pointer_cast<const Message>(message); one && (*one.*fits)())
                all << one;
        return all;
    }
    static QString cardOf(int choice) { return album().Groups()[0]->cardList[choice % 8]->cardName; }

    static QString forged(int choice) // what a member's own program might say
    {
        static const char* all[] { R"("type":"share","share_item":"mail_monthlyCard")",
            R"("type":"share","share_item":"gems")", R"("type":"share","share_item":"Joker_Card")",
            R"("type":"bpsend","share_item":"mail_battlepass")", R"("type":"helps")",
            R"("type":"collectcard","need_item":"gems")", R"("type":"join")" };
        return QString(R"({%1,"timestamp":"%2","name":"Forged","_id":"1","share_count":50,"need_helps":50,)"
                       R"("current_helps":{"forged":{"uid":"forged","name":"A"}}})")
            .arg(all[choice % std::size(all)])
            .arg(clocks().server.now());
    }

    void act(const std::string& what, int choice)
    {
        const auto one = [choice](const auto& list) { return list[choice % list.size()]; };
        const auto& team = teams().leagueData;
        const QString id = team ? team->LeagueID : QString();
        const bool leads = teams().IsInLeague() && teams().IsLeagueLeader();
        const auto describe = [&](auto& params) {
            params.leagueName = QString("Oaks%1").arg(choice % 4);
            params.leagueType = choice % 3 ? "public" : "private";
        };
        QStringList others;
        if (teams().IsInLeague())
            for (const auto& member : team->Members_InOrder)
                if (!teams().IsMyself(member))
                    others << member.FirebaseID;

        if (what == "found" && !teams().IsInLeague()) {
            CreateCloudFuncParams params;
            describe(params);
            tapped.add(clocks().server.now());
            teams().CreateLeague(params);
        } else if (what == "join" && !teams().IsInLeague())
            teams().GetRecommendLeague([=, this](QList<LeagueData> found) {
                if (choice % 8)
                    found.removeIf([](const LeagueData& team) { return team.LeagueID.startsWith("town"); });
                if (!found.isEmpty())
                    teams().JoinLeague({ { one(found).LeagueID } });
                else
                    act("found", choice);
            });
        else if (what == "cancel")
            teams().CancelJoinLeague();
        else if (what == "leave" && teams().IsInLeague())
            teams().LeaveLeague();
        else if (what == "answer" && leads && !team->WaitJoinList.isEmpty())
            teams().ProcessJoinLeague({ choice % 4 != 0, one(team->WaitJoinList).FirebaseID, id });
        else if (what == "remove" && leads && !others.isEmpty())
            teams().RemoveMember({ one(others) });
        else if (what == "hand over" && leads && !others.isEmpty())
            teams().ChangeLeader({ id, one(others) });
        else if (what == "edit" && leads) {
            ChangeLeagueInfoCloudFuncParams params;
            describe(params);
            params.leagueID = id;
            teams().ChangeLeagueInfo(params);
        } else if (what == "talk")
            for (int lines = choice % 20 ? 1 : 150; lines > 0; --lines)
                teams().SendLeagueChatMsg("Hello");
        else if (what == "forge" && teams().IsInLeague())
            Quelto::BraxoSdk::Instance().ClubSendChat(id, forged(choice), "-");
        else if (what == "ask for energy")
            teams().RequestHelp();
        else if (what == "ask for a card")
            teams().RequestCard(cardOf(choice));
        else if (what == "give a card")
            teams().SendCardToLeague(cardOf(choice));
        else if (what == "give all" && teams().IsInLeague())
            teams().SharePass();
        else if (what == "help") {
            if (const auto all = said(&ChatMsg_Request::CanHelp); !all.isEmpty())
                teams().HelpOthers(*one(all), {});
        } else if (what == "fetch") {
            if (const auto all = said<ChatMsg_CollectCard>(&ChatMsg_CollectCard::CanClaim); !all.isEmpty())
                teams().ClaimRequestCardAsync(*one(all));
        } else if (what == "take") {
            if (const auto all = said(&ChatMsg_Share::CanClaim); !all.isEmpty()) {
                if (const auto all20 = std::dynamic_pointer_cast<const ChatMsg_BPSend>(one(all)))
                    teams().ClaimOtherShare(*all20, {});
                else
                    teams().ClaimOtherSendCard(*one(all));
            }
        }
    }

    Json state()
    {
        const auto& wallet = Currencies::Instance();
        Json cards = Json::Object();
        for (int i = 0; i < 8; ++i)
            cards.set(cardOf(i).toStdString(), album().Count(cardOf(i)));
        Json open = Json::Array();
        for (const auto& claim : Quelto::Mail::MailClaims::Instance().Open(""))
            open.add(claim);
        return Json::Object { { "user", Quelto::cloud().FirebaseID() }, { "coins", wallet.Coins() },
            { "gems", wallet.Gems() }, { "energy", wallet.Energy() }, { "team", teams().IsInLeague() },
            { "givers", teams().chatMsgProfileCores().size() }, { "cards", cards }, { "open", open },
            { "tapped", tapped }, { "faults", logged.join('\n') } };
    }
};

TEST_F(TeamMember, DISABLED_Plays)
{
    std::string line;
    while (std::getline(std::cin, line)) {
        const Json told = Json::parse(line);
        const auto& what = told[0].toText();
        const Json& how = told[1];
        if (what == "begin") {
            folder = how.toQString();
            cloudFolder = told[2].toQString();
            const int which = int(told[3].toInt());
            names().seed(which);
            town = which % 4 < 2 ? "alive" : "none";
            setClocks(clocks().server.now() + which % 2 * 40'000); // the two phones' clocks differ
            phone.Offer({ "collectCardReward", "collectCardShop" });
            phone.onOffer["collectCard"]
                = R"([{"season": "Season1", "startTime": "2026-03-01Z", "lastDay": 42, "cycle": 0, "startLevel": 10}])";
            begin();
            for (int i = 0; i < 8; ++i)
                if (i % 2 == which % 2)
                    album().AddCardByNameAndCount(cardOf(i), 5);
            Currencies::Instance().Add(CurrencyID::Gems, 2000, "test");
            Currencies::Instance().Add(CurrencyID::Energy, 1000, "test"); // so much that none grows by itself
            phone.SyncSaves();
        } else if (what == "pass")
            pass(how.toDouble());
        else if (what == "cloud")
            setWay(how, told[2]);
        else if (what == "die") // the phone dies after so many calls
            online->callsLeft = how.toInt();
        else if (what == "restart")
            restart(how.toText() == "safe" ? phone.safe : phone.landed);
        else if (what != "state")
            act(what, int(how.toInt()));
        std::cout << "> " << (what == "state" ? state() : Json()).write() << std::endl;
    }
}
