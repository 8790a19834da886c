#include "app/savegame/CloudSystem.h"
#include "app/savegame/Black_Board.h"
#include "app/savegame/PlayerFirestoreData.h"
#include "app/savegame/UI_NewFiling.h"
#include "app/start/GameLoader.h"
#include "app/start/Start.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/promotion/InviteSystem.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/shell/panels/UIPanel_Loading.h"
#include "game/shell/player/PlayerData.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/purchase/OrderBook.h"
#include "game/teams/LeagueManager.h"
#include "native/NativeSide.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/SnapMessageSystem.h"
#include "sdk/cloud/activity/ActivitySystem.h"
#include "sdk/core/config/ServedContent.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonConverters.h"
#include "sdk/core/reports/LogUtils.h"
#include "sdk/core/run/GameUtil.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <QCryptographicHash>
#include <QJsonDocument>

using Quelto::ConvertExtensions::Bool, Quelto::ConvertExtensions::Int, Quelto::ConvertExtensions::Text;
using DateText = Quelto::DateTimeOffsetString2JsonConverter;
using Quelto::cloud, Quelto::Activity::ActivitySystem;

static constexpr const char* collection = PlayerFirestoreData::CollectionName;
static constexpr double patience = 30; // seconds for an answer of the cloud

static void tell(const char* about)
{
    const auto text
        = [=](const char* part) { return Localization::Translate(QString("Saving/%1/%2").arg(about, part)); };
    UISystem::Instance().AddToWaitShowList(
        UIPanelData_LoginTip(text("Title"), text("Text"), Localization::Translate("Saving/Okay")));
}

// ---- What the cloud has

namespace {
struct Answer { // may come when nobody waits for it any more
    bool isHere = false, isGood = false;
    QString text {};
    const double giveUp = loop().unscaledTime + patience;

    bool IsOver() const { return isHere || loop().unscaledTime > giveUp; }
};
}

static std::shared_ptr<Answer> ask(const char* collection)
{
    const auto answer = std::make_shared<Answer>();
    cloud().ReadFirestoreAsync(
        collection,
        [answer](const QString& text) {
            answer->isHere = answer->isGood = true;
            answer->text = text.isEmpty() ? "{}" : text;
        },
        [answer](const QString&) { answer->isHere = true; });
    return answer;
}

static QString printOf(Json copy) // different for each copy
{
    copy.set("needDownload", false);
    const QByteArray text = QByteArray::fromStdString(copy.write());
    // The cloud may reorder members.
    const QByteArray sorted = QJsonDocument::fromJson(text).toJson(QJsonDocument::Compact);
    return QCryptographicHash::hash(sorted, QCryptographicHash::Md5).toHex();
}

// The game's version belongs to a refusal, since a newer version may be able to play the copy.
static QString refusalOf(const QString& print) { return print + ' ' + Quelto::GameUtil::GetVersion(); }

static Json gameHere() { return Json::parse(PlayerFirestoreData::LocalToFirestoreJson().toUtf8()); }
static QString whatIsPlayed(const Json& copy) // empty: the copy couldn't be built
{
    return copy.isNull() ? "" : printOf(PlayerFirestoreData::WhatIsPlayed(copy));
}
static bool isHereStill(const QString& played) { return !played.isEmpty() && played == whatIsPlayed(gameHere()); }

CloudSystem& CloudSystem::Instance() { return service<CloudSystem>(); }

// The cloud's answer may be a late one, meant for another account or older than another phone's last upload. So a copy
// counts only if two answers in a row are equal. A copy that names another account may still be the one that lies in
// this account: before the second question, `patience` passes, so that no late answer can come any more.
Steps CloudSystem::Read(Copy* copy)
{
    const QString account = cloud().FirebaseID();
    const auto bought = ask(OrderBook::CollectionName);
    QString before;
    for (int tries = 0; tries < 5; ++tries) {
        const auto answer = ask(collection);
        co_await WaitUntil { [&answer] { return answer->IsOver(); } };
        if (!answer->isGood || account.isEmpty() || account != cloud().FirebaseID())
            co_return;
        const Json data = Json::parse(answer->text.toUtf8());
        if (std::exchange(before, answer->text) != answer->text) {
            const QString owner = data["firebaseID"].toQString();
            if (!owner.isEmpty() && owner != account)
                co_await WaitSeconds { patience, true };
            continue;
        }
        // If the makers' notice stays in the cloud, it would bring the same copy again and again.
        if (m_due == account) {
            const auto notices = ask(Quelto::SnapMessageSystem::CollectionName);
            co_await WaitUntil { [&notices] { return notices->IsOver(); } };
            copy->isDue = notices->isGood && !Json::parse(notices->text.toUtf8()).find("force_download");
            if (account != cloud().FirebaseID())
                co_return;
        }
        copy->isKnown = data.isObject();
        copy->account = account;
        copy->bought = Json::parse(bought->text.toUtf8()); // null: no answer yet, the next look asks again
        if (!data.object().empty()) {
            copy->data = data;
            copy->print = printOf(data);
        }
        cloud().FirestoreDataDate = DateText::Read(data["dataDate"]);
        co_return;
    }
}

// ---- Which one wins

bool CloudSystem::IsCloudAhead(const Json& copy, int experience, int level)
{
    return Bool(copy["needDownload"]) || Int(copy["Experience"]) > experience || Int(copy["user_level"]) > level;
}

static QList<int> partsOf(const QString& version)
{
    QList<int> parts;
    for (const QString& part : version.split('.', Qt::SkipEmptyParts))
        parts << part.toInt();
    return parts;
}

bool CloudSystem::CloudIsLargerThanLocalVersion(const QString& app_version, const QString& localVersion)
{
    const auto theirs = partsOf(app_version), ours = partsOf(localVersion);
    // Compared part by part; if these are equal, the longer version is newer.
    return app_version != "9.9.9" && !ours.isEmpty() && ours < theirs;
}

void CloudSystem::JustifyFirestorePlayerData(bool autoSignInCheck, bool tellsOfSilence)
{
    if (m_look)
        m_look->stop(); // an earlier look may still wait for another account's copy
    m_look = loop().startSteps(this, [=, this] { return Check(autoSignInCheck, tellsOfSilence); });
}

void CloudSystem::LookAfterSignIn(const QString& result, bool autoSignInCheck)
{
    // A player who returns to the account of this game may have played on here.
    const bool isSwitch = result == Quelto::SignInOperationResult::DownloadCloudDataForce && !cloud().IsGameOfAccount();
    m_hasOffered = m_isGivenUp = false;
    m_switched = isSwitch ? whatIsPlayed(gameHere()) : "";
    JustifyFirestorePlayerData(autoSignInCheck, isSwitch);
}

static bool isRunning(const RunPtr& steps) { return steps && steps->state == Run::Running; }

bool CloudSystem::MayReplace() const
{
    const auto& panels = UISystem::Instance();
    const bool isLooking = GameLoader::Instance().IsCheckingAccount || isRunning(m_look);
    const bool isAsking = isRunning(m_question) || panels.HasInShowingUI() // the question may be on its way
        || panels.TryGetUI("UI_NewFiling");
    return IsReplacing() || isLooking || isAsking || !cloud().IsGameOfAccount();
}

void CloudSystem::LookAgain()
{
    const bool isKnown = cloud().FirestoreDataDate.isValid();
    const bool isSettled = isKnown && cloud().IsGameOfAccount() && m_due != cloud().FirebaseID();
    if (!isSettled && !IsReplacing() && !isRunning(m_look))
        JustifyFirestorePlayerData(true);
}

void CloudSystem::ForceDownloadCloudData()
{
    m_due = cloud().FirebaseID();
    m_hasOffered = false;
    JustifyFirestorePlayerData(false);
}

Steps CloudSystem::Check(bool autoSignInCheck, bool tellsOfSilence)
{
    Copy copy;
    co_await Read(&copy);
    if (!copy.isKnown && tellsOfSilence)
        tell("CloudSilent");
    else if (copy.isKnown && !Settle(copy))
        Offer(copy, autoSignInCheck);
    else if (copy.isKnown && copy.data.isNull())
        SavePlayerDataAndUploadCloud();
    OrderBook::Instance().SaveInAccount(); // the account's list may have missed some purchases
    GameLoader::Instance().IsCheckingAccount = false;
}

bool CloudSystem::IsOurs(const Copy& copy) const
{
    if (m_ours.exists())
        return m_ours->contains(copy.print);
    // Older games have no prints, and their phone's id changed with each start. A copy is such a game's own if it has
    // the date of the same first board, or none yet, and no purchase that is unknown here.
    const QDateTime began = DateText::Read(copy.data["firstPlayGameData"]);
    const bool isUnplayed = !began.isValid() || began.date().year() == 1;
    return cloud().IsGameOfAccount() && !OrderBook::Instance().Lacks(copy.data["billings"])
        && (isUnplayed || began == SaveUtils::GetDate("GameData_FirstGame"));
}

void CloudSystem::Remember(const QString& print)
{
    constexpr int enough = 8; // prints; each copy may have been sent without an answer
    QStringList ours = m_ours;
    ours.removeOne(print);
    ours.prepend(print);
    m_ours = ours.mid(0, enough);
}

void CloudSystem::BelongToAccount() // the game here is the account's from now on
{
    if (!cloud().IsGameOfAccount()) { // earlier uploads lie in the account that the game leaves
        m_ours = {};
        m_saved = "";
    }
    cloud().SaveFirebaseID();
}

static bool isAhead(const Json& copy)
{
    return CloudSystem::IsCloudAhead(
        copy, PlayerData::Instance().Experience, TaskGoalsManager::Instance().curLevelIndex());
}

static bool isOfNewerGame(const Json& copy)
{
    return CloudSystem::CloudIsLargerThanLocalVersion(Text(copy["app_version"]), Quelto::GameUtil::GetVersion());
}

static void deliver() // purchases that were held back until their game is here
{
    if (GameLoader::Instance().IsLoadingFinish && !CloudSystem::Instance().IsReplacing())
        Billing::Instance().QueryOrder();
}

bool CloudSystem::Settle(Copy& copy)
{
    Json& data = copy.data;
    if (Bool(data["needDownload"]) && copy.print == m_taken.get()) { // the cloud doesn't know yet that it was taken
        data.set("needDownload", false);
        cloud().UpdateFirestoreAsync(collection, "needDownload", R"({"needDownload":false})");
    } else if (!m_hasToComeUp)
        m_taken = ""; // the same copy may have to be taken once more

    const bool isEmpty = data.isNull(), isOurs = !isEmpty && IsOurs(copy);
    const bool wasOther = !cloud().IsGameOfAccount() || !m_switched.isEmpty(); // m_switched: back from a failed switch
    if (isEmpty) {
        BelongToAccount();
        m_due = "";
    } else if (isOurs) {
        cloud().SaveFirebaseID();
        Remember(copy.print);
        OrderBook::Instance().Recall(data["billings"]);
    } else if (cloud().IsGameOfAccount() && !m_ours.exists())
        // Makes m_ours exist, or IsOurs would take this copy for an own one once its purchases are here.
        m_ours = {};
    if (cloud().IsGameOfAccount()) {
        const bool mayStay = !isAhead(data) && m_due != copy.account;
        if ((mayStay && OrderBook::Instance().Inherit(data["billings"], copy.bought)) || wasOther)
            deliver();
        m_switched = "";
    }

    const bool mayGoUp = isEmpty || (isOurs && !isAhead(data) && !isOfNewerGame(data) && m_due != copy.account);
    cloud().SetForbidUploadCloudData(!mayGoUp);
    if (!mayGoUp && cloud().IsGameOfAccount())
        m_saved = ""; // another game's copy lies in the cloud
    return mayGoUp;
}

bool CloudSystem::IsSavedAsItIs() const { return isHereStill(m_saved); }

void CloudSystem::Offer(const Copy& copy, bool autoSignInCheck)
{
    const bool canWait = cloud().IsGameOfAccount() && !copy.isDue && !isAhead(copy.data);
    if (canWait || std::exchange(m_hasOffered, true))
        return;
    const int experience = PlayerData::Instance().Experience;
    const bool isUnplayed = autoSignInCheck && experience < 1 && Int(copy.data["Experience"]) > experience;
    const bool isSwitch = isHereStill(m_switched);
    if (refusalOf(copy.print) == m_refused.get())
        tell("CloudDamaged");
    else if (copy.isDue || isUnplayed || isSwitch)
        loop().startSteps(this, [=, this] { return Replace(copy); });
    else
        Ask(copy);
}

void CloudSystem::RecoveryFirestorePlayerData(std::function<void(const char* whyNot)> done)
{
    loop().startSteps(this, [=, this]() -> Steps {
        Copy copy;
        co_await Read(&copy);
        if (!copy.data.isNull())
            Ask(copy);
        if (done)
            done(!copy.isKnown ? "Obj/Account/NoAnswer" : copy.data.isNull() ? "Obj/Account/NothingThere" : nullptr);
    });
}

void CloudSystem::Ask(const Copy& copy, std::function<void()> keep)
{
    m_question = loop().startSteps(this, [=, this]() -> Steps {
        co_await WaitUntil { [] { return GameLoader::Instance().IsLoadingFinish; } };
        UIPanelData_NewFiling question;
        question.localLevel = TaskGoalsManager::Instance().curLevelIndex();
        question.cloudLevel = Int(copy.data["user_level"]);
        question.cloudDate = DateText::Read(copy.data["dataDate"]);
        question.DownloadDataCB = [=, this] { loop().startSteps(this, [=, this] { return Replace(copy); }); };
        question.KeepLocalCB = keep;
        if (!IsReplacing() && !UISystem::Instance().TryGetUI(question.UIPrefabName))
            UISystem::Instance().ShowUI(std::move(question));
    });
}

// ---- Up

void CloudSystem::SavePlayerDataAndUploadCloud(std::function<void(bool)> done)
{
    loop().startSteps(this, [=, this] { return Upload(done); });
}

static bool isBlocked()
{
    const auto& board = Black_Board::Instance();
    return board.IsBlockAccount_All() || board.IsBlockAccount_CanPlayLocal();
}

bool CloudSystem::TakePlaceOf(const Copy& copy, const QString& seen)
{
    if (copy.print != seen)
        return false;
    m_isGivenUp = false;
    BelongToAccount();
    OrderBook::Instance().Inherit(copy.data["billings"], copy.bought);
    deliver();
    cloud().SetForbidUploadCloudData(false);
    return true;
}

Steps CloudSystem::Upload(std::function<void(bool)> done, QString seen)
{
    Copy copy;
    if (cloud().IsFirebaseLinked()) {
        const auto block = ask(Black_Board::CollectionName);
        co_await WaitUntil { [&block] { return block->IsOver(); } };
        if (block->isGood) {
            Black_Board::Instance().OnReadFirestoreSuccess(block->text);
            co_await Read(&copy);
        }
    }
    const bool isFree = copy.isKnown && !isBlocked() && !IsReplacing();
    bool mayGoUp = isFree && Settle(copy);
    const bool mustStay = Bool(copy.data["needDownload"]) || isOfNewerGame(copy.data) || m_due == copy.account;
    if (isFree && !mayGoUp && !mustStay)
        mayGoUp = TakePlaceOf(copy, seen);
    if (isFree && !mayGoUp && done && !mustStay)
        Ask(copy, [=, this] { loop().startSteps(this, [=, this] { return Upload(done, copy.print); }); });
    else if (isFree && !mayGoUp)
        Offer(copy, false);

    const QString text = mayGoUp ? PlayerFirestoreData::LocalToFirestoreJson() : "";
    const Json sent = Json::parse(text.toUtf8());
    const auto answer = std::make_shared<Answer>();
    if (!text.isEmpty())
        Remember(printOf(sent)); // before sending, as the copy may arrive without an answer
    // Without this, a power cut could leave a phone that knows fewer of its purchases than the cloud.
    TheNativeSide()->SyncSaves();
    if (!text.isEmpty()) {
        cloud().SetFirestoreAsync(
            collection, text, [answer] { answer->isHere = answer->isGood = true; },
            [answer] { answer->isHere = true; });
        cloud().IsSavingGame = true;
        co_await WaitUntil { [&answer] { return answer->IsOver(); } };
        cloud().IsSavingGame = false;
    }
    if (answer->isGood) {
        cloud().FirestoreDataDate = DateText::Read(sent["dataDate"]);
        m_saved = whatIsPlayed(sent);
        ActivitySystem::Instance().UploadLocalDataToCloudAsync();
    }
    if (done)
        done(answer->isGood);
}

// ---- Down

Steps CloudSystem::Replace(Copy copy)
{
    if (isStartResetData || copy.account != cloud().FirebaseID())
        co_return;
    isStartResetData = true;
    QStringList ours = m_ours;
    ours.removeOne(copy.print); // if the copy can't be taken now, no upload may replace it
    m_ours = ours;
    Billing::Instance().HoldBack();
    LeagueManager::Instance().isGameLeaving = InAppMessageSystem::Instance().isGameLeaving = true;
    UI_TutorManager::Instance().CloseTutor();
    auto& panels = UISystem::Instance();
    panels.HideAllUI();
    if (GameLoader::Instance().IsLoadingFinish) // during the start, the loading screen is there already
        panels.ShowUI(UIPanelDataBase("UIPanel_Loading", UIShowLayer::Loading));
    co_await WaitUntil { [&panels] { return !panels.HasInShowingUI(); } };
    if (auto* screen = panels.TryGetUI<UIPanel_Loading>("UIPanel_Loading")) {
        screen->SetLoadingProcess(0, 0);
        screen->SetLoadingProcess(.5, .3);
    }
    co_await WaitFrame {};
    ActivitySystem::Instance().DownloadCloudDataToLocalAsync(
        [=, this] { copy.account == cloud().FirebaseID() ? TakeOver(copy) : GiveUp(); }, [this] { GiveUp(); });
}

void CloudSystem::GiveUp() // the game of this phone goes on
{
    isStartResetData = false;
    m_isGivenUp = true;
    LeagueManager::Instance().isGameLeaving = InAppMessageSystem::Instance().isGameLeaving = false;
    ActivitySystem::Instance().ForgetDownload();
    UI_TutorManager::Instance().OpenTutor();
    if (GameLoader::Instance().IsLoadingFinish) { // during the start, the loading screen stays
        auto& panels = UISystem::Instance();
        panels.HideUI("UIPanel_Loading");
        if (!panels.HasScreen()) // a chapter's picture was open, which had taken the place of the board or the menu
            panels.HideMergeUIAndShowMain();
        Billing::Instance().QueryOrder();
    }
    tell("CloudSilent");
}

static constexpr const char* offerwallGems = "Offerwall_Gems";

// What belongs to the phone, whoever plays on it. The claims of letters name their account. Invitations were sent or
// accepted on this phone, and a word of thanks may still be on its way. So may gems from the wall of offers.
static bool staysOnPhone(const QString& key)
{
    static const QStringList keys { "playerid", "MailClaims", "billings_purchase_token", "_attribution_data",
        "InviteRewardID_left", offerwallGems, Quelto::FirebaseSystem::LetGoKey };
    return keys.contains(key) || key.startsWith("invite_with_link_") || key.startsWith("net_config_")
        || key.startsWith(ActivitySystem::DownloadedKeys);
}

void CloudSystem::TakeOver(const Copy& copy)
{
    const bool isOurs = cloud().IsGameOfAccount();
    OrderBook::Instance().LeaveGame();
    InviteSystem::Instance().LeaveGame();
    try {
        TheNativeSide()->ReplaceSaves([=](const QString& key) { return isOurs || staysOnPhone(key); },
            [&] {
                if (!isOurs)
                    PlayerFirestoreData::ForgetLocalData();
                PlayerFirestoreData::FirestoreDataToLocalData(copy.data);
                cloud().SaveFirebaseID();
                m_ours = { copy.print };
                m_taken = copy.print;
                m_due = "";
                m_hasToComeUp = true;
            });
    } catch (const std::exception& error) {
        Quelto::LogUtils::LogErrorToSDK("[DownloadFirestoreData error]", error);
        ActivitySystem::Instance().ForgetDownload();
        m_refused = refusalOf(copy.print);
        m_due = "";
    }
    BeginAnew(); // even after a failure, as features may have read a part of the copy
}

void CloudSystem::BeginWithTakenGame()
{
    constexpr int enough = 4; // failed starts; after two, the game does without served content, which may be the reason
    if (!m_hasToComeUp || Quelto::ServedContent::Instance().FailedStarts() < enough)
        return;
    const QString print = m_taken;
    const int gems = SaveUtils::GetInt(offerwallGems); // some may have come during the failed starts
    TheNativeSide()->BringSavesBack();
    Quelto::LogUtils::SetUserId(Quelto::FirebaseSystem::LastCache_FirebaseID()); // they may be another account's
    SaveUtils::SetInt(offerwallGems, gems);
    ActivitySystem::Instance().ForgetDownload(); // the saves that come back have what was downloaded for the copy
    m_refused = refusalOf(print);
    m_taken = "";
    m_due = "";
    m_hasToComeUp = false;
}

void CloudSystem::TakenGameHasComeUp()
{
    m_hasToComeUp = false;
    TheNativeSide()->ForgetSavesBefore(); // at each start, since older games have left replaced saves behind
}
