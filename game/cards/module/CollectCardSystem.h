// The card album: what the player has found in this season, and its rules. No panel decides anything about cards; it asks
// here, calls one of these operations, and draws anew when `changed` tells.
//
//   auto& album = CollectCardSystem::Instance();
//   for (const auto* group : album.Groups())
//       for (const auto* card : group->cardList)
//           if (album.Has(card->cardName)) …
//
// Its concerns stand in files of their own: CollectCardSystemSeason, …Packs, …Rewards, …Trade.
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/cards/module/CollectCardDefinition.h"
#include "game/cards/module/PondDefinition.h"
#include "game/items/CardTeam.h"
#include "game/items/MergeRewardItem.h"
#include "sdk/cloud/activity/ActivityModuleState.h"
#include "sdk/core/time/TimeWindow.h"
#include <QDateTime>
#include <QHash>
#include <QMap>
#include <QSet>
#include <map>

class CollectCardSystem {
public:
    static CollectCardSystem& Instance();

    // ---- The season
    void InitSystem(); // at the start, and when the level is reached from which there is an album
    Quelto::Activity::ActivityModuleState collectActivityState() const { return m_state; }
    bool IsRunning() const { return m_state == Quelto::Activity::ActivityModuleState::Success; }
    const QString& curSeason() const { return m_season.curSeason; }
    int startLevel() const { return m_season.startLevel; }
    QDateTime startTime() const { return m_season.window.start; }
    QDateTime EndTime() const { return m_season.window.end; } // by the server's clock
    Signal<> seasonChanged;                                   // an album has opened, or closed
    Signal<> albumEnded;                                      // its cards have gone, and no prize tells of that

    // ---- What there is. Null: nothing of that name.
    const CollectCardDefinition* Card(const QString& name) const; // jokers too
    const CollectCardDefinition* Pack(const QString& name) const;
    const CardGroupData* Group(const QString& name) const;
    QList<const CardGroupData*> Groups() const;    // this season's, in the album's order
    Rewards RewardsOf(const QString& group) const; // for all of its cards
    Rewards FinalRewards() const;                  // for the whole album

    // ---- What the player has
    bool Has(const QString& card) const { return m_album.saveCardDic.contains(card); } // also if its copies have gone
    int Count(const QString& card) const { return m_album.saveCardDic.value(card); }
    int Spare(const QString& card) const; // without what is on its way to the team
    int Found(const CardGroupData& group) const;
    int Found() const;                                          // in this season
    int Total() const;                                          // that there are to be found in it
    int curScore() const { return m_album.curScore; }           // stars for the shop
    void AddCardByNameAndCount(const QString& card, int count); // or a joker
    bool ReduceCard(const QString& card, int count);            // false: he hasn't so many
    Signal<> changed;                                           // cards, jokers, stars or claims

    bool IsNewCard(const QString& card) const { return m_album.newGetCardList.contains(card); }
    bool IsOwnNewThisGroup(const QString& group) const;
    bool HasNewCards() const { return !m_album.newGetCardList.isEmpty(); }
    void TrySetCardNotNew(const QString& group); // he has seen its page
    Signal<> newCardPointAction;                 // marks have gone

    // ---- Packs
    // Gives the cards that came out and are his now. `takeOut` takes the pack from where it lay; false: it is gone already.
    // Empty: nothing came, and the pack is still there.
    QStringList OpenCardPackage(const QString& pack, const std::function<bool()>& takeOut);
    QStringList Draw(const CollectCardDefinition& pack) const; // only the drawing: he gets nothing
    void CheckCompleteGroupByOpenPackage();                    // once they have been seen: are pages complete now?
    // A joker, or a pack from which the season draws: now, or once the album has started.
    bool CanOpen(const QString& name);

    // ---- Jokers
    bool IsJoker(const QString& name) const { return IsRunning() && Card(name) && Card(name)->IsJoker(); }
    bool IsGoldJokeyCard(const QString& name) const
    {
        return IsRunning() && Card(name) && Card(name)->IsGoldJokeyCard();
    }
    bool HasJokeyCard() const { return !GetRecentJokeyCardName().isEmpty(); }
    QDateTime JokeyCardEnd(const QString& joker) const; // until when he has one; no date: he has none
    QString GetRecentJokeyCardName() const;             // the kind that goes first; empty: he has no joker
    QDateTime GetRecentJokeyCardLeftTime() const { return JokeyCardEnd(GetRecentJokeyCardName()); }
    bool CanBecome(const QString& joker, const QString& card) const; // a plain one no golden card
    bool ExchangeJokeyToCard(bool isGoldJokey, const QString& card); // false: there is no such joker, or card
    bool IsOnlyShowDontHaveCard() const { return m_album.isOnlyShowDontHaveCard; } // when one is chosen
    void SetOnlyShowDontHaveCard(bool only);

    // ---- Prizes. They fly from there.
    bool IsClaimed(const QString& group) const { return m_album.hasClaimGroupRewards.value(group); }
    bool hasClaimFinalReward() const { return m_album.hasClaimFinalReward; }
    bool CanClaim(const QString& group) const;                            // complete, and not claimed yet
    bool CanClaimFinal() const { return IsRunning() && HasFinalPrize(); } // all of those are claimed
    bool ClaimGroupReward(const QString& group, QPointF from);            // false: it can't be
    bool ClaimFinalReward(QPointF from);
    bool HasCanClaim() const; // one of them
    // For its red dot.
    bool HasNews(const QString& group) const { return IsOwnNewThisGroup(group) || CanClaim(group); }
    Signal<const QString&> groupCompleted; // its prize waits; told once for each group and run of the game
    Signal<> albumCompleted;

    // ---- The team, and stars for spare cards
    static constexpr int canMaxSendEveryday = 2;
    int HasSendCountToday() const;                                                  // with what is on its way
    QString AlbumName() const { return IsRunning() ? NameOf(m_album) : QString(); } // no two have the same name
    bool CanTrade(const QString& card) const; // one of this album, neither golden nor a joker
    bool CanSend(const QString& card) const;
    void SendCard(const QString& card);
    void CardLeft(const CardTeam::Parting& gone); // the team has it, and only now it leaves the album
    Signal<> cardSent;                            // as a gift
    bool CanRequest(const QString& card) const;
    void AskForCard(const QString& card);
    int GetCardToScore(const QString& card) const; // stars for one copy
    bool CanChangeScore(const QString& card) const;
    bool ChangeCardToScore(const QString& card); // false: none to spare
    bool HasEnoughPoint(int cost) const { return m_album.curScore >= cost; }
    bool SpendScore(int cost); // false: too few, or no album

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& record);

private:
    struct Season { // as it is set from afar
        QString curSeason;
        int startLevel = 15;
        Quelto::TimeWindow window;     // by the server's clock
        int jokeyCardLastTime = 86400; // seconds
    };
    struct JokeyCardSaveData {
        QString jokeyCardName;
        QDateTime getCardTime;
    };
    struct Album {      // what is saved
        QString season; // whose it is: its name, and when it began
        QDateTime startTime;
        QMap<QString, int> saveCardDic; // copies
        QDateTime lastSendCardTime;
        int sendCardCountToday = 0;
        QList<JokeyCardSaveData> jokeyCardList; // the oldest first
        bool isOnlyShowDontHaveCard = true;
        QMap<QString, bool> hasClaimGroupRewards;
        bool hasClaimFinalReward = false;
        QStringList newGetCardList;
        int curScore = 0;
        bool isOver = false;
        QMap<QString, int> packs; // that its end took from the bag
    };

    QList<CardTeam::Parting> OnTheirWay() const; // from this album
    int SentToday() const;
    static QString NameOf(const Album& album)
    {
        return album.season + ' ' + album.startTime.toUTC().toString(Qt::ISODate);
    }
    void ReadTables();
    static Season SeasonAt(const QDateTime& now); // without a name: there is none
    bool CanRun(const Season& season, const QDateTime& now) const;
    bool ReadRewards();
    void OpenAlbum(const QDateTime& now);
    void LookAtClock(); // every second
    void EndSeason(const QDateTime& now);
    void Load();
    void Save() const;
    static Album ReadAlbum(QString record);
    static QString WriteAlbum(const Album& album);

    static bool IsOf(const QString& season, const QString& name); // of a card, or of a page
    QList<const CardGroupData*> GroupsOf(const QString& season) const;
    void Receive(const CollectCardDefinition& card, int count);
    const PondDefinition* PondOf(const CollectCardDefinition& pack, const QString& season) const; // null: it has none
    QString DrawTag(const PondDefinition& pond, int depth = 0) const;
    QDateTime EndOf(const JokeyCardSaveData& joker) const
    {
        return joker.getCardTime.addSecs(m_season.jokeyCardLastTime);
    }
    bool HasPrize(const CardGroupData& group) const; // that isn't claimed yet
    bool HasFinalPrize() const;
    void TellIfComplete(const CardGroupData& group);

    Quelto::Activity::ActivityModuleState m_state {};
    bool m_isLoaded = false;
    std::map<QString, CollectCardDefinition> m_cards, m_packs; // of all seasons
    QHash<QString, QStringList> m_cardsByTag;
    std::map<QString, PondDefinition> m_ponds;
    QList<CardGroupData> m_groups;
    QMap<QString, Rewards> m_rewards; // by group; "final": for the whole album
    Season m_season;
    Album m_album;
    Saved<QString> m_lastAlbum { "SaveKey_CollectCard_last" }; // of another season
    QDateTime m_opened;   // in this run of the game; a joker that had ended by then doesn't come back
    QSet<QString> m_told; // groups, of groupCompleted
};

inline CollectCardSystem& album() { return CollectCardSystem::Instance(); }
