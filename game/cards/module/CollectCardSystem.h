// The card album: what the player has found in this season, and its rules. No panel decides anything about cards; it
// asks here, calls one of these operations, and draws anew when `changed` tells.
//
//   auto& album = CollectCardSystem::Instance();
//   for (const auto* group : album.Groups())
//       for (const auto* card : group->cardList)
//           if (album.Has(card->cardName)) …
//
// Its sources: CollectCardSystem.cpp, and CollectCardSystemSeason, …Packs, …Rewards and …Trade.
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
    void InitSystem(); // called at the start, and when the player reaches the level that opens the album
    Quelto::Activity::ActivityModuleState collectActivityState() const { return m_state; }
    bool IsRunning() const { return m_state == Quelto::Activity::ActivityModuleState::Success; }
    const QString& curSeason() const { return m_season.curSeason; }
    int startLevel() const { return m_season.startLevel; }
    QDateTime startTime() const { return m_season.window.start; }
    QDateTime EndTime() const { return m_season.window.end; } // by the server's clock
    Signal<> seasonChanged;                                   // an album has opened, or closed
    Signal<> albumEnded; // a season has ended, and there is no prize that would tell the player

    // ---- What there is. Null: nothing of that name.
    const CollectCardDefinition* Card(const QString& name) const; // finds jokers, too
    const CollectCardDefinition* Pack(const QString& name) const;
    const CardGroupData* Group(const QString& name) const;
    QList<const CardGroupData*> Groups() const;    // this season's, in the album's order
    Rewards RewardsOf(const QString& group) const; // the prize for all cards of the group
    Rewards FinalRewards() const;                  // for the whole album

    // ---- What the player has
    bool Has(const QString& card) const { return m_album.saveCardDic.contains(card); } // found, even if no copy is left
    int Count(const QString& card) const { return m_album.saveCardDic.value(card); }
    int Spare(const QString& card) const; // copies beyond the first that aren't on their way to the team
    int Found(const CardGroupData& group) const;
    int Found() const;                                          // cards of this season that the player has found
    int Total() const;                                          // all cards of this season
    int curScore() const { return m_album.curScore; }           // stars for the shop
    void AddCardByNameAndCount(const QString& card, int count); // `card` may be a joker
    bool ReduceCard(const QString& card, int count);            // false: the player has fewer copies
    Signal<> changed;                                           // tells of cards, jokers, stars and claimed prizes

    bool IsNewCard(const QString& card) const { return m_album.newGetCardList.contains(card); }
    bool IsOwnNewThisGroup(const QString& group) const;
    bool HasNewCards() const { return !m_album.newGetCardList.isEmpty(); }
    void TrySetCardNotNew(const QString& group); // the player has seen the group's page
    Signal<> newCardPointAction;                 // some cards don't count as new any more

    // ---- Packs
    // Returns the cards that came out; the player owns them now. `takeOut` takes the pack from where it lay, or returns
    // false if it is gone already. Empty: nothing came out, and no pack was taken.
    QStringList OpenCardPackage(const QString& pack, const std::function<bool()>& takeOut);
    QStringList Draw(const CollectCardDefinition& pack) const; // gives the player nothing
    // Called once the player has seen the cards: tells of groups that are complete now.
    void CheckCompleteGroupByOpenPackage();
    // Whether `name` is a joker, or a pack that the season has cards for, and the album runs or could start now.
    bool CanOpen(const QString& name);

    // ---- Jokers
    bool IsJoker(const QString& name) const { return IsRunning() && Card(name) && Card(name)->IsJoker(); }
    bool IsGoldJokeyCard(const QString& name) const
    {
        return IsRunning() && Card(name) && Card(name)->IsGoldJokeyCard();
    }
    bool HasJokeyCard() const { return !GetRecentJokeyCardName().isEmpty(); }
    // When the player's last joker of this kind ends; no date: they have none.
    QDateTime JokeyCardEnd(const QString& joker) const;
    QString GetRecentJokeyCardName() const; // the kind that ends first; empty: the player has no joker
    QDateTime GetRecentJokeyCardLeftTime() const { return JokeyCardEnd(GetRecentJokeyCardName()); }
    bool CanBecome(const QString& joker, const QString& card) const; // a plain joker can't become a golden card
    // False: the player has no such joker, or it can't become this card.
    bool ExchangeJokeyToCard(bool isGoldJokey, const QString& card);
    // The choice for a joker shows only cards that the player lacks.
    bool IsOnlyShowDontHaveCard() const { return m_album.isOnlyShowDontHaveCard; }
    void SetOnlyShowDontHaveCard(bool only);

    // ---- Prizes. They fly from `from`.
    bool IsClaimed(const QString& group) const { return m_album.hasClaimGroupRewards.value(group); }
    bool hasClaimFinalReward() const { return m_album.hasClaimFinalReward; }
    bool CanClaim(const QString& group) const; // the group is complete, and its prize not claimed yet
    bool CanClaimFinal() const { return IsRunning() && HasFinalPrize(); } // all groups are claimed, the album isn't yet
    bool ClaimGroupReward(const QString& group, QPointF from);            // false: there is nothing to claim
    bool ClaimFinalReward(QPointF from);
    bool HasCanClaim() const; // the prize of a group, or the album's
    // For the group's red dot.
    bool HasNews(const QString& group) const { return IsOwnNewThisGroup(group) || CanClaim(group); }
    // The group's prize can be claimed; told once for each group while the game runs.
    Signal<const QString&> groupCompleted;
    Signal<> albumCompleted;

    // ---- The team, and stars for spare cards
    static constexpr int canMaxSendEveryday = 2;
    int HasSendCountToday() const; // gifts to the team, with those on their way
    // Different for each season, even if one comes again; empty: no album runs.
    QString AlbumName() const { return IsRunning() ? NameOf(m_album) : QString(); }
    bool CanTrade(const QString& card) const; // a card of this album that is neither golden nor a joker
    bool CanSend(const QString& card) const;
    void SendCard(const QString& card);
    void CardLeft(const CardTeam::Parting& gone); // the team has the card, so it leaves the album now
    Signal<> cardSent;                            // told of gifts alone, not of cards that a member asked for
    bool CanRequest(const QString& card) const;
    void AskForCard(const QString& card);
    int GetCardToScore(const QString& card) const; // stars for one copy
    bool CanChangeScore(const QString& card) const;
    bool ChangeCardToScore(const QString& card); // false: there is no spare copy, or no star shop
    bool HasEnoughPoint(int cost) const { return m_album.curScore >= cost; }
    bool SpendScore(int cost); // false: too few stars, or no album runs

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
        QString season; // the season that this album belongs to, and when that began
        QDateTime startTime;
        QMap<QString, int> saveCardDic; // how many copies of each card
        QDateTime lastSendCardTime;
        int sendCardCountToday = 0;
        QList<JokeyCardSaveData> jokeyCardList; // the oldest first
        bool isOnlyShowDontHaveCard = true;
        QMap<QString, bool> hasClaimGroupRewards;
        bool hasClaimFinalReward = false;
        QStringList newGetCardList;
        int curScore = 0;
        bool isOver = false;
        QMap<QString, int> packs; // packs that were taken from the bag when the album ended
    };

    QList<CardTeam::Parting> OnTheirWay() const; // cards of this album alone
    int SentToday() const;
    static QString NameOf(const Album& album)
    {
        return album.season + ' ' + album.startTime.toUTC().toString(Qt::ISODate);
    }
    void ReadTables();
    static Season SeasonAt(const QDateTime& now); // without a name: there is no season
    bool CanRun(const Season& season, const QDateTime& now) const;
    bool ReadRewards();
    void OpenAlbum(const QDateTime& now);
    void LookAtClock(); // called every second
    void EndSeason(const QDateTime& now);
    void Load();
    void Save() const;
    static Album ReadAlbum(QString record);
    static QString WriteAlbum(const Album& album);

    static bool IsOf(const QString& season, const QString& name); // `name` is a card's, or a group's
    QList<const CardGroupData*> GroupsOf(const QString& season) const;
    void Receive(const CollectCardDefinition& card, int count);
    // Null: the pack has none in this season.
    const PondDefinition* PondOf(const CollectCardDefinition& pack, const QString& season) const;
    QString DrawTag(const PondDefinition& pond, int depth = 0) const;
    QDateTime EndOf(const JokeyCardSaveData& joker) const
    {
        return joker.getCardTime.addSecs(m_season.jokeyCardLastTime);
    }
    bool HasPrize(const CardGroupData& group) const; // the group is complete, and its prize not claimed yet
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
    Saved<QString> m_lastAlbum { "SaveKey_CollectCard_last" }; // an album of another season, which may come again
    QDateTime m_opened;   // when the album opened in this run of the game; jokers that had ended by then stay ended
    QSet<QString> m_told; // groups that groupCompleted has told of
};

inline CollectCardSystem& album() { return CollectCardSystem::Instance(); }
